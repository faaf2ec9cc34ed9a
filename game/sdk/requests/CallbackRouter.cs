using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

/// <summary>Tells all listeners about loading, and about a show only the one that asked for it, if one did.</summary>
public sealed class CallbackRouter : CallbackManager, AdsCallback
{
    readonly List<AdsCallback> callbacks = [];
    AdsCallback? exclusiveCallback;

    public void AddCallback(AdsCallback callback) => callbacks.Add(callback);

    public void RemoveCallback(AdsCallback callback) => callbacks.Remove(callback);

    public void SetExclusiveCallback(AdsCallback? callback) => exclusiveCallback = callback;

    public void onRequest(AdsDriver sender, string networkName) => TellAll(one => one.onRequest(sender, networkName));

    public void onLoad(AdsDriver sender, string networkName) => TellAll(one => one.onLoad(sender, networkName));

    public void onFail(AdsDriver? sender, string msg) => TellAll(one => one.onFail(sender, msg));

    public void onOpen(AdsDriver sender, string networkName) => TellViewer(one => one.onOpen(sender, networkName));

    public void onClose(AdsDriver sender, string networkName) => TellViewer(one => one.onClose(sender, networkName));

    public void onClick(AdsDriver sender, string networkName) => TellViewer(one => one.onClick(sender, networkName));

    public void onReward(AdsDriver sender, string networkName) => TellViewer(one => one.onReward(sender, networkName));

    /// <summary>Over a copy: a window that closes on its reward removes itself from the list.</summary>
    void TellAll(Action<AdsCallback> tell) => callbacks.ToList().ForEach(tell);

    void TellViewer(Action<AdsCallback> tell)
    {
        if (exclusiveCallback == null)
            TellAll(tell);
        else if (callbacks.Contains(exclusiveCallback))
            tell(exclusiveCallback);
    }
}
