/*
 * On opening, takes an end time in ticks from ServerAssertProxy, subtracts the present ticks and
 * writes what is left as days, hours or minutes. Expect passes each condition on to Bugly_Report
 * and doesn't stop the method, so the check before the text is what guards against a missing
 * transfer.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class ServerAssertMediator() : MediatorBase("ServerAssertUIPanel");

/// <summary>Tells how long the server's maintenance will last. It has no way out, and does not count down.</summary>
public sealed class ServerAssertUICtrl : MediatorCtrlBase
{
    const int FewestMinutes = 10;

    public Label Text_Title = null!;
    public Label Text_Content = null!;

    public override void OnOpen()
    {
        object? data = Facade.Instance.RetrieveProxy(nameof(ServerAssertProxy))?.Data;
        var transfer = data as ServerAssertProxy.Transfer;
        Expect(data != null, "proxy is null.");
        Expect(transfer != null, "proxy.Data is not a ServerAssertProxy.Transfer.");
        // The pattern fails for null too, so a missing proxy fails all three expectations.
        Expect(transfer is { assertendtime: not 0 }, "mTransfer is invalid.");
        if (transfer != null)
            Text_Content.Text = Say("serverassert_content", Describe(new(transfer.assertendtime - Clock.Now.Ticks)));
    }

    public override void OnLanguageChange() => Text_Title.Text = Say("serverassert_title");

    static void Expect(bool holds, string otherwise) =>
        SdkManager.Bugly_Report(holds, nameof(ServerAssertUICtrl), otherwise);

    /// <summary>
    /// Names just the largest unit that reaches 1 and drops the rest, so 3 hours and 30 minutes
    /// read as 3 hours. Below an hour it says at least 10 minutes, even when the end has passed and
    /// the difference is negative.
    /// </summary>
    static string Describe(TimeSpan left)
    {
        if (left.Days >= 1)
            return Say("time_day", left.Days);
        if (left.Hours >= 1)
            return Say("time_hour", left.Hours);
        return Say("time_minute", Math.Max(left.Minutes, FewestMinutes));
    }
}

public sealed class ServerAssertExample : WindowExample
{
    public override void Open() => WindowUI.ShowServerAssert(Clock.Now.AddHours(3.5).Ticks);
}
