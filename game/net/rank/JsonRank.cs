using System.Globalization;
using System.Text.Json;

namespace Kilnheart;

/// <summary>A rank list as a ranking service sends it.</summary>
public sealed class JsonRank
{
    public int status;
    public List<InfoOfUser> data = [];
    public int myRank;

    /// <exception cref="JsonException">The text is no JSON object with a whole number as its status.</exception>
    public void Deserialize(string? json)
    {
        if (string.IsNullOrEmpty(json))
        {
            data = [];
            return;
        }
        var reply = JsonElement.Parse(json);
        status = Integer(reply, "status");
        if (reply.TryGetProperty("myRank", out _))
            myRank = Integer(reply, "myRank");
        data = [];
        reply.TryGetProperty("data", out var users);
        if (users.ValueKind == JsonValueKind.Object)
            users.TryGetProperty("list", out users);
        if (users.ValueKind != JsonValueKind.Array)
            return;
        foreach (var entry in users.EnumerateArray())
        {
            var user = new InfoOfUser();
            user.Deserialize(entry);
            data.Add(user);
        }
    }

    /// <summary>The service writes numbers with or without quotation marks.</summary>
    internal static int Integer(JsonElement reply, string name) =>
        reply.ValueKind == JsonValueKind.Object
        && reply.TryGetProperty(name, out var value)
        && int.TryParse(value.ToString(), CultureInfo.InvariantCulture, out int number)
            ? number
            : throw new JsonException($"The reply has no whole number \"{name}\".");
}
