using System.Security.Cryptography;
using System.Text;

namespace Kilnheart;

/// <summary>
/// The cipher of the saves, and hashes as upper-case hexadecimal text (null for a text that is empty).
/// </summary>
public static partial class PassWordHelper
{
    /// <summary>The key, which is also the start of the chain: 16 bytes from the beginning of the password.</summary>
    public static byte[] FormatByte(string text, Encoding encoding) =>
        encoding.GetBytes(Convert.ToBase64String(encoding.GetBytes(text))[..16].ToUpperInvariant());

    public static string AesStr(string source, string keyVal, string ivVal) =>
        AesStr(Encoding.UTF8.GetBytes(source), keyVal, ivVal);

    public static string UnAesStr(string source, string keyVal, string ivVal) =>
        Encoding.UTF8.GetString(UnAesBytes(source, keyVal, ivVal));

    internal static string AesStr(byte[] source, string keyVal, string? ivVal = null)
    {
        using var aes = Cipher(keyVal);
        return Convert.ToBase64String(aes.EncryptCbc(source, FormatByte(ivVal ?? keyVal, Encoding.UTF8)));
    }

    internal static byte[] UnAesBytes(string source, string keyVal, string? ivVal = null)
    {
        using var aes = Cipher(keyVal);
        return aes.DecryptCbc(Convert.FromBase64String(source), FormatByte(ivVal ?? keyVal, Encoding.UTF8));
    }

    static Aes Cipher(string keyVal)
    {
        var aes = Aes.Create();
        aes.Key = FormatByte(keyVal, Encoding.UTF8);
        return aes;
    }

    /// <summary>Bytes under a key of 32 characters; none if that fails.</summary>
    public static byte[]? AesByte(byte[] data, string keyVal, string ivVal) =>
        Long(keyVal, aes => aes.EncryptCbc(data, Padded(ivVal, 16)));

    public static byte[]? UnAesByte(byte[] data, string keyVal, string ivVal) =>
        Long(keyVal, aes => aes.DecryptCbc(data, Padded(ivVal, 16)));

    static byte[] Padded(string text, int length) => Encoding.UTF8.GetBytes(text.PadRight(length))[..length];

    static byte[]? Long(string keyVal, Func<Aes, byte[]> work)
    {
        using var aes = Aes.Create();
        aes.Key = Padded(keyVal, 32);
        try
        {
            return work(aes);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    public static bool IsEmpty(string? source) => string.IsNullOrEmpty(source);

    public static string Bytes2Str(byte[] bytes) => Convert.ToHexString(bytes);

    public static string? HashAlgorithmBase(Func<byte[], byte[]> hash, string? source) =>
        IsEmpty(source) ? null : Bytes2Str(hash(Encoding.UTF8.GetBytes(source!)));

    public static string? Md532(string? source) => HashAlgorithmBase(MD5.HashData, source);

    public static string? Md532Salt(string? source, string? salt) =>
        Md532(IsEmpty(source) || IsEmpty(salt) ? source : source + "『" + salt + "』");

    public static string? Sha1(string? source) => HashAlgorithmBase(SHA1.HashData, source);

    public static string? Sha256(string? source) => HashAlgorithmBase(SHA256.HashData, source);

    public static string? Sha512(string? source) => HashAlgorithmBase(SHA512.HashData, source);

    static string? Hmac(Func<byte[], byte[], byte[]> hash, string? source, string keyVal) =>
        HashAlgorithmBase(text => hash(Encoding.UTF8.GetBytes(keyVal), text), source);

    public static string? HmacSha1(string? source, string keyVal) => Hmac(HMACSHA1.HashData, source, keyVal);

    public static string? HmacSha256(string? source, string keyVal) => Hmac(HMACSHA256.HashData, source, keyVal);

    public static string? HmacSha384(string? source, string keyVal) => Hmac(HMACSHA384.HashData, source, keyVal);

    public static string? HmacSha512(string? source, string keyVal) => Hmac(HMACSHA512.HashData, source, keyVal);

    public static string? HmacMd5(string? source, string keyVal) => Hmac(HMACMD5.HashData, source, keyVal);

    public static string Base64(string source) => Convert.ToBase64String(Encoding.UTF8.GetBytes(source));

    public static string UnBase64(string source) => Encoding.UTF8.GetString(Convert.FromBase64String(source));
}
