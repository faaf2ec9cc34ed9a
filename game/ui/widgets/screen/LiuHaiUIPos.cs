/*
 * Sets its node's Y to downPos once, on the first frame, if the device counts as notched; X stays
 * as laid out.
 */
namespace Kilnheart;

/// <summary>Moves down on screens with a notch.</summary>
public sealed class LiuHaiUIPos : Component
{
    public float downPos = -20;

    protected override void FirstFrame()
    {
        if (!DeviceQualitySettings.IsLiuhai())
            return;
        if (Node.Rect is { } rect)
            rect.Place = rect.Place with { Y = downPos };
        else
            Node.LocalPosition = Node.LocalPosition with { Y = downPos };
    }
}
