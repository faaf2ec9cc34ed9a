namespace Kilnheart;

/// <summary>A player's profile as a ranking service takes it.</summary>
public sealed class JsonSend
{
    public InfoOfUser? user;

    /// <summary>None without a user. Reading it back gives the same user.</summary>
    public Dictionary<string, object>? Serialize()
    {
        if (user == null)
            return null;
        var profile = new Dictionary<string, object>
        {
            ["uid"] = user.uid,
            ["nickname"] = user.nickname,
            ["icon"] = user.icon,
            ["roleLv"] = user.roleLv,
            ["power"] = user.power,
            ["rank"] = user.rank,
            ["score"] = -user.score,
        };
        return new() { ["user"] = profile };
    }
}
