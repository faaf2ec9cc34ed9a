using System.Security.Cryptography;

namespace Kilnheart;

/// <summary>The saves' cipher by its other name: AES, whatever DesDecrypt says.</summary>
public static class NetEncrypt
{
    public static string Encrypt_UTF8(string text, string password) => PassWordHelper.AesStr(text, password, password);

    public static string DesDecrypt(string text, string password) => PassWordHelper.UnAesStr(text, password, password);

    /// <summary>A fresh pair for PassWordHelper.Rsa and UnRsa.</summary>
    public static (string Private, string Public) RSAGenerateKey()
    {
        using var rsa = RSA.Create(2048);
        return (rsa.ToXmlString(true), rsa.ToXmlString(false));
    }

    /// <summary>Writes to the log what comes back of a text.</summary>
    public static void EncryptTest()
    {
        const string password = "a password of its own";
        var code = Encrypt_UTF8("Kilnheart 窑心", password);
        Debugger.Log($"EncryptTest {code} -> {DesDecrypt(code, password)}");
    }
}
