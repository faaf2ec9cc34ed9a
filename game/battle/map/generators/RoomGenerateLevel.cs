namespace Kilnheart;

/// <summary>The rooms of a chapter.</summary>
public class RoomGenerateLevel : RoomGenerateBase
{
    /// <summary>Every fifth room has an event or a boss of its own; in the third chapter every second one has.</summary>
    const int RoomsBetweenEvents = 5;
    const int CrowdedChapter = 3;

    bool bShowMysticShop;

    /// <summary>The last room in which the merchant had his chance.</summary>
    int bossdeadecentid = NoRoom;

    static int Chapter => BattleModuleData.Level_CurrentStage;
    static Stage_Level_stagechapterModel Chapters => LocalModelManager.Instance.Stage_Level_stagechapter;

    bool MerchantMayCome =>
        currentRoomID % RoomsBetweenEvents != 0 && !(Chapter == CrowdedChapter && currentRoomID % 2 == 0);

    public override bool IsLastRoom() => Chapters.IsMaxLevel(currentRoomID);

    protected override void OnStartGame()
    {
        maxRoomID = Chapters.GetCurrentMaxLevel(Chapter);
        // A run that is taken up again begins in a room whose door had opened before.
        if (!LocalSave.Instance.BattleIn_GetIn())
            return;
        bossdeadecentid = currentRoomID;
        bShowMysticShop = LocalSave.Instance.BattleIn_GetMerchantCame();
    }

    protected override void OnStartGameEnd()
    {
        ShowRoomNumber();
        bool wheelIsDue = Mode == GameMode.eLevel && Chapter > 1 && !LocalSave.Instance.BattleIn_GetGoldTurn();
        if (currentRoomID == 0 && wheelIsDue)
            Map.CreateGoodExtra(GoodsId.GoldWheel, EventColumn, GateEventRow);
    }

    protected override void OnEnterDoorAfter() => ShowRoomNumber();

    protected override string OnGetTmxID(int roomid)
    {
        int visits = LocalSave.Instance.SaveExtra.GetLayerCount(Chapter, roomid);
        return RandomTmx(GameLogic.BattleData.mModeData.GetTmxIds(roomid, visits));
    }

    /// <summary>The travelling merchant comes once in a run at most.</summary>
    protected override void OnOpenDoor()
    {
        if (bossdeadecentid == currentRoomID)
            return;
        bossdeadecentid = currentRoomID;
        if (!MerchantMayCome)
            return;
        var shops = LocalModelManager.Instance.Shop_MysticShop;
        if (bShowMysticShop)
            shops.AddRatio(Chapter);
        else if (shops.RandomShop(Chapter, currentRoomID, CurrentRoom!.RoomType))
        {
            bShowMysticShop = true;
            LocalSave.Instance.BattleIn_UpdateMerchantCame();
            Map.ExpectEvent(GoodsId.MysticShop, EventColumn, GateEventRow);
        }
    }

    protected override void OnReceiveEvent(string eventName, object? data) => throw Unexpected(eventName);

    void ShowRoomNumber() => roomCtrl.SetText(currentRoomID == 0 ? "" : currentRoomID.ToString());
}
