namespace Kilnheart;

/// Small settings of this device.
public static partial class PlayerPrefsEncrypt
{
    public static int GetInt(string key, int otherwise = 0) => Engine.Files.Preferences.Get(key, otherwise);
    public static void SetInt(string key, int value) => Engine.Files.Preferences.Set(key, value);
}
