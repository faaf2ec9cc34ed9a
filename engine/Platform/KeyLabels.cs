using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// What stands on the player's keys. The game knows keys by where they lie, and calls them as an English keyboard does.
/// </summary>
public static unsafe partial class KeyLabels
{
    /// <summary>In the order of the codes that all keyboards send, from the first one on. A blank is any other key.</summary>
    const string EnglishKeys = "QWERTYUIOP[]  ASDFGHJKL;'` \\ZXCVBNM,./";
    const int FirstCode = 16;

    const int XCodeOffset = 8;
    const int XKeyboard = 0x100;
    const int MostXLayouts = 4;

    const int ToVirtualKey = 1;
    const int ToCharacter = 2;

    /// <summary>
    /// The labels of these keys, a character each. Keys for another script bear Latin letters too, most often the English
    /// ones. Null: the system can't be asked.
    /// </summary>
    public static string? Of(string englishKeys)
    {
        if (!Window.Open)
            return null;
        if (OperatingSystem.IsWindows())
            return Read(englishKeys, static code => MapKey(MapKey(code, ToVirtualKey), ToCharacter)) ?? englishKeys;
        return OperatingSystem.IsLinux() ? AskX(englishKeys) : null;
    }

    static string? AskX(string englishKeys)
    {
        nint display = XWindow.Display;
        byte* state = stackalloc byte[32];
        if (display == 0 || GetState(display, XKeyboard, state) != 0)
            return null;
        int current = state[0];
        for (int i = 0; i < MostXLayouts; i++)
        {
            int layout = (current + i) % MostXLayouts; // who writes Russian now may have a French one too
            uint LabelOf(uint code) => (uint)GetSymbol(display, (byte)(code + XCodeOffset), layout, 0);
            if (Read(englishKeys, LabelOf) is { } labels)
                return labels;
        }
        return englishKeys;
    }

    /// <summary>Null unless all labels are Latin.</summary>
    /// <param name="labelOf">Given the key's code. Latin characters have the same numbers in all systems.</param>
    internal static string? Read(string englishKeys, Func<uint, uint> labelOf)
    {
        string labels = "";
        foreach (char key in englishKeys)
        {
            int place = EnglishKeys.IndexOf(key);
            uint label = place < 0 ? key : labelOf((uint)(FirstCode + place));
            if (label is <= ' ' or > 'ÿ')
                return null;
            labels += char.ToUpperInvariant((char)label);
        }
        return labels;
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint code, uint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int GetState(nint display, uint keyboard, byte* state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nint GetSymbol(nint display, byte code, int layout, int level);
}
