using System.Text.Json;

namespace Kilnheart;

/// <summary>A player's profile as a ranking service sends it.</summary>
public sealed class JsonReceive
{
    public int status;
    public UserData data = new();

    /// <exception cref="JsonException">The text is no JSON object with a whole number as its status.</exception>
    public void Deserialize(string? json)
    {
        if (string.IsNullOrEmpty(json))
        {
            data = new();
            return;
        }
        var reply = JsonElement.Parse(json);
        status = JsonRank.Integer(reply, "status");
        data = new();
        if (reply.TryGetProperty("data", out var user))
            data.Deserialize(user);
    }
}
