namespace Kilnheart;

static class RevealArguments
{
    /// <summary>What the opener handed over. If that is missing or wrong, it is reported and the window closes.</summary>
    public static T? Take<T>(string proxy, string source, WindowID window)
        where T : class
    {
        T? transfer = null;
        var faults = new WindowArguments.Faults(
            "proxy is null",
            "proxy.Data is null",
            $"proxy is not a {proxy}.Transfer."
        );
        if (!WindowArguments.Take(proxy, source, ref transfer, faults))
            WindowUI.CloseWindow(window);
        return transfer;
    }
}
