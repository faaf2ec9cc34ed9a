/*
 * State machine that keeps one ad slot filled. Its owner calls Init, reports the ad's events
 * through the on... methods and calls checkRequest regularly, which compares two timestamps with
 * the limits for the current status. There is no timer here, so a limit takes effect only at the
 * next check.
 */
namespace Kilnheart;

/// <summary>Asks for a new ad whenever the last one has failed, expired, been shown, or takes too long.</summary>
public sealed class RequestLoop(Action doRequest, Func<bool> checkLoaded, Action<string> reportError)
{
    public enum Status
    {
        UNINITIALIZED,
        REQUESTING,
        FAILED,
        LOADED,
        SHOWING,
    }

    // In real seconds.
    const float MIN_REQUEST_INTERVAL = 10;
    const float MAX_REQUEST_INTERVAL = 600;
    const float MAX_LOADED_INTERVAL = 300;
    const float MAX_SHOW_INTERVAL = 300;

    double lastRequestTime;
    double lastLoadedTime;

    public Status status { get; private set; }

    public bool isLoaded() => status == Status.LOADED;

    public void Init() => Request();

    public void Request()
    {
        // Time and status are set only after the call returns. An event must therefore arrive
        // later, as it does through the queue of WrappedDriver, or REQUESTING would overwrite it.
        doRequest();
        lastRequestTime = Clock.RealSeconds;
        status = Status.REQUESTING;
    }

    public void onLoad()
    {
        lastLoadedTime = Clock.RealSeconds;
        status = Status.LOADED;
    }

    public void onOpen()
    {
        // The field now holds the start of the show, so MAX_SHOW_INTERVAL counts from the opening
        // and not from the load.
        lastLoadedTime = Clock.RealSeconds;
        status = Status.SHOWING;
    }

    public void onFail() => status = Status.FAILED;

    public void onClose() => Request();

    public void checkRequest()
    {
        double sinceRequest = Clock.RealSeconds - lastRequestTime;
        double sinceLoad = Clock.RealSeconds - lastLoadedTime;
        switch (status)
        {
            case Status.REQUESTING when sinceRequest >= MAX_REQUEST_INTERVAL:
                GiveUp("ADS Requesting Timeout");
                break;
            // The wait counts from the request, not from the failure: a request that fails after 4
            // seconds is repeated 6 seconds later, one that fails after 12 at the next check.
            case Status.FAILED when sinceRequest >= MIN_REQUEST_INTERVAL:
                Request();
                break;
            // Age alone does not discard an ad. After 300 seconds the driver is asked at each
            // check, and the ad stays while it still answers that it is loaded.
            case Status.LOADED when sinceLoad >= MAX_LOADED_INTERVAL && !checkLoaded():
                GiveUp("ADS Expired");
                break;
            case Status.SHOWING when sinceLoad >= MAX_SHOW_INTERVAL:
                GiveUp("ADS Showing too long");
                break;
        }
    }

    void GiveUp(string error)
    {
        reportError(error);
        Request();
    }
}
