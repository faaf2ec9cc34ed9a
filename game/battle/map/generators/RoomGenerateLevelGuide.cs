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

    protected override void OnStartGameEnd() => ShowSign();

    protected override void OnEnterDoorAfter() => ShowSign();

    protected override void CountRoom() { }

    void ShowSign()
    {
        bool leadsToChapter = currentRoomID >= maxRoomID;
        roomCtrl.LayerShow(leadsToChapter);
        roomCtrl.SetText(leadsToChapter ? "1" : "");
    }

    protected override void OnEnd() =>
        WindowUI.ShowLoading(() => mGuidEndAction?.Invoke(), end1: null, end2: null, BattleLoadProxy.LoadingType.eMiss);
}
