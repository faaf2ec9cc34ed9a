namespace Kilnheart;

/// <summary>Builds the rooms of a run, one after another.</summary>
public abstract partial class RoomGenerateBase
{
    public enum RoomType
    {
        eInvalid,
        eNormal,
        eEvent,
        eBoss,
        eHangUp,
    }

    protected int mCurrentRoomID;

    /// <summary>From 1; 0 before the first room.</summary>
    public int GetCurrentRoomID() => mCurrentRoomID;

    public static void PreloadMap(int map) { }
}
