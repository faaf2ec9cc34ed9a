namespace Kilnheart;

/// <summary>Stands and shoots at an even pace.</summary>
public sealed class AI1804 : AIScript
{
    protected override void OnInit() => Add(WhenTarget(GetActionAttack(WeaponID)), GetActionWait(500));
}
