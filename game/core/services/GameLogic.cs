using Engine.Files;

namespace Kilnheart;

/// <summary>The hub of the game: its state, its pause and its services. The battle adds the run to it.</summary>
public static partial class GameLogic
{
    public enum EGameState
    {
        Main,
        Gaming,
        Pause,
        Over,
    }

    /// <summary>How much longer the ground is in depth than it looks.</summary>
    public const float RoomScaleZ = 1.23f;

    static HoldManager? hold;
    static SelfAttributeData? selfAttribute;
    static SelfAttributeData? selfAttribute1;
    static int pauseHolds;

    static GameLogic() =>
        Game.Resetting += static () =>
        {
            InGame = false;
            Paused = false;
            GameState = EGameState.Main;
            pauseHolds = 0;
            selfAttribute = null;
            selfAttribute1 = null;
            effects = null;
            mapEffects = null;
            flashes = new();
            Width = DesignWidth;
            Height = DesignHeight;
            ScreenSize = default;
        };

    // ---- state

    public static EGameState GameState { get; private set; }

    /// <summary>From the set-up of a run until its result is left.</summary>
    public static bool InGame { get; private set; }

    /// <summary>
    /// Whether the <see cref="Updater"/> is silenced. What the player calls a pause is <see cref="SetPause"/>.
    /// </summary>
    public static bool Paused { get; private set; }

    /// <summary>Whether a window holds the game still.</summary>
    public static bool IsPauseHeld => pauseHolds > 0;

    public static int AdventureMode
    {
        get => Preferences.Get("GameLogic.AdventureMode", (int)GameMode.eNone);
        set => Preferences.Set("GameLogic.AdventureMode", value);
    }

    public static int Main_Stage
    {
        get => Preferences.Get("GameLogic.Main_Stage", 0);
        set => Preferences.Set("GameLogic.Main_Stage", value);
    }

    public static void SetGameState(EGameState state) => GameState = state;

    public static void SetInGame(bool value)
    {
        InGame = value;
        if (GameNode.m_Camera is { } camera)
            camera.Active = value;
        if (GameNode.m_Light is { } light)
            light.Active = value;
    }

    /// <summary>For tools that show a room without playing it.</summary>
    public static void SilenceUpdater(bool value) => Paused = value;

    /// <summary>True adds a hold on game time, false takes one away. Time runs only while there is none.</summary>
    public static void SetPause(bool value)
    {
        pauseHolds = Math.Max(0, pauseHolds + (value ? 1 : -1));
        Clock.Scale = IsPauseHeld ? 0 : 1;
    }

    /// <summary>For slow motion. A pause goes before it.</summary>
    public static void SetTimeScale(float scale)
    {
        if (!IsPauseHeld)
            Clock.Scale = scale;
    }

    public static void ClearPause()
    {
        pauseHolds = 0;
        Clock.Scale = 1;
    }

    /// <summary>How the game and its room stand, a new one after each run; none in tools without a scene.</summary>
    public static GameManager? State { get; internal set; }

    public static void EndRun()
    {
        ReleaseEffects();
        State = new();
        Hold.BattleData.Room = null;
    }

    // ---- services

    /// <summary>The service hub. It stands in the scene from the start; only tools without a scene find none.</summary>
    public static HoldManager Hold => hold.Exists() ? hold : (hold = World.Get<HoldManager>(inactiveToo: true))!;

    public static BattleModuleData BattleData => Hold.BattleData;
    public static SoundManager? Sound => Hold?.Sound;

    /// <summary>What the hero brings into a run.</summary>
    public static SelfAttributeData SelfAttribute => selfAttribute ??= new();
    public static SelfAttributeData SelfAttribute1 => selfAttribute1 ??= new();

    /// <summary>What the player's hero, equipment and all else add up to, reckoned anew each time.</summary>
    public static SelfAttributeData SelfAttributeShow
    {
        get
        {
            var all = new SelfAttributeData();
            all.InitUI(LocalSave.Instance.CurRole);
            return all;
        }
    }

    public static void SetHold(HoldManager hub) => hold = hub;
}
