/*
 * Holds the texts of one language at a time in lanDic, loaded when first needed or when
 * SetLanguage is called. The language is the device's until a code is set. Every lookup goes
 * through GetAll, which does the lazy loading. Open panels are not told of a new language;
 * UPanelBase compares GetLang when a panel is enabled.
 */
using Engine.App;
using Engine.Assets;

namespace Kilnheart;

/// <summary>The texts of the toolkit's own panels: lines of "key=text" in content/toolkit/Language/CODE.txt.</summary>
public sealed class ULanguageManager : Toolkit.Singleton<ULanguageManager>
{
    const string configPath = "Language/";
    const string NEWLINESTR = "/n";

    sealed record TextFile(string Text);

    /// <summary>None until the first text is asked for.</summary>
    static Dictionary<string, string>? lanDic;
    static string? languageCode;

    /// <summary>
    /// A static constructor runs before the first use of the class, so the reader is registered
    /// before LoadLocalConfig asks for a TextFile.
    /// </summary>
    static ULanguageManager()
    {
        Resources.Reader<TextFile>("toolkit/Language", ".txt", file => new(File.ReadAllText(file)), under: "Language");
        Game.Resetting += static () =>
        {
            lanDic = null;
            languageCode = null;
        };
    }

    public static string GetLang() => languageCode ??= ULanguageUtil.SystemLanguageToCode(Device.Language);

    public static void SetLanguage(SystemLanguage language) =>
        SetLanguage(ULanguageUtil.SystemLanguageToCode(language));

    public static void SetLanguage(string code)
    {
        // The code must be set first, since LoadLocalConfig builds its path from GetLang. The new
        // table replaces the old one, along with what AddString and RemoveString did to it.
        languageCode = code;
        lanDic = LoadLocalConfig();
    }

    public static Dictionary<string, string> GetAll() => lanDic ??= LoadLocalConfig();

    public static int GetCount() => GetAll().Count;

    /// <summary>Empty for a key that has no text.</summary>
    public static string GetString(string key) => GetAll().GetValueOrDefault(key, "");

    public static bool HasString(string key) => GetAll().ContainsKey(key);

    public static void AddString(string key, string text) => Add(GetAll(), key, text);

    public static void RemoveString(string key) => GetAll().Remove(key);

    static Dictionary<string, string> LoadLocalConfig()
    {
        Dictionary<string, string> texts = [];
        // On failure the empty table is kept like any other, so the error is logged once and not
        // for every text asked for.
        if (!Resources.TryLoad<TextFile>(configPath + GetLang(), out var data))
        {
            Log.Error($"配置文件加载失败！Resources/{configPath}{GetLang()}");
            return texts;
        }
        // A "\r\n" yields an empty piece, which has no "=" and is skipped like any line without
        // one. Only the first "=" splits: "a = b=c" gives key "a" and text "b=c".
        foreach (string line in data.Text.Split('\r', '\n'))
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [var key, var text])
                Add(texts, key, text.Replace(NEWLINESTR, "\n"));
        return texts;
    }

    static void Add(Dictionary<string, string> texts, string key, string text)
    {
        // The first text of a key stays; a later one is only reported.
        if (!texts.TryAdd(key, text))
            Log.Error("字段重复:" + key);
    }
}
