/*
 * Lets a caller hold one adapter object from before the network exists until after. Whether
 * adapter is null separates the two phases: before, listeners and configuration are stored and the
 * queries answer false; after, calls are forwarded. SetAdapter moves what was stored and then
 * switches over.
 */
using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

/// <summary>Has no ad. It keeps listeners and a configuration until there is a real adapter, then passes all to that.</summary>
public sealed class DummyAdapter : AdsAdapter
{
    readonly List<AdsCallback> callbacks = [];
    AdsAdapter? adapter;
    string? config;

    public void SetAdapter(AdsAdapter adapter)
    {
        callbacks.ForEach(adapter.AddCallback);
        // AdsRequestHelper sets the adapter again at each successful lookup, so without this the
        // same listeners would be added once more each time.
        callbacks.Clear();
        if (config != null)
            adapter.UpdateConfig(config);
        config = null;
        this.adapter = adapter;
    }

    public bool isLoaded() => adapter?.isLoaded() ?? false;

    public bool isBusy() => adapter?.isBusy() ?? false;

    public bool isPlaying() => adapter?.isPlaying() ?? false;

    public bool Show() => adapter?.Show() ?? false;

    public bool Show(AdsCallback enabledCallback) => adapter?.Show(enabledCallback) ?? false;

    public void AddCallback(AdsCallback callback)
    {
        if (adapter == null)
            callbacks.Add(callback);
        else
            adapter.AddCallback(callback);
    }

    public void RemoveCallback(AdsCallback callback)
    {
        if (adapter == null)
            callbacks.Remove(callback);
        else
            adapter.RemoveCallback(callback);
    }

    public void UpdateConfig(string config)
    {
        // Only the latest configuration is kept; an earlier one is overwritten, not merged.
        if (adapter == null)
            this.config = config;
        else
            adapter.UpdateConfig(config);
    }
}
