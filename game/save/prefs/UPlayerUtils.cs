using System.Globalization;
using Engine.Files;

namespace Kilnheart;

/// <summary>
/// Small values of the publisher's toolkit, and some of the game's. They can't be read in the file, nor on another
/// device.
/// </summary>
public static class UPlayerUtils
{
    const string Id = "imei";
    static string imei = "";
    static string imeiHome = "";

    static UPlayerUtils() => Game.Resetting += static () => imeiHome = "";

    /// <summary>The installation's id. It is stored at the first start and stays, whatever the device says later.</summary>
    static string Imei
    {
        get
        {
            if (imeiHome == DataFolder.Home)
                return imei;
            imei = Preferences.Get(Id, Engine.App.Device.InstallationId);
            imeiHome = DataFolder.Home;
            Preferences.Set(Id, imei);
            return imei;
        }
    }

    static string Key(string key) => MD5Code.Encode(key + Imei);

    public static void Save(string key, int value) => Save(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Save(string key, float value) => Save(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Save(string key, string value) => Preferences.Set(Key(key), MD5Code.Encode(value));

    /// <summary>0 for a text that is no number.</summary>
    public static int GetInt(string key, int defaultValue) =>
        Stored(key) is not { } text ? defaultValue
        : int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value
        : 0;

    public static float GetFloat(string key, float defaultValue) =>
        Stored(key) is not { } text ? defaultValue
        : float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value
        : 0;

    public static string GetString(string key, string defaultValue) => Stored(key) ?? defaultValue;

    public static bool HasKey(string key) => Preferences.Has(Key(key));

    public static void DeleteKey(string key) => Preferences.Delete(Key(key));

    static string? Stored(string key) => HasKey(key) ? MD5Code.Decode(Preferences.Get(Key(key), "")) : null;
}
