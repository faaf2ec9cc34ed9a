/*
 * Describes a promoted game, built from a JSON object by the two Parse methods, the text form
 * handing its object to the other. A null result tells the caller to pass the entry over, as
 * IPush.Parse does. Taps go out through VyrSDK.CallPushEvent with the entry itself and its
 * position.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>Another game that the publisher promotes.</summary>
public sealed class GameShowData
{
    /// <summary>
    /// Required: the JSON value is read as text and must convert to an integer, or no entry is
    /// built.
    /// </summary>
    public int id;
    public string title = "";
    public string icon = "";
    public string description = "";
    public string downloadUrl = "";
    public string img = "";
    public string banner = "";
    /// <summary>
    /// Filled from the member url_scheme, not from one of its own name.
    /// </summary>
    public string packageName = "";
    /// <summary>
    /// True only if the member screen is 1.
    /// </summary>
    public bool isHorizontal;

    /// <summary>For whoever downloads the icon.</summary>
    public string? logoFilePath;

    /// <summary>The player has tapped it at this position.</summary>
    public void clickEvt(int position) => VyrSDK.CallPushEvent(this, position);

    public static GameShowData? Parse(string text) => Parse(JsonExtension.ParseObject(text));

    /// <summary>None without an id.</summary>
    public static GameShowData? Parse(JsonObject? json) =>
        JsonExtension.ToInt(json.optString("id")) is not { } id
            ? null
            : new()
            {
                id = id,
                title = json.optString("title"),
                icon = json.optString("icon"),
                description = json.optString("description"),
                downloadUrl = json.optString("download_link"),
                img = json.optString("img"),
                banner = json.optString("banner"),
                packageName = json.optString("url_scheme"),
                isHorizontal = json.optInt("screen") == 1,
            };
}
