namespace Kilnheart;

/// <summary>The snow cannon, a helper: it stands and shoots at an even pace.</summary>
public sealed class AI1804 : AIScript
{
    protected override void OnInit() => Add(WhenTarget(GetActionAttack(WeaponID)), GetActionWait(500));
}
