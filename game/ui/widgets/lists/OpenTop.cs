using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// Beside an upright scroll view with a mask: badges that hop out of the first row are seen whole. Scrolled rows still
/// end at the view's edge.
/// </summary>
public sealed class OpenTop : Component
{
    /// <summary>Layout units above the view that the first row may use.</summary>
    public float Room;

    Mask mask = null!;
    ScrollView view = null!;

    protected override void Created()
    {
        mask = Get<Mask>()!;
        view = Get<ScrollView>()!;
    }

    protected override void LateFrame()
    {
        float hidden = view.Content!.Rect!.BoundsIn(Node).High.Y - Node.Rect!.High.Y;
        mask.Padding = mask.Padding with { W = -Math.Clamp(Room - hidden, 0, Room) };
    }
}
