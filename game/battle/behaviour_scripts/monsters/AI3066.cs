namespace Kilnheart;

/// <summary>The huggy cactus stands and fires bursts, but never in the tutorial.</summary>
public sealed class AI3066 : AIScript
{
    const int BurstWeapon = 1097;

    protected override void OnInit()
    {
        if (!GameLogic.Hold.Guide.IsTutorialRun())
            Add(
                GetActionWaitRandom(500, 900),
                WhenTarget(GetActionWaitRandom(600, 1200), GetActionAttackWait(BurstWeapon, 300, 1000))
            );
    }
}
