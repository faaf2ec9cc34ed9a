namespace Kilnheart;

/// Carries notifications between windows and game systems.
public partial class Facade
{
    public static Facade Instance { get; } = new();
    public void SendNotification(string name, object? body = null) { }
}
