using System.Security.Cryptography.X509Certificates;

namespace Kilnheart;

public sealed partial class HTTPSendClient
{
    /// <summary>Trusts the certificates that the build names, and no other, whoever has signed it.</summary>
    public sealed class CMirelSSLCertVerify
    {
        /// <summary>Public keys and certificate hashes in hexadecimal digits, paired by position.</summary>
        readonly string[] PUB_KEYS = Pins("PinnedKey");
        readonly string[] CERT_HASHS = Pins("PinnedHash");

        public bool HasPins => PUB_KEYS.Length > 0 && CERT_HASHS.Length > 0;

        /// <summary>Called on a thread of the connection.</summary>
        public bool ValidateCertificate(byte[] certificateData)
        {
            using var certificate = X509CertificateLoader.LoadCertificate(certificateData);
            string key = certificate.GetPublicKeyString();
            string hash = certificate.GetCertHashString();
            if (PUB_KEYS.Zip(CERT_HASHS).Contains((key, hash)))
                return true;
            Debugger.Log($"!!!!!!!!!SSL[{key}][{hash}] Certificate Info Verify Failed!!!!!!!!!");
            return false;
        }

        internal SocketsHttpHandler MakeHandler() =>
            new()
            {
                AllowAutoRedirect = false,
                SslOptions =
                {
                    RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                        certificate != null && ValidateCertificate(certificate.GetRawCertData()),
                },
            };

        static string[] Pins(string setting) =>
            BuildSettings.Get(setting).ToUpperInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }
}
