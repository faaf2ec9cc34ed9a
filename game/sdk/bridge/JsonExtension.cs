using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>Lenient readers for the library's JSON: whatever is missing or of another kind gives the default.</summary>
public static class JsonExtension
{
    /// <summary>None for a text that is no JSON.</summary>
    public static JsonNode? Parse(string? text)
    {
        try
        {
            var json = JsonNode.Parse(text ?? "", documentOptions: new() { AllowDuplicateProperties = false });

            // Strings are decoded only when they are read. Half an emoji must fail here, and not in some reader.
            _ = json?.ToJsonString();
            return json;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }

    public static JsonObject? ParseObject(string? text) => Parse(text) as JsonObject;

    /// <summary>A string as it is, any other value as JSON.</summary>
    public static string AsText(this JsonNode? value) =>
        value switch
        {
            null => "",
            JsonValue single when single.TryGetValue(out string? text) => text,
            _ => value.ToJsonString(),
        };

    public static string optString(this JsonObject? dict, string key, string def = "") => dict?[key]?.AsText() ?? def;

    public static int optInt(this JsonObject? dict, string key, int def = 0) => ToInt(dict.optString(key)) ?? def;

    public static JsonObject? optJson(this JsonObject? dict, string key) => dict?[key] as JsonObject;

    public static JsonArray? optArray(this JsonObject? dict, string key) => dict?[key] as JsonArray;

    public static int? ToInt(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int n) ? n : null;

    public static float? ToFloat(string? text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float n) && float.IsFinite(n)
            ? n
            : null;
}
