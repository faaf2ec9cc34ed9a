using Engine.Files;

namespace Kilnheart;

/// <summary>The hub of a run: its state, its pause, its services and the ways into it.</summary>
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

    const int StartSound = 1000003;
    const int GuardActivity = 12103;
    const int IdleActivity = 12105;

    static HoldManager? hold;
    static ReleaseManager? release;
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
            ForgetSkills();
        };

    // ---- state

    public static EGameState GameState { get; private set; }

    /// <summary>From the set-up of a run until its result is left.</summary>
    public static bool InGame { get; private set; }

    /// <summary>Silences the <see cref="Updater"/>. What the player calls a pause is <see cref="SetPause"/>.</summary>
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

    public static void SetGameState(EGameState state)
    {
        GameState = state;
        if (state == EGameState.Over)
            Release.Game.EndGame();
    }

    public static void SetInGame(bool value)
    {
        InGame = value;
        if (GameNode.m_Camera is { } camera)
            camera.Active = value;
        if (GameNode.m_Light is { } light)
            light.Active = value;
    }

    public static void SetPaused(bool value) => Paused = value;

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

    // ---- services

    /// <summary>The service hub. It stands in the scene from the start; only tools without a scene find none.</summary>
    public static HoldManager Hold => hold.Exists() ? hold : (hold = World.Get<HoldManager>(inactiveToo: true))!;

    /// <summary>The owner of runs. Like the hub it is missing only in tools without a scene.</summary>
    public static ReleaseManager Release =>
        release.Exists() ? release : (release = World.Get<ReleaseManager>(inactiveToo: true))!;

    /// <summary>The hero; none outside of a run.</summary>
    public static EntityHero? Self => Release?.Self;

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

    public static void SetRelease(ReleaseManager owner) => release = owner;

    // ---- starting a run

    /// <summary>Starts the chosen chapter for its keys. The caller has checked that there are enough.</summary>
    public static void PlayBattle_Main()
    {
        Hold.BattleData.ActiveID = 0;
        ChooseMode(GameMode.eLevel, BattleSource.eWorld);
        OpenBattle(static () => LocalSave.Instance.Modify_Key(-GameConfig.GetModeLevelKey(), over: true));
    }

    /// <summary>Starts the guard fight.</summary>
    /// <param name="pay">Takes its price once it has begun.</param>
    public static void PlayBattleChallenge(Action? pay = null)
    {
        Hold.BattleData.ActiveID = GuardActivity;
        ChooseMode(GameMode.eChallenge103, BattleSource.eActivity);
        OpenBattle(pay);
    }

    /// <summary>Starts an activity or a challenge, which costs nothing.</summary>
    public static void PlayBattle_Activity(int id)
    {
        Hold.Sound?.PlayUI(StartSound);
        Hold.BattleData.Challenge_UpdateMode(id);
        OpenBattle();
    }

    /// <summary>Prepares the idle battle. Its page sets the run up without the battle window.</summary>
    public static void PlayBattleChallengeTest()
    {
        Hold.BattleData.ActiveID = IdleActivity;
        ChooseMode(GameMode.eChallengeHangUp, BattleSource.eActivity);
    }

    static void ChooseMode(GameMode mode, BattleSource source)
    {
        Hold.Sound?.PlayUI(StartSound);
        Hold.BattleData.SetMode(mode, source);
    }

    /// <param name="pay">
    /// Takes the price in the same step in which the run writes its first record. Both are saved together: whoever closes
    /// the game has either not paid, or can take the run up.
    /// </param>
    static void OpenBattle(Action? pay = null) =>
        WindowUI.ShowLoading(
            () =>
            {
                WindowUI.ShowWindow(WindowID.WindowID_Battle);
                pay?.Invoke();
            },
            end1: null,
            end2: null,
            BattleLoadProxy.LoadingType.eFirstBattle
        );
}
