using Engine.Assets;

namespace Kilnheart;

/// <summary>The HUD of a challenge: with a clock, the darkness around the hero, and an achievement's tally.</summary>
public sealed class BattleChallengeUICtrl101 : BattleLevelUICtrl
{
    /// <summary>The challenge writes its clock into it.</summary>
    public Node parent = null!;
    public Node Timer = null!;
    public BattleLevelAchieveCtrl mAchieveCtrl = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        var run = GameLogic.BattleData;
        run.Challenge_SetUIParent(parent);
        mAchieveCtrl.Show(run.Challenge_ismainchallenge);
        Timer.Active = mAchieveCtrl.Node.GetBelow<BattleConditionUI1002>() == null; // which tells the same time
        // Beneath the rest of the HUD, which has to stay readable.
        if (run.Challenge_MonsterHide())
            Template.Make("UIPanel/BattleUI/ChallengeHide", Node)?.ToFirst();
    }
}
