namespace Kilnheart;

/// <summary>The cherry pair bounces about, and splits in two. An elite is faster, and splits in three.</summary>
public sealed class AI3089 : AI3060
{
    const int EliteSpeedBonus = 7000;

    protected override void OnElite() => m_Entity.m_EntityData.ExcuteAttributes("MoveSpeed%", EliteSpeedBonus);

    protected override void OnDeadBefore() => Divide(3103, IsElite ? 3 : 2);
}
