using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Machine;

/// Languages of systems, by numbers that never change.
public enum Language
{
    Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch, English, Estonian, Faroese, Finnish, French, German,
    Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian, Japanese, Korean, Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian, Russian,
    SerboCroatian, Slovak, Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese, ChineseSimplified, ChineseTraditional, Unknown
}

static partial class Languages
{
    static readonly Dictionary<string, Language> codes = new()
    {
        ["af"] = Language.Afrikaans, ["ar"] = Language.Arabic, ["eu"] = Language.Basque, ["be"] = Language.Belarusian, ["bg"] = Language.Bulgarian,
        ["ca"] = Language.Catalan, ["cs"] = Language.Czech, ["da"] = Language.Danish, ["nl"] = Language.Dutch, ["en"] = Language.English,
        ["et"] = Language.Estonian, ["fo"] = Language.Faroese, ["fi"] = Language.Finnish, ["fr"] = Language.French, ["de"] = Language.German,
        ["el"] = Language.Greek, ["he"] = Language.Hebrew, ["iw"] = Language.Hebrew, ["hu"] = Language.Hungarian, ["is"] = Language.Icelandic,
        ["id"] = Language.Indonesian, ["in"] = Language.Indonesian, ["it"] = Language.Italian, ["ja"] = Language.Japanese, ["ko"] = Language.Korean,
        ["lv"] = Language.Latvian, ["lt"] = Language.Lithuanian, ["no"] = Language.Norwegian, ["nb"] = Language.Norwegian, ["nn"] = Language.Norwegian,
        ["pl"] = Language.Polish, ["pt"] = Language.Portuguese, ["ro"] = Language.Romanian, ["ru"] = Language.Russian, ["sr"] = Language.SerboCroatian,
        ["hr"] = Language.SerboCroatian, ["bs"] = Language.SerboCroatian, ["sk"] = Language.Slovak, ["sl"] = Language.Slovenian, ["es"] = Language.Spanish,
        ["sv"] = Language.Swedish, ["th"] = Language.Thai, ["tr"] = Language.Turkish, ["uk"] = Language.Ukrainian, ["vi"] = Language.Vietnamese,
    };

    /// From a name such as pt_BR.UTF-8 or zh-Hant-TW.
    public static Language Of(string name)
    {
        var parts = name.ToLowerInvariant().Split('_', '-', '.', '@', ':');
        if (parts[0] == "zh") return parts.Any(p => p is "hant" or "tw" or "hk" or "mo") ? Language.ChineseTraditional : Language.ChineseSimplified;
        return codes.GetValueOrDefault(parts[0], Language.Unknown);
    }

    public static string NameOfSystem()
    {
        if (OperatingSystem.IsWindows())
        {
            var name = new char[85];
            int length;
            unsafe { fixed (char* first = name) length = UserLocale(first, name.Length); }
            return length > 1 ? new(name, 0, length - 1) : "";
        }
        if (OperatingSystem.IsMacOS() && Ask("/usr/bin/defaults", "read", "-g", "AppleLocale") is { Length: > 0 } chosen) return chosen;
        foreach (var variable in (string[])["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 1 } name) return name is "C" || name.StartsWith("C.") || name == "POSIX" ? "en" : name;
        return "en";
    }

    static string Ask(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, UseShellExecute = false });
            return process!.StandardOutput.ReadToEnd().Trim();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or IOException) { return ""; }
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetUserDefaultLocaleName")]
    private static unsafe partial int UserLocale(char* name, int length);
}
