namespace Kilnheart;

/// <summary>The game's ids at two ad networks. Only the second has drivers.</summary>
public readonly record struct AdsConfiguration(
    string networkBApp,
    string networkBInterstitial,
    string networkBRewarded,
    string networkAApp = "",
    string networkAInterstitial = "",
    string networkARewarded = ""
)
{
    public static AdsConfiguration OfBuild =>
        new(BuildSettings.Get("AdApp"), BuildSettings.Get("AdInterstitialUnit"), BuildSettings.Get("AdRewardedUnit"));
}
