using System.Security.Cryptography;
using System.Text;

namespace Kilnheart;

// Ciphers for texts that come from elsewhere. The game's own files use none of them: DES and ECB hide, but no longer protect.
public static partial class PassWordHelper
{
    // What DES and triple DES give instead of a result when they fail.
    public const string DesError = "DES error";
    public const string Des3Error = "3DES error";

    /// <summary>
    /// Key and start: the first eight letters of each. The code is upper-case hexadecimal with "-" between the bytes.
    /// </summary>
    public static string Des(string source, string keyVal, string ivVal) =>
        Try(
            DesError,
            () =>
            {
                using var des = DES.Create();
                des.Key = FirstEight(keyVal);
                return BitConverter.ToString(des.EncryptCbc(Encoding.UTF8.GetBytes(source), FirstEight(ivVal)));
            }
        );

    public static string UnDes(string source, string keyVal, string ivVal) =>
        Try(
            DesError,
            () =>
            {
                using var des = DES.Create();
                des.Key = FirstEight(keyVal);
                return Encoding.UTF8.GetString(des.DecryptCbc(Str2Bytes(source.Replace("-", "")), FirstEight(ivVal)));
            }
        );

    static byte[] FirstEight(string text) => Encoding.ASCII.GetBytes(text[..8]);

    public static string Des3(string source, string keyVal) =>
        Try(
            Des3Error,
            () =>
            {
                using var des = TripleDES.Create();
                des.Key = ThreeKeys(keyVal);
                return Bytes2Str(des.EncryptEcb(Encoding.UTF8.GetBytes(source), PaddingMode.PKCS7));
            }
        );

    public static string UnDes3(string source, string keyVal) =>
        Try(
            Des3Error,
            () =>
            {
                using var des = TripleDES.Create();
                des.Key = ThreeKeys(keyVal);
                return Encoding.UTF8.GetString(des.DecryptEcb(Str2Bytes(source), PaddingMode.PKCS7));
            }
        );

    // The third is the first again.
    static byte[] ThreeKeys(string keyVal)
    {
        var two = FormatByte(keyVal, Encoding.UTF8);
        return [.. two, .. two[..8]];
    }

    /// <summary>Blanks don't count.</summary>
    public static byte[] Str2Bytes(string source) => Convert.FromHexString(source.Replace(" ", ""));

    static string Try(string otherwise, Func<string> cipher)
    {
        try
        {
            return cipher();
        }
        catch (Exception e) when (e is CryptographicException or FormatException or ArgumentException)
        {
            return otherwise;
        }
    }

    // The game has no pair of its own, and none belongs into its sources: without a key these two fail.
    const string PublicKey = "public";
    const string PrivateKey = "private";

    /// <summary>Key: as NetEncrypt.RSAGenerateKey makes it.</summary>
    public static string Rsa(string source, string key = PublicKey)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(key);
        return Convert.ToBase64String(rsa.Encrypt(Encoding.UTF8.GetBytes(source), RSAEncryptionPadding.OaepSHA1));
    }

    public static string UnRsa(string source, string key = PrivateKey)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(key);
        return Encoding.UTF8.GetString(rsa.Decrypt(Convert.FromBase64String(source), RSAEncryptionPadding.OaepSHA1));
    }

    /// <summary>No such hash is built in: always empty.</summary>
    public static string? HmacRipeMd160(string? source, string keyVal) => IsEmpty(source) ? null : "";
}
