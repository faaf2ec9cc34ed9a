/*
 * Common ground of the ad drivers: Init hands over the single callback that a driver reports to,
 * so it has to come before any call that can raise an event, because the field is null until then.
 */
using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

public abstract class BaseDriver : AdsDriver
{
    public string adUnitId = "";
    protected AdsCallback callback = null!;

    public virtual void Init(AdsCallback callback) => this.callback = callback;

    public abstract bool isLoaded();

    public abstract bool isBusy();

    public abstract bool isPlaying();

    public abstract bool Show();

    public abstract void doRequest();

    public abstract string getName();

    public virtual void updateConfig(string? config) { }

    protected void LogFunc(string log) => DebugLog($"{getName()}.{log}");
}
