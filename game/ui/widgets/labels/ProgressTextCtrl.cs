/*
 * Puts a count and a maximum on top of the fraction bar: writing current or max recomputes both
 * fill and caption, and current then tells OnValueChanged. PlayCount runs a tween through the
 * current setter, so the bar and the listener follow the counting. currentcount and PlayPercent
 * each touch one half, for callers that move caption and bar apart.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The same with whole numbers and a caption "3/10" on the child "Slider/Text".</summary>
public sealed class ProgressTextCtrl : ProgressCtrl
{
    const float StepTime = .15f;
    const float PulseTime = .15f;
    const float PulseSize = 1.4f;

    int _cur;
    int _max = 10;
    Tween? counting;
    Tween? pulse;

    /// <summary>Told of the count and its maximum.</summary>
    public Action<int, int>? OnValueChanged;

    public Label? text => field ??= Node.Find("Slider/Text")?.Get<Label>();

    public int current
    {
        get => _cur;
        set
        {
            _cur = value;
            Refresh();
            OnValueChanged?.Invoke(_cur, _max);
        }
    }
    public int max
    {
        get => _max;
        set
        {
            // Refresh divides by the maximum, so a value below 1 is ignored and the old one stays.
            if (value < 1)
                return;
            _max = value;
            Refresh();
        }
    }

    /// <summary>Changes the caption alone.</summary>
    public int currentcount
    {
        get => _cur;
        set
        {
            if (value < 0)
                return;
            _cur = value;
            ShowCount();
        }
    }

    void Refresh()
    {
        Value = Math.Max(0, _cur) / (float)_max;
        ShowCount();
    }

    void ShowCount() => SetText($"{Digits.Grouped(_cur)}/{Digits.Grouped(_max)}");

    public void SetText(string value)
    {
        if (text != null)
            text.Text = value;
    }

    public void PlayTextScale(float scale, float time) => text?.Node.ScaleTo(scale, time).Unscaled();

    /// <summary>Counts to a number, one at a time; the answer ends with it.</summary>
    public Tween PlayCount(int after, float alltime)
    {
        // A step lasts at most StepTime: 5 steps in 2 seconds would be .4 each, so they take .15,
        // together .75; 40 steps take .05 each. Max keeps the division from zero when the count is
        // already there.
        int steps = Math.Abs(after - current);
        float step = Math.Clamp(alltime / Math.Max(1, steps), 0, StepTime);
        counting?.Kill(); // the latest count holds
        // The earlier sequence may still have its shrink ahead, which would cut into the new
        // pulse.
        pulse?.Kill();
        PlayTextScale(PulseSize, PulseTime);
        counting = Tweens
            .To(
                () => current,
                v =>
                {
                    // Frames that give the same whole number again are dropped, so the listener
                    // hears of changes only.
                    if (v != current)
                        current = v;
                },
                after,
                step * steps
            )
            .Ease(Ease.Linear)
            .For(this)
            .Unscaled();
        // The shrink starts with the last step: for 5 steps of .15 it waits .6, shrinks, and waits
        // .15 more, ending with the count.
        return pulse = Tweens
            .Sequence(this)
            .Unscaled()
            .Wait(Math.Max(0, step * (steps - 1)))
            .Call(() => PlayTextScale(1, PulseTime))
            .Wait(step);
    }

    /// <summary>Moves the bar, not the caption.</summary>
    public void PlayPercent(float after, float time) =>
        Tweens.To(() => Value, v => Value = v, after, time).For(this).Unscaled();
}
