namespace Kilnheart;

/// <summary>The land shark comes up beside the hero, and shoots.</summary>
public sealed class AI3045 : AIGroundBase
{
    protected override void OnInit() => Add(new AIMove1027(m_Entity, 2), GetActionAttackWait(WeaponID, 500));
}
