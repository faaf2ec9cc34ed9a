using System.Text.Json;
using System.Text.RegularExpressions;

namespace Kilnheart;

public enum MatchMessageType : short
{
    eInvalid = 0,

    /// <summary>From the server: a pair is formed. With the shared seed and the opponent's name.</summary>
    eGameStart = 10,
    eGameEnd = 11,
    eUserComeIn = 12,
    eUserLeave = 13,
    eLearnSkill = 21,
    eDead = 22,
    eReborn = 23,
    eScoreUpdate = 24,
}

/// <summary>All that is said in a match. The names and the order of the fields are those on the wire.</summary>
public sealed partial class MatchMessage
{
    /// <summary>Longer messages are dropped unread.</summary>
    public const int MostBytes = 1024;
    const int MostNameLetters = 20;

    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public string nickname = "";
    public string userid = "";
    public MatchMessageType msgtype;

    /// <summary>A seed, a skill's id or a score.</summary>
    public int argint;
    public uint time;

    /// <summary>None for what is no message. The nickname comes out short, on one line and without colour tags.</summary>
    public static MatchMessage? Parse(string text)
    {
        try
        {
            var message = JsonSerializer.Deserialize<MatchMessage>(text, options);
            message?.userid ??= "";
            message?.nickname = string.Concat(Plain(message.nickname ?? "").EnumerateRunes().Take(MostNameLetters));
            return message;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>A stranger's text without what would steer a label or a terminal.</summary>
    public static string Plain(string text) => TagOrControl().Replace(text, "");

    public string ToJson() => JsonSerializer.Serialize(this, options);

    [GeneratedRegex(@"</?color[^>]*>|[<>\p{Cc}\p{Cf}\p{Zl}\p{Zp}]", RegexOptions.IgnoreCase)]
    private static partial Regex TagOrControl();
}
