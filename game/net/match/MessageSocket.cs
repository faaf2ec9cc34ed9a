/*
 * Runs a WebSocket on background tasks and ties it to its owner by two bounded queues. Each
 * constructor starts Serve, which opens the connection, reports Opened and runs Receive and
 * SendAll side by side. Receive fills the inbox and SendAll empties the outbox. Close completes
 * the outbox, so that SendAll sends the closing frame after the last text, while the abort token
 * limits how long this may take. At the end Serve completes the inbox.
 */
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Kilnheart;

/// <summary>
/// A WebSocket that works in the background. What happens to it waits in <see cref="Events"/> until its owner looks; a
/// peer that talks faster than that is made to wait, and overlong messages are dropped.
/// </summary>
public sealed class MessageSocket
{
    public enum EventKind
    {
        Opened,
        Text,
        Binary,
        Closed,
        Error,
    }

    public readonly record struct Event(EventKind Kind, string Text = "");

    const int MostWaiting = 256;
    static readonly TimeSpan connectTime = TimeSpan.FromSeconds(10);
    static readonly TimeSpan farewellTime = TimeSpan.FromSeconds(2);

    readonly Channel<Event> inbox = Channel.CreateBounded<Event>(MostWaiting);
    /// <summary>
    /// Send never waits: when 256 texts are queued, the next one pushes out the oldest.
    /// </summary>
    readonly Channel<string> outbox = Channel.CreateBounded<string>(
        new BoundedChannelOptions(MostWaiting) { FullMode = BoundedChannelFullMode.DropOldest }
    );
    readonly CancellationTokenSource abort = new();
    volatile bool isOpen;

    /// <summary>Connects to a server, with the usual check of its certificate.</summary>
    public MessageSocket(Uri address) => Ended = Task.Run(() => Serve(() => Connect(address)));

    /// <summary>Takes over a connection that a server has accepted.</summary>
    public MessageSocket(WebSocket accepted) => Ended = Task.Run(() => Serve(() => Task.FromResult(accepted)));

    public ChannelReader<Event> Events => inbox.Reader;
    public bool IsOpen => isOpen;
    public Task Ended { get; }

    /// <summary>
    /// A text given before the connection opens waits for SendAll; after Close it is dropped.
    /// </summary>
    public void Send(string text) => outbox.Writer.TryWrite(text);

    /// <summary>What has been sent still goes out, if the peer takes it soon.</summary>
    public void Close()
    {
        // Only the first call sets the timer. Otherwise a second one, from Receive for example,
        // would find isOpen false and cut the two seconds of farewell to zero.
        if (outbox.Writer.TryComplete())
            abort.CancelAfter(isOpen ? farewellTime : TimeSpan.Zero);
        isOpen = false;
    }

    async Task<WebSocket> Connect(Uri address)
    {
        var socket = new ClientWebSocket { Options = { CollectHttpResponseDetails = true } };
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(abort.Token);
        patience.CancelAfter(connectTime);
        try
        {
            await socket.ConnectAsync(address, patience.Token);
            return socket;
        }
        catch (WebSocketException) when (socket.HttpStatusCode is not 0 and var status)
        {
            // Serve passes on the message of this exception type alone; a WebSocketException
            // reaches the owner as an Error with empty text.
            throw new HttpRequestException($"Status Code from Server: {(int)status} and Message: {status}");
        }
    }

    async Task Serve(Func<Task<WebSocket>> open)
    {
        try
        {
            using var socket = await open();
            // Set before Opened is told, because an owner may send on that event and check IsOpen
            // first.
            isOpen = true;
            await Tell(new(EventKind.Opened));
            await Task.WhenAll(Receive(socket), SendAll(socket));
        }
        catch (Exception e)
            when (e is WebSocketException or HttpRequestException or IOException or OperationCanceledException)
        {
            // Doesn't wait for room in the inbox, so that the task ends even if nobody reads.
            inbox.Writer.TryWrite(new(EventKind.Error, e is HttpRequestException ? e.Message : ""));
        }
        finally
        {
            isOpen = false;
            inbox.Writer.Complete();
        }
    }

    async Task Receive(WebSocket socket)
    {
        try
        {
            // The extra byte tells a message of 1024 bytes, which is allowed, from one of 1025 or
            // more, which fills the buffer.
            var buffer = new byte[MatchMessage.MostBytes + 1];
            while (socket.State is WebSocketState.Open or WebSocketState.CloseSent)
                if (await Read(socket, buffer) is { } happened)
                    await Tell(happened);
        }
        finally
        {
            // Completes the outbox, without which SendAll would go on waiting for texts and
            // WhenAll with it.
            Close();
        }
    }

    /// <summary>None for a message that fills the buffer.</summary>
    async Task<Event?> Read(WebSocket socket, byte[] buffer)
    {
        int length = 0;
        ValueWebSocketReceiveResult part;
        do
        {
            // Once full, the rest is read over the start of the buffer and not counted: of 3000
            // bytes, 1025 count and 1975 are only passed over.
            bool isFull = length == buffer.Length;
            part = await socket.ReceiveAsync(buffer.AsMemory(isFull ? 0 : length), abort.Token);
            if (!isFull)
                length += part.Count;
        } while (!part.EndOfMessage);

        return part.MessageType switch
        {
            WebSocketMessageType.Close => new(EventKind.Closed, socket.CloseStatusDescription ?? ""),
            _ when length == buffer.Length => null,
            WebSocketMessageType.Text => new(EventKind.Text, Encoding.UTF8.GetString(buffer, 0, length)),
            _ => new Event(EventKind.Binary, Encoding.ASCII.GetString(buffer, 0, length)),
        };
    }

    async Task SendAll(WebSocket socket)
    {
        await foreach (string text in outbox.Reader.ReadAllAsync(abort.Token))
            await socket.SendAsync(
                Encoding.UTF8.GetBytes(text),
                WebSocketMessageType.Text,
                endOfMessage: true,
                abort.Token
            );
        // Sends the closing frame without awaiting the peer's; Receive goes on reading in state
        // CloseSent until that comes.
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", abort.Token);
    }

    ValueTask Tell(Event happened) => inbox.Writer.WriteAsync(happened, abort.Token);
}
