using Engine.Interface;

namespace Kilnheart;

/// <summary>Beside an upright scroll view: its rows fade out at an edge behind which there are more.</summary>
public sealed class SoftEdges : Component
{
    /// <summary>Layout units of hidden rows at which an edge has faded in fully.</summary>
    const float FullAt = 40;

    public Image EdgeTop = null!;
    public Image EdgeBottom = null!;

    ScrollView view = null!;

    protected override void Created()
    {
        view = Get<ScrollView>()!;
        EdgeTop.Node.ToLast(); // over the rows, wherever a panel puts those
        EdgeBottom.Node.ToLast();
    }

    protected override void LateFrame()
    {
        var (low, high) = view.Content!.Rect!.BoundsIn(Node);
        EdgeTop.Colour = EdgeTop.Colour.WithAlpha(MathQel.Clamp01((high.Y - Node.Rect!.High.Y) / FullAt));
        EdgeBottom.Colour = EdgeBottom.Colour.WithAlpha(MathQel.Clamp01((Node.Rect.Low.Y - low.Y) / FullAt));
    }
}
