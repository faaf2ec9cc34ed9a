using Engine.Interface;

namespace Kilnheart;

/// <summary>Beside a label: its number runs to a new value and the label hops, also while the game is paused.</summary>
public sealed class CountingNumber : Component
{
    const float HopScale = 1.2f;

    public float Seconds = .5f;

    /// <summary>What stands around the number, such as "x{0}".</summary>
    public string Format = "{0}";

    Tween? counting;

    /// <summary>The number that is shown right now.</summary>
    public long Shown { get; private set; }

    /// <summary>Shows a number at once.</summary>
    public void Set(long value)
    {
        counting?.Kill();
        Node.LocalScale = Vector3.One;
        Show(value);
    }

    public void CountTo(long value)
    {
        if (value == Shown || !Running)
        {
            Set(value);
            return;
        }
        counting?.Kill();
        Node.LocalScale = new Vector3(HopScale);
        counting = Tweens
            .Sequence(this)
            .Unscaled()
            .Then(Tweens.To(() => Shown, Show, value, Seconds))
            .Then(Node.ScaleTo(1, .15f));
    }

    /// <summary>Writes the number anew, after a change of language.</summary>
    public void Rewrite() => Show(Shown);

    void Show(long value)
    {
        Shown = value;
        Get<Label>()!.Text = Utils.FormatString(Format, Digits.Grouped(value));
    }
}
