namespace Kilnheart;

/// Reports to the makers: errors that do not stop play, and events.
public static partial class SdkManager
{
    public static void Bugly_Report(string name, string message, string stackTrace = "") => Log.Error($"name {name} me {message}");
    public static void send_event(string name) { }
    public static void send_app_end() { }
}
