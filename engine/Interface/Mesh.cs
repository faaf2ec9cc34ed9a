using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>The triangles of one graphic, in its node's own space. Later triangles lie above earlier ones.</summary>
public sealed class Mesh
{
    public readonly List<Corner> Corners = [];
    public readonly List<int> Triangles = [];
    public Texture? Texture;
    public Blend Blend;
    public Look Look;

    /// <summary>Whether corners may move to the nearest pixel, which keeps plates crisp.</summary>
    public bool Snaps;

    public void Clear()
    {
        Corners.Clear();
        Triangles.Clear();
        Texture = null;
        Blend = Blend.Normal;
        Look = Look.Plain;
        Snaps = false;
    }

    /// <summary>part: u0 v0 u1 v1, v running down from the upper edge.</summary>
    public void Box(Vector2 low, Vector2 high, Vector4 part, uint colour)
    {
        int first = Corners.Count;
        Corners.Add(new(low, new(part.X, part.W), colour));
        Corners.Add(new(new(low.X, high.Y), new(part.X, part.Y), colour));
        Corners.Add(new(high, new(part.Z, part.Y), colour));
        Corners.Add(new(new(high.X, low.Y), new(part.Z, part.W), colour));
        Fan(first, 4);
    }

    /// <summary>Closes the last corners to a convex face.</summary>
    public void Fan(int first, int count)
    {
        for (int i = 2; i < count; i++)
        {
            Triangles.Add(first);
            Triangles.Add(first + i - 1);
            Triangles.Add(first + i);
        }
    }

    /// <summary>
    /// Appends a copy of everything above the given corner and triangle index: the copy lies on top. Outlines and
    /// shadows move and colour what was there before.
    /// </summary>
    public void Double(int fromCorner = 0, int fromTriangle = 0)
    {
        int corners = Corners.Count - fromCorner;
        int indices = Triangles.Count - fromTriangle;
        CollectionsMarshal.SetCount(Corners, Corners.Count + corners);
        CollectionsMarshal.SetCount(Triangles, Triangles.Count + indices);
        var c = CollectionsMarshal.AsSpan(Corners)[fromCorner..];
        c[..corners].CopyTo(c[corners..]);
        var triangles = CollectionsMarshal.AsSpan(Triangles)[fromTriangle..];
        for (int i = 0; i < indices; i++)
            triangles[indices + i] = triangles[i] + corners;
    }

    /// <summary>Lower left and upper right corner of all, as it was when the graphic was built.</summary>
    internal Vector4 Around { get; private set; }

    internal void Measure()
    {
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        foreach (ref readonly var corner in CollectionsMarshal.AsSpan(Corners))
        {
            low = Vector2.Min(low, corner.At);
            high = Vector2.Max(high, corner.At);
        }
        Around = new(low, high.X, high.Y);
    }
}

/// <summary>
/// A component beside a graphic that changes its triangles each time they are built: gradients, outlines, mirror
/// images.
/// </summary>
public interface IMeshEffect
{
    void Change(Mesh mesh);
}

/// <summary>A component beside a graphic that says, for each touch, whether the graphic takes it.</summary>
public interface IHitFilter
{
    bool Takes(Vector2 at);
}
