namespace Kilnheart;

public static partial class FileUtils
{
    const string RandomKey = "encodeRandomKey";
    static int encodeRandomKey;

    static FileUtils() => Game.Resetting += static () => encodeRandomKey = 0;

    /// <summary>A random number, drawn once for each installation.</summary>
    public static int EncodeRandomKey
    {
        get
        {
            if (encodeRandomKey == 0)
                encodeRandomKey = UPlayerUtils.GetInt(RandomKey, 1);
            if (encodeRandomKey == 1)
                UPlayerUtils.Save(RandomKey, encodeRandomKey = Random.Shared.Next(2, 1000));
            return encodeRandomKey;
        }
    }

    /// <summary>
    /// The saves' password. Only its beginning reaches the key, so every installation can read the saves of another.
    /// </summary>
    public static string EncryptKey =>
        OperatingSystem.IsIOS() ? BuildSettings.Get("SaveKeyPhone") : BuildSettings.Get("SaveKey") + EncodeRandomKey;

    /// <summary>Empty text if it fails.</summary>
    public static string Encrypt(string value) => Try(value, NetEncrypt.Encrypt_UTF8);

    public static string DesDecrypt(string value) => Try(value, NetEncrypt.DesDecrypt);

    static string Try(string value, Func<string, string, string> cipher)
    {
        try
        {
            return cipher(value, EncryptKey);
        }
        catch (Exception e) when (e is FormatException or System.Security.Cryptography.CryptographicException)
        {
            return "";
        }
    }
}
