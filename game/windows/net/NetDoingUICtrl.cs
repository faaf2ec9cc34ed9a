/*
 * Starts two separate sequences on opening: one waits .6 seconds and then fades the cover in to
 * two thirds, the other moves the dots on every half second. Both run unscaled. NextDot changes
 * only the count and lets OnLanguageChange rebuild the whole text, so words and dots are put
 * together in one place. OnClose has to kill both sequences.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class NetDoingMediator() : MediatorBase("NetDoingUIPanel");

/// <summary>Darkens the screen while the player waits for the server. A quick answer comes before it is seen.</summary>
public sealed class NetDoingUICtrl : MediatorCtrlBase
{
    const float SecondsUnseen = .6f;
    const float FadeSeconds = 1;
    const float FullOpacity = 2 / 3f;
    const float DotSeconds = .5f;
    const int MostDots = 3;

    public Label Text_Loading = null!;
    public Group mCanvasGroup = null!;

    NetDoingProxy.Transfer? mTransfer;
    Tween? seq_delay;
    Tween? seq_load;
    int loadingindex;

    public override void OnOpen()
    {
        WindowArguments.Take(nameof(NetDoingProxy), nameof(NetDoingUICtrl), ref mTransfer);
        mCanvasGroup.Opacity = 0;
        loadingindex = 0;
        seq_delay = Tweens
            .Sequence(this)
            .Unscaled()
            .Wait(SecondsUnseen)
            .Then(mCanvasGroup.Node.FadeTo(FullOpacity, FadeSeconds));
        seq_load = Tweens.Sequence(this).Unscaled().Wait(DotSeconds).Call(NextDot).Repeat();
    }

    public override void OnClose()
    {
        seq_delay?.Kill();
        seq_load?.Kill();
    }

    public override void OnLanguageChange()
    {
        // Without a transfer the wait is described as an http one.
        var kind = mTransfer?.type ?? NetDoingType.netdoing_http;
        Text_Loading.Text = Say(kind.ToString()) + new string('.', loadingindex);
    }

    void NextDot()
    {
        // Runs through 0, 1, 2, 3 and starts again, since (3 + 1) % 4 is 0; one step in four shows
        // no dots.
        loadingindex = (loadingindex + 1) % (MostDots + 1);
        OnLanguageChange();
    }
}

public sealed class NetDoingExample : WindowExample
{
    public override void Open()
    {
        Facade.Instance.RegisterProxy(new NetDoingProxy(new() { type = NetDoingType.netdoing_http }));
        WindowUI.ShowWindow(WindowID.WindowID_NetDoing);
    }
}
