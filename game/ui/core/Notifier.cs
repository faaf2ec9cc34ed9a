/*
 * Gives an object the means to send notifications through a core of which it knows just the key.
 * The overloads of SendNotification lead to the one with three arguments, which finds the core and
 * lets it pack them into a Notification.
 */
namespace Kilnheart;

/// <summary>Somebody who can send notifications through the core that it belongs to.</summary>
public interface INotifier
{
    /// <summary>The core's name; none before InitializeNotifier.</summary>
    string? MultitonKey { get; }
    void InitializeNotifier(string key);
    void SendNotification(string name);
    void SendNotification(string name, object? body);
    void SendNotification(string name, object? body, string? type);
}

public abstract class Notifier : INotifier
{
    public string? MultitonKey { get; private protected set; }

    public void InitializeNotifier(string key) => MultitonKey = key;

    /// <summary>
    /// Looked up at each use, so a core that has taken over the key is found too. Sending before
    /// InitializeNotifier throws.
    /// </summary>
    protected virtual IFacade Facade =>
        Kilnheart.Facade.GetInstance(
            MultitonKey ?? throw new InvalidOperationException("Multiton key for this Notifier not yet initialized!")
        );

    public void SendNotification(string name) => SendNotification(name, null, null);

    public void SendNotification(string name, object? body) => SendNotification(name, body, null);

    /// <summary>
    /// A class that sends in another way overrides this one, and the shorter overloads follow.
    /// </summary>
    public virtual void SendNotification(string name, object? body, string? type) =>
        Facade.SendNotification(name, body, type);
}

public interface INotification
{
    string Name { get; }
    object? Body { get; set; }
    string? Type { get; set; }
}

/// <summary>A message that everybody gets who observes its name.</summary>
public sealed class Notification(string name, object? body = null, string? type = null) : INotification
{
    /// <summary>
    /// Fixed, as the view picks the observers by it. Body and Type can change, and observers called
    /// later see that, since they get the same object.
    /// </summary>
    public string Name { get; } = name;
    public object? Body { get; set; } = body;
    public string? Type { get; set; } = type;

    public override string ToString() => $"Notification Name: {Name}\nBody:{Body ?? "null"}\nType:{Type ?? "null"}";
}

public interface IObserver
{
    string NotifyMethod { set; }
    object NotifyContext { set; }
    void NotifyObserver(INotification notification);
    bool CompareNotifyContext(object context);
}
