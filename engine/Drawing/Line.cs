using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// A band from point to point. The material's texture runs along it: Scale.X times in all, shifted by Offset.X.
/// </summary>
public sealed class Line : Painter
{
    Vector3[] points = new Vector3[2];
    float[] widths = new float[2];
    uint[] colours = new uint[2];

    public float Width = .1f;

    /// <summary>Factor on the width along the line, evenly spaced; none: the same all along.</summary>
    public float[] Widths = [];

    [Stored]
    public Colour Colour { get; set; } = Colour.White;
    public Colour? EndColour;
    public bool Additive;

    /// <summary>Points count from the node instead of the world's origin.</summary>
    public bool Local;

    /// <summary>How many points the line has; new ones lie at 0.</summary>
    public int Count
    {
        get;
        set
        {
            if (value > points.Length)
            {
                Array.Resize(ref points, value);
                Array.Resize(ref widths, value);
                Array.Resize(ref colours, value);
            }
            field = value;
        }
    }
    public Vector3 this[int i]
    {
        get => points[i];
        set => points[i] = value;
    }

    protected internal override void Paint(Surface surface, in View view)
    {
        if (Count < 2)
            return;
        scoped Span<Vector3> places = points.AsSpan(0, Count);
        if (Local)
        {
            places = stackalloc Vector3[Count];
            for (int i = 0; i < Count; i++)
                places[i] = Node.ToWorldPoint(points[i]);
        }
        float length = 0;
        for (int i = 1; i < Count; i++)
            length += Vector3.Distance(places[i], places[i - 1]);
        float done = 0;
        var material = SharedMaterial;
        for (int i = 0; i < Count; i++)
        {
            if (i > 0)
                done += Vector3.Distance(places[i], places[i - 1]);
            float share = length > 0 ? done / length : 0;
            widths[i] = Width * Ramp.At(Widths, share);
            var colour = EndColour is { } end ? Colour.Mix(Colour, end, share) : Colour;
            if (material != null)
                colour *= material.Colour;
            colours[i] = colour.Premultiplied & (Additive ? 0xffffff : uint.MaxValue);
        }
        if (material?.Texture is { } texture)
            Ribbon.Draw(
                surface,
                view,
                texture,
                new(0, 0, 1, 1),
                places,
                widths,
                colours,
                material.Offset.X,
                length > 0 ? material.Scale.X / length : 0
            );
        else
        {
            var plain = EffectPictures.Get("band");
            Ribbon.Draw(surface, view, plain.Texture, plain.Part, places, widths, colours, .5f, 0);
        }
    }
}
