namespace Kilnheart;

/// <summary>The version that servers are told, and their addresses, which are settings of the build.</summary>
public static class NetConfig
{
    public const int NetVersion = 1;
    public const ushort AppVersion = 2;
    public const string AppVersionName = "1.0.1";

    const int GamePort = 12020;
    const int MatchPort = 4443;

    public static bool HasServer => BuildSettings.Get("GameServer") != "";

    /// <summary>Where a request goes; empty when the build names no server.</summary>
    public static string GetPath(ushort sendcode) =>
        Address(BuildSettings.Get("GameServer"), "https", GamePort, "/")?.ToString() ?? "";

    /// <summary>None when the build names no match server. Only one on this machine may do without TLS.</summary>
    public static Uri? MatchAddress
    {
        get
        {
            const string Plain = "ws://";
            const string Path = "/matching";
            string server = BuildSettings.Get("MatchServer");
            if (!server.StartsWith(Plain))
                return Address(server, "wss", MatchPort, Path);
            return Address(server, "ws", MatchPort, Path) is { IsLoopback: true } local ? local : null;
        }
    }

    /// <summary>None for anything but a host with or without a port: "http://host" must not lead to a host named http.</summary>
    static Uri? Address(string server, string scheme, int usualPort, string path)
    {
        string prefix = scheme + "://";
        string host = server.StartsWith(prefix) ? server[prefix.Length..] : server;
        if (host.AsSpan().ContainsAny("/\\@?#"))
            return null;
        bool hasPort = host.LastIndexOf(':') > host.LastIndexOf(']');
        string port = hasPort ? "" : $":{usualPort}";
        return Uri.TryCreate(prefix + host + port + path, UriKind.Absolute, out var address) ? address : null;
    }
}
