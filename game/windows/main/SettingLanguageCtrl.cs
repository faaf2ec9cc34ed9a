namespace Kilnheart;

/// The row of the settings that opens the choice of languages.
public sealed partial class SettingLanguageCtrl
{
    static List<string>? languages;

    /// Codes of the languages that the player may choose.
    public static List<string> GetLanguageList() => languages ??= [.. LanguageManager.languagedic.Keys.Where(static code => code != "ID")];
}
