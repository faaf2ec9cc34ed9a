namespace Kilnheart;

/// <summary>The texts of the game, for all who show something: Say needs no class before it.</summary>
public static class Wording
{
    /// <summary>A text in the player's language, by its id, with the arguments in their places.</summary>
    public static string Say(string? tid, params object?[] args) =>
        GameLogic.Hold.Language.GetLanguageByTID(tid ?? "", args);
}
