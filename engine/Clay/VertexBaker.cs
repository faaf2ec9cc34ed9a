using System.Numerics;

namespace Engine.Clay;

/// <summary>Gives the points of a mesh their light, colour and bones.</summary>
static class VertexBaker
{
    public static Point Point(in LumpParts part, Lump[] lumps, Vector3 at, Detail detail)
    {
        var normal = DistanceField.Normal(part.Clay, at);
        var colour = DistanceField.Colour(part.Clay, at);
        var (first, second, share) = Bind(part.Clay, at);
        var open = Open(lumps, at, normal);
        open += (Vector3.One - open) * colour.W;
        // Lifted a hair off the clay it sits on, or the two surfaces would fight along the border.
        float lift = detail == Detail.Menu ? .0015f : .006f;
        foreach (var under in part.Seat)
            if (under.Distance(at, lift) is var distance && distance < lift)
                at += DistanceField.Normal(under.Pieces, at) * (lift - distance);
        if (part.Outlines.Length > 0)
            at += normal * Thickness(part.Outlines, at, detail);
        if (detail == Detail.Menu)
            normal = Dented(at, normal);
        return new(
            at,
            normal,
            Pack(new Vector3(colour.X, colour.Y, colour.Z) * open),
            share,
            colour.W > .01f ? 1 + colour.W : 0,
            first,
            second
        );
    }

    /// <summary>
    /// Of a patch: swelling from its border inwards, and everywhere thick enough to hide the coarse triangles beneath
    /// it.
    /// </summary>
    static float Thickness(Piece[] outlines, Vector3 at, Detail detail)
    {
        float thick = outlines.Sum(piece => piece.Round);
        if (detail != Detail.Menu)
            return MathF.Max(.009f, thick);
        float inside = Math.Clamp(-outlines.Max(piece => piece.Distance(at)) / MathF.Max(.01f, thick * 1.5f), 0, 1);
        return .0015f + thick * inside * (2 - inside);
    }

    /// <summary>Thumbs leave shallow dents; only the light shows them, so they cost nothing.</summary>
    static Vector3 Dented(Vector3 at, Vector3 normal)
    {
        foreach (
            var wave in (ReadOnlySpan<Vector3>)
                [new(12, 5, -7), new(-6, 13, 6), new(7, -8, 11), new(-19, 6, 16), new(10, 21, -4)]
        )
            normal += wave * (MathF.Cos(Vector3.Dot(at, wave) + wave.X) * .0012f);
        return Vector3.Normalize(normal);
    }

    /// <summary>How much sky a point sees past the clay close above it. Shade is cool, not black.</summary>
    static Vector3 Open(Lump[] lumps, Vector3 at, Vector3 normal)
    {
        float open = 1;
        for (int k = 1; k <= 3; k++)
        {
            float step = .06f * k;
            open -= MathF.Max(0, step - Lump.Distance(lumps, at + normal * step, step)) * (2.2f / k);
        }
        open = Math.Clamp(open, .35f, 1);
        return new(open, open, open + (1 - open) * .25f);
    }

    /// <summary>The two bones whose clay shapes this point most, and the share of the first.</summary>
    static (byte, byte, float) Bind(Piece[] lump, Vector3 at)
    {
        Span<float> weights = stackalloc float[64];
        weights.Clear();
        foreach (ref readonly var piece in lump.AsSpan())
        {
            if (!piece.Solid)
                continue;
            float weight = Math.Clamp(1 - piece.Distance(at) / (.06f + piece.Melt), 1e-3f, 1);
            weights[piece.Bone] = MathF.Max(weights[piece.Bone], weight * weight);
        }
        int a = 0;
        int b = 0;
        for (int i = 1; i < weights.Length; i++)
            if (weights[i] > weights[a])
                a = i;
        for (int i = 0; i < weights.Length; i++)
            if (i != a && (b == a || weights[i] > weights[b]))
                b = i;
        return weights[b] < 1e-4f ? ((byte)a, (byte)a, 1) : ((byte)a, (byte)b, weights[a] / (weights[a] + weights[b]));
    }

    static uint Pack(Vector3 colour)
    {
        colour = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255 + new Vector3(.5f);
        return (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | 0xff000000;
    }
}
