/*
 * Runs a countdown that ends in a callback. SetTime stores both and starts a tween that calls
 * OnUpdateSecond once per unscaled second; the last tick invokes the callback and hides the node.
 * SetTime does not show the node, so the caller calls Show(true) as well.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Counts the seconds until a fallen hero stands up again. It runs while the game is paused.</summary>
public sealed class BattleMatchDefenceTime_DeadCtrl : Component
{
    public Node child = null!;
    public Label Text_DeadContent = null!;
    public Label Text_DeadTime = null!;

    int mCurrentTime;
    Action? mCallback;
    Tween? seq;

    public void Show(bool value) => child.Active = value;

    public void SetTime(int time, Action callback)
    {
        mCurrentTime = time;
        mCallback = callback;
        // Two countdowns at once would both lower mCurrentTime, and it would run out too early.
        KillSequence();
        seq = Tweens.Sequence(this).Unscaled().Wait(1).Call(OnUpdateSecond).Repeat(time);
        Text_DeadTime.Text = time.ToString();
    }

    public void KillSequence() => seq?.Kill();

    public void Deinit() => KillSequence();

    public void OnLanguageChange() => Text_DeadContent.Text = Say("复活倒计时");

    void OnUpdateSecond()
    {
        // From 10, the first tick writes 9 and the ninth writes 1; the tenth reaches 0 and calls
        // back instead of writing it.
        if (--mCurrentTime > 0)
        {
            Text_DeadTime.Text = mCurrentTime.ToString();
            return;
        }
        KillSequence();
        mCallback?.Invoke();
        Show(false);
    }
}
