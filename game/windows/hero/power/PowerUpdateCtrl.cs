/*
 * Lays out a strip for a change of power and plays it once as a single tween sequence. Init writes
 * the old value, measures it, places the background and the change beside it, then hands over to
 * PlayAnimation. The count runs through SetTextValue, and the node destroys itself at the end.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A strip that unfolds, counts from the old power to the new one, and removes itself.</summary>
public sealed class PowerUpdateCtrl : Component
{
    const float UnfoldSeconds = .2f;
    const float RestSeconds = .3f;
    const float CountSeconds = .5f;
    const float FoldSeconds = .15f;
    const float BackgroundRoom = 300;
    const float ChangeGap = 10;
    static readonly Colour color_add = Colour.Parse("#00ff00");
    static readonly Colour color_reduce = Colour.Parse("#ff0000");
    static readonly Vector3 folded = new(0, 1, 1);

    public Node child = null!;
    public Node image_bg = null!;
    public Label Text_Value = null!;
    public Label Text_Change = null!;

    public void Init(int before, int after)
    {
        SetTextValue(before);
        // The old value must be written first, since its width sets all the places below. They
        // aren't measured again while the number counts.
        float width = Text_Value.PreferredWidth;
        child.Rect!.Width = width;
        image_bg.Rect!.Width = width + BackgroundRoom;
        Text_Change.Colour = after < before ? color_reduce : color_add;
        // Widened to long so that the difference of two extreme ints can't overflow. From 100 to
        // 250 gives "+150", from 250 to 100 "-150", and no change "+0".
        Text_Change.Text = $"{(long)after - before:+0;-0}";
        Text_Change.Node.Rect!.Place = new Vector2(width + ChangeGap, 0);
        PlayAnimation(before, after);
    }

    void SetTextValue(int power) => Text_Value.Text = $"{Say("战斗力")} {Digits.Grouped(power)}";

    void PlayAnimation(int before, int after)
    {
        child.LocalScale = folded;
        Tweens
            .Sequence(this)
            .Then(child.ScaleTo(1, UnfoldSeconds).Ease(Ease.BackOut))
            .Wait(RestSeconds)
            .Then(Tweens.To(() => before, SetTextValue, after, CountSeconds))
            .And(Text_Change.Node.FadeTo(0, CountSeconds))
            .Wait(RestSeconds)
            .Then(child.ScaleTo(folded, FoldSeconds).Ease(Ease.In))
            .Call(() => Node.Destroy());
    }
}
