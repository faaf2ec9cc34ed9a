/*
 * Raises the tip in two moves of a second each, rests half a second and destroys the node. The
 * start is read when startMove is called, so the node must be in place by then.
 */
using Engine.App;

namespace Kilnheart;

/// <summary>A tip that floats up and goes.</summary>
public sealed class UAlertTipItem : Component
{
    const int StepsOnScreen = 8;
    const float MoveSeconds = 1;
    const float RestSeconds = .5f;

    public void startMove()
    {
        // At a height of 1080 a step is 135, so the moves end 270 and 405 above the start.
        int step = Device.ScreenHeight / StepsOnScreen;
        float start = Node.LocalPosition.Y;
        Tweens
            .Sequence(this)
            .Then(DotweenHelper.DOLocalMoveY(Node, start + 2 * step, MoveSeconds, snapping: true))
            .Then(DotweenHelper.DOLocalMoveY(Node, start + 3 * step, MoveSeconds, snapping: true))
            .Wait(RestSeconds)
            .Call(Node.Destroy);
    }

    protected override void Created() => Node.ToFirst();
}
