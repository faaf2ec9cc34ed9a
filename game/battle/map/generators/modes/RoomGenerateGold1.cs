namespace Kilnheart;

/// <summary>The gold activity: into each room come timed waves, from the map that bears the room's number.</summary>
public sealed class RoomGenerateGold1 : RoomGenerateActivity
{
    WaveData? mWave;

    protected override bool HasWaves => true;

    protected override string OnGetTmxID(int roomid) => roomid == 0 ? EmptyRoomTmx : AnyTmx(RowOfWave(roomid)?.RoomIDs);

    protected override bool CanOpenDoor() => mWave is { IsEnd: true } && NoEnemyLeft;

    protected override void OnEnterDoorAfter()
    {
        RearmDoor();
        mWave = new(firstWaveTime: 0, Run.ActiveLevelData?.Args ?? [])
        {
            OnCreateWave = () => CreateWave($"{currentRoomID:D2}"),
            OnEnd = CheckOpenDoor,
        };
        mWave.Start();
    }

    protected override void OnDeInit() => mWave?.Stop();
}
