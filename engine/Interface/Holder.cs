using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// A component that says something about everything visible on its node and beneath it.
public abstract class Holder : Component
{
    internal abstract void Join(Shown shown, ref Inherited above);
}

/// For bodies and whatever else draws itself among the widgets of a page, in their order.
public interface IDrawnOnPage
{
    /// Lower left and upper right corner in layout units; what lies outside the screen is not drawn.
    Vector4 PageBounds { get; }
    void DrawOnPage(Surface surface, float opacity);
}

/// What nodes hand down to those beneath them.
struct Inherited
{
    public float Opacity;
    public bool TakesHits;
    public int Clip;
}
