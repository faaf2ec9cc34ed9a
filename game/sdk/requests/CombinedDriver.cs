/*
 * Picks which of its drivers gets to show an ad. updateConfig turns the configuration text into an
 * ordered list of drivers and rates, and that list decides the strategy, the answers to the
 * queries and the candidates for Show. Events come back through the AdsCallback methods, which
 * pass them on with this driver as the sender. Init and doRequest go to the whole dictionary, so a
 * driver that the configuration leaves out is still started, but its news about loading is
 * dropped.
 */
using static Kilnheart.AdsRequestHelper;

namespace Kilnheart;

/// <summary>
/// Several drivers as one. Its configuration names them by their letters: "A,B" shows the first that is loaded,
/// "A3,B1" draws among the loaded ones by these rates.
/// </summary>
public sealed class CombinedDriver : BaseDriver, AdsCallback
{
    public enum Strategy
    {
        PRIORITIZED,
        RANDOM,
    }

    readonly Dictionary<char, BaseDriver> driverList;
    readonly List<(BaseDriver Driver, int Rate)> drivers = [];

    public CombinedDriver(Dictionary<char, BaseDriver> driverList, string? config)
    {
        this.driverList = driverList;
        updateConfig(config);
    }

    /// <summary>
    /// One rate above zero switches the whole list to drawing: with "A3,B" the rate of B is 0, so B
    /// is no longer a candidate.
    /// </summary>
    public Strategy strategy => drivers.Exists(static entry => entry.Rate > 0) ? Strategy.RANDOM : Strategy.PRIORITIZED;

    /// <summary>Whether the latest news of a configured driver was a load.</summary>
    public bool loaded { get; private set; }

    public override string getName() => nameof(CombinedDriver);

    public override void Init(AdsCallback callback)
    {
        base.Init(callback);
        foreach (var driver in driverList.Values)
            driver.Init(this);
        loaded = false;
    }

    public override void updateConfig(string? config)
    {
        // Null keeps the present list, while a text without a usable entry empties it, and then
        // nothing counts as loaded or can be shown.
        if (config == null)
            return;
        drivers.Clear();
        foreach (string entry in config.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // Empty entries were removed by the split, so there is a first character. Spaces are
            // not trimmed and would be looked up as a letter.
            if (!driverList.TryGetValue(entry[0], out var driver))
                continue;
            // A bare letter gets rate 0. A letter followed by anything but a whole number from 1
            // up, as in "A0" or "Ax", drops the entry.
            if (entry.Length == 1)
                drivers.Add((driver, 0));
            else if (int.TryParse(entry.AsSpan(1), out int rate) && rate >= 1)
                drivers.Add((driver, rate));
        }
    }

    public override void doRequest()
    {
        foreach (var driver in driverList.Values)
            driver.doRequest();
        loaded = false;
    }

    public override bool isLoaded() => Candidates().Count > 0;

    public override bool isBusy() => drivers.Exists(static entry => entry.Driver.isBusy());

    public override bool isPlaying() => drivers.Exists(static entry => entry.Driver.isPlaying());

    /// <returns>Whether a driver was asked, whatever it answered.</returns>
    public override bool Show()
    {
        var candidates = Candidates();
        if (candidates.Count == 0)
            return false;
        var chosen = strategy == Strategy.RANDOM ? Draw(candidates) : candidates[0].Driver;
        chosen.Show();
        return true;
    }

    List<(BaseDriver Driver, int Rate)> Candidates()
    {
        bool needsRate = strategy == Strategy.RANDOM;
        return drivers.FindAll(entry => (entry.Rate > 0 || !needsRate) && entry.Driver.isLoaded());
    }

    static BaseDriver Draw(List<(BaseDriver Driver, int Rate)> candidates)
    {
        // The sum is taken in long so that large rates cannot overflow. With rates 3 and 1 the
        // draw lies between 0 and 4: 2.5 falls to the first, 3.5 leaves 0.5 after the first and
        // falls to the second.
        double rest = Random.Shared.NextDouble() * candidates.Sum(static entry => (long)entry.Rate);
        foreach (var (driver, rate) in candidates)
        {
            rest -= rate;
            if (rest <= 0)
                return driver;
        }
        // Catches a rest that rounding has left just above zero.
        return candidates[^1].Driver;
    }

    /// <summary>
    /// A null sender matches no entry, so a failure reported without one goes no further.
    /// </summary>
    bool IsConfigured(AdsDriver? sender) => drivers.Exists(entry => entry.Driver == sender);

    public void onRequest(AdsDriver sender, string networkName)
    {
        if (IsConfigured(sender))
            callback.onRequest(this, networkName);
    }

    public void onLoad(AdsDriver sender, string networkName)
    {
        if (!IsConfigured(sender))
            return;
        loaded = true;
        callback.onLoad(this, networkName);
    }

    public void onFail(AdsDriver? sender, string msg)
    {
        if (!IsConfigured(sender))
            return;
        loaded = false;
        callback.onFail(this, msg);
    }

    /// <summary>
    /// Events of a show skip the check of the configuration, so a change of it while an ad plays
    /// does not swallow the close or the reward.
    /// </summary>
    public void onOpen(AdsDriver sender, string networkName) => callback.onOpen(this, networkName);

    public void onClose(AdsDriver sender, string networkName) => callback.onClose(this, networkName);

    public void onClick(AdsDriver sender, string networkName) => callback.onClick(this, networkName);

    public void onReward(AdsDriver sender, string networkName) => callback.onReward(this, networkName);
}
