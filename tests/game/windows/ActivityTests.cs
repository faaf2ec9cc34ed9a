using Kilnheart;

namespace Tests;

public sealed class ActivityTests : MenuPlayer
{
    [Fact]
    public void A_difficulty_starts_its_activity_without_keys()
    {
        StartNamed(static () => Workshop.SamplePlayer.Mid.Become(Heroes.Archer, 1));
        int keys = Save.GetKey();
        Open(WindowID.WindowID_Active);
        Tap("Button_Close");
        Assert.True(IsOpen(WindowID.WindowID_Main));
        Open(WindowID.WindowID_Active);
        Tap(Shown<ActiveDiffCtrl>().mButton);
        game.Play(2);
        Assert.IsType<RoomGenerateGold1>(GameLogic.Room);
        Assert.Equal(keys, Save.GetKey());
    }

    [Fact]
    public void The_list_moves_on_from_a_passed_challenge_and_leaves_no_rule_behind_when_closed()
    {
        StartNamed(static () =>
        {
            Workshop.SamplePlayer.Mid.Become(Heroes.Archer, 1);
            Save.ChallengeSucceed();
        });
        Open(WindowID.WindowID_Challenge);
        game.Play(1);
        Assert.False(Save.Challenge_IsFirstIn());
        Assert.False(GameLogic.BattleData.Challenge_RecoverHP());
        Tap("Button_Close");
        Assert.True(GameLogic.BattleData.Challenge_RecoverHP());

        Open(WindowID.WindowID_Challenge);
        Tap("Button_Challenge");
        game.Play(2);
        Assert.IsType<RoomGenerateChallenge102>(GameLogic.Room);
    }
}
