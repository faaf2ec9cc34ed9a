namespace Kilnheart;

/// <summary>A caster that stands in a ring, wrapped in an aura. Both have the colour that this name stands for.</summary>
public abstract class AICandleBase(string colour) : AIScript
{
    Node? aura;

    protected Vector3 Muzzle => m_Entity.m_Body.LeftBullet.Position;

    protected override void OnInitOnce()
    {
        aura = GameLogic.PlayEffect("Effect/Monster/" + colour, m_Entity.m_Body.Body);
        // On the actor and not on its model, which goes back to a pool.
        BattleResourceCreator.Instance.Get3097Base(m_Entity.Node)?.SetTexture(colour);
        base.OnInitOnce();
    }

    protected override void OnAIDeInit() => GameLogic.EffectCache(ref aura);
}
