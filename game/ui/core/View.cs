/*
 * Delivers notifications to those who observe their name. Observers lie in one list per name, in
 * the order in which they came, and NotifyObservers works through a copy of that list.
 * RegisterMediator enters a mediator for its interests, which reach HandleNotification, and for
 * PUB_NOTIFICATION, which reaches PublicNotification; RemoveMediator asks for the interests again
 * to undo this. The controller stands in the same lists for its commands.
 */
using Qel;

namespace Kilnheart;

public interface IMediator : INotifier
{
    string MediatorName { get; }
    object? ViewComponent { get; set; }
    List<string> ListNotificationInterests();
    void HandleNotification(INotification notification);
    void OnRegister();
    void OnRemove();
    object? GetEvent(string eventName);
}

/// <summary>Observes notifications under a name of its own; every open window is one.</summary>
public class Mediator(string? name = null, object? viewComponent = null) : Notifier, IMediator
{
    /// <summary>
    /// Mediators without a name share "Mediator", so a view takes just one of them at a time.
    /// </summary>
    public virtual string MediatorName { get; protected set; } = name ?? "Mediator";
    public object? ViewComponent { get; set; } = viewComponent;

    /// <summary>Must be the same at removal as at registration.</summary>
    public virtual List<string> ListNotificationInterests() => [];

    public virtual void HandleNotification(INotification notification) { }

    public virtual void OnRegister() { }

    public virtual void OnRemove() { }

    public virtual void PublicNotification(INotification notification) { }

    public virtual void Blur(bool blur) { }

    /// <summary>Answers a question that others ask by its name; none if it doesn't know it.</summary>
    public virtual object? GetEvent(string eventName) => null;
}

public interface IView
{
    IReadOnlyCollection<string> ListMediatorNames { get; }
    void RegisterObserver(string name, IObserver observer);
    void RemoveObserver(string name, object context);
    void NotifyObservers(INotification notification);
    void RegisterMediator(IMediator mediator);
    IMediator? RetrieveMediator(string name);
    IMediator? RemoveMediator(string name);
    bool HasMediator(string name);
}

/// <summary>The mediators of a core, and who observes what.</summary>
public sealed class View(string key) : Registry<View>(key), IView
{
    readonly Dictionary<string, IMediator> mediators = [];
    readonly Dictionary<string, List<IObserver>> observers = [];

    public static IView GetInstance(string key) => GetInstance(key, static k => new(k));

    protected override void Clear()
    {
        mediators.Clear();
        observers.Clear();
    }

    public IReadOnlyCollection<string> ListMediatorNames => mediators.Keys;

    public void RegisterObserver(string name, IObserver observer)
    {
        if (!observers.TryGetValue(name, out var list))
            observers.Add(name, list = []);
        list.Add(observer);
    }

    /// <summary>Only the first of them.</summary>
    public void RemoveObserver(string name, object context)
    {
        if (!observers.TryGetValue(name, out var list))
            return;
        int at = list.FindIndex(o => o.CompareNotifyContext(context));
        if (at >= 0)
            list.RemoveAt(at);
        // An empty list isn't kept; RegisterObserver makes a new one when the name is wanted
        // again.
        if (list.Count == 0)
            observers.Remove(name);
    }

    /// <summary>Reaches all who observe the name now, whatever the first of them change about it.</summary>
    public void NotifyObservers(INotification notification)
    {
        if (!observers.TryGetValue(notification.Name, out var list))
            return;
        // The list may change during the calls: an observer added now misses this notification,
        // one removed now still gets it. A notification sent from inside takes a list of its own.
        var now = ListPool<IObserver>.Get();
        now.AddRange(list);
        try
        {
            foreach (var observer in now)
                observer.NotifyObserver(notification);
        }
        finally
        {
            // Given back also when an observer throws; those after it then get no call.
            ListPool<IObserver>.Release(now);
        }
    }

    /// <summary>Nothing happens if the name is taken.</summary>
    public void RegisterMediator(IMediator mediator)
    {
        // A mediator turned away gets no key and no OnRegister, and the caller isn't told.
        if (!mediators.TryAdd(mediator.MediatorName, mediator))
            return;
        mediator.InitializeNotifier(key);
        // One observer serves the whole list of interests. A name listed twice is entered twice
        // and brings two calls.
        var handler = new Observer(Observer.Handle, mediator);
        foreach (var name in mediator.ListNotificationInterests())
            RegisterObserver(name, handler);
        RegisterObserver(NotifyConst.PUB_NOTIFICATION, new Observer(Observer.Public, mediator));
        // Comes last, so that what OnRegister sends can already reach the mediator itself.
        mediator.OnRegister();
    }

    public IMediator? RetrieveMediator(string name) => mediators.GetValueOrDefault(name);

    public bool HasMediator(string name) => mediators.ContainsKey(name);

    public IMediator? RemoveMediator(string name)
    {
        if (!mediators.TryGetValue(name, out var mediator))
            return null;
        // Takes out one observer per interest, then the one for PUB_NOTIFICATION: with two
        // interests, three entries go. An interest that is no longer listed would stay observed.
        foreach (var interest in mediator.ListNotificationInterests())
            RemoveObserver(interest, mediator);
        RemoveObserver(NotifyConst.PUB_NOTIFICATION, mediator);
        mediators.Remove(name);
        // The name is free by now, so OnRemove may register a successor under it.
        mediator.OnRemove();
        return mediator;
    }
}
