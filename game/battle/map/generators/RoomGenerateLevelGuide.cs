namespace Kilnheart;

/// <summary>The three rooms of the tutorial. Behind their last door the chapter begins.</summary>
public sealed class RoomGenerateLevelGuide : RoomGenerateBase
{
    const int LastRoom = 2;

    protected override void OnStartGame() => maxRoomID = LastRoom;

    protected override string OnGetTmxID(int roomid) => $"Level_M1_0_990{roomid}";

    protected override void OnEnterDoorAfter()
    {
        bool leadsToChapter = currentRoomID >= maxRoomID;
        roomCtrl.LayerShow(leadsToChapter);
        roomCtrl.SetText(leadsToChapter ? "1" : "");
    }

    protected override void OnEnd() =>
        WindowUI.ShowLoading(() => mGuidEndAction?.Invoke(), end1: null, end2: null, BattleLoadProxy.LoadingType.eMiss);
}
