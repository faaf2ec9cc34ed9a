using Engine.Files;

namespace Kilnheart;

/// <summary>Plain preferences that are saved at each change.</summary>
public static class DataHelper
{
    public static int GetInt(string key, int defaultValue) => Preferences.Get(key, defaultValue);

    public static string GetString(string key, string defaultValue) => Preferences.Get(key, defaultValue);

    public static void SetInt(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Flush();
    }

    public static void SetString(string key, string value)
    {
        Preferences.Set(key, value);
        Preferences.Flush();
    }

    /// <returns>The new count.</returns>
    public static int Increase(string key)
    {
        int count = GetInt(key, 0) + 1;
        SetInt(key, count);
        return count;
    }

    /// <summary>True at the first call of an installation, and never again.</summary>
    public static bool MarkOnce(string key)
    {
        if (GetInt(key, 0) == 1)
            return false;
        SetInt(key, 1);
        return true;
    }
}
