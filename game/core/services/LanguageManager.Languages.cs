using Engine.App;

namespace Kilnheart;

public sealed partial class LanguageManager
{
    /// <summary>
    /// The table column for each language of a device. The order counts: choosing a column takes the first language
    /// that has it.
    /// </summary>
    static readonly (SystemLanguage Language, string Code)[] m_LanguageIDMap =
    [
        (SystemLanguage.Chinese, "CN_s"),
        (SystemLanguage.ChineseSimplified, "CN_s"),
        (SystemLanguage.ChineseTraditional, "CN_t"),
        (SystemLanguage.English, "EN"),
        (SystemLanguage.Afrikaans, "EN"),
        (SystemLanguage.Arabic, "AB"),
        (SystemLanguage.Basque, "EN"),
        (SystemLanguage.Belarusian, "RU"),
        (SystemLanguage.Bulgarian, "EN"),
        (SystemLanguage.Catalan, "EN"),
        (SystemLanguage.Czech, "EN"),
        (SystemLanguage.Danish, "EN"),
        (SystemLanguage.Dutch, "EN"),
        (SystemLanguage.Estonian, "EN"),
        (SystemLanguage.Faroese, "EN"),
        (SystemLanguage.Finnish, "EN"),
        (SystemLanguage.French, "FR"),
        (SystemLanguage.German, "DE"),
        (SystemLanguage.Greek, "EN"),
        (SystemLanguage.Hebrew, "EN"),
        (SystemLanguage.Hungarian, "EN"),
        (SystemLanguage.Icelandic, "EN"),
        (SystemLanguage.Indonesian, "ID"),
        (SystemLanguage.Italian, "EN"),
        (SystemLanguage.Japanese, "JP"),
        (SystemLanguage.Korean, "KR"),
        (SystemLanguage.Latvian, "EN"),
        (SystemLanguage.Lithuanian, "EN"),
        (SystemLanguage.Norwegian, "EN"),
        (SystemLanguage.Polish, "EN"),
        (SystemLanguage.Portuguese, "PT_BR"),
        (SystemLanguage.Romanian, "EN"),
        (SystemLanguage.Russian, "RU"),
        (SystemLanguage.SerboCroatian, "EN"),
        (SystemLanguage.Slovak, "EN"),
        (SystemLanguage.Slovenian, "EN"),
        (SystemLanguage.Spanish, "ES_ES"),
        (SystemLanguage.Swedish, "EN"),
        (SystemLanguage.Thai, "EN"),
        (SystemLanguage.Turkish, "EN"),
        (SystemLanguage.Ukrainian, "EN"),
        (SystemLanguage.Unknown, "EN"),
        (SystemLanguage.Vietnamese, "EN"),
    ];

    /// <summary>What each language calls itself, in the order of the language window.</summary>
    public static readonly Dictionary<string, string> languagedic = new()
    {
        ["EN"] = "English",
        ["CN_s"] = "简体中文",
        ["KR"] = "한국어",
        ["JP"] = "日本語",
        ["FR"] = "Français",
        ["DE"] = "Deutsch",
        ["ES_ES"] = "Español",
        ["PT_BR"] = "Português",
        ["ID"] = "Bahasa Indonesia",
        ["RU"] = "русский",
        ["CN_t"] = "繁體中文",
        ["AB"] = "عربى",
    };
}
