/*
 * Joins a driver to any number of listeners. The constructor makes the router the driver's
 * callback, so events flow from the driver through the router to whoever has registered, while
 * calls to the driver go through Guarded.
 */
using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

/// <summary>A driver with listeners. Its failures are logged and answered with false.</summary>
public sealed class WrappedAdapter : AdsAdapter
{
    readonly CallbackRouter callbacks = new();
    readonly BaseDriver driver;

    public WrappedAdapter(BaseDriver driver)
    {
        this.driver = driver;
        driver.Init(callbacks);
    }

    public void AddCallback(AdsCallback callback) => callbacks.AddCallback(callback);

    public void RemoveCallback(AdsCallback callback) => callbacks.RemoveCallback(callback);

    public bool isLoaded() => Guarded(driver.isLoaded);

    public bool isBusy() => Guarded(driver.isBusy);

    public bool isPlaying() => Guarded(driver.isPlaying);

    public bool Show() => Show(null);

    public bool Show(AdsCallback? enabledCallback)
    {
        // Set before the show, so that its first event already finds its viewer. It stays in force
        // until the next Show, where null lifts it. The viewer also has to be registered through
        // AddCallback, or the router tells nobody about the show.
        callbacks.SetExclusiveCallback(enabledCallback);
        return Guarded(driver.Show);
    }

    public void UpdateConfig(string config) =>
        Guarded(() =>
        {
            driver.updateConfig(config);
            return true;
        });

    static bool Guarded(Func<bool> call)
    {
        try
        {
            return call();
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
            return false;
        }
    }
}
