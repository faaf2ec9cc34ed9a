namespace Kilnheart;

/// <summary>
/// Plain requests to public services. Only secured addresses are asked, with the usual check of their certificates.
/// </summary>
public static class WebRequests
{
    const int MostBytes = 1 << 20;
    static readonly HttpClient client = new()
    {
        Timeout = TimeSpan.FromSeconds(15),
        MaxResponseContentBufferSize = MostBytes,
    };

    /// <summary>The text of the answer to an empty form. Fails like any task, never by itself.</summary>
    public static async Task<string> Post(string address)
    {
        using var answer = await client.PostAsync(Secured(address), new FormUrlEncodedContent([]));
        return await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }

    /// <summary>The bytes that a server sends back for these.</summary>
    public static async Task<byte[]> Put(string address, byte[] body)
    {
        using var answer = await client.PutAsync(Secured(address), new ByteArrayContent(body));
        return await answer.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
    }

    /// <summary>Writes a file of any size to a stream.</summary>
    /// <param name="progress">Gets the share that has come, from 0 to 1, if the server tells the size.</param>
    public static async Task Download(string address, Stream into, Action<float> progress, CancellationToken stop)
    {
        using var answer = await client.GetAsync(Secured(address), HttpCompletionOption.ResponseHeadersRead, stop);
        answer.EnsureSuccessStatusCode();
        using var content = await answer.Content.ReadAsStreamAsync(stop);
        long size = answer.Content.Headers.ContentLength ?? 0;
        long come = 0;
        var part = new byte[1 << 16];
        for (int read; (read = await content.ReadAsync(part, stop)) > 0; )
        {
            await into.WriteAsync(part.AsMemory(0, read), stop);
            come += read;
            if (size > 0)
                progress(come / (float)size);
        }
    }

    static Uri Secured(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps
            ? uri
            : throw new HttpRequestException($"\"{address}\" is no https address.");
}
