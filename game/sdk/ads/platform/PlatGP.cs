/*
 * Carries ad requests to a class of the phone's library by name, with enum values sent as integers
 * and ad details as JSON text. PlatManager hands this platform out while a library is registered,
 * and the desktop's otherwise. Each member looks the class up anew through mJava, so no handle is
 * kept. Where the class is missing, commands do nothing and queries give false, 0 or the empty
 * text.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>The ads of the phone's library.</summary>
public sealed class PlatGP : IPlat
{
    public const string ClassName = "com.publisher.sdks.AdAPIV2";

    /// <summary>
    /// Null without a library or when the library lacks the class, hence the ?. at each use. The ??
    /// defaults cover only that case; an exception from a call itself reaches the caller.
    /// </summary>
    static JavaClass? mJava => JavaBridge.FindClass(ClassName);

    public override bool HasAdType(string platName, AdType type) =>
        mJava?.Call<bool>("hasAdType", platName, (int)type) ?? false;

    public override void ShowAd(int position, AdType type, AdDetail item) =>
        mJava?.Call("ShowAd", position, ToJson(type, item).ToJsonString());

    /// <summary>
    /// Without the class the arguments are not evaluated either, so no receiver is made and the
    /// callback is never called.
    /// </summary>
    public override void GetAdConfig(Action<string> callback) =>
        mJava?.Call("getAdConfig", ADStringCallback.newInstance("getADConfig", callback).Node.Name, "OnResult");

    public override string GetDefaultAdConfig() => mJava?.Call<string>("getDefaultAdConfig") ?? "";

    public override void LoadAd(AdType poolType, List<AdDetail> items)
    {
        // One call carries the whole list as a JSON array; an empty list is sent as "[]".
        JsonArray batch = [.. items.Select(unit => ToJson(poolType, unit))];
        mJava?.Call("LoadAd", (int)poolType, batch.ToJsonString());
    }

    public override int GetBannerHeight() => mJava?.Call<int>("getBannerHeight") ?? 0;

    public override bool IsBannerShown() => mJava?.Call<bool>("isBannerShown") ?? false;

    public override void HideBanner() => mJava?.Call("hideBanner");

    public override void setEventObjName(string name) => mJava?.Call("setEventObjName", name);

    public override void SendLTLog(string plat, AdType type, int position, string message, string unit) =>
        mJava?.Call("sendLTLog", plat, (int)type, position, message, unit);

    public override void SendFirebaseLog(string category, string action) =>
        mJava?.Call("sendFirebaseLog", category, action);

    public override void SendFacebookLog(string eventName, string data) =>
        mJava?.Call("sendFacebookLog", eventName, data);

    public override bool CheckIsVIP() => mJava?.Call<bool>("checkIsVIP") ?? false;

    public override void log(string message) => mJava?.Call("log", message);
}
