/*
 * Plays the game without a window on a given folder until it is ended on purpose, and reports
 * through lines on standard output. Play prints what was found on the disk, lets Prepare bring the
 * player to a known start, then steps frame by frame and prints each new state it sees. In a run a
 * ScriptedPlayer acts; for other errands NextButton picks what to tap. After a drawn number of
 * changes the last frame is set, and the process ends in Die, sometimes after CloseOnFullDisk. The
 * seed feeds the choices here as well as the game.
 */
using System.Diagnostics;
using Engine.App;
using Engine.Files;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Workshop.Torture;

/// <summary>
/// The real game in a process of its own. It says what it finds, runs an errand by tapping, says every state that it passes,
/// and is killed shortly after a change, whatever the writer of the saves is doing then. Or it is closed, on a disk that is
/// getting full.
/// </summary>
sealed class DoomedGame(Errand errand, int seed)
{
    /// <summary>
    /// Prepare hands this piece out and NextHat looks for it, so both must mean the same id.
    /// </summary>
    const int PlainHat = 1030201;
    const int FramesBetweenTaps = 20;
    /// <summary>
    /// 36,000 frames end the loop even if the wanted changes never come.
    /// </summary>
    const int MostFrames = 10 * 60 * 60;

    /// <summary>A little longer than a change waits for the writer.</summary>
    const int MostFramesAfterChange = 200;

    readonly Random chance = new(seed);

    static LocalSave Save => LocalSave.Instance;

    public int Play(string folder)
    {
        Log.Notes = false;
        // Hearing starts before the game is made, so that errors while it loads the saves are
        // printed too.
        Log.Written += Hear;
        Console.SetError(TextWriter.Null);
        var game = App.Headless(
            Game.MakeScene,
            new()
            {
                Seed = seed,
                Data = folder,
                Forgiving = true,
            }
        );
        game.Step();
        // This must come before Prepare, which changes the possessions and would hide what the
        // last process left.
        Console.WriteLine($"found {Possessions.Now.ToWords()}");
        Prepare(game);
        var state = Possessions.Now;
        // "written" is said only if SaveNow returned true; otherwise the line claims no more than
        // a state.
        Console.WriteLine($"{(Save.SaveNow() ? "written" : "state")} {state.ToWords()}");
        // 1 to 12 changes in a run, 1 to 3 elsewhere.
        int changesLeft = 1 + chance.Next(errand == Errand.Run ? 12 : 3);
        long lastFrame = MostFrames;
        while (Clock.Frame < lastFrame)
        {
            if (errand != Errand.Run && Clock.Frame % FramesBetweenTaps == 0)
                Finger.Tap(NextButton());
            game.Step();
            if (Possessions.Now == state)
                continue;
            state = Possessions.Now;
            Console.WriteLine($"state {state.ToWords()}");
            // The square favours an early end: a draw of 0.5 gives 200 * 0.25 = 50 frames more.
            // Later changes are still printed but take the counter below 0, so the end is set
            // once.
            if (--changesLeft == 0)
                lastFrame = Clock.Frame + (long)(MostFramesAfterChange * Math.Pow(chance.NextDouble(), 2));
        }
        if (chance.Next(3) == 0)
            CloseOnFullDisk(game);
        Die();
        return 1;
    }

    void Prepare(Rehearsal game)
    {
        // A folder without a named player gets a sample one; otherwise the player found there goes
        // on.
        if (Save.GetUserName() == "")
            SamplePlayer.Mid.Become();
        if (errand != Errand.Run)
            Save.BattleIn_DeInit();
        game.PlayUntil(static () => WindowUI.IsWindowOpened(WindowID.WindowID_Main));
        game.Play(1);
        Save.UserInfo_SetDiamond(10000);
        Save.Modify_Key(GameConfig.GetModeLevelKey(), over: true);
        // The list is copied first, because removing changes what is being walked through. Pieces
        // that are worn stay.
        foreach (var spare in Save.mEquip.list.Values.Where(piece => !piece.IsWear).ToList())
            Save.Equip_Remove(spare.UniqueID);
        NetManager.GetItemPacket([new(PropType.eEquip, PlainHat, 9)], addequipmust: true);
        if (errand == Errand.Run)
            SendPlayer();
    }

    /// <summary>It goes on with a run that was interrupted, and now and then gives one up.</summary>
    void SendPlayer()
    {
        new Node("ScriptedPlayer").Add<ScriptedPlayer>(player => player.Seed = seed);
        // One time in eight the interrupted run is refused.
        if (WindowUI.IsWindowOpened(WindowID.WindowID_CheckBattleIn))
            Finger.Tap(Finger.Find(chance.Next(8) == 0 ? "Button_Refuse" : "Button_Sure"));
    }

    /// <summary>
    /// Tries the errand's own buttons in order of preference, then the general ones; null means
    /// that nothing fits in this frame.
    /// </summary>
    ButtonCtrl? NextButton()
    {
        var buttons = Finger.Reachable();
        ButtonCtrl? Named(string name) => buttons.Find(button => button.Node.Name == name);
        var tabs = World.Get<MainDownCtrl>()!;
        var wanted = errand switch
        {
            Errand.Merge when WindowUI.IsWindowOpened(WindowID.WindowID_EquipCombine) => Named("Button_Combine")
                ?? NextHat(buttons),
            Errand.Merge => Named("Button_Combine") ?? buttons.Find(button => button == tabs[MainPage.Equip].Button),
            Errand.Chest => buttons.Find(IsOffer<ShopOneDiamondBox>) ?? Named("Button_Retry") ?? TabUnlessCovered(tabs),
            _ => buttons.Find(IsOffer<ShopItemGold>) ?? (WindowUI.IsOtherWindowOpened() ? null : Named("Button_Gold")),
        };
        // The forge is not closed here, since that would break off a merge when no hat can be
        // tapped at the moment.
        return wanted ?? Named("Button_Sure") ?? (IsInForge ? null : Named("Button_Close"));
    }

    static bool IsInForge => WindowUI.IsWindowOpened(WindowID.WindowID_EquipCombine);

    static ButtonCtrl? TabUnlessCovered(MainDownCtrl tabs) =>
        WindowUI.IsOtherWindowOpened() ? null : tabs[MainPage.Shop].Button;

    static bool IsOffer<T>(ButtonCtrl button)
        where T : Component => button.Node.Name == "Button_Get" && button.Node.GetAbove<T>() != null;

    /// <summary>
    /// A random key for each button makes the smallest one a random hat; without hats the result is
    /// null.
    /// </summary>
    ButtonCtrl? NextHat(List<ButtonCtrl> buttons) =>
        buttons
            .Where(button => button.Get<BagOneCtrl>()?.Entry is { Piece.EquipID: PlainHat })
            .MinBy(_ => chance.Next());

    void CloseOnFullDisk(Rehearsal game)
    {
        const int MostChangesOfFiles = 20;
        // With 0 drawn the first change is refused, with 5 the sixth. Once below zero the counter
        // stays there, so all later ones are refused as well.
        int changesLeft = chance.Next(MostChangesOfFiles);
        DataFolder.Refuses = _ => Interlocked.Decrement(ref changesLeft) < 0;
        game.Close();
    }

    /// <summary>The writer gets up to two milliseconds more, so that the end finds it at any step.</summary>
    void Die()
    {
        var watch = Stopwatch.StartNew();
        double milliseconds = 2 * chance.NextDouble();
        // Spinning keeps to fractions of a millisecond, which a sleep would overshoot.
        while (watch.Elapsed.TotalMilliseconds < milliseconds)
            Thread.SpinWait(10);
        Process.GetCurrentProcess().Kill();
    }

    static void Hear(string text, string stack, LogKind kind)
    {
        // Line breaks become blanks, so that an error stays one line of the output.
        if (kind is LogKind.Error or LogKind.Fault)
            Console.WriteLine($"error {text.ReplaceLineEndings(" ")}");
    }
}
