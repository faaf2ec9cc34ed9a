/*
 * Collects the monsters present after one pulse, grants them two bonuses, and takes these back
 * when its AI ends. The list strengthened ties both steps together, so monsters that arrive later
 * get a line drawn to them but no bonus.
 */
namespace Kilnheart;

/// <summary>
/// The marching gramophone makes all monsters that are with it at the start hit harder, for as long as it lives.
/// </summary>
public sealed class AI3128 : AIBase
{
    const float PulseSeconds = .2f;

    static readonly string[] addAttributes = ["AttackValue% + 30", "BodyHit% + 10"];

    readonly List<EntityBase> strengthened = [];

    protected override void OnInitOnce()
    {
        mSeqPool.Get().Wait(PulseSeconds).Call(Strengthen);
        Every(PulseSeconds, DrawLines);
    }

    protected override void OnAIDeInit()
    {
        // Monsters whose logic has ended must leave the list before the bonus is taken back from
        // the rest.
        strengthened.RemoveAll(monster => monster.LogicEnded);
        ApplyBonus(-1);
    }

    void Strengthen()
    {
        // Nothing is filtered out here, whereas DrawLines skips the gramophone itself and the
        // dead.
        strengthened.AddRange(GameLogic.Entities.GetEntities());
        ApplyBonus(1);
    }

    /// <summary>
    /// A sign of 1 grants and -1 revokes, so each call with 1 needs one with -1 on the same list.
    /// </summary>
    void ApplyBonus(int sign)
    {
        foreach (var monster in strengthened)
        foreach (string attribute in addAttributes)
            monster.m_EntityData.ExcuteAttributes(Goods_goods.GetGoodData(attribute), sign);
    }

    void DrawLines()
    {
        foreach (var monster in GameLogic.Entities.GetEntities())
            if (monster != m_Entity && !monster.GetIsDead())
                GameLogic
                    .EffectGet("Effect/Attributes/MonsterBuffLine")
                    ?.Get<ThunderLineCtrl>()
                    ?.UpdateEntity(m_Entity, monster);
    }
}
