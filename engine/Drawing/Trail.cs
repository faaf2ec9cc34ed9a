using System.Numerics;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Drawing;

/// <summary>The streak that a moving node leaves behind. On a page its widths are in layout units.</summary>
public sealed class Trail : Painter, IEffect, IDrawnOnPage
{
    const int Most = 64;
    readonly Vector3[] places = new Vector3[Most];
    readonly Vector3[] line = new Vector3[Most + 1];
    readonly float[] born = new float[Most];
    readonly float[] widths = new float[Most + 1];
    readonly uint[] colours = new uint[Most + 1];
    int first;
    int count;
    float now;

    /// <summary>How long a piece of it lives. A very short time also wipes what is there.</summary>
    public float Seconds = .3f;
    public float StartWidth = .3f;
    public float EndWidth;

    [Stored]
    public Colour Colour { get; set; } = Colour.White;
    public Colour EndColour = Colour.Clear;
    public bool Additive;

    /// <summary>On real time, also while the game stands still.</summary>
    public bool Unscaled;

    /// <summary>No new piece before the node has moved this far.</summary>
    public float Step = .2f;

    public void Clear() => count = 0;

    protected internal override void Enabled()
    {
        base.Enabled();
        Clear();
        Effects.Add(this);
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        Effects.Remove(this);
        Clear();
    }

    void IEffect.Advance()
    {
        now += Unscaled ? Clock.UnscaledDelta : Clock.Delta;
        while (count > 0 && now - born[first] > Seconds)
        {
            first = (first + 1) % Most;
            count--;
        }
        var at = Node.Position;
        if (count > 0 && Vector3.DistanceSquared(at, places[(first + count - 1) % Most]) < Step * Step)
            return;
        if (count == Most)
        {
            first = (first + 1) % Most;
            count--;
        }
        int next = (first + count++) % Most;
        places[next] = at;
        born[next] = now;
    }

    protected internal override void Paint(Surface surface, in View view) => Paint(surface, view, 1);

    static readonly View page = new(default, 1, 2, 2, 0);
    Vector4 IDrawnOnPage.PageBounds => new(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue);

    void IDrawnOnPage.DrawOnPage(Surface surface, float opacity) => Paint(surface, page, opacity);

    void Paint(Surface surface, in View view, float opacity)
    {
        if (count == 0)
            return;
        line[0] = Node.Position; // from the node backwards
        Fill(0, 0, opacity);
        for (int i = 0; i < count; i++)
        {
            int at = (first + count - 1 - i) % Most;
            line[i + 1] = places[at];
            Fill(i + 1, Math.Clamp((now - born[at]) / Math.Max(Seconds, .001f), 0, 1), opacity);
        }
        var picture = SharedMaterial?.Texture;
        var band = EffectPictures.Get("band");
        if (picture != null)
            Ribbon.Draw(
                surface,
                view,
                picture,
                new(0, 0, 1, 1),
                line.AsSpan(0, count + 1),
                widths,
                colours,
                SharedMaterial!.Offset.X,
                SharedMaterial.Scale.X
            );
        else
            Ribbon.Draw(surface, view, band.Texture, band.Part, line.AsSpan(0, count + 1), widths, colours, .5f, 0);
    }

    void Fill(int i, float age, float opacity)
    {
        widths[i] = StartWidth + (EndWidth - StartWidth) * age;
        var colour = Colour.Mix(Colour, EndColour, age);
        colours[i] = colour.WithAlpha(colour.A * opacity).Premultiplied & (Additive ? 0xffffff : uint.MaxValue);
    }
}
