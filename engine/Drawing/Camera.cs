using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>Shows the world around its node: the node's place is the middle of the picture, on the ground.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    /// <summary>World units from the middle of the picture to its upper edge.</summary>
    public float Size = 6;

    /// <summary>Layers that are shown; see Layers.Mask. One named "Hide" never is.</summary>
    public int Mask = -1;

    /// <summary>
    /// Looks at the pages instead of the world: its points are layout points, and it draws nothing of its own.
    /// </summary>
    public bool OfPages;

    /// <summary>Later ones draw over earlier ones.</summary>
    public int Order;
    public float Pitch = View.UsualPitch;

    /// <summary>The all ones in the order they draw.</summary>
    internal static IReadOnlyList<Camera> All
    {
        get
        {
            all.Sort(static (a, b) => a.Order.CompareTo(b.Order));
            return all;
        }
    }

    /// <summary>The first one that runs.</summary>
    public static Camera? Main => all.Count > 0 ? All[0] : null;

    protected internal override void Enabled()
    {
        if (!OfPages)
            all.Add(this);
    }

    protected internal override void Disabled() => all.Remove(this);

    internal int Shown => Layers.Number("Hide") is > 0 and var hide ? Mask & ~(1 << hide) : Mask;

    public View View => ViewOf((int)Picture.Layout.X, (int)Picture.Layout.Y);

    internal View ViewOf(int width, int height) => new(Node.Position, Math.Max(.01f, Size), width, height, Pitch);

    /// <summary>A point of the world as a point of the interface: lower left 0, 0.</summary>
    public Vector2 ToLayout(Vector3 point) => OfPages ? new(point.X, point.Y) : View.ToPixel(point);

    /// <summary>The same as shares of the picture, 0 to 1.</summary>
    public Vector2 ToShare(Vector3 point) => ToLayout(point) / Picture.Layout;

    /// <summary>The point at this height of the world that lies under a point of the interface.</summary>
    public Vector3 FromLayout(Vector2 point, float height = 0) => OfPages ? new(point, 0) : View.ToWorld(point, height);
}
