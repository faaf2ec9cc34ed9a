namespace Kilnheart;

/// <summary>The flying pig flies to a spot nearby, shoots, and rests.</summary>
public sealed class AI3047 : AIScript
{
    protected override void OnInit() => Add(new AIMove1052(m_Entity, 3), GetActionAttackWait(WeaponID, 1500));
}
