/*
 * Puts the game into one of six states of a match, chosen by name, and writes a picture of it.
 * Save opens the game's windows, then either goes through the menu or plays the server's part in a
 * fight by sending the events itself. The skill and pause windows are laid over a fight that
 * already runs. Windows.Open has to come first and Windows.Finish last, as the steps between them
 * act on the opened game.
 */
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Match = Kilnheart.NotifyConst.MatchDefenceTime;

namespace Workshop;

/// <summary>What only a build with a match server shows. It takes the options of windows, and connects to nobody.</summary>
public sealed class Matches : Exhibit
{
    const int LearntSkill = 1000001;

    public override string Kind => "matches";
    public override IEnumerable<string> Names =>
        ["match-menu", "match-search", "match-fight", "match-skill", "match-pause", "match-fallen"];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var window = new Film(width, height);
        Windows.Open(new([.. arguments.For(name), "--player", "mid"]));
        BuildSettings.Override("MatchServer", "ws://localhost");
        if (name is "match-menu" or "match-search")
            ShowMenu(searching: name == "match-search");
        else
            ShowFight(fallen: name == "match-fallen");
        if (name == "match-skill")
            ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eLevel);
        if (name == "match-pause")
            WindowUI.ShowWindow(WindowID.WindowID_Pause);
        Windows.Finish(file, arguments, window: null);
        Engine.Platform.Window.Close();
    }

    static void ShowMenu(bool searching)
    {
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        Loop.Step();
        if (!searching)
            return;
        // The search begins as a player would begin it: first the click on the main page, then
        // StartMatch.
        World.Get<MainUIPageBattleCtrl>()!.Button_Match.onClick!();
        World.Get<MatchDefenceTimeUICtrl>()!.StartMatch();
    }

    static void ShowFight(bool fallen)
    {
        Template.Make("Game/CameraRig");
        GameNode.m_UIMain.Active = false;
        var run = GameLogic.BattleData;
        run.Challenge_UpdateMode(MatchDefenceTimeSocketCtrl.MatchActivity, BattleSource.eMatch);
        run.Challenge_SendEvent(Match.set_random_seed, 1L);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
        // The battle runs for 240 steps before names and scores are sent to it.
        for (int frame = 0; frame < 240; frame++)
            Loop.Step();
        run.Challenge_SendEvent(Match.me_updatename, "Clayton");
        run.Challenge_SendEvent(Match.other_updatename, "Terracotta");
        // The fallen trail by 4 to 180; in the other fights we lead by 320 to 180.
        run.Challenge_SendEvent(Match.me_updatescore, fallen ? 4 : 320);
        run.Challenge_SendEvent(Match.other_updatescore, 180);
        run.Challenge_SendEvent(fallen ? Match.other_reborn : Match.other_learn_skill, LearntSkill);
        if (fallen)
            Facade.Instance.SendNotification(Match.me_dead);
    }
}
