/*
 * Couples a driver to a RequestLoop and to the helper's queue. Init starts the loop and adds it to
 * the helper, whose Frame runs one queued action and then checks the loops. Events of the inner
 * driver are queued and passed on with this wrapper as the sender; a load, a failure and a close
 * also move the loop's status. Show and the queries go straight to the driver without the queue.
 */
using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

/// <summary>Keeps a network's ad requested, and moves its events from any thread to the main one.</summary>
public sealed class WrappedDriver(BaseDriver driver, AdsRequestHelper helper) : BaseDriver, AdsCallback
{
    readonly MsgQueue queue = helper.queue;
    RequestLoop loop = null!;

    public override void Init(AdsCallback callback)
    {
        base.Init(callback);
        loop = new(driver.doRequest, driver.isLoaded, reportError);
        // Has to stand between the two loop lines: the relays read the loop when an event comes,
        // and loop.Init makes the first request at once, for which the driver needs its callback.
        driver.Init(this);
        loop.Init();
        helper.loops.Add(loop);
    }

    public override string getName() => driver.getName() + "+WrappedDriver";

    /// <summary>Requests are the loop's business.</summary>
    public override void doRequest() => LogFunc("doRequest");

    public override bool isLoaded() => driver.isLoaded();

    public override bool isBusy() => driver.isBusy();

    public override bool isPlaying() => driver.isPlaying();

    public override bool Show()
    {
        // The loop learns of the show here, because onOpen below informs only the listener.
        // Without a loaded ad its status stays as it is, so a vain Show does not disturb a running
        // request.
        if (isLoaded())
            loop.onOpen();
        return driver.Show();
    }

    void reportError(string error) => onFail(null, error);

    public void onRequest(AdsDriver sender, string networkName) =>
        queue.Run(() => callback.onRequest(this, networkName));

    public void onOpen(AdsDriver sender, string networkName) => queue.Run(() => callback.onOpen(this, networkName));

    public void onClick(AdsDriver sender, string networkName) => queue.Run(() => callback.onClick(this, networkName));

    public void onReward(AdsDriver sender, string networkName) => queue.Run(() => callback.onReward(this, networkName));

    public void onLoad(AdsDriver sender, string networkName) =>
        Relay(() => callback.onLoad(this, networkName), loop.onLoad);

    public void onFail(AdsDriver? sender, string msg) => Relay(() => callback.onFail(this, msg), loop.onFail);

    /// <summary>
    /// The listener hears of the close first; then loop.onClose asks for the next ad at once.
    /// </summary>
    public void onClose(AdsDriver sender, string networkName) =>
        Relay(() => callback.onClose(this, networkName), loop.onClose);

    /// <summary>Both run in one turn of the queue.</summary>
    void Relay(Action tellListener, Action tellLoop) => queue.Run(tellListener + tellLoop);
}
