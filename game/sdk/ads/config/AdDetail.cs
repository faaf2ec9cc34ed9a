using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>One ad unit of the configuration. Pools and loaders share it by reference.</summary>
public sealed class AdDetail
{
    public required string mAdPlat;
    public required string mAdAppID;
    public required string mAdAppKey;
    public required string mAdUnitID;
    public AdType mAdUnitType;

    /// <summary>Plays a day.</summary>
    public int mAdUnitLimit;

    /// <summary>What a thousand plays earn. The best unit is loaded and shown first.</summary>
    public float mAdUnitECPM;

    /// <summary>A banner's place and colour, from the latest request to show it.</summary>
    public bool bottom;
    public string? bgColor;

    public string Key => KeyOf(mAdPlat, mAdUnitID);

    public static string KeyOf(string? plat, string? unit) => $"{plat}_{unit}";

    public static int BestFirst(AdDetail a, AdDetail b) => b.mAdUnitECPM.CompareTo(a.mAdUnitECPM);

    /// <summary>The record that the library echoes in every event about this unit.</summary>
    public JsonObject toJson(AdType poolType) =>
        new()
        {
            ["channel"] = mAdPlat,
            ["ecpm"] = mAdUnitECPM,
            ["limit"] = mAdUnitLimit,
            ["unitType"] = (int)mAdUnitType,
            ["appId"] = mAdAppID,
            ["appKey"] = mAdAppKey,
            ["unit"] = mAdUnitID,
            ["pool"] = (int)poolType,
        };

    public override string ToString() =>
        $"广告平台[{mAdPlat}] 广告类型[{mAdUnitType}] 广告ID[{mAdAppID}] 广告单元[{mAdUnitID}] 日上限[{mAdUnitLimit}] ECPM[{mAdUnitECPM}] ";
}
