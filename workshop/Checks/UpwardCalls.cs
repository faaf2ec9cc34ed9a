using System.Text.RegularExpressions;
using Engine.Assets;

namespace Workshop;

/// <summary>Code that calls what stands above it, beyond the ways that docs/architecture.md tells.</summary>
public sealed partial class UpwardCalls : Check
{
    /// <summary>What the battle knows of windows, net and sdk.</summary>
    static readonly string[] known =
    [
        "GuideManager",
        "MatchDefenceTimeSocketCtrl",
        "BattleMatchDefenceTime_ConditionCtrl",
        "SettingDebugMediator",
        "VideoPlace",
    ];

    /// <summary>Members of the battle that are called like a class above it.</summary>
    static readonly string[] namesakes = ["Chapters", "RewardCode"];

    public override IEnumerable<string> Troubles()
    {
        foreach (string folder in (string[])["core", "tables", "save"])
        foreach (var (file, line, _) in InCode(OpensWindow(), folder))
            yield return new Flaw(
                file,
                line,
                "Nothing below game/ui opens a window. Send a notification, or let the caller open it."
            ).Message;

        var above = ((string[])["windows", "net", "sdk"])
            .SelectMany(CodeFiles)
            .Select(file => Path.GetFileName(file).Split('.')[0])
            .Except([.. known, .. namesakes])
            .Distinct();
        var upward = new Regex($"""(?<![\w."])(?:{string.Join('|', above)})\b(?<!//.*)""");
        foreach (var (file, line, match) in InCode(upward, "battle"))
            yield return new Flaw(
                file,
                line,
                $"{match.Value} stands above the battle. Send a notification, or move what is no window."
            ).Message;
    }

    [GeneratedRegex("""\b(?:WindowUI\.(?!DeInit)|TipsUIManager\b)(?<!//.*)""")]
    private static partial Regex OpensWindow();
}
