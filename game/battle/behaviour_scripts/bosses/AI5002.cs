namespace Kilnheart;

/// <summary>The Old Stump stands, and fires one of three volleys.</summary>
public sealed class AI5002 : AIBase
{
    protected override void OnInit() =>
        Add(
            GetActionWaitRandom(600, 900),
            WhenTarget(
                OneOf(
                    (20, GetActionAttackWait(5005, 1500)),
                    (20, GetActionAttackWait(5006, 1500)),
                    (20, GetActionAttackWait(5007, 1500))
                )
            )
        );
}
