using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>One reply or event of the games service.</summary>
public sealed class SDKMessage
{
    public int status;
    public string data = "";

    /// <summary>The members of the data, if that is an object.</summary>
    public readonly Dictionary<string, string> values = [];

    public static SDKMessage Parse(string text)
    {
        var json = JsonExtension.ParseObject(text);
        var message = new SDKMessage { status = json.optInt("status"), data = json.optString("data") };
        foreach (var (key, value) in JsonExtension.ParseObject(message.data) ?? [])
            message.values[key] = value.AsText();
        return message;
    }

    public string tryGet(string key, string defaultVal = "") => values.GetValueOrDefault(key, defaultVal);

    public List<string> ListOf(string key) =>
        [.. (JsonExtension.Parse(tryGet(key)) as JsonArray ?? []).Select(one => one.AsText())];
}
