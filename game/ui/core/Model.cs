/*
 * Stores data objects by name for one core, so that one side can leave data and another fetch it
 * without either knowing the other. Model holds at most one proxy per name; it calls OnRegister
 * after storing one and OnRemove after RemoveProxy has taken it out.
 */
namespace Kilnheart;

public interface IProxy : INotifier
{
    string ProxyName { get; }
    object? Data { get; set; }
    Action? Event_Para0 { get; set; }
    Action<object>? Event_Para1 { get; set; }
    void OnRegister();
    void OnRemove();
}

/// <summary>Data under a name: mostly what the opener of a window tells it.</summary>
public class Proxy(string? name = null, object? data = null) : Notifier, IProxy
{
    /// <summary>
    /// Proxies without a name share "Proxy", so in one model the second takes the place of the
    /// first.
    /// </summary>
    public string ProxyName { get; } = name ?? "Proxy";
    public object? Data { get; set; } = data;

    /// <summary>Windows call it when they close.</summary>
    public Action? Event_Para0 { get; set; }
    public Action<object>? Event_Para1 { get; set; }

    public virtual void OnRegister() { }

    public virtual void OnRemove() { }
}

public interface IModel
{
    IReadOnlyCollection<string> ListProxyNames { get; }
    void RegisterProxy(IProxy proxy);
    IProxy? RetrieveProxy(string name);
    IProxy? RemoveProxy(string name);
    bool HasProxy(string name);
}

/// <summary>The proxies of a core.</summary>
public sealed class Model(string key) : Registry<Model>(key), IModel
{
    readonly Dictionary<string, IProxy> proxies = [];

    public static IModel GetInstance(string key) => GetInstance(key, static k => new(k));

    /// <summary>
    /// Calls no OnRemove, unlike RemoveProxy.
    /// </summary>
    protected override void Clear() => proxies.Clear();

    public IReadOnlyCollection<string> ListProxyNames => proxies.Keys;

    /// <summary>One that had the name before is forgotten without a word.</summary>
    public void RegisterProxy(IProxy proxy)
    {
        // Key and entry come before OnRegister, so that the proxy can already send notifications
        // there and be found by its name.
        proxy.InitializeNotifier(key);
        proxies[proxy.ProxyName] = proxy;
        proxy.OnRegister();
    }

    public IProxy? RetrieveProxy(string name) => proxies.GetValueOrDefault(name);

    public bool HasProxy(string name) => proxies.ContainsKey(name);

    public IProxy? RemoveProxy(string name)
    {
        if (!proxies.Remove(name, out var proxy))
            return null;
        proxy.OnRemove();
        return proxy;
    }
}
