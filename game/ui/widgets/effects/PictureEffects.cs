/*
 * Changes how a graphic looks in four ways. GrayColor sets a flag on the image beside it,
 * TiledImage is a graphic that builds its own mesh from boxes, and UIFlip and GradientAngle
 * rewrite the corners of a given mesh in Change. The setters of the last three store the value
 * first and then ask for a redraw, so that the new mesh is made with it.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Takes the colours out of a picture while it is switched on.</summary>
public sealed class GrayColor : Component
{
    protected override void Enabled()
    {
        if (Get<Image>() is { } image)
            image.Grey = true;
    }

    /// <summary>
    /// The earlier state is not remembered: switching off sets Grey to false, whatever it was
    /// before.
    /// </summary>
    protected override void Disabled()
    {
        if (Get<Image>() is { } image)
            image.Grey = false;
    }
}

/// <summary>A texture that repeats at its own size instead of stretching.</summary>
public sealed class TiledImage : Graphic
{
    [Stored]
    public Texture? texture
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    protected override void Build(Mesh mesh)
    {
        if (texture == null)
            return;
        mesh.Texture = texture;
        // A tile is at least a hundredth of the rect each way: a texture 4 wide in a rect 1000
        // wide is stretched to tiles of 10. The step is thus above 0 whenever the loops run, and
        // they end.
        var tile = Vector2.Max(new(texture.Width, texture.Height), Rect.Size / 100); // never more than some thousand tiles
        for (float y = Rect.High.Y; y > Rect.Low.Y; y -= tile.Y)
        for (float x = Rect.Low.X; x < Rect.High.X; x += tile.X)
        {
            // The last tile of a row or column is cut, not squeezed: with tiles 64 wide in a rect
            // 100 wide, the second gets 36 / 64 = .5625 of the width and of the texture.
            var part = Vector2.Min(Vector2.One, new Vector2(Rect.High.X - x, y - Rect.Low.Y) / tile);
            mesh.Box(
                new(x, y - part.Y * tile.Y),
                new(x + part.X * tile.X, y),
                new(0, 0, part.X, part.Y),
                Colour.Premultiplied
            );
        }
    }
}

/// <summary>Mirrors a graphic about its pivot.</summary>
public sealed class UIFlip : Component, IMeshEffect
{
    [Stored]
    public bool horizontal
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    }

    [Stored]
    public bool vertical
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    }

    public void Change(Mesh mesh)
    {
        // Positions count from the pivot, so a change of sign mirrors them: flipped horizontally,
        // (30, 10) goes to (-30, 10). Both flips together make a half turn.
        var way = new Vector2(horizontal ? -1 : 1, vertical ? -1 : 1);
        foreach (ref var corner in CollectionsMarshal.AsSpan(mesh.Corners))
            corner = corner with { At = corner.At * way };
    }
}

/// <summary>
/// Two colours across a graphic, in any direction. Shifted, the colours start anew where they run out.
/// </summary>
public sealed class GradientAngle : Component, IMeshEffect
{
    [Stored]
    public Colour startColor
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    } = Colour.White;

    [Stored]
    public Colour endColor
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    } = Colour.Black;

    /// <summary>In degrees. 0: from the right edge to the left one.</summary>
    [Stored]
    public float angle
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    }

    [Stored]
    public float offset
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    }

    protected override void Enabled() => Get<Graphic>()?.Redraw();

    protected override void Disabled() => Get<Graphic>()?.Redraw();

    public void Change(Mesh mesh)
    {
        var corners = CollectionsMarshal.AsSpan(mesh.Corners);
        Vector2 low = new(float.MaxValue),
            high = new(float.MinValue);
        foreach (ref readonly var c in corners)
            (low, high) = (Vector2.Min(low, c.At), Vector2.Max(high, c.At));
        Vector2 middle = (low + high) / 2,
            half = (high - low) / 2;

        // 200 gives quarter 2 and a rest of 20: the line has the slope of 20 degrees, and the
        // colours change places below.
        int quarter = (int)(angle / 90);
        bool odd = quarter % 2 != 0;
        float rest = angle - 90 * quarter,
            slope = MathF.Tan((odd ? 90 - rest : rest) * MathF.PI / 180);
        var far = odd ? half with { X = -half.X } : half;
        Vector2 start = GetProjectivePoint(default, slope, far),
            end = GetProjectivePoint(default, slope, -far);
        float length = Vector2.Distance(start, end),
            shift = MathF.Abs(offset) % 1;
        var (from, to) = quarter % 4 <= 1 ? (startColor, endColor) : (endColor, startColor);
        foreach (ref var c in corners)
        {
            float share =
                length > 0 ? Vector2.Distance(start, GetProjectivePoint(default, slope, c.At - middle)) / length : 0;
            // With offset .25 a share of .9 becomes .15. A shift of 0 is left out because the
            // remainder would turn the far end's share of 1 into 0.
            if (shift != 0)
                share = (share + shift) % 1;
            c = c with { Colour = Tint.Between(from, to, share) };
        }
    }

    /// <summary>The foot of the perpendicular from pOut onto the line through pLine with slope k.</summary>
    public static Vector2 GetProjectivePoint(Vector2 pLine, float k, Vector2 pOut)
    {
        if (k == 0)
            return new(pOut.X, pLine.Y);
        // Line and perpendicular are set equal and solved for x: slope 1 through the origin and
        // the point (2, 0) give (1, 1).
        float x = (k * pLine.X + pOut.X / k + pOut.Y - pLine.Y) / (k + 1 / k);
        return new(x, -(x - pOut.X) / k + pOut.Y);
    }
}
