/*
 * Entering a room rearms the door and registers the row's arguments as a proxy. OnEventClose opens
 * the door once the wheel's window has closed, unless the result is a boss. A monster or boss
 * event starts a delayed wave, kept in mWave so that a later event or DeInit can stop it.
 */
namespace Kilnheart;

/// <summary>The chest activity: in each room stands a wheel that gives a prize, deals a blow or calls a boss.</summary>
public sealed class RoomGenerateChest1 : RoomGenerateActivity
{
    public const string Event_TurnTable_Monster = "Event_TurnTable_Monster";
    public const string Event_TurnTable_Boss = "Event_TurnTable_Boss";
    public const string GetEvent_TurnTable_DropID = "GetEvent_TurnTable_DropID";

    const string WheelRoom = "0_0001";
    const float BossDelaySeconds = .5f;

    WaveData? mWave;

    public override bool IsLastRoom() => LocalModelManager.Instance.Stage_Level_stagechapter.IsMaxLevel(currentRoomID);

    protected override string OnGetTmxID(int roomid) => WheelRoom;

    protected override void OnEnterDoorAfter()
    {
        RearmDoor();
        Facade.Instance.RegisterProxy(new EventChest1Proxy(Run.ActiveLevelData?.Args ?? []));
    }

    protected override void OnEventClose(EventCloseTransfer data)
    {
        // A null result also matches, so a window that closes without data opens the door too.
        if (data is { windowid: WindowID.WindowID_EventChect1, data: not TurnTableType.Boss })
            roomCtrl.OpenDoor(true);
    }

    protected override void OnReceiveEvent(string eventName, object? data)
    {
        if (eventName is not (Event_TurnTable_Monster or Event_TurnTable_Boss))
            throw Unexpected(eventName);
        // The row's arguments are the wheel's prizes, not a number of waves.
        mWave?.Stop();
        // The row's maps are read when the wave is created, not when the event arrives.
        mWave = new(BossDelaySeconds, args: [])
        {
            OnCreateWave = () => CreateWave(FreshTmx(Run.ActiveLevelData?.RoomIDs), RoomType.eBoss),
        };
        mWave.Start();
    }

    protected override void OnDeInit() => mWave?.Stop();

    /// <summary>
    /// The drop is the third argument; a row with fewer than three gives null.
    /// </summary>
    protected override object? OnGetEvent(string eventName, object? data) =>
        eventName == GetEvent_TurnTable_DropID && Run.ActiveLevelData?.Args is [_, _, var drop, ..]
            ? Column.Whole(drop)
            : null;
}
