using Engine.Files;

namespace Kilnheart;

/// Small settings of this device.
public static partial class PlayerPrefsEncrypt
{
    public static int GetInt(string key, int otherwise = 0) => Preferences.Get(key, otherwise);
    public static void SetInt(string key, int value) => Preferences.Set(key, value);
    public static float GetFloat(string key, float otherwise = 0) => Preferences.Get(key, otherwise);
    public static void SetFloat(string key, float value) => Preferences.Set(key, value);
    public static bool GetBool(string key, bool otherwise = false) => GetInt(key, otherwise ? 1 : 0) == 1;
    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);
}
