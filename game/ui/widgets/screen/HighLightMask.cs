/*
 * Draws a shade with a soft, rounded hole and decides which touches it catches. SetTarget stores
 * the element and its bounds in this node's space, and Build makes the mesh from those bounds.
 * Takes asks the element itself, so touches keep to its present place even when the drawn hole is
 * older.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Darkens a page but for a hole around one element, and lets touches through there alone.</summary>
public sealed class HighLightMask : Graphic, IHitFilter
{
    const float CornerRadius = 20;
    const float SoftEdge = 24;
    const float BeyondAnyScreen = 20000;
    const int SpokesPerCorner = 7;
    const int Spokes = 4 * SpokesPerCorner;
    const int CornersPerSpoke = 3;

    Node? _target;
    Vector2 _targetMin;
    Vector2 _targetMax;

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
        Vector2 low = Rect.Low;
        Vector2 high = Rect.High;
        // Zero bounds stand for no target: the whole rectangle is shaded.
        if (_targetMin == default && _targetMax == default)
        {
            mesh.Box(low, high, default, colour);
            return;
        }
        // The soft rim ends SoftEdge outside the target; without this widening, the clamp could
        // pull far ends inside the rim when the target is near or past the edge.
        low = Vector2.Min(low, _targetMin - new Vector2(SoftEdge));
        high = Vector2.Max(high, _targetMax + new Vector2(SoftEdge));
        for (int i = 0; i < Spokes; i++)
        {
            var (start, direction) = Spoke(i);
            var farEnd = Vector2.Clamp(start + direction * BeyondAnyScreen, low, high);
            mesh.Corners.Add(new(start + direction * CornerRadius, default, 0));
            mesh.Corners.Add(new(start + direction * (CornerRadius + SoftEdge), default, colour));
            mesh.Corners.Add(new(farEnd, default, colour));
            for (int band = 0; band < CornersPerSpoke - 1; band++)
            {
                int here = i * CornersPerSpoke + band;
                // The modulo joins the last spoke to the first: for i = 27 and band 0, here is 81
                // and next is 0.
                int next = (i + 1) % Spokes * CornersPerSpoke + band;
                mesh.Triangles.AddRange([here, here + 1, next + 1, here, next + 1, next]);
            }
        }
    }

    /// <summary>The shade is spanned between rays that fan out from the hole's four round corners.</summary>
    (Vector2 Start, Vector2 Direction) Spoke(int index)
    {
        int corner = index / SpokesPerCorner;
        // Counts quarter turns from the right: index 10 gives corner 1 and 1 + 3/6 = 1.5, so 135
        // degrees, up and left from the upper left corner.
        float quarters = corner + index % SpokesPerCorner / (SpokesPerCorner - 1f);
        var (sin, cos) = float.SinCosPi(quarters / 2);
        var start = new Vector2(
            corner is 0 or 3 ? _targetMax.X - CornerRadius : _targetMin.X + CornerRadius,
            corner is 0 or 1 ? _targetMax.Y - CornerRadius : _targetMin.Y + CornerRadius
        );
        return (start, new(cos, sin));
    }

    bool IHitFilter.Takes(Vector2 at)
    {
        if (!_target.Exists())
            return true;
        var point = _target.ToLocalPoint(new(at, 0));
        Vector2 low = _target.MakeRect().Low;
        Vector2 high = _target.MakeRect().High;
        // True keeps the touch on the shade; inside the target, edges included, it passes through.
        return point.X < low.X || point.Y < low.Y || point.X > high.X || point.Y > high.Y;
    }
}
