namespace Kilnheart;

/// The difficulty whose chapters the menus show.
public enum LevelModel { Normal, Hero }

/// Starts the game.
public sealed partial class GameLauncher : Component
{
    static GameLauncher? instance;
    /// The one in the scene; made where there is none.
    public static GameLauncher Instance => instance.Exists() ? instance : instance = World.Get<GameLauncher>(true) ?? new Node("GameLauncher").Add<GameLauncher>();

    /// Normal at every start.
    public LevelModel curLevelModel;
    /// The local second that the time server told; 0 until it has answered.
    public long curServeTime;
}
