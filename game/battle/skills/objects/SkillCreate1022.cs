using Engine.Physics;

namespace Kilnheart;

/// <summary>A cloud of spores that poisons the opponents who touch it. Args: life.</summary>
public sealed class SkillCreate1022 : SkillCreateBase
{
    const int SporeBuff = 1031;

    protected override void TriggerEntered(Collider other) =>
        GameLogic.SendBuff(SkillObjects.OpponentOf(m_Entity, other), m_Entity, SporeBuff);
}
