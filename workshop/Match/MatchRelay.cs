/*
 * Pairs WebSocket callers two by two and relays their game messages. The Listener calls Serve for
 * each connection; Serve upgrades it and reads its events until it ends, Hear pairs the guest or
 * passes its message on, and Forget undoes the pairing. At most one guest is waiting at a time.
 * Connections are served concurrently, so that field and each guest's Nickname and Partner are
 * written only under the pairing lock.
 */
using System.Net;
using System.Net.Security;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Kilnheart;

namespace Workshop;

/// <summary>
/// The match server: pairs players in the order of their coming, and passes on what each does to its partner. It knows
/// connections, not accounts, and keeps nothing.
/// </summary>
public sealed class MatchRelay : IDisposable
{
    /// <summary>What the WebSocket protocol has a server append to the caller's key.</summary>
    const string HandshakeSuffix = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";
    static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(20);

    readonly Listener listener;
    readonly Lock pairing = new();
    Guest? waiting;

    sealed class Guest(MessageSocket socket)
    {
        public MessageSocket Socket => socket;

        /// <summary>None until it has asked for a match.</summary>
        public string? Nickname;
        /// <summary>
        /// Null before the match and again once the other has left. While both are there, each is
        /// the other's Partner.
        /// </summary>
        public Guest? Partner;
    }

    public MatchRelay(IPEndPoint at, SslStreamCertificateContext? certificate = null) =>
        listener = new(at, certificate, Serve);

    /// <summary>
    /// Used only under the pairing lock, so a seeded Random, which is not thread-safe by itself,
    /// will do.
    /// </summary>
    public Random Seeds { get; init; } = Random.Shared;

    /// <summary>A caller who has not asked for a match by then is sent away: places are few.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(10);
    public int Port => listener.Port;
    public bool SomebodyWaits => Volatile.Read(ref waiting) != null;

    public void Dispose() => listener.Dispose();

    /// <summary>Answers the request for a WebSocket. None, after a refusal, for any other request.</summary>
    public static async Task<WebSocket?> Upgrade(HttpHead head, Stream stream, CancellationToken stop)
    {
        // The path must match exactly; even a query string after it leads to the refusal.
        if (head.Path != "/matching" || !head.Headers.TryGetValue("Sec-WebSocket-Key", out string? key))
        {
            await stream.WriteAsync("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n"u8.ToArray(), stop);
            return null;
        }
        string proof = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + HandshakeSuffix)));
        string answer =
            "HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n"
            + $"Sec-WebSocket-Accept: {proof}\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(answer), stop);
        // Created only after the answer is written, since from then on the stream carries
        // WebSocket frames. The pings reveal a caller that vanished without closing.
        return WebSocket.CreateFromStream(
            stream,
            new WebSocketCreationOptions
            {
                IsServer = true,
                KeepAliveInterval = pingInterval,
                KeepAliveTimeout = pingInterval,
            }
        );
    }

    async Task Serve(HttpHead head, Stream stream, CancellationToken stop)
    {
        if (await Upgrade(head, stream, stop) is not { } accepted)
            return;
        var guest = new Guest(new(accepted));
        // Fires once, and is disposed when Serve ends.
        using var deadline = new Timer(_ => DismissIfSilent(guest), null, Patience, Timeout.InfiniteTimeSpan);
        try
        {
            await foreach (var happened in guest.Socket.Events.ReadAllAsync(stop))
            {
                // Events other than text give no message and are passed over, unless they report
                // the closing.
                var message = happened.Kind == MessageSocket.EventKind.Text ? MatchMessage.Parse(happened.Text) : null;
                if (happened.Kind == MessageSocket.EventKind.Closed || message?.msgtype == MatchMessageType.eUserLeave)
                    break;
                if (message != null)
                    Hear(guest, message);
            }
        }
        finally
        {
            // Runs also when reading fails or is cancelled, so no guest stays in waiting or as a
            // Partner after its connection has ended.
            Forget(guest);
            await guest.Socket.Ended;
        }
    }

    void DismissIfSilent(Guest guest)
    {
        // The lock keeps Hear from accepting the guest between the check and the closing.
        lock (pairing)
            if (guest.Nickname == null)
                guest.Socket.Close();
    }

    void Hear(Guest guest, MatchMessage message)
    {
        lock (pairing)
            switch (message.msgtype)
            {
                // Only a first request counts: a second one finds the Nickname set and falls
                // through unanswered. IsOpen keeps out a guest that DismissIfSilent has just
                // closed, whose request may still be in the queue.
                case MatchMessageType.eUserComeIn when guest is { Nickname: null, Socket.IsOpen: true }:
                    guest.Nickname = message.nickname;
                    Pair(guest);
                    break;
                case MatchMessageType.eGameEnd:
                // The range goes by the numeric values of the enum, so moving its members changes
                // what is relayed. Without a partner the message is dropped.
                case >= MatchMessageType.eLearnSkill and <= MatchMessageType.eScoreUpdate:
                    guest.Partner?.Socket.Send(message.ToJson());
                    break;
            }
    }

    void Pair(Guest guest)
    {
        if (waiting is not { } first)
        {
            waiting = guest;
            return;
        }
        waiting = null;
        int seed = Seeds.Next();
        Introduce(first, guest, seed);
        Introduce(guest, first, seed);
    }

    /// <summary>
    /// Called twice with the roles swapped, so each player learns the other's nickname and both get
    /// the same seed. Both nicknames are set by then, because Hear sets them before it calls Pair.
    /// </summary>
    static void Introduce(Guest guest, Guest partner, int seed)
    {
        guest.Partner = partner;
        var start = new MatchMessage
        {
            msgtype = MatchMessageType.eGameStart,
            nickname = partner.Nickname!,
            argint = seed,
        };
        guest.Socket.Send(start.ToJson());
    }

    void Forget(Guest guest)
    {
        lock (pairing)
        {
            if (waiting == guest)
                waiting = null;
            // The partner is told first and then unlinked, so its own Forget sends nothing back.
            // It does not wait again: its Nickname is still set, so another match takes a new
            // connection.
            guest.Partner?.Socket.Send(new MatchMessage { msgtype = MatchMessageType.eUserLeave }.ToJson());
            guest.Partner?.Partner = null;
        }
        guest.Socket.Close();
    }
}
