/*
 * Takes the head of an HTTP request off a stream and splits it into method, path and headers,
 * leaving what follows for the next reader.
 */
using System.Text;

namespace Workshop;

/// <summary>What stands before the body of an HTTP request.</summary>
public sealed record HttpHead(string Method, string Path, Dictionary<string, string> Headers)
{
    const int MostBytes = 8192;

    /// <summary>Reads no further than its end.</summary>
    /// <exception cref="IOException">What came is no such head.</exception>
    public static async Task<HttpHead> Read(Stream stream, CancellationToken stop)
    {
        var bytes = new byte[MostBytes];
        int length = 0;
        while (!bytes.AsSpan(0, length).EndsWith("\r\n\r\n"u8))
        {
            if (length == MostBytes)
                throw new IOException("The request's head is too long.");
            // A larger read could swallow bytes that belong to the next reader. If the caller
            // hangs up early, this throws EndOfStreamException, which is an IOException too.
            await stream.ReadExactlyAsync(bytes.AsMemory(length++, 1), stop);
        }
        string[] lines = Encoding.ASCII.GetString(bytes, 0, length).Split("\r\n");
        if (lines[0].Split(' ') is not [var method, var path, _])
            throw new IOException("This is no HTTP request.");
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        // Splits at the first colon only, so a value may contain more. Lines without one, such as
        // the empty ones at the end, are skipped, and a repeated name keeps its last value.
        foreach (string line in lines.Skip(1))
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is [var name, var value])
                headers[name] = value;
        return new(method, path, headers);
    }
}
