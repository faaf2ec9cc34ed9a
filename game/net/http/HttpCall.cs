namespace Kilnheart;

/// <summary>One HTTP request on its way, for a routine to look at once a frame. Disposing it aborts it.</summary>
sealed class HttpCall : IDisposable
{
    const int MostBytes = 1 << 20;

    readonly HttpClient client;
    readonly Task<HttpResponseMessage?> answer;
    readonly double starttime = Clock.RealSeconds;
    readonly float timeout;

    /// <param name="timeout">In seconds of real time.</param>
    /// <param name="handler">Without one, certificates are checked in the usual way.</param>
    public HttpCall(
        HttpMethod method,
        string address,
        HttpContent? body,
        float timeout,
        HttpMessageHandler? handler = null
    )
    {
        this.timeout = timeout;
        client = new(handler ?? new SocketsHttpHandler())
        {
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = MostBytes,
        };
        answer = Task.Run(() => Send(method, address, body));
    }

    public bool IsDone => answer.IsCompleted;
    public bool IsTimeOut => Clock.RealSeconds - starttime >= timeout;
    public bool IsOver => IsDone || IsTimeOut;

    /// <summary>0 while there is no answer, and after a failed connection.</summary>
    public int Status => (int?)Response?.StatusCode ?? 0;

    public byte[] Body => Response?.Content.ReadAsByteArrayAsync().Result ?? [];
    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    /// <summary>Its content has come whole, so reading it never waits.</summary>
    HttpResponseMessage? Response => answer.IsCompletedSuccessfully ? answer.Result : null;

    public string? Header(string name) =>
        Response != null && Response.Headers.TryGetValues(name, out var values) ? values.First() : null;

    public void Dispose() => client.Dispose();

    async Task<HttpResponseMessage?> Send(HttpMethod method, string address, HttpContent? body)
    {
        try
        {
            return await client.SendAsync(new(method, address) { Content = body });
        }
        catch (Exception e)
            when (e
                    is HttpRequestException
                        or OperationCanceledException
                        or InvalidOperationException
                        or UriFormatException
                        or NotSupportedException
            )
        {
            return null;
        }
    }
}
