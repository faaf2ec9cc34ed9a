namespace Kilnheart;

/// <summary>The three rooms of the tutorial. Behind their last door the chapter begins.</summary>
public sealed class RoomGenerateLevelGuide : RoomGenerateBase
{
    /// <summary>Their maps lie with those of the first chapter, whichever chapter follows.</summary>
    public const int MapSet = 1;

    const string MapName = "Level_M1_0_990";
    const int LastRoom = 2;

    protected override void OnStartGame() => maxRoomID = LastRoom;

    protected override string OnGetTmxID(int roomid) => MapName + roomid;

    public static bool IsMapOf(string tmxid) => tmxid.StartsWith(MapName);

    // The chapter begins to count behind the last door.
    protected override void OnStartGameEnd() => roomCtrl.LayerShow(false);

    protected override void OnEnterDoorAfter() => roomCtrl.LayerShow(false);

    protected override void CountRoom() { }

    protected override void OnEnd() =>
        WindowUI.ShowLoading(() => mGuidEndAction?.Invoke(), end1: null, end2: null, BattleLoadProxy.LoadingType.eMiss);
}
