namespace Kilnheart;

/// <summary>A strengthened monster: dark, and wrapped in an aura.</summary>
public class EntityMonsterStrenghBase : EntityMonsterBase
{
    protected override void StartInit()
    {
        base.StartInit();
        m_Body.SetStrengh();
        // What hangs on this node goes back to its pool with the body.
        GameLogic.EffectGet("Effect/Battle/effect_strengh")?.Nest(m_Body.EffectMask);
    }
}
