/*
 * Cuts a mesh in place down to the share that is filled. Apply copies the triangles to a spare
 * mesh, and Keep writes back what two lines leave of each. Bars need one such pass, clocks one for
 * each quarter begun. New corners get their texture position by interpolation, so the picture is
 * cut off, not squeezed.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>Cuts triangles so that only a share of a rectangle remains: fills of bars, and clocks.</summary>
static class FillClipper
{
    /// <summary>
    /// One for each thread, made at first use because the field starts as null on each.
    /// </summary>
    [ThreadStatic]
    static Mesh? spare;

    public static void Apply(Mesh mesh, Vector2 low, Vector2 high, Filled from, float amount)
    {
        var whole = spare ??= new();
        whole.Clear();
        whole.Corners.AddRange(mesh.Corners);
        whole.Triangles.AddRange(mesh.Triangles);
        // Only the lists are emptied; the texture, blend and look that Image has set must stay.
        mesh.Corners.Clear();
        mesh.Triangles.Clear();
        var reach = (high - low) * amount;
        switch (from)
        {
            case Filled.Left:
                // From 10 to 110 with an amount of 0.25 this keeps x up to 35; Filled.Right keeps
                // x from 85.
                Keep(whole, mesh, new(-1, 0, low.X + reach.X), All);
                break;
            case Filled.Right:
                Keep(whole, mesh, new(1, 0, reach.X - high.X), All);
                break;
            case Filled.Below:
                Keep(whole, mesh, new(0, -1, low.Y + reach.Y), All);
                break;
            case Filled.Above:
                Keep(whole, mesh, new(0, 1, reach.Y - high.Y), All);
                break;
            default:
                Round(whole, mesh, (low + high) / 2, from == Filled.Clockwise ? 1 : -1, amount);
                break;
        }
    }

    /// <summary>
    /// 0x + 0y + 1 is never below 0, so this line cuts nothing.
    /// </summary>
    static readonly Vector3 All = new(0, 0, 1);

    // In quarters, each of which is what two lines through the middle leave.
    static void Round(Mesh from, Mesh to, Vector2 middle, int way, float amount)
    {
        // An amount of 0.6 gives 0 to 0.25, 0.25 to 0.5 and 0.5 to 0.6. The end line is negated to
        // keep what lies before it.
        for (float start = 0; start < amount; start += .25f)
            Keep(from, to, Edge(start, way), -Edge(MathF.Min(amount, start + .25f), way));

        // Turn 0 points up: clockwise, its line keeps the right half.
        Vector3 Edge(float turn, int way)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var inside = new Vector2(cos * way, -sin); // square to the hand, towards where it goes
            return new(inside, -Vector2.Dot(inside, middle));
        }
    }

    // A line (a, b, c) keeps the points with ax + by + c >= 0.
    static void Keep(Mesh from, Mesh to, Vector3 first, Vector3 second)
    {
        // Each cut adds at most one corner to a triangle's convex rest, so five are the most.
        Span<Corner> face = stackalloc Corner[8];
        Span<Corner> next = stackalloc Corner[8];
        for (int i = 0; i < from.Triangles.Count; i += 3)
        {
            for (int k = 0; k < 3; k++)
                face[k] = from.Corners[from.Triangles[i + k]];
            // The two buffers swap roles, since Trim must not write over what it still reads.
            int count = Trim(face[..3], next, first);
            count = Trim(next[..count], face, second);
            if (count < 3)
                continue;
            int start = to.Corners.Count;
            for (int k = 0; k < count; k++)
                to.Corners.Add(face[k]);
            to.Fan(start, count);
        }
    }

    static int Trim(ReadOnlySpan<Corner> face, Span<Corner> kept, Vector3 line)
    {
        int count = 0;
        for (int i = 0; i < face.Length; i++)
        {
            Corner a = face[i];
            Corner b = face[(i + 1) % face.Length];
            float at = Side(a);
            float next = Side(b);
            if (at >= 0)
                kept[count++] = a;
            // Compares the two sides: without a crossing between a and b there is no corner to
            // add.
            if (at >= 0 == next >= 0)
                continue;
            // The signs differ here, so the divisor is not 0: 3 and -1 give 0.75 of the way to b.
            float share = at / (at - next);
            kept[count++] = new(Vector2.Lerp(a.At, b.At, share), Vector2.Lerp(a.Uv, b.Uv, share), a.Colour);
        }
        return count;

        float Side(in Corner corner) => line.X * corner.At.X + line.Y * corner.At.Y + line.Z;
    }
}
