namespace Kilnheart;

// Stamina keys refill one after the other. The key time is when the current one began to; at the cap it means nothing.
public sealed partial class LocalSave
{
    const string KeyTimeName = "Currency_Key_Time";
    long mCurrencyKeyTime;

    public void InitKeyTime()
    {
        long stored = Utils.MomentOf(PlayerPrefsEncrypt.GetString(KeyTimeName));
        UserInfo_SetKeyTime(stored == 0 ? Utils.GetTimeStamp() : stored);
    }

    public long GetKeyTime()
    {
        if (mCurrencyKeyTime > Utils.GetTimeStamp())
            UserInfo_SetKeyTime(Utils.GetTimeStamp()); // from a clock that was ahead
        return mCurrencyKeyTime;
    }

    /// <summary>Sets when the current key began to refill. A time before the stored one is ignored.</summary>
    public void SetKeyTime(long time)
    {
        if (time > GetKeyTime())
            UserInfo_SetKeyTime(time);
    }

    public void UserInfo_SetKeyTime(long time)
    {
        mCurrencyKeyTime = time;
        PlayerPrefsEncrypt.SetString(KeyTimeName, Utils.TextOfMoment(time));
    }

    public bool IsKeyMax() => userInfo.Key >= GameConfig.GetMaxKeyCount();

    static int SecondsPerKey => Math.Max(1, GameConfig.GetKeyRecoverTime());

    /// <summary>Until the next key is there; 0 while they are at the cap.</summary>
    public int SecondsToNextKey =>
        IsKeyMax() ? 0 : (int)Math.Clamp(GetKeyTime() + SecondsPerKey - Utils.CurrentTime, 0, int.MaxValue);

    /// <summary>Gives the keys that have refilled since the key time. What has passed of the next one counts on.</summary>
    public void RefillKeys()
    {
        if (IsKeyMax())
            return;
        long refilled = (Utils.CurrentTime - GetKeyTime()) / SecondsPerKey;
        if (refilled < 1)
            return;
        SetKeyTime(GetKeyTime() + refilled * SecondsPerKey);
        Modify_Key(Math.Min(refilled, GameConfig.GetMaxKeyCount()), over: false);
    }

    /// <summary>A negative number spends; whoever spends looks first whether there is enough.</summary>
    /// <param name="over">A gain may pass the cap, as rewards do.</param>
    public void Modify_Key(long key, bool over)
    {
        int cap = GameConfig.GetMaxKeyCount();
        long total = userInfo.Key + key;
        bool fallsBelowCap = userInfo.Key >= cap && total < cap;
        if (fallsBelowCap)
            SetKeyTime(Utils.GetTimeStamp());
        bool isCapped = key >= 0 && !over;
        userInfo.Key = (int)Math.Min(total, isCapped ? cap : int.MaxValue);
        Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
        SaveUserInfo(updateui: true);
    }

    public void UserInfo_SetKey(int key)
    {
        userInfo.Key = key;
        Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    public void TrustCount_Refresh()
    {
        userInfo.KeyTrustCount = GameConfig.GetKeyTrustCount();
        userInfo.Refresh();
    }

    /// <summary>False, and nothing used, if there isn't enough.</summary>
    public bool TrustCount_Use(short count)
    {
        if (userInfo.KeyTrustCount < count)
            return false;
        userInfo.KeyTrustCount -= count;
        userInfo.Refresh();
        return true;
    }
}
