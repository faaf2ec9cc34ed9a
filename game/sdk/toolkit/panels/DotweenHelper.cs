/*
 * Offers the engine's tweens under the toolkit's signatures. DOLocalMoveY reads the node's
 * position afresh at each step and replaces only Y, so X and Z may be changed by others meanwhile.
 */
namespace Kilnheart;

/// <summary>The toolkit's names for tweens.</summary>
public static class DotweenHelper
{
    /// <param name="snapping">Only at whole units.</param>
    public static Tween DOLocalMoveY(Node target, float endValue, float duration, bool snapping) =>
        Tweens
            .To(
                () => target.LocalPosition.Y,
                y => target.LocalPosition = target.LocalPosition with { Y = snapping ? MathF.Round(y) : y },
                endValue,
                duration
            )
            .For(target);

    public static Tween DOScale(Node target, float x, float y, float z, float duration) =>
        target.ScaleTo(new Vector3(x, y, z), duration);

    public static Tween DOScale(Node target, float endValue, float duration) => target.ScaleTo(endValue, duration);

    /// <param name="complete">They jump to their ends first.</param>
    public static void DOKill(Node target, bool complete)
    {
        // Finishing has to come first, since a killed tween can no longer be brought to its end.
        if (complete)
            Tweens.Finish(target);
        Tweens.Kill(target);
    }
}
