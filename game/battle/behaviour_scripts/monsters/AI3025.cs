namespace Kilnheart;

/// <summary>
/// The bread oven runs up to the hero and strikes. An elite is faster, and strikes from farther away.
/// </summary>
public class AI3025 : AIScript
{
    protected virtual (int SpeedBonus, float Reach, int RestMs) Elite => (3500, 4.5f, 300);

    protected override void OnElite() => m_Entity.m_EntityData.ExcuteAttributes("MoveSpeed%", Elite.SpeedBonus);

    protected override void OnInit() =>
        Add(
            new AIMove1022(m_Entity, IsElite ? Elite.Reach : 3.3f),
            GetActionAttackWait(WeaponID, IsElite ? Elite.RestMs : 1000)
        );
}
