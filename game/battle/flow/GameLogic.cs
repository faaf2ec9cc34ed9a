namespace Kilnheart;

/// The hub of a run: its state, its pools, its random numbers, and the design size of the screen.
public static partial class GameLogic
{
    public const int DesignWidth = 720, DesignHeight = 1280;

    /// A switch of the game's own; what the player calls a pause is a time scale of 0.
    public static bool Paused { get; private set; }
    public static void SetPaused(bool value) => Paused = value;
    public static bool InGame { get; private set; }
    public static void SetInGame(bool value) => InGame = value;

    public static int Width { get; set; } = DesignWidth;
    public static int Height { get; set; } = DesignHeight;

    /// The upper end is left out.
    public static int Random(int min, int max) => Chance.Whole(min, max);
    public static float Random(float min, float max) => Chance.Number(min, max);
}
