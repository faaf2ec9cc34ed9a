namespace Kilnheart;

/// <summary>Ice garden: a block of ice stays where a monster dies, until the next room.</summary>
public sealed class SkillAlone1032 : SkillAloneKillBase
{
    protected override void DeadAction(EntityBase dead) =>
        SkillAloneAttrGoodBase.Add(m_Entity, Place(dead.position), bGotoRoomDeInit: true);
}
