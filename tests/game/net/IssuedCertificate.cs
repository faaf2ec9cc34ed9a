/*
 * Makes a chain of three certificates, root, issuer and server, and writes what a server needs
 * into a temporary folder. The constructor calls Issue once for each, in that order, because each
 * one is signed by the one before. Connect then opens a WebSocket as a client that trusts the root
 * alone. The root stays in memory until Dispose, which also deletes the folder.
 */
using System.Net;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Tests;

/// <summary>The files that an authority hands out: a certificate for this machine with its issuer's, and the key.</summary>
sealed class IssuedCertificate : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly DateTimeOffset now = DateTimeOffset.Now;
    readonly X509Certificate2 root;

    public IssuedCertificate()
    {
        root = Issue("root", by: null, isAuthority: true);
        using var issuer = Issue("issuer", by: root, isAuthority: true);
        using var server = Issue("server", by: issuer, isAuthority: false);
        // The server's own certificate comes first, then its signer. The root is left out, so a
        // client can complete the chain only if it has the root already.
        File.WriteAllLines(ChainFile, [server.ExportCertificatePem(), issuer.ExportCertificatePem()]);
        File.WriteAllText(KeyFile, server.GetECDsaPrivateKey()!.ExportPkcs8PrivateKeyPem());
    }

    public string ChainFile => Path.Combine(folder.FullName, "chain.pem");
    public string KeyFile => Path.Combine(folder.FullName, "key.pem");

    /// <summary>With the usual check of name and chain, as a machine that trusts the root makes it.</summary>
    public async Task<WebSocket> Connect(int port)
    {
        var handler = new SocketsHttpHandler();
        // Only the given root counts, not those that the machine trusts.
        handler.SslOptions.CertificateChainPolicy = new()
        {
            TrustMode = X509ChainTrustMode.CustomRootTrust,
            CustomTrustStore = { root },
            RevocationMode = X509RevocationMode.NoCheck,
        };
        var socket = new ClientWebSocket();
        // Limits the connecting only; the socket that is returned lives on without it.
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        await socket.ConnectAsync(
            new($"wss://127.0.0.1:{port}/matching"),
            new HttpMessageInvoker(handler),
            patience.Token
        );
        return socket;
    }

    public void Dispose()
    {
        root.Dispose();
        folder.Delete(recursive: true);
    }

    X509Certificate2 Issue(string name, X509Certificate2? by, bool isAuthority)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=" + name, key, HashAlgorithmName.SHA256);
        var addresses = new SubjectAlternativeNameBuilder();
        addresses.AddIpAddress(IPAddress.Loopback);
        request.CertificateExtensions.Add(
            isAuthority ? X509BasicConstraintsExtension.CreateForCertificateAuthority() : addresses.Build()
        );
        if (by == null)
            return request.CreateSelfSigned(now.AddDays(-1), now.AddDays(1));
        // The signer's own dates keep the new certificate within its signer's life. Serial 1
        // serves twice, as the two have different signers.
        using var signed = request.Create(by, by.NotBefore, by.NotAfter, serialNumber: [1]);
        // Create returns a certificate without its key, but the issuer needs one to sign and the
        // server one to export.
        return signed.CopyWithPrivateKey(key);
    }
}
