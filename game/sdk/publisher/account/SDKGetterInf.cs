/*
 * Answers the account library's questions about the player from the game's SDKCallback, looked up
 * in VyrSDK at each call. Both answers are strings, one of them a JSON object built on the spot.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>Handed to the library, which asks it for data of the game.</summary>
public sealed class SDKGetterInf
{
    public string getUserData()
    {
        Log.Note("SDKGetterInf getUserData");
        return VyrSDK.mInf?.GetUserData() ?? "";
    }

    public string GetActivityNeedDataJson()
    {
        Log.Note("SDKGetterInf GetActivityNeedDataJson");
        var game = VyrSDK.mInf;
        // Without a game callback the three keys are still written, with null as their values.
        var data = new JsonObject
        {
            ["score"] = game?.GetMaxScore(),
            ["dropCount"] = game?.GetUserData(),
            ["level"] = game?.GetGameLevel(isMax: true),
        };
        return data.ToJsonString();
    }
}
