/*
 * Turns the publisher's answer to a rank request into objects. URankData.Read checks the answer,
 * then has URankUser.Read build the player's own entry and each entry of the list; URank hands the
 * result to its caller.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

public sealed class URankUser
{
    public string nickName = "--";
    public string userId = "";
    public string score = "0";
    public int rank;
    public bool mySelf;

    public void LogShow() => Log.Note($"nickName:{nickName} userId:{userId} rank:{rank} score:{score}");

    internal static URankUser Read(JsonObject? entry) =>
        new()
        {
            nickName = entry.optString("nickname", "--"),
            userId = entry.optString("uid"),
            score = entry.optString("score", "0"),
            rank = entry.optInt("rank"),
        };
}

/// <summary>The publisher's rank list.</summary>
public sealed class URankData
{
    /// <summary>How long the list stays open; empty in its last minute.</summary>
    public string overTime = "";
    public string userCount = "";
    public string imageUrl = "";
    public URankUser mSelf = new();
    public List<URankUser> rankUsers = [];

    /// <summary>None for an answer that holds no list.</summary>
    internal static URankData? Read(string answer)
    {
        var reply = JsonExtension.ParseObject(answer);
        // Without status 1 and a data object the result is null, and URank then keeps the list it
        // had.
        if (reply.optInt("status") != 1 || reply.optJson("data") is not { } data)
            return null;
        // The time left comes in seconds: 93784 becomes 1天2时3分, while 59 gives an empty text.
        var left = TimeSpan.FromSeconds(data.optInt("time"));
        var own = URankUser.Read(data.optJson("myrank"));
        // The name sent for the player is replaced, and mySelf is set on this entry only; the same
        // player's entry in rankUsers keeps it false.
        own.nickName = "我";
        own.mySelf = true;
        return new()
        {
            overTime = left.TotalMinutes < 1 ? "" : $"{left.Days}天{left.Hours}时{left.Minutes}分",
            userCount = data.optString("count"),
            imageUrl = data.optString("images"),
            mSelf = own,
            rankUsers = [.. (data.optArray("rank") ?? []).OfType<JsonObject>().Select(URankUser.Read)],
        };
    }
}
