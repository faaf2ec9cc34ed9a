using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine.Files;

namespace Kilnheart;

/// <summary>
/// Small settings of this device, under names and with values that nobody reads by chance.
/// A missing one, or one that can't be deciphered, is the caller's default; one of another kind is 0.
/// </summary>
public static class PlayerPrefsEncrypt
{
    static readonly byte[] sKEY = Encoding.UTF8.GetBytes(BuildSettings.Get("PreferenceKey"));
    static readonly byte[] sIV = Convert.FromBase64String(BuildSettings.Get("PreferenceStart"));

    public static string GetHash(string key) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(key)));

    public static string Encrypt(string rawString)
    {
        using var aes = Cipher();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(rawString), sIV, PaddingMode.Zeros));
    }

    public static string Decrypt(string encString)
    {
        using var aes = Cipher();
        return Encoding
            .UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(encString), sIV, PaddingMode.None))
            .TrimEnd('\0');
    }

    static Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = sKEY;
        return aes;
    }

    public static string GetString(string key, string defaultValue = "") => Stored(key) ?? defaultValue;

    public static void SetString(string key, string val) => Preferences.Set(GetHash(key), Encrypt(val));

    public static int GetInt(string key, int defaultValue = 0) => Get(key, defaultValue);

    public static void SetInt(string key, int val) => Set(key, val);

    public static uint GetUInt(string key, uint defaultValue = 0) => Get(key, defaultValue);

    public static void SetUInt(string key, uint val) => Set(key, val);

    public static long GetLong(string key, long defaultValue = 0) => Get(key, defaultValue);

    public static void SetLong(string key, long val) => Set(key, val);

    public static ulong GetULong(string key, ulong defaultValue = 0) => Get(key, defaultValue);

    public static void SetULong(string key, ulong val) => Set(key, val);

    public static float GetFloat(string key, float defaultValue = 0) => Get(key, defaultValue);

    public static void SetFloat(string key, float val) => Set(key, val);

    public static bool GetBool(string key, bool defaultValue = false) =>
        Stored(key) is { } text ? bool.TryParse(text, out bool value) && value : defaultValue;

    public static void SetBool(string key, bool val) => SetString(key, val.ToString());

    public static bool HasKey(string key) => Preferences.Has(GetHash(key));

    public static void DeleteKey(string key) => Preferences.Delete(GetHash(key));

    /// <summary>Also what others keep in the preferences.</summary>
    public static void DeleteAll() => Preferences.DeleteAll();

    public static void Save() => LocalSave.Instance.SaveNow();

    static T Get<T>(string key, T otherwise)
        where T : IParsable<T> =>
        Stored(key) is not { } text ? otherwise
        : T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value
        : default!;

    static void Set<T>(string key, T value)
        where T : IFormattable => SetString(key, value.ToString(null, CultureInfo.InvariantCulture));

    static string? Stored(string key)
    {
        if (!HasKey(key))
            return null;
        try
        {
            return Decrypt(Preferences.Get(GetHash(key), ""));
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            return null;
        }
    }
}
