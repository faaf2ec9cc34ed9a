using Engine.App;
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>What a <see cref="ScriptedRun"/> plays.</summary>
public sealed record RunSetup
{
    public int Chapter { get; init; } = 1;

    /// <summary>The id of an activity; 0 for a chapter run.</summary>
    public int Activity { get; init; }
    public int Hero { get; init; } = 1001;
    public SamplePlayer Player { get; init; } = SamplePlayer.New;
    public int Seed { get; init; } = 1;
    public bool Safe { get; init; }
    public int Revives { get; init; }
    public Reflexes Reflexes { get; init; } = Reflexes.Sharp;

    /// <summary>Of a screen that is 720 wide.</summary>
    public int ScreenHeight { get; init; } = GameLogic.DesignHeight;

    /// <summary>The player's folder, to go on with a save; none for a fresh one.</summary>
    public string? Data { get; init; }
}

/// <summary>A whole game without a window, in which a <see cref="ScriptedPlayer"/> plays. Equal setups give equal runs.</summary>
public sealed class ScriptedRun : IDisposable
{
    const int MostFramesWithoutProgress = 2 * 60 * 60;

    (int Room, int Monsters, long Health) progress;
    int framesWithoutProgress;

    public ScriptedRun(RunSetup setup)
    {
        Log.Notes = false;
        Log.Written += Hear;
        Game = App.Headless(
            Kilnheart.Game.MakeScene,
            new()
            {
                Seed = setup.Seed,
                Data = setup.Data,
                Height = setup.ScreenHeight,
                Forgiving = true,
            }
        );
        Game.Step();
        setup.Player.Become(setup.Hero, setup.Chapter);
        if (setup.Player != SamplePlayer.New)
            SamplePlayer.WearTreasures();
        Player = NextPlayer(setup);
    }

    public Rehearsal Game { get; }
    public ScriptedPlayer Player { get; private set; }

    /// <summary>Error lines, faults, and warnings of what is missing.</summary>
    public List<string> Errors { get; } = [];
    public bool IsStuck => framesWithoutProgress > MostFramesWithoutProgress;

    public string Summary =>
        $"{(IsStuck ? "stuck" : Player.Won ? "won" : "lost")}, room {Player.Room}, {Player.Seconds:0} s, "
        + $"level {Player.Level}, {Player.Hits} hits{(Player.Safe ? $", {Player.Rescues} rescues" : "")}, "
        + $"{Errors.Count} errors";

    /// <summary>Plays until the menu is back, nothing moves on any more, or the caller has seen enough.</summary>
    public void Play(Func<bool>? until = null)
    {
        while (!Player.IsBackInMenu && !IsStuck && until?.Invoke() != true)
            Step();
    }

    public void Step()
    {
        Game.Step();
        WatchProgress();
    }

    /// <summary>Sends the player into one more run of the same game.</summary>
    public void Again(RunSetup setup)
    {
        Player.Node.Destroy();
        Player = NextPlayer(setup);
    }

    /// <summary>
    /// The activity that a mode's name or number, or an activity's own id (#2104 where a mode has that number), stands for.
    /// The idle page's fight is none: it has no battle page to play on.
    /// </summary>
    public static int ActivityOf(string mode)
    {
        var all = LocalModelManager.Instance.Stage_Level_activity.GetAllBeans();
        var rows = all.Where(one => one.GetMode() != GameMode.eChallengeHangUp).ToList();
        bool isMode = Enum.TryParse(mode, ignoreCase: true, out GameMode wanted);
        var row = rows.FirstOrDefault(one => isMode && one.GetMode() == wanted);
        row ??= rows.FirstOrDefault(one => $"{one.ID}" == mode.TrimStart('#'));
        string modes = string.Join(", ", rows.Select(one => one.GetMode()).Distinct());
        return row?.ID ?? throw new WrongArgument("--mode", $"Take the id of an activity, or one of {modes}.");
    }

    /// <summary>What is on the screen, to tell why a run is stuck.</summary>
    public static string Situation()
    {
        var windows = WindowUI.OtherOpenPanels().Select(panel => panel.Name);
        var buttons = Finger.Reachable().Select(button => button.Node.Name);
        var actors = GameLogic.Self.Exists() ? GameLogic.Entities.GetEntities().Append(GameLogic.Self!) : [];
        return $"Windows: {string.Join(", ", windows)}. Buttons: {string.Join(", ", buttons)}. "
            + $"Actors: {string.Join(", ", actors.Select(actor => $"{actor.ClassID} at {actor.position:0.0}"))}. "
            + $"Map: {GameLogic.Map.MapID}, {GameLogic.Release.Game.RoomState}, door open: {GameLogic.Room?.IsDoorOpen()}.";
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        Game.Dispose();
        Log.Notes = true;
    }

    static ScriptedPlayer NextPlayer(RunSetup setup) =>
        new Node("ScriptedPlayer").Add<ScriptedPlayer>(player =>
        {
            player.Seed = setup.Seed;
            player.Safe = setup.Safe;
            player.Revives = setup.Revives;
            player.Pilot.Reflexes = setup.Reflexes;
            player.Start = setup.Activity == 0 ? null : () => StartActivity(setup.Activity);
        });

    /// <summary>An achievement is played for in its own chapter.</summary>
    static void StartActivity(int id)
    {
        bool isAchievement = LocalModelManager.Instance.Achieve_Achieve.GetBeanById(id) != null;
        GameLogic.BattleData.Challenge_UpdateMode(id, isAchievement ? BattleSource.eWorld : BattleSource.eActivity);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
    }

    void Hear(string text, string stack, LogKind kind)
    {
        bool isAboutThisMachine = text.StartsWith("There is no sound device");
        if (kind != LogKind.Note && !isAboutThisMachine)
            lock (Errors)
                Errors.Add(text);
    }

    void WatchProgress()
    {
        var monsters = GameLogic.Self.Exists() ? GameLogic.Entities.GetEntities() : [];
        long health = 0;
        foreach (var monster in monsters)
            health += monster.m_EntityData.CurrentHP;
        var now = (Player.Room, monsters.Count, health);
        framesWithoutProgress = now == progress ? framesWithoutProgress + 1 : 0;
        progress = now;
    }
}
