namespace Kilnheart;

/// <summary>The texts of the game, for all who show something: Say and Texts need no class before them.</summary>
public static class Wording
{
    static LanguageManager? spare;

    /// <summary>All texts, in the player's language. Tools without a scene have them too.</summary>
    public static LanguageManager Texts => GameLogic.Hold?.Language ?? (spare ??= new());

    /// <summary>A text by its id, with the arguments in their places.</summary>
    public static string Say(string? tid, params object?[] args) => Texts.GetLanguageByTID(tid ?? "", args);
}
