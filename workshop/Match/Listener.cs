using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;

namespace Workshop;

/// <summary>Accepts connections, with TLS where it has a certificate, and hands over each with its request's head.</summary>
public sealed class Listener : IDisposable
{
    public delegate Task Handler(HttpHead head, Stream stream, CancellationToken stop);

    const int MostConnections = 256;
    static readonly TimeSpan greetingTime = TimeSpan.FromSeconds(10);

    readonly TcpListener listener;
    readonly SslStreamCertificateContext? certificate;
    readonly Handler handle;
    readonly CancellationTokenSource stop = new();
    readonly SemaphoreSlim places = new(MostConnections);

    public Listener(IPEndPoint at, SslStreamCertificateContext? certificate, Handler handle)
    {
        this.certificate = certificate;
        this.handle = handle;
        listener = new(at);
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        Task.Run(AcceptAll);
    }

    public int Port { get; }

    /// <summary>
    /// Reads the server's certificate and those of its issuers that follow it in the file: callers know only the root.
    /// </summary>
    /// <param name="keyFile">None where the key stands in the same file.</param>
    public static SslStreamCertificateContext ReadCertificate(string file, string? keyFile)
    {
        using var read = X509Certificate2.CreateFromPemFile(file, keyFile);

        // Windows serves no key that has only ever been in memory.
        var own = X509CertificateLoader.LoadPkcs12(read.Export(X509ContentType.Pkcs12), password: null);
        X509Certificate2Collection chain = [];
        chain.ImportFromPemFile(file);
        return SslStreamCertificateContext.Create(own, chain, offline: true);
    }

    /// <summary>Cuts all connections.</summary>
    public void Dispose()
    {
        stop.Cancel();
        listener.Dispose();
    }

    async Task AcceptAll()
    {
        while (!stop.IsCancellationRequested)
        {
            await places.WaitAsync(stop.Token);
            try
            {
                _ = Serve(await listener.AcceptTcpClientAsync(stop.Token));
            }
            catch (SocketException)
            {
                places.Release(); // the caller was gone before it was let in
            }
        }
    }

    async Task Serve(TcpClient client)
    {
        try
        {
            client.NoDelay = true;
            using var cut = stop.Token.Register(client.Dispose);
            using var greeting = new CancellationTokenSource(greetingTime);
            await using var stream = await Secure(client.GetStream(), greeting.Token);
            await handle(await HttpHead.Read(stream, greeting.Token), stream, stop.Token);
        }
        catch (Exception e)
            when (e
                    is IOException
                        or SocketException
                        or AuthenticationException
                        or OperationCanceledException
                        or InvalidOperationException
            )
        {
            // One caller's trouble is nobody else's.
        }
        finally
        {
            client.Dispose();
            places.Release();
        }
    }

    async Task<Stream> Secure(Stream stream, CancellationToken giveUp)
    {
        if (certificate == null)
            return stream;
        var secured = new SslStream(stream);
        await secured.AuthenticateAsServerAsync(
            new SslServerAuthenticationOptions { ServerCertificateContext = certificate },
            giveUp
        );
        return secured;
    }
}
