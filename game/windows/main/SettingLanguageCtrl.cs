namespace Kilnheart;

/// <summary>The row of the settings that opens the choice of languages.</summary>
public sealed partial class SettingLanguageCtrl
{
    static List<string>? languages;

    /// <summary>Codes of the languages that the player may choose.</summary>
    public static List<string> GetLanguageList() =>
        languages ??= [.. LanguageManager.languagedic.Keys.Where(static code => code != "ID")];
}
