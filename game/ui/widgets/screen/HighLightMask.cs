using Engine.Interface;

namespace Kilnheart;

/// <summary>Darkens a page but for a hole around one element, and lets touches through there alone.</summary>
public sealed class HighLightMask : Graphic, IHitFilter
{
    Node? _target;
    Vector2 _targetMin,
        _targetMax;

    /// <summary>The hole stays where the element is now; touches follow it.</summary>
    public void SetTarget(Node? target)
    {
        _target = target;
        var (low, high) = target.Exists() ? target.MakeRect().BoundsIn(Node) : default;
        if (target.Exists() && low == _targetMin && high == _targetMax)
            return;
        _targetMin = low;
        _targetMax = high;
        Redraw();
    }

    protected override void Build(Mesh mesh)
    {
        uint colour = Colour.Premultiplied;
        Vector2 low = Rect.Low,
            high = Rect.High;
        if (_targetMin == default && _targetMax == default)
        {
            mesh.Box(low, high, default, colour);
            return;
        }
        foreach (var (a, b) in stackalloc[] { (low, high), (_targetMin, _targetMax) })
        {
            mesh.Corners.Add(new(new(a.X, b.Y), default, colour));
            mesh.Corners.Add(new(b, default, colour));
            mesh.Corners.Add(new(new(b.X, a.Y), default, colour));
            mesh.Corners.Add(new(a, default, colour));
        }
        mesh.Triangles.AddRange([4, 0, 1, 4, 1, 5, 5, 1, 2, 5, 2, 6, 6, 2, 3, 6, 3, 7, 7, 3, 0, 7, 0, 4]);
    }

    bool IHitFilter.Takes(Vector2 at)
    {
        if (!_target.Exists())
            return true;
        var point = _target.ToLocalPoint(new(at, 0));
        Vector2 low = _target.MakeRect().Low,
            high = _target.MakeRect().High;
        return point.X < low.X || point.Y < low.Y || point.X > high.X || point.Y > high.Y;
    }
}
