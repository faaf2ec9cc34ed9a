namespace Kilnheart;

/// <summary>The match: each beaten wave brings the next at once, drawn from the seed that both players share.</summary>
public sealed class RoomGenerateMatchDefenceTime : RoomGenerateActivity
{
    protected override bool HasWaves => true;

    protected override string OnGetTmxID(int roomid) => roomid == 0 ? EmptyRoomTmx : AnyTmx(RowOfWave(roomid)?.RoomIDs);

    protected override void OnStartGame()
    {
        currentRoomID = 0;
        mSequencePool.Get().Wait(SecondsOf(RowOfWave(0)?.Args.FirstOrDefault())).Call(CreateNextWave);
    }

    protected override void OnStartGameEnd() => CloseDoor();

    protected override bool CanOpenDoor()
    {
        // Monsters that die together each ask, and must bring one wave between them.
        if (NoEnemyLeft && !Map.IsBuildPending)
            CreateNextWave();
        return false;
    }

    /// <summary>The waves count as rooms, so that each has the strength of its own row.</summary>
    void CreateNextWave()
    {
        roomCtrl.ClearGoods();
        Map.ForgetObstacles();
        currentRoomID = Math.Min(currentRoomID + 1, maxRoomID);
        var row = RowOfWave(currentRoomID);
        object list = Run.Challenge_GetEvent(NotifyConst.MatchDefenceTime.get_random_roomid_row) ?? 0;
        string[]? maps = list switch
        {
            0 => row?.RoomIDs,
            1 => row?.RoomIDs1,
            2 => row?.RoomIDs2,
            _ => null,
        };
        if (maps != null)
            CreateWave(FreshTmx(maps, Run.Challenge_GetEvent(NotifyConst.MatchDefenceTime.get_xrandom) as XRandom));
        else
            SdkManager.Bugly_Report(
                "RoomGenerateMatchDefenceTime.CreateWave",
                $"(NotifyConst.MatchDefenceTime.get_random_roomid_row[{list}] is invalid."
            );
    }
}
