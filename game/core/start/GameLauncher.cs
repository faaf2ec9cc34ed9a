using Engine.App;

namespace Kilnheart;

/// <summary>The difficulty whose chapters the menus show.</summary>
public enum LevelModel
{
    Normal,
    Hero,
}

/// <summary>The settings of the start, and what the whole game knows of it. GameStart brings the game up.</summary>
public sealed class GameLauncher : Component
{
    static GameLauncher? instance;

    static GameLauncher() => Game.Resetting += static () => instance = null;

    /// <summary>The one in the scene. Where there is none, as in tools, its values stand as at the start.</summary>
    public static GameLauncher Instance =>
        instance.Exists() ? instance : instance = World.Get<GameLauncher>(true) ?? new();

    /// <summary>Normal at every start.</summary>
    public LevelModel curLevelModel;

    /// <summary>The second since 1970 that the time server told; 0 until it has answered.</summary>
    public long curServeTime { get; internal set; }

    /// <summary>For testers: windows show their test controls; every chapter is open.</summary>
    public bool testAttackAndHp,
        bePassAllChapter;

    /// <summary>
    /// A public service that answers {"sysTime2":"2030-05-04 10:00:00"}. Without one the game relies on the device's
    /// clock.
    /// </summary>
    public string TimeUrl = "";

    protected override void Created()
    {
        instance = this;
        GameLogic.SetScreen(Device.ScreenWidth, Device.ScreenHeight);
        GameLogic.ResetMaxResolution();
    }
}
