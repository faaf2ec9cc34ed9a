using System.Net.NetworkInformation;

namespace Kilnheart;

/// <summary>One question to a host at a time; it is gone when it has been answered.</summary>
public sealed class VessaPing : Component
{
    static VessaPing? running;

    /// <summary>In seconds.</summary>
    public static float Timeout
    {
        get;
        set
        {
            if (value > 0)
                field = value;
        }
    } = 2;

    /// <summary>Does nothing while another question is under way.</summary>
    /// <param name="callback">Gets the milliseconds, or -1 if nobody answers in time.</param>
    public static void CreatePing(string ip, Action<int>? callback)
    {
        if (callback == null || ip == "" || running.Exists())
            return;
        running = new Node("VessaPing").Add<VessaPing>();
        running.Run(running.Ask(ip, callback));
    }

    IEnumerator<Wait> Ask(string ip, Action<int> callback)
    {
        var answer = Ask(ip, Timeout);
        yield return Wait.Until(() => answer.IsCompleted);
        Node.DestroyNow();
        callback(answer.Result);
    }

    internal static async Task<int> Ask(string host, float seconds)
    {
        try
        {
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(host, TimeSpan.FromSeconds(seconds));
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
        }
        catch (Exception e)
            when (e is PingException or ArgumentException or InvalidOperationException or PlatformNotSupportedException)
        {
            return -1;
        }
    }
}
