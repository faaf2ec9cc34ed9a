using Kilnheart;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>The seventy trials of the idle page, which a player takes one after the other, as far as the hero gets.</summary>
public sealed class Trials(Design design, ScriptedRun game)
{
    const int StepsAMinute = 60 * 60;

    /// <summary>The window compares the kills at full seconds.</summary>
    const int StepsForTheVerdict = 90;

    public int Won { get; private set; }

    static HangUpManager Idle => HangUpManager.Instance;
    int Chapter => Won / HangUpManager.LevelsPerChapter + 1;
    int Level => Won % HangUpManager.LevelsPerChapter;

    /// <summary>Plays them up to the first that is lost.</summary>
    public void Play() => Climb(Fight);

    /// <summary>The same by the model: the ten trials of a chapter are made for the heroes on their way through it.</summary>
    public void Simulate()
    {
        double attack = Strength.OfPlayer().Attack;
        Climb(() => attack >= design.At("attack", Chapter + (double)Level / HangUpManager.LevelsPerChapter));
    }

    void Climb(Func<bool> winsNext)
    {
        var chapters = IdleSettings.Instance.Challenges;
        for (; Chapter <= chapters.Length && winsNext(); Won++)
        {
            Rewards.Grant(ChapterLevelItem.RollRewards(Chapter, Level));
            if (Level < HangUpManager.LevelsPerChapter - 1)
                continue;
            LocalSave.Instance.Modify_Gold(chapters[Chapter - 1].Gold, updateui: true);
            LocalSave.Instance.Modify_Diamond(chapters[Chapter - 1].Diamonds, updateui: true);
        }
    }

    /// <summary>Nothing can hurt the hero there, so it stands and shoots, with the second hero that a video brings.</summary>
    bool Fight()
    {
        game.Player.Node.Active = false;
        Idle.hangUpChallengeChapter = Chapter;
        IdleBattle.ChallengeStart(Level);
        while (IdleBattle.IsSettingUp)
            game.Game.Step();
        if (!Idle.HaveAssistHero())
            Idle.CreateAssitHero(HangUpAssistUICtrl.Candidates[0]);
        int steps = Idle.challengeLevelInfo.Minutes * StepsAMinute + StepsForTheVerdict;
        while (steps-- > 0 && !Idle.hangUpChallengeState)
            game.Game.Step();
        GameLogic.ClearPause();
        WindowUI.CloseWindow(WindowID.WindowID_HangUpChallengeBattle);
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        return Idle.hangUpChallengeState;
    }
}
