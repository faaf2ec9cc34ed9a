using Engine.App;

namespace Kilnheart;

/// <summary>Links into the store. They are settings of the build; an empty one opens nothing.</summary>
public static class RateUrlManager
{
    static string ReviewUrl => BuildSettings.Get("ReviewUrl");

    /// <summary>A phone's library knows the page by itself.</summary>
    public static bool HasReviewPage => JavaBridge.HasLibrary || ReviewUrl != "";

    public static string getAppUrl() => BuildSettings.Get("StoreUrl");

    /// <summary>The store page of the app that the house ad promotes.</summary>
    public static string getAdUrl() => BuildSettings.Get("PromotedAppUrl");

    public static void OpenAppUrl() => Open(getAppUrl());

    public static void OpenAdUrl() => Open(getAdUrl());

    public static void OpenReviewPage()
    {
        if (JavaBridge.HasLibrary)
            VyrSDK.jumpToGP();
        else
            Open(ReviewUrl);
    }

    static void Open(string address)
    {
        if (address != "")
            Device.OpenAddress(address);
    }
}
