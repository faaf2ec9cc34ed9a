/*
 * Finds the language of the player's system as a SystemLanguage. NamesOfSystem gathers names, the
 * preferred one first, joined by colons: from Windows, from macOS, or from the environment where
 * those give nothing. Of takes such a list and sends each name through OfOne until one is known. A
 * source that fails gives an empty text, which leads on to the next one, and "en" stands at the
 * end.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.App;

/// <summary>Languages of systems, by numbers that never change.</summary>
public enum SystemLanguage
{
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    /// <summary>
    /// The order gives the numbers, from Afrikaans as 0 to this as 42, so a member put in between
    /// would shift all that follow. Since the default value is Afrikaans, a failed lookup has to
    /// name Unknown itself.
    /// </summary>
    Unknown,
}

static partial class Languages
{
    /// <summary>
    /// Keys are in lower case, because OfOne lowers a name before it looks here. Chinese is missing
    /// on purpose: its script can't be told from the first part alone, so OfOne decides it earlier.
    /// </summary>
    static readonly Dictionary<string, SystemLanguage> codes = new()
    {
        ["af"] = SystemLanguage.Afrikaans,
        ["ar"] = SystemLanguage.Arabic,
        ["eu"] = SystemLanguage.Basque,
        ["be"] = SystemLanguage.Belarusian,
        ["bg"] = SystemLanguage.Bulgarian,
        ["ca"] = SystemLanguage.Catalan,
        ["cs"] = SystemLanguage.Czech,
        ["da"] = SystemLanguage.Danish,
        ["nl"] = SystemLanguage.Dutch,
        ["en"] = SystemLanguage.English,
        ["c"] = SystemLanguage.English, // what programs say that nobody has translated
        ["posix"] = SystemLanguage.English,
        ["et"] = SystemLanguage.Estonian,
        ["fo"] = SystemLanguage.Faroese,
        ["fi"] = SystemLanguage.Finnish,
        ["fr"] = SystemLanguage.French,
        ["de"] = SystemLanguage.German,
        ["el"] = SystemLanguage.Greek,
        ["he"] = SystemLanguage.Hebrew,
        ["iw"] = SystemLanguage.Hebrew,
        ["hu"] = SystemLanguage.Hungarian,
        ["is"] = SystemLanguage.Icelandic,
        ["id"] = SystemLanguage.Indonesian,
        ["in"] = SystemLanguage.Indonesian,
        ["it"] = SystemLanguage.Italian,
        ["ja"] = SystemLanguage.Japanese,
        ["ko"] = SystemLanguage.Korean,
        ["lv"] = SystemLanguage.Latvian,
        ["lt"] = SystemLanguage.Lithuanian,
        ["no"] = SystemLanguage.Norwegian,
        ["nb"] = SystemLanguage.Norwegian,
        ["nn"] = SystemLanguage.Norwegian,
        ["pl"] = SystemLanguage.Polish,
        ["pt"] = SystemLanguage.Portuguese,
        ["ro"] = SystemLanguage.Romanian,
        ["ru"] = SystemLanguage.Russian,
        ["sr"] = SystemLanguage.SerboCroatian,
        ["hr"] = SystemLanguage.SerboCroatian,
        ["bs"] = SystemLanguage.SerboCroatian,
        ["sk"] = SystemLanguage.Slovak,
        ["sl"] = SystemLanguage.Slovenian,
        ["es"] = SystemLanguage.Spanish,
        ["sv"] = SystemLanguage.Swedish,
        ["th"] = SystemLanguage.Thai,
        ["tr"] = SystemLanguage.Turkish,
        ["uk"] = SystemLanguage.Ukrainian,
        ["vi"] = SystemLanguage.Vietnamese,
    };

    /// <summary>
    /// From a name such as pt_BR.UTF-8 or zh-Hant-TW, or from a list such as gsw:de:en, of which the first known one counts.
    /// </summary>
    public static SystemLanguage Of(string names) =>
        names.Split(':').Select(OfOne).FirstOrDefault(one => one != SystemLanguage.Unknown, SystemLanguage.Unknown);

    static SystemLanguage OfOne(string name)
    {
        // pt_BR.UTF-8 becomes pt, br, utf and 8, of which only pt is looked up. An empty name
        // still gives one empty part, and so ends as Unknown.
        var parts = name.ToLowerInvariant().Split('_', '-', '.', '@');
        // Script or region decides: zh-Hant-TW and zh_HK are traditional, while zh_CN and a bare
        // zh fall to simplified.
        if (parts[0] == "zh")
            return parts.Any(part => part is "hant" or "tw" or "hk" or "mo")
                ? SystemLanguage.ChineseTraditional
                : SystemLanguage.ChineseSimplified;
        return codes.GetValueOrDefault(parts[0], SystemLanguage.Unknown);
    }

    /// <summary>
    /// The languages in which the player reads his system, the preferred one first. The region, which says how dates are written,
    /// may be another.
    /// </summary>
    public static string NamesOfSystem()
    {
        string names =
            OperatingSystem.IsWindows() ? NamesOfWindows()
            : OperatingSystem.IsMacOS() ? NamesInList(Ask("/usr/bin/defaults", "read", "-g", "AppleLanguages"))
            : "";
        return names != "" ? names : NamesOfEnvironment(Environment.GetEnvironmentVariable);
    }

    /// <summary>As other programs read them: LANGUAGE holds unless the locale is plain C.</summary>
    internal static string NamesOfEnvironment(Func<string, string?> read)
    {
        // The first variable that isn't empty wins; one that is set but empty counts as missing.
        string locale = FirstOf("LC_ALL", "LC_MESSAGES", "LANG");
        // With LANG=de_DE.UTF-8 and LANGUAGE=gsw:de the result is gsw:de, which Of reads as
        // German. With LANG=C, LANGUAGE is passed over and C itself is returned, which the table
        // knows as English.
        string names = locale is "C" or "POSIX" ? "" : FirstOf("LANGUAGE");
        return names != "" ? names
            : locale != "" ? locale
            : "en";

        string FirstOf(params string[] variables) =>
            variables.Select(read).FirstOrDefault(static value => !string.IsNullOrEmpty(value)) ?? "";
    }

    /// <summary>From a list as macOS writes it: ( "de-DE", "en-DE" ), on several lines.</summary>
    internal static string NamesInList(string list) =>
        string.Join(':', list.Split(['(', ')', ',', '"', ' ', '\n'], StringSplitOptions.RemoveEmptyEntries));

    /// <summary>
    /// Windows fills the buffer with names that each end in a zero, and one more zero ends the
    /// list. The zeros at the end must go before the others become colons: de-DE, zero, en-US,
    /// zero, zero gives de-DE:en-US.
    /// </summary>
    static unsafe string NamesOfWindows()
    {
        const int AsNames = 8;
        var names = new char[4096]; // each ends with a zero
        // Goes in as the room in the buffer and comes back as the number of characters written,
        // zeros included.
        int length = names.Length;
        fixed (char* first = names)
            if (PreferredLanguages(AsNames, out _, first, ref length) == 0)
                return "";
        return new string(names, 0, length).Trim('\0').Replace('\0', ':');
    }

    /// <summary>
    /// Returns what the program prints, and waits until it closes its output. A program that can't
    /// be started gives an empty text, so NamesOfSystem goes on to the environment.
    /// </summary>
    static string Ask(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(
                new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, UseShellExecute = false }
            );
            return process!.StandardOutput.ReadToEnd().Trim();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or IOException)
        {
            return "";
        }
    }

    /// <summary>
    /// Returns 0 on failure. The library is looked up at the first call only, so other systems can
    /// run this class without it as long as NamesOfWindows stays behind the check for Windows.
    /// </summary>
    [LibraryImport("kernel32.dll", EntryPoint = "GetUserPreferredUILanguages")]
    private static unsafe partial int PreferredLanguages(uint kind, out uint count, char* names, ref int length);
}
