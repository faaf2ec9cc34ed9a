using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// Shows the world around its node: the node's place is the middle of the picture, on the ground.
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    /// World units from the middle of the picture to its upper edge.
    public float Size = 6;
    /// Layers that are shown; see Layers.Mask. One named "Hide" never is.
    public int Mask = -1;
    /// Looks at the pages instead of the world: its points are layout points, and it draws nothing of its own.
    public bool OfPages;
    /// Later ones draw over earlier ones.
    public int Order;
    public float Pitch = View.UsualPitch;

    /// The all ones in the order they draw.
    internal static IReadOnlyList<Camera> All { get { all.Sort(static (a, b) => a.Order.CompareTo(b.Order)); return all; } }
    /// The first one that runs.
    public static Camera? Main => all.Count > 0 ? All[0] : null;

    protected internal override void Enabled() { if (!OfPages) all.Add(this); }
    protected internal override void Disabled() => all.Remove(this);

    internal int Shown => Layers.Number("Hide") is > 0 and var hide ? Mask & ~(1 << hide) : Mask;

    public View View => ViewOf((int)Picture.Layout.X, (int)Picture.Layout.Y);
    internal View ViewOf(int width, int height) => new(Node.Position, Math.Max(.01f, Size), width, height, Pitch);

    /// A point of the world as a point of the interface: lower left 0, 0.
    public Vector2 ToLayout(Vector3 point) => OfPages ? new(point.X, point.Y) : View.ToPixel(point);
    /// The same as shares of the picture, 0 to 1.
    public Vector2 ToShare(Vector3 point) => ToLayout(point) / Picture.Layout;
    /// The point at this height of the world that lies under a point of the interface.
    public Vector3 FromLayout(Vector2 point, float height = 0) => OfPages ? new(point, 0) : View.ToWorld(point, height);
    public Vector3 FromShare(Vector2 share, float height = 0) => FromLayout(share * Picture.Layout, height);
}
