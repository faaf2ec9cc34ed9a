/*
 * Finds a core by its key and passes calls on to the model, controller and view registered under
 * that key. GetInstance makes a core if there is none; the constructor stores it, and
 * InitializeFacade then fetches the three registries. Notifications go straight to the view, which
 * hands them to mediators and, through the controller, to commands. RemoveCore takes a core and
 * its registries away together, so that the next GetInstance starts with empty ones.
 */
namespace Kilnheart;

/// <summary>One core: its proxies, mediators and commands.</summary>
public interface IFacade : INotifier
{
    void RegisterProxy(IProxy proxy);
    IProxy? RetrieveProxy(string name);
    IProxy? RemoveProxy(string name);
    bool HasProxy(string name);
    void RegisterCommand(string name, ICommand command);
    void RegisterCommand(string name, Type command);
    object? RemoveCommand(string name);
    bool HasCommand(string name);
    void RegisterMediator(IMediator mediator);
    IMediator? RetrieveMediator(string name);
    IMediator? RemoveMediator(string name);
    bool HasMediator(string name);
    void NotifyObservers(INotification notification);
}

/// <summary>
/// The way to windows and their arguments, and for notifications between them and the game: Facade.Instance.
/// </summary>
public class Facade : Notifier, IFacade, IDisposable
{
    internal const string DefaultKey = "game";
    static readonly Dictionary<string, Facade> cores = [];

    protected IModel? model;
    protected IController? controller;
    protected IView? view;

    public Facade()
        : this(DefaultKey) { }

    /// <summary>
    /// Takes the place of a core that already has this key, and goes on with what is registered there.
    /// </summary>
    public Facade(string key)
    {
        // The Initialize methods read the key, so it comes first. The core is stored before they
        // run, so a GetInstance from inside them finds this one and doesn't make another.
        MultitonKey = key;
        cores[key] = this;
        Debugger.Log("game Facade");
        InitializeFacade();
    }

    public static IFacade Instance => GetInstance();

    /// <summary>
    /// Asking for an unknown key makes a core; HasCore asks without that effect.
    /// </summary>
    public static IFacade GetInstance(string key = DefaultKey) =>
        cores.TryGetValue(key, out var core) ? core : new Facade(key);

    public static bool HasCore(string key) => cores.ContainsKey(key);

    public static IReadOnlyCollection<string> ListCore => cores.Keys;

    /// <summary>
    /// Proxies and mediators go without an OnRemove. The three registries must go together: a
    /// Controller left behind would hold on to the removed View and register its observers there.
    /// </summary>
    public static void RemoveCore(string key)
    {
        if (!cores.Remove(key, out var core))
            return;
        core.Dispose();
        Model.Remove(key);
        Controller.Remove(key);
        View.Remove(key);
    }

    /// <summary>To the observers of every core.</summary>
    public static void BroadcastNotification(INotification notification)
    {
        // A copy, because an observer may add a core, and a Dictionary that grows while it is
        // enumerated throws.
        foreach (var core in cores.Values.ToArray())
            core.NotifyObservers(notification);
    }

    public static void BroadcastNotification(string name, object? body = null, string? type = null) =>
        BroadcastNotification(new Notification(name, body, type));

    // ---- set-up; a derived core calls the base first

    protected virtual void InitializeFacade()
    {
        Debugger.Log("InitializeFacade");
        InitializeModel();
        InitializeController();
        InitializeView();
    }

    protected virtual void InitializeModel() => model ??= Kilnheart.Model.GetInstance(MultitonKey!);

    protected virtual void InitializeController() => controller ??= Kilnheart.Controller.GetInstance(MultitonKey!);

    protected virtual void InitializeView() => view ??= Kilnheart.View.GetInstance(MultitonKey!);

    /// <summary>
    /// Lets go of the registries without emptying them. Afterwards NotifyObservers does nothing,
    /// while the Register, Retrieve, Remove and Has methods throw.
    /// </summary>
    public virtual void Dispose()
    {
        model = null;
        controller = null;
        view = null;
        GC.SuppressFinalize(this);
    }

    // ---- use

    public void RegisterProxy(IProxy proxy) => model!.RegisterProxy(proxy);

    public IProxy? RetrieveProxy(string name) => model!.RetrieveProxy(name);

    public IProxy? RemoveProxy(string name) => model!.RemoveProxy(name);

    public bool HasProxy(string name) => model!.HasProxy(name);

    public void RegisterCommand(string name, ICommand command) => controller!.RegisterCommand(name, command);

    public void RegisterCommand(string name, Type command) => controller!.RegisterCommand(name, command);

    public object? RemoveCommand(string name) => controller!.RemoveCommand(name);

    public bool HasCommand(string name) => controller!.HasCommand(name);

    public void RegisterMediator(IMediator mediator) => view!.RegisterMediator(mediator);

    public IMediator? RetrieveMediator(string name) => view!.RetrieveMediator(name);

    public IMediator? RemoveMediator(string name) => view!.RemoveMediator(name);

    public bool HasMediator(string name) => view!.HasMediator(name);

    /// <summary>
    /// The version in Notifier would look up this same core by its key and call itself without end.
    /// </summary>
    public override void SendNotification(string name, object? body, string? type) =>
        NotifyObservers(new Notification(name, body, type));

    public void NotifyObservers(INotification notification) => view?.NotifyObservers(notification);
}
