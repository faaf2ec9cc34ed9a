using System.Globalization;
using System.Text.Json;

namespace Kilnheart;

/// <summary>Somebody in a rank list. Scores are negated on the way, so that the best sort first.</summary>
public sealed class InfoOfUser
{
    public string uid = "";
    public string nickname = "";
    public string icon = "1000030";
    public int roleLv;
    public int power;
    public long score;
    public int rank;

    /// <summary>
    /// Takes what a parsed JSON object says; one without an id, or with numbers that are none, changes nothing.
    /// </summary>
    public void Deserialize(object? json)
    {
        if (json is not JsonElement { ValueKind: JsonValueKind.Object } all || !all.TryGetProperty("uid", out var id))
            return;
        if (
            !Number(all, "roleLv", out long level)
            || !Number(all, "power", out long strength)
            || !Number(all, "score", out long points)
            || !Number(all, "rank", out long place)
        )
            return;
        if (all.TryGetProperty("user", out var own) && own.ValueKind == JsonValueKind.Object)
        {
            if (own.TryGetProperty("score", out _) && !Number(own, "score", out points))
                return;
            if (own.TryGetProperty("rank", out _) && !Number(own, "rank", out place))
                return;
        }
        uid = id.ToString();
        nickname = Text(all, "nickname");
        icon = Text(all, "icon");
        roleLv = (int)level;
        power = (int)strength;
        score = -points;
        rank = (int)place;
    }

    static string Text(JsonElement of, string name) => of.TryGetProperty(name, out var value) ? value.ToString() : "";

    /// <summary>False for a text that is no number. A missing member counts as 0.</summary>
    static bool Number(JsonElement of, string name, out long number)
    {
        number = 0;
        return !of.TryGetProperty(name, out var value)
            || long.TryParse(value.ToString(), CultureInfo.InvariantCulture, out number);
    }
}

/// <summary>What a rank reply says of the player.</summary>
public sealed class UserData
{
    public InfoOfUser user = new();

    public void Deserialize(object? json)
    {
        user = new();
        user.Deserialize(json);
        if (json is JsonElement { ValueKind: JsonValueKind.Object } all && all.TryGetProperty("user", out var own))
            user.Deserialize(own);
    }
}
