using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>A component that says something about everything visible on its node and beneath it.</summary>
public abstract class InheritedSetting : Component
{
    internal abstract void Join(DisplayList shown, ref Inherited above);
}

/// <summary>For bodies and whatever else draws itself among the widgets of a page, in their order.</summary>
public interface IDrawnOnPage
{
    /// <summary>Lower left and upper right corner in layout units; what lies outside the screen is not drawn.</summary>
    Vector4 PageBounds { get; }
    void DrawOnPage(Surface surface, float opacity);
}

/// <summary>What nodes hand down to those beneath them.</summary>
struct Inherited
{
    public float Opacity;
    public bool TakesHits;
    public int Clip;
}
