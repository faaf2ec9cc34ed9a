namespace Kilnheart;

// What the save tells the storey above, which sets these at its start.
public sealed partial class LocalSave
{
    /// <summary>The gold that there is now.</summary>
    internal static Action<long>? OnGoldChange { get; set; }

    /// <summary>A piece of equipment has come into the bag.</summary>
    internal static Action? OnNewPiece { get; set; }

    /// <summary>A part of the game has opened for this player: one of GuideData's GAME_SYSTEM_ numbers.</summary>
    internal static Action<ushort>? OnSystemOpened { get; set; }
}
