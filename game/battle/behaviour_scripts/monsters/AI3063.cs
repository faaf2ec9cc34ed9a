namespace Kilnheart;

/// <summary>The eye of the storm flies to a spot nearby, takes aim and shoots.</summary>
public sealed class AI3063 : AIScript
{
    protected override void OnInit() => Add(new AIMove1052(m_Entity, 3), GetActionAttackSpecial(WeaponID));
}
