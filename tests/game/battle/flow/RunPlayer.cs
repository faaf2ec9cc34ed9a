using Engine.Input;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>A player past the tutorial, who starts runs from the menu and meets things in them.</summary>
public abstract class RunPlayer : MenuPlayer
{
    protected const int StartGold = 1000;

    protected static EntityHero Hero => GameLogic.Self!;
    protected static BattleModuleData Run => GameLogic.BattleData;
    protected static bool IsPlaying => GameLogic.Release.Game.RoomState == RoomState.Runing;

    /// <summary>Levels are as far apart as these tests take them to be.</summary>
    protected RunPlayer() => ChangeRows("Exp_exp", "LevelID  Exp\n1  20\n2  42\n3  65\n4  91\n5  120");

    /// <summary>For runs in which no choice of a skill comes in between.</summary>
    protected void KeepLevel() =>
        ChangeRows(static tables => tables.Exp_exp.GetAllBeans().ForEach(static row => row.Exp = 10_000));

    protected void StartInRun(Action? prepare = null)
    {
        StartNamed(() =>
        {
            Save.UserInfo_SetGold(StartGold);
            prepare?.Invoke();
            SamplePlayer.SkipTutorial();
        });
        EnterRun();
    }

    protected void EnterRun()
    {
        Save.Modify_Key(GameConfig.GetModeLevelKey(), over: true);
        GameLogic.PlayBattle_Main();
        WaitForFirstOffer();
        Tap("Button_Refuse");
    }

    /// <summary>A newcomer is asked only after his first steps.</summary>
    protected void WaitForFirstOffer()
    {
        if (GameLogic.Hold.Guide.IsTutorialRun())
        {
            Assert.True(game.PlayUntil(() => IsPlaying, 15));
            game.Play(1.5f); // until he has landed
            Controls.PressKey(Keys.W);
            game.Play(.8f);
            Controls.ReleaseKey(Keys.W);
        }
        WaitFor(WindowID.WindowID_FirstAd);
    }

    /// <summary>Ends the program, starts it again and takes the run up.</summary>
    protected void Resume(Action? prepare = null)
    {
        Start(prepare);
        WaitFor(WindowID.WindowID_CheckBattleIn);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(() => IsPlaying, 5));
    }

    protected void WaitFor(WindowID window)
    {
        Assert.True(game.PlayUntil(() => IsOpen(window), 15), $"{window} did not open.");
        game.Play(.6f);
    }

    protected void WaitUntilClosed(WindowID window) =>
        Assert.True(game.PlayUntil(() => !IsOpen(window), 40), $"{window} did not close.");

    protected void TapWhenThere(string name)
    {
        game.PlayUntil(() => Finger.Find(name) != null, 20);
        game.Play(.4f);
        Tap(name);
    }

    /// <summary>Takes the first offer of the skill choice that is about to open.</summary>
    protected int ChooseSkill()
    {
        WaitFor(WindowID.WindowID_ChooseSkill);
        int skill = Shown<ChooseSkillUICtrl>().currentSkillId;
        TapWhenThere("btn_sure");
        return skill;
    }

    protected static void GainLevels(int count)
    {
        int level = Hero.m_EntityData.GetLevel();
        var table = LocalModelManager.Instance.Exp_exp;
        Hero.m_EntityData.ExcuteAttributes(
            $"Exp + {Enumerable.Range(level, count).Sum(one => table.GetBeanById(one)!.Exp)}"
        );
    }

    /// <summary>Far beyond its health: a narrow first death may be forgiven.</summary>
    protected static void Fall() => Hero.ChangeHPMust(null, -2 * Hero.m_EntityData.MaxHP);
}
