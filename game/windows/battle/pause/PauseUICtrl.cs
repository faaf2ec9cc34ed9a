/*
 * Offers the ways out of a paused run. OnInit wires the buttons, and OnOpen refreshes what depends
 * on the current run: title, optional buttons and skill grid. The sound line is kept apart in
 * ShowSound, which reads the state back from the sound player. Giving up takes two steps:
 * AskToGiveUp opens a popup with GiveUp as its callback, and GiveUp reports the run, closes its
 * record and returns to the menu.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class PauseModuleMediator() : MediatorBase("PauseUIPanel");

/// <summary>Holds the run still and shows the hero's skills. From here the player goes on or gives up.</summary>
public sealed class PauseUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Sound = null!;
    public ButtonCtrl Button_Continue = null!;
    public ButtonCtrl Button_Home = null!;
    public ButtonCtrl Button_Achieve = null!;
    public ButtonCtrl Button_Test = null!;
    public SkillGrid mScrollContent = null!;
    public Node Title = null!;
    public Node obj_soundOn = null!;
    public Node obj_soundOff = null!;
    public Label Txt_Music = null!;

    public override void OnInit()
    {
        Button_Sound.onClick = ToggleSound;
        Button_Continue.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Pause);
        Button_Home.onClick = AskToGiveUp;
        Button_Achieve.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_BattleAchieve);
        Button_Test.onClick = static () => GameLogic.Self?.TestMaxHp();
    }

    public override void OnOpen()
    {
        Title.Active = GameLogic.Release.Mode.GetMode() != GameMode.eMatchDefenceTime; // its scores stand there
        Button_Achieve.Node.Active = BattleAchieveUICtrl.IsOffered;
        // The button calls TestMaxHp on the hero, so it appears only while IsCode is set.
        Button_Test.Node.Active = ServerDataControl.instance.IsCode;
        mScrollContent.Show();
    }

    public override void OnLanguageChange() => ShowSound();

    void ToggleSound()
    {
        // The switch comes first, because ShowSound displays the state that it finds afterwards.
        GameLogic.Sound?.ChangeSound();
        ShowSound();
    }

    void ShowSound()
    {
        // Without a sound player the line reads as switched off.
        bool on = GameLogic.Sound?.GetSound() ?? false;
        obj_soundOn.Active = on;
        obj_soundOff.Active = !on;
        Txt_Music.Text = $"{Say("设置_音乐")} {Say(on ? "设置_开启" : "Switch_Off")}";
    }

    static void AskToGiveUp()
    {
        LocalSave.Instance.RefreshSkillCount(); // who stays after all may shuffle skills anew
        // Nothing about the run ends here; that is left to the callback.
        WindowUI.ShowPopWindowUI(Say("popwindow_returnhome_title"), Say("popwindow_returnhome_content"), GiveUp);
    }

    static void GiveUp()
    {
        var run = GameLogic.BattleData;
        // The run counts as lost, however far it got.
        run.SetWin(false);
        // Gold, stage and room are read from the run while it still stands, hence before the
        // return to the menu.
        SdkManager.send_event_game_end(
            survive_times: 0,
            BattleSource.eWorld,
            BattleEndType.EPAUSE,
            (int)run.GetGold(),
            equipment: 0,
            BattleModuleData.Level_CurrentStage,
            GameLogic.Release.Mode.GetCurrentRoomID(),
            newbest: 0,
            exp: 0,
            levelupcount: 0,
            level: 0
        );
        // The next battle window consults this record to resume the clock and pending level-ups,
        // so it is closed before leaving.
        LocalSave.Instance.BattleIn_DeInit();
        GameOverModuleMediator.ReturnToMenu();
    }
}

public sealed class PauseExample() : RunExample(WindowID.WindowID_Pause)
{
    /// <summary>
    /// Gives the hero skills, so that the grid has something to show.
    /// </summary>
    protected override void Prepare(EntityHero hero) => hero.GetSkill9().ForEach(skill => hero.AddSkill(skill));
}
