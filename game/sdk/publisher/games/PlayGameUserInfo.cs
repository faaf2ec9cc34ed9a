namespace Kilnheart;

/// <summary>A player who has signed in to the games service.</summary>
public sealed record PlayGameUserInfo(string displayName, string playerId, string name)
{
    public static PlayGameUserInfo? Parse(string data) =>
        JsonExtension.ParseObject(data) is { } json
            ? new(json.optString("displayName"), json.optString("playerId"), json.optString("name"))
            : null;
}
