using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>What the ad module needs of a platform. An operation that a platform leaves out does nothing.</summary>
public abstract class IPlat
{
    public virtual bool HasAdType(string platName, AdType type) => false;

    /// <param name="type">The pool.</param>
    public virtual void ShowAd(int position, AdType type, AdDetail item) { }

    /// <summary>The answer comes later, or never.</summary>
    public virtual void GetAdConfig(Action<string> callback) { }

    public virtual string GetDefaultAdConfig() => "";

    public virtual void LoadAd(AdType poolType, List<AdDetail> items) { }

    public virtual int GetBannerHeight() => 0;

    public virtual bool IsBannerShown() => false;

    public virtual void HideBanner() { }

    public virtual void setEventObjName(string name) { }

    /// <summary>One line of the platform's event log.</summary>
    public virtual void SendLTLog(string plat, AdType type, int position, string message, string unit) { }

    public virtual void SendFirebaseLog(string category, string action) { }

    public virtual void SendFacebookLog(string eventName, string data) { }

    public virtual bool CheckIsVIP() => false;

    public virtual void log(string message) { }

    /// <summary>The record with which a unit is loaded and shown.</summary>
    public static JsonObject ToJson(AdType poolType, AdDetail detail) =>
        new()
        {
            ["channel"] = detail.mAdPlat,
            ["type"] = (int)detail.mAdUnitType,
            ["appId"] = detail.mAdAppID,
            ["appKey"] = detail.mAdAppKey,
            ["unit"] = detail.mAdUnitID,
            ["bottom"] = detail.bottom,
            ["bgColor"] = detail.bgColor,
            ["revert"] = detail.toJson(poolType),
        };
}
