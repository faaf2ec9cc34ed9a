namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// The diamond chests. Only the first two have an entry that fills up; the others are ten opens at once.
    /// </summary>
    public enum TimeBoxType
    {
        BoxChoose_DiamondLarge = 1023,
        BoxChoose_DiamondNormal = 1026,
        BoxChoose_DiamondLargeTen = 1029,
        BoxChoose_DiamondNormalTen = 1032,
    }

    static bool IsTen(TimeBoxType type) =>
        type is TimeBoxType.BoxChoose_DiamondLargeTen or TimeBoxType.BoxChoose_DiamondNormalTen;

    /// <summary>Null until the start of the game has set it up.</summary>
    TimeBoxData? mTimeBox;
    TimeBoxOne Normal => mSaveData.mTimeBoxData.list[TimeBoxType.BoxChoose_DiamondNormal];

    public void InitTimeBoxTime()
    {
        mTimeBox = mSaveData.mTimeBoxData;
        mTimeBox.Init();
    }

    public TimeBoxData? GetTimeBoxData() => mTimeBox;

    public long GetTimeBoxTime(TimeBoxType type) => mTimeBox?.GetTime(type) ?? 0;

    /// <summary>Sets when the next free open began to refill; 0 stands for now.</summary>
    public void SetTimeBoxTime(TimeBoxType type, long time)
    {
        if (mTimeBox == null)
            return;
        if (time == 0)
            time = Utils.GetTimeStamp();
        Debugger.Log($"SetTimeBoxTime {type} -> {time}");
        mTimeBox.SetTime(type, time);
    }

    public int GetTimeBoxCount(TimeBoxType type) => IsTen(type) ? 0 : mTimeBox?.GetCount(type) ?? 0;

    /// <summary>Adds free opens, or takes some. Taking one from a full chest starts its refill.</summary>
    public void Modify_TimeBoxCount(TimeBoxType type, int count, bool over)
    {
        if (mTimeBox == null)
            return;
        if (count < 0 && mTimeBox.IsMaxCount(type))
            SetTimeBoxTime(type, Utils.GetTimeStamp());
        mTimeBox.UpdateCount(type, count, over);
    }

    public void UsserInfo_SetTimeBoxCount(TimeBoxType type, int count) => mTimeBox?.SetCount(type, count);

    public void SetNormalTimeBoxCount(int count)
    {
        Normal.count = count;
        mTimeBox?.Refresh();
    }

    public bool IsTimeBoxMax(TimeBoxType type) => !IsTen(type) && mTimeBox?.IsMaxCount(type) == true;

    public bool IsNormalOpenFree() => Normal.count > 0;

    public bool IsBoxOpenFree(TimeBoxType type) => mTimeBox?.IsBoxOpenFree(type) == true;

    /// <summary>Whether the next open comes without a video: every second one of the normal chest does.</summary>
    public bool IsAdFree(TimeBoxType type) =>
        type switch
        {
            TimeBoxType.BoxChoose_DiamondNormal => Normal.watchTime is not (1 or 3),
            TimeBoxType.BoxChoose_DiamondLarge => GetDiamondBoxAdFreeCount(type) > 0,
            _ => false,
        };

    public void SetWatchTime(int count) => Normal.watchTime += count;

    public bool IsInitAdNormalNox
    {
        get
        {
            CheckTime();
            return userInfo.showAd;
        }
    }
    public bool IsInitLargerBoxAd
    {
        get
        {
            CheckTime();
            return userInfo.showLargerAd;
        }
    }

    // ---- opens that came as rewards; they are spent after the timed ones

    public int GetDiamondExtraCount(TimeBoxType type) =>
        type is TimeBoxType.BoxChoose_DiamondNormal or TimeBoxType.BoxChoose_DiamondNormalTen
            ? userInfo.DiamondNormalExtraCount
            : userInfo.DiamondLargeExtraCount;

    public int GetDiamondBoxFreeCount(TimeBoxType type) => GetTimeBoxCount(type) + GetDiamondExtraCount(type);

    public int GetDiamondBoxAdFreeCount(TimeBoxType type) => mSaveData.mTimeBoxData.list[type].extraAdCount;

    public void SetDiamondExtraCount(TimeBoxType type, int count)
    {
        if (type == TimeBoxType.BoxChoose_DiamondNormal)
            userInfo.DiamondNormalExtraCount = count;
        else
            userInfo.DiamondLargeExtraCount = count;
        Send(NotifyConst.MainUI.ShopRedCountUpdate);
        userInfo.Refresh();
    }

    /// <summary>The first open of the normal chest also opens its page in the shop.</summary>
    public void Modify_DiamondExtraCount(TimeBoxType type, int count)
    {
        if (type == TimeBoxType.BoxChoose_DiamondNormal && count > 0 && userInfo.DiamondNormalExtraCount == 0)
            mGuideData.check_diamondbox_first_open();
        int before =
            type == TimeBoxType.BoxChoose_DiamondNormal
                ? userInfo.DiamondNormalExtraCount
                : userInfo.DiamondLargeExtraCount;
        SetDiamondExtraCount(type, before + count);
    }

    public List<Drop_DropModel.DropData> GetDropTimeBoxRandom() =>
        LocalModelManager.Instance.Box_TimeBox.GetBeanById(ChapterReached) is { } row
            ? LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropId)
            : [];
}
