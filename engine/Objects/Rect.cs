using System.Numerics;

namespace Engine.Objects;

/// <summary>
/// The rectangle of an interface node. Anchors are shares of the parent's rectangle; where the two anchors of an axis
/// differ, the rectangle grows with its parent. The node's own origin lies at the pivot.
/// </summary>
public sealed class Rect(Node node)
{
    static readonly Vector2 half = new(.5f);
    Vector2 anchorMin = half;
    Vector2 anchorMax = half;
    Vector2 pivot = half;
    Vector2 place;
    Vector2 extra = new(100);

    public Node Node => node;
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Where the pivot lies, counted from the anchors.</summary>
    public Vector2 Place
    {
        get => place;
        set => Set(ref place, value);
    }

    /// <summary>The size beyond what the anchors span: the whole size where they coincide.</summary>
    public Vector2 Extra
    {
        get => extra;
        set => Set(ref extra, value);
    }

    public Vector2 Size
    {
        get => extra + (anchorMax - anchorMin) * ParentSize;
        set => Extra = value - (anchorMax - anchorMin) * ParentSize;
    }
    public float Width
    {
        get => Size.X;
        set => Size = new(value, Size.Y);
    }
    public float Height
    {
        get => Size.Y;
        set => Size = new(Size.X, value);
    }

    /// <summary>The lower left and upper right corner in the node's own space.</summary>
    public Vector2 Low => -pivot * Size;
    public Vector2 High => (Vector2.One - pivot) * Size;

    /// <summary>
    /// Distance of the lower left corner from the lower anchor, and of the upper right one from the upper anchor.
    /// </summary>
    public Vector2 OffsetMin
    {
        get => place - extra * pivot;
        set
        {
            var high = OffsetMax;
            Span(value, high);
        }
    }
    public Vector2 OffsetMax
    {
        get => place + extra * (Vector2.One - pivot);
        set
        {
            var low = OffsetMin;
            Span(low, value);
        }
    }

    /// <summary>Fills the parent, with room left at its edges.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        Span(new(left, bottom), new(-right, -top));
    }

    /// <summary>The bounds of this rectangle in another node's space.</summary>
    public (Vector2 Low, Vector2 High) BoundsIn(Node other)
    {
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        Vector2 from = Low;
        Vector2 to = High;
        for (int i = 0; i < 4; i++)
        {
            var corner = node.ToWorldPoint(new((i & 1) == 0 ? from.X : to.X, (i & 2) == 0 ? from.Y : to.Y, 0));
            var point = other.ToLocalPoint(corner);
            low = Vector2.Min(low, new(point.X, point.Y));
            high = Vector2.Max(high, new(point.X, point.Y));
        }
        return (low, high);
    }

    Vector2 ParentSize => node.Parent?.Rect?.Size ?? default;
    Vector2 Anchor =>
        node.Parent?.Rect is { } above
            ? above.Low + (anchorMin + (anchorMax - anchorMin) * pivot) * above.Size
            : default;

    internal Vector3 LocalPosition(float z)
    {
        var at = Anchor + place;
        return new(at.X, at.Y, z);
    }

    internal Vector2 LocalPlace
    {
        set => place = value - Anchor;
    }

    void Span(Vector2 low, Vector2 high)
    {
        extra = high - low;
        Set(ref place, low + extra * pivot);
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        field = value;
        node.MarkMoved();
    }
}
