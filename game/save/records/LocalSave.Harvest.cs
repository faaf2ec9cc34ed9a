namespace Kilnheart;

public sealed partial class LocalSave
{
    HarvestData? harvest;

    /// <summary>The first read sets the record up, and starts a new player's harvest.</summary>
    public HarvestData mHarvest
    {
        get
        {
            if (harvest != null)
                return harvest;
            harvest = mSaveData.mHarvest;
            harvest.Init();
            return harvest;
        }
    }

    // ---- whether collecting is allowed: against a clock that is turned forward again and again

    const string FirstRest = "FirstHavRest";
    const string CurrentRest = "CurHavRest";
    const string NoRestYet = "IsFirstHavRest";

    public long GetFirstHavRest() => PlayerPrefsEncrypt.GetLong(FirstRest, GetCurLocalTime());

    public long GetCurHavRest() => PlayerPrefsEncrypt.GetLong(CurrentRest, GetCurLocalTime());

    public void SetCurHavRest() => PlayerPrefsEncrypt.SetLong(CurrentRest, GetCurLocalTime());

    public void SetFirstHavRest()
    {
        if (!PlayerPrefsEncrypt.GetBool(NoRestYet, true))
            return;
        PlayerPrefsEncrypt.SetBool(NoRestYet, false);
        PlayerPrefsEncrypt.SetLong(FirstRest, GetCurLocalTime());
    }

    /// <summary>Whether collecting is allowed.</summary>
    public bool CheckCanGetHavRestTime()
    {
        if (GameLauncher.Instance.TimeUrl == "")
            return true; // the device's clock is the only one there is
        if (!NetManager.IsNetConnect)
            return false;
        long now = GetCurLocalTime();
        long told = GameLauncher.Instance.curServeTime;
        if (told != 0)
            return now - told < Day;
        if (PlayerPrefsEncrypt.GetBool(NoRestYet, true))
        {
            SetFirstHavRest();
            return true;
        }
        long first = GetFirstHavRest();
        return first < now && now >= GetCurHavRest() && now - first <= 30 * Day;
    }
}
