/*
 * Lets the reward and readiness paths run without an ad library by invoking callbacks before the
 * call returns, while banners and native ads keep the defaults of IPush.
 */
namespace Kilnheart;

/// <summary>The desktop: every ad is ready, and watched at once.</summary>
public sealed class Push_Editor : IPush
{
    public override void ShowAdAndVideo(int position, AdResultCallback? callback) =>
        callback?.Invoke(true, Push.KindAt(position), AdPlayResultCode.Success, 0);

    public override bool canPlayToday(int pos, PushType type) => true;

    public override void isVideoReady(Action<bool>? callback) => callback?.Invoke(true);

    public override void isAdReady(int position, Action<bool>? callback) => callback?.Invoke(true);

    public override bool canShowMoreGame() => true;
}
