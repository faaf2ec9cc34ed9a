namespace Kilnheart;

/// <summary>The raindrop, a helper: it stands and shoots at an uneven pace.</summary>
public class AI1805 : AIScript
{
    protected override void OnInit() => Add(WhenTarget(GetActionAttack(WeaponID)), GetActionWaitRandom(400, 600));
}
