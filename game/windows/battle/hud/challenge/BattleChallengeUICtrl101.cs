namespace Kilnheart;

/// <summary>The HUD of a challenge: with a clock, the darkness around the hero, and an achievement's tally.</summary>
public sealed class BattleChallengeUICtrl101 : BattleLevelUICtrl
{
    /// <summary>The challenge writes its clock into it.</summary>
    public Node parent = null!;
    public BattleLevelAchieveCtrl mAchieveCtrl = null!;

    Node? darkness;

    public override void OnOpen()
    {
        base.OnOpen();
        var run = GameLogic.BattleData;
        run.Challenge_SetUIParent(parent);
        mAchieveCtrl.Show(run.Challenge_ismainchallenge);
        if (!run.Challenge_MonsterHide())
            return;
        // Beneath the HUD and the joystick, which have to stay readable.
        darkness = Engine.Assets.Template.Make("UIPanel/BattleUI/ChallengeHide", GameNode.m_HP);
    }

    public override void OnClose()
    {
        base.OnClose();
        darkness?.Destroy();
    }
}
