namespace Kilnheart;

/// <summary>The gold activity: into each room come timed waves, from the map that bears the room's number.</summary>
public sealed class RoomGenerateGold1 : RoomGenerateActivity
{
    /// <summary>After the last wave's warning, until its monsters surely stand.</summary>
    const float SettleSeconds = 1;

    bool wavesAreOver;

    protected override bool HasWaves => true;

    protected override string OnGetTmxID(int roomid) => roomid == 0 ? EmptyRoomTmx : AnyTmx(RowOfWave(roomid)?.RoomIDs);

    protected override bool CanOpenDoor() => wavesAreOver && NoEnemyLeft;

    protected override void OnEnterDoorAfter()
    {
        RearmDoor();
        wavesAreOver = false;
        var (waves, seconds) = Run.ActiveLevelData?.Args is [var count, var pause]
            ? (Column.Whole(count), SecondsOf(pause))
            : (1, 0);
        var timer = mSequencePool.Get();
        for (int wave = 0; wave < waves; wave++)
            timer.Wait(wave == 0 ? 0 : seconds).Call(() => CreateWave($"{currentRoomID:D2}"));
        timer.Wait(SettleSeconds).Call(EndWaves);
    }

    void EndWaves()
    {
        wavesAreOver = true;
        CheckOpenDoor();
    }
}
