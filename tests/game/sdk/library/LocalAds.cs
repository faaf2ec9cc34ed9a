using System.Text.Json.Nodes;
using Kilnheart;

namespace Tests;

/// <summary>How the local library answers a request.</summary>
public enum LocalAnswer
{
    Success,
    Failure,
    Silence,
}

/// <summary>Loads and plays ad units for the ad module. A unit plays once for each load; a banner stays.</summary>
public sealed class LocalAds
{
    const int FailureCode = 3;

    /// <summary>The server's configuration. None: it never answers.</summary>
    public string? Config = "";
    public string DefaultConfig = "";

    /// <summary>By unit id.</summary>
    public Func<string, LocalAnswer> Loads = _ => LocalAnswer.Success;

    /// <summary>With silence the ad runs until <see cref="Finish"/>.</summary>
    public LocalAnswer Plays = LocalAnswer.Success;
    public readonly HashSet<string> MissingPlatforms = [];
    public bool IsVip;
    public int BannerHeight = 100;

    /// <summary>The unit ids of every batch that was asked for, with commas between.</summary>
    public readonly List<string> Batches = [];

    /// <summary>The record of every show that was asked for.</summary>
    public readonly List<JsonObject> Shown = [];

    /// <summary>The latest record of each unit id.</summary>
    readonly Dictionary<string, JsonObject> units = [];
    readonly HashSet<string> loaded = [];
    string eventObject = "";
    bool isBannerUp;

    // ---- for the script

    public void FinishLoad(string unit, bool success)
    {
        if (success)
            loaded.Add(unit);
        Send(success ? "onLoadSuccess" : "onLoadFail", unit, success ? "" : "no fill");
    }

    /// <summary>Ends the latest show.</summary>
    public void Finish(bool watched)
    {
        var record = Shown[^1];
        string unit = record.optString("unit");
        Send(watched ? "onPlaySuccess" : "onPlayFail", unit, watched ? "" : "not watched");
        if (record.optInt("type") == (int)AdType.Banner)
        {
            isBannerUp = watched;
            return;
        }
        loaded.Remove(unit);
        Send("onClose", unit);
    }

    /// <summary>Any event about a unit that the game has named, whether it is due or not.</summary>
    public void Send(string message, string unit, string failure = "")
    {
        var text = new JsonObject
        {
            ["revert"] = units[unit]["revert"]!.DeepClone(),
            ["code"] = failure == "" ? 0 : FailureCode,
            ["msg"] = failure,
        };
        JavaBridge.SendMessage(eventObject, message, text.ToJsonString());
    }

    // ---- what the game calls

    public void setEventObjName(string name) => eventObject = name;

    public bool hasAdType(string platName, int type) => !MissingPlatforms.Contains(platName);

    public string getDefaultAdConfig() => DefaultConfig;

    public void getAdConfig(string receiver, string message)
    {
        if (Config != null)
            JavaBridge.SendMessage(receiver, message, Config);
    }

    public void LoadAd(int poolType, string records)
    {
        List<string> batch = [.. JsonNode.Parse(records)!.AsArray().Select(record => Remember(record!.AsObject()))];
        Batches.Add(string.Join(',', batch));
        foreach (string unit in batch)
            if (Loads(unit) is not LocalAnswer.Silence and var answer)
                FinishLoad(unit, answer == LocalAnswer.Success);
    }

    public void ShowAd(int position, string record)
    {
        Shown.Add(JsonNode.Parse(record)!.AsObject());
        string unit = Remember(Shown[^1]);
        if (!loaded.Contains(unit))
        {
            Send("onPlayFail", unit, "not loaded");
            return;
        }
        Send("onStartShow", unit);
        if (Plays != LocalAnswer.Silence)
            Finish(Plays == LocalAnswer.Success);
    }

    public bool checkIsVIP() => IsVip;

    public int getBannerHeight() => isBannerUp ? BannerHeight : 0;

    public bool isBannerShown() => isBannerUp;

    public void hideBanner() => isBannerUp = false;

    // These leave only their line in the library's calls.

    public void sendFacebookLog(string eventName, string data) { }

    public void sendFirebaseLog(string category, string action) { }

    public void sendLTLog(string plat, int type, int position, string message, string unit) { }

    public void log(string message) { }

    /// <returns>The unit's id.</returns>
    string Remember(JsonObject record)
    {
        string unit = record.optString("unit");
        units[unit] = record;
        return unit;
    }
}
