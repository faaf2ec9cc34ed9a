/*
 * Reads a social network user from the members of a JSON object and prints it with one labelled
 * field to a line.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>A user of the social network.</summary>
public sealed record ThirdUser(string id, string name, string gender, string locale, string avatar, int score)
{
    /// <summary>
    /// The avatar comes from the member called icon; the other members share their field's name.
    /// </summary>
    public static ThirdUser Parse(JsonObject json) =>
        new(
            json.optString("id"),
            json.optString("name"),
            json.optString("gender"),
            json.optString("locale"),
            json.optString("icon"),
            json.optInt("score")
        );

    public override string ToString() =>
        $"id={id}\nname={name}\ngender={gender}\nlocale={locale}\nscore={score}\navatar={avatar}\n";
}
