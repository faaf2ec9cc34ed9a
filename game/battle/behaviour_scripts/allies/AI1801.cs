namespace Kilnheart;

/// <summary>The hooded archer, a helper: it takes aim and shoots.</summary>
public sealed class AI1801 : AIScript
{
    protected override void OnInit() => Add(WhenTarget(GetActionAttackSpecial(WeaponID)), GetActionWait(500));
}
