namespace Kilnheart;

/// <summary>Takes aim and shoots.</summary>
public sealed class AI1801 : AIScript
{
    protected override void OnInit() => Add(WhenTarget(GetActionAttackSpecial(WeaponID)), GetActionWait(500));
}
