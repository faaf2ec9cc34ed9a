namespace Kilnheart;

static class RevealArguments
{
    /// <summary>What the opener handed over. If that is missing or wrong, it is reported and the window closes.</summary>
    public static T? Take<T>(string proxy, string source, WindowID window)
        where T : class
    {
        var found = Facade.Instance.RetrieveProxy(proxy);
        if (found?.Data is T transfer)
            return transfer;
        string fault =
            found == null ? "proxy is null"
            : found.Data == null ? "proxy.Data is null"
            : $"proxy is not a {proxy}.Transfer.";
        SdkManager.Bugly_Report(source, fault);
        WindowUI.CloseWindow(window);
        return null;
    }
}
