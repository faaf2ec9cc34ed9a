using System.Globalization;

namespace Kilnheart;

/// <summary>What the generators of activities and challenges share.</summary>
public abstract class RoomGenerateActivity : RoomGenerateBase
{
    protected static BattleModuleData Run => GameLogic.BattleData;

    /// <summary>Whether it puts up with being asked for the next wave. It keeps its own time all the same.</summary>
    protected virtual bool HasWaves => false;

    protected static float SecondsOf(string? text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float seconds) ? seconds : 0;

    protected override string OnGetTmxID(int roomid) => RandomTmx(Run.mModeData.GetTmxIds(roomid, 0));

    protected override void OnReceiveEvent(string eventName, object? data)
    {
        if (!HasWaves || eventName != "Mode_Adventure_CreateNextWave")
            throw Unexpected(eventName);
    }

    /// <summary>A door that opened because the room was empty stays closed from now on.</summary>
    protected void CloseDoor() => roomCtrl.OpenDoor(false);

    /// <summary>Closes the door so that it can open once more.</summary>
    protected void RearmDoor()
    {
        CloseDoor();
        opendoorIndex = NoRoom;
    }

    /// <summary>The row of a wave. Those beyond the last row use that one.</summary>
    protected Stage_Level_activitylevel? RowOfWave(int wave) => Run.GetActiveLevelData(Math.Min(wave, maxRoomID));

    /// <summary>Any of these maps, also one that the run has seen.</summary>
    protected static string AnyTmx(string[]? tmxids) =>
        tmxids is { Length: > 0 } ? tmxids[GameLogic.Random(0, tmxids.Length)] : "";

    /// <summary>A map that the run has not seen. When it has seen all of these, they begin anew.</summary>
    protected string FreshTmx(string[]? tmxids, XRandom? random = null)
    {
        tmxids ??= [];
        if (!Array.Exists(tmxids, CanRandomTmx))
            ForgetUsedMaps();
        return RandomTmx(tmxids, random);
    }

    /// <summary>Lays the monsters of a map over the room, after a warning.</summary>
    protected void CreateWave(string tmxid, RoomType kind = RoomType.eInvalid) =>
        Map.CreateMap(
            new()
            {
                roomctrl = roomCtrl,
                roomid = currentRoomID,
                resourcesid = Map.GetRoomResourceID(tmxid),
                tmxid = tmxid,
                delay = true,
                roomtype = kind,
            }
        );
}
