namespace Kilnheart;

/// <summary>
/// Keeps an ad of each kind requested from an ad network that is linked directly. No build links one yet, so the
/// windows get a <see cref="DummyAdapter"/>, and their videos come through <see cref="VyrSDK"/>.
/// </summary>
public sealed partial class AdsRequestHelper : Component
{
    const char NetworkLetter = 'M';

    static AdsRequestHelper? inst;
    static DummyAdapter interstitialAdapterDummy = new();
    static DummyAdapter rewardedAdapterDummy = new();

    internal readonly MsgQueue queue = new();
    internal readonly List<RequestLoop> loops = [];
    AdsConfiguration config;
    AdsAdapter? interstitialAdapter;
    AdsAdapter? rewardedAdapter;

    static AdsRequestHelper() =>
        Game.Resetting += static () =>
        {
            interstitialAdapterDummy = new();
            rewardedAdapterDummy = new();
        };

    /// <summary>Where a build with an ad network would call <see cref="Install"/>.</summary>
    public static void Init() { }

    public static void Init(AdsConfiguration config, Action<string>? onComplete) { }

    /// <summary>Brings the layer to life. Listeners that came before hear the network from the next demand on.</summary>
    public static AdsRequestHelper Install(AdsConfiguration config) =>
        inst = new Node(nameof(AdsRequestHelper)).Add<AdsRequestHelper>(helper => helper.config = config);

    public static bool isInitialized() => inst.Exists();

    /// <summary>The layer's debug log. It is silent.</summary>
    public static void DebugLog(string msg) { }

    public static AdsAdapter getRewardedAdapter() =>
        Bind(rewardedAdapterDummy, static helper => helper.getRewardedAdapterInternal());

    public static AdsAdapter getInterstitialAdapter() =>
        Bind(interstitialAdapterDummy, static helper => helper.getInterstitialAdapterInternal());

    static AdsAdapter Bind(DummyAdapter dummy, Func<AdsRequestHelper, AdsAdapter> real)
    {
        if (!inst.Exists())
            return dummy;
        try
        {
            var adapter = real(inst);
            dummy.SetAdapter(adapter);
            return adapter;
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
            return dummy;
        }
    }

    AdsAdapter getRewardedAdapterInternal() =>
        rewardedAdapter ??= Adapt(new NetworkRewardedDriver(config.networkBRewarded));

    AdsAdapter getInterstitialAdapterInternal() =>
        interstitialAdapter ??= Adapt(new NetworkInterstitialDriver(config.networkBInterstitial));

    /// <summary>An adapter that keeps the network's ad requested for as long as this helper lives.</summary>
    public AdsAdapter Adapt(BaseDriver network)
    {
        Dictionary<char, BaseDriver> drivers = new() { [NetworkLetter] = new WrappedDriver(network, this) };
        return new WrappedAdapter(new CombinedDriver(drivers, string.Join(',', drivers.Keys)));
    }

    protected override void Frame()
    {
        try
        {
            queue.RunOne();
            foreach (var loop in loops)
                loop.checkRequest();
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
        }
    }
}
