namespace Kilnheart;

/// Builds the rooms of a run, one after another.
public abstract partial class RoomGenerateBase
{
    public enum RoomType { eInvalid, eNormal, eEvent, eBoss, eHangUp }

    protected int mCurrentRoomID;
    /// From 1; 0 before the first room.
    public int GetCurrentRoomID() => mCurrentRoomID;
    public static void PreloadMap(int map) { }
}
