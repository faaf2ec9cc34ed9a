namespace Kilnheart;

/// <summary>
/// Where an ad network's own library would be called; its events would keep the flags and go to the callback. Without
/// one a request is only announced, and nothing ever loads.
/// </summary>
public abstract class NetworkDriver : BaseDriver
{
    const string NetworkName = "Network";

    public bool playing;
    public bool busy;
    public bool loaded;

    protected NetworkDriver(string unitId) => adUnitId = unitId;

    public override bool isBusy() => busy;

    public override bool isPlaying() => playing;

    public override void doRequest() => callback.onRequest(this, NetworkName);

    public override string getName() => GetType().Name;
}

public sealed class NetworkInterstitialDriver(string unitId) : NetworkDriver(unitId)
{
    public override bool isLoaded() => loaded;

    public override bool Show()
    {
        busy |= loaded;
        return loaded;
    }
}

public sealed class NetworkRewardedDriver(string unitId) : NetworkDriver(unitId)
{
    public override bool isLoaded() => false;

    public override bool Show() => false;
}
