/*
 * Answers real HTTP requests from a script, so that a test decides what the game gets from the
 * network. The listener hands each request to Serve, which reads the body, asks the script by
 * number, records the request and then answers or stays silent. This happens beside the test's own
 * thread, hence the concurrent queue and the interlocked counter. Meanwhile the test keeps the
 * game running with Await.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Engine.App;
using Workshop;

namespace Tests;

/// <summary>A real HTTP server on this machine that answers as a test tells it, and remembers what it was asked.</summary>
sealed class Loopback : IDisposable
{
    public sealed record Request(HttpHead Head, byte[] Body);

    public sealed record Answer(byte[] Body, int Status = 200, string Header = "Server: test");

    /// <summary>
    /// Port 0 lets the system choose a free one, which the listener then reports.
    /// </summary>
    public static readonly IPEndPoint AnyPort = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Has to stand above SelfSigned, as static fields are set in the order of the text.
    /// </summary>
    public static readonly X509Certificate2 Certificate = MakeCertificate();
    public static readonly SslStreamCertificateContext SelfSigned = SslStreamCertificateContext.Create(
        Certificate,
        [],
        offline: true
    );

    readonly Listener listener;
    readonly Func<int, Answer?> script;
    int open;

    /// <param name="script">Gets the number of the request, from 0. No answer is silence.</param>
    public Loopback(bool secured, Func<int, Answer?> script)
    {
        // Set before the listener exists, since a request may come as soon as it does.
        this.script = script;
        listener = new(AnyPort, secured ? SelfSigned : null, Serve);
    }

    public ConcurrentQueue<Request> Requests { get; } = [];
    public string Host => $"127.0.0.1:{listener.Port}";

    /// <summary>Requests whose callers still wait.</summary>
    public int Open => Volatile.Read(ref open);

    /// <summary>Runs frames in which next to no game time passes, until the network has done its part.</summary>
    public static void Await(Rehearsal game, Func<bool> done)
    {
        var watch = Stopwatch.StartNew();
        while (!done())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 30, "The network did not do its part in time.");
            Thread.Sleep(2);
            // Even 30 s of waiting at 2 ms a round are at most 15000 frames, or .15 s in the game.
            game.StepBy(1e-5f);
        }
    }

    public void Dispose() => listener.Dispose();

    async Task Serve(HttpHead head, Stream stream, CancellationToken stop)
    {
        // A request without a length is taken to have no body.
        var body = new byte[int.Parse(head.Headers.GetValueOrDefault("Content-Length", "0"))];
        await stream.ReadExactlyAsync(body, stop);
        // Asked before the request is queued, so the first one has number 0.
        var answer = script(Requests.Count);
        // Counted before it is queued, so whoever sees the request in the queue finds it in the
        // count as well.
        Interlocked.Increment(ref open);
        Requests.Enqueue(new(head, body));
        try
        {
            if (answer == null)
            {
                // Reads on until the caller hangs up or the server stops, and so holds the
                // connection open without a word.
                await stream.CopyToAsync(Stream.Null, stop);
                return;
            }
            string start =
                $"HTTP/1.1 {answer.Status} Told\r\n{answer.Header}\r\nContent-Length: {answer.Body.Length}\r\n\r\n";
            await stream.WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(start), .. answer.Body], stop);
        }
        finally
        {
            Interlocked.Decrement(ref open);
        }
    }

    static X509Certificate2 MakeCertificate()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var made = request.CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        // The round trip gives the certificate a key that does not depend on the one disposed of
        // here. TLS on Windows also cannot use a key that exists only in memory.
        return X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), password: null);
    }
}
