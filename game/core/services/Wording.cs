namespace Kilnheart;

/// <summary>The texts of the game, for all who show something: Say and Texts need no class before them.</summary>
public static class Wording
{
    static LanguageManager? spare;

    static Wording() => Game.Resetting += static () => spare = null;

    /// <summary>All texts, in the player's language. Tools without a scene have them too.</summary>
    public static LanguageManager Texts => GameLogic.Hold?.Language ?? (spare ??= new());

    /// <summary>A text by its id, with the arguments in their places.</summary>
    public static string Say(string? tid, params object?[] args) => Texts.GetLanguageByTID(tid ?? "", args);

    /// <summary>"Health: 100", with the language's colon; "Health:" without a value.</summary>
    public static string SayValue(string tid, object? value = null) => WithValue(Say(tid), value);

    /// <summary>The same for a name that is no text of its own, such as a hero's.</summary>
    public static string WithValue(string name, object? value = null) => Say("name_and_value", name, value).TrimEnd();

    /// <summary>Such as Lv. 57, for where the whole word has no room.</summary>
    public static string SayLevel(int level) => Say("level_short", level);

    /// <summary>A span of time by its two largest units.</summary>
    public static string SaySpan(long seconds) =>
        TimeSpan.FromSeconds(seconds) switch
        {
            { Days: > 0 } span => Say("倒计时_dh", span.Days, span.Hours),
            { Hours: > 0 } span => Say("倒计时_hm", span.Hours, span.Minutes),
            { Minutes: > 0 } span => Say("倒计时_ms", span.Minutes, span.Seconds),
            var span => Say("倒计时_s", span.Seconds),
        };
}
