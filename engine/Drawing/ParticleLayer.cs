using System.Numerics;
using Engine.Assets;

namespace Engine.Drawing;

public enum Source
{
    Point,
    Ball,
    Circle,
    Cone,
    Box,
    Line,
    Body,
}

/// <summary>From one number to another; each particle draws its own.</summary>
public readonly record struct Range(float From, float To)
{
    public float Pick(float share) => From + (To - From) * share;
}

/// <summary>What one layer of an effect does, as written in its file: see content/effects/README.md.</summary>
public sealed class ParticleLayer
{
    float recentStarts;
    double lastStartTime;

    /// <summary>The model that its particles show, if they are of clay.</summary>
    string clay = "";

    /// <summary>None while those of clay are made beside the running game.</summary>
    internal TrimmedSprite[][] Pictures
    {
        get => field.Length == 0 && clay != "" ? field = ClayPictures() : field;
        private init;
    } = [];

    // when
    public Range Burst { get; private init; }
    public float Rate { get; private init; }
    public float Delay { get; private init; }
    public float Every { get; private init; }
    public float Seconds { get; private init; }
    public bool Loops { get; private init; }
    public Range Life { get; private init; }

    /// <summary>About so many copies of the layer play at once, and further ones stay empty; 0 for no limit.</summary>
    public float Crowd { get; private init; }

    // where
    public Source Shape { get; private init; }
    public float Radius { get; private init; }
    public float Inner { get; private init; }
    public float Angle { get; private init; }
    public Vector3 Box { get; private init; }
    public Vector3 Offset { get; private init; }

    /// <summary>Particles stay where they were left when the node moves on.</summary>
    public bool Loose { get; private init; }

    // how they move
    public Range Speed { get; private init; }
    public Range Rise { get; private init; }
    public float Gravity { get; private init; }
    public float Drag { get; private init; }
    public float Bounce { get; private init; }
    public float Sway { get; private init; }

    // how they look
    public Range Size { get; private init; }
    public Range Turn { get; private init; }
    public Range Spin { get; private init; }
    public float[] Sizes { get; private init; } = [];
    public Vector4[] Colours { get; private init; } = [];
    public Vector4[] Mix { get; private init; } = [];
    public float Stretch { get; private init; }
    public bool Additive { get; private init; }
    public bool Flat { get; private init; }
    public bool Ground { get; private init; }
    public bool Shadow { get; private init; }

    /// <summary>Whether there is room in its crowd for one more copy, which is then counted.</summary>
    internal bool TryStart()
    {
        if (Crowd <= 0)
            return true;
        float seconds = (float)Math.Abs(Steps.Clock.UnscaledTime - lastStartTime);
        lastStartTime = Steps.Clock.UnscaledTime;
        recentStarts = Math.Max(0, recentStarts - Crowd * seconds / Life.To);
        if (recentStarts >= Crowd)
            return false;
        recentStarts++;
        return true;
    }

    internal static ParticleLayer Read(Entry entry)
    {
        var layer = new ParticleLayer
        {
            Pictures =
                entry.Has("clay") ? []
                : entry.Text("sprite") is { } path
                    ?
                    [
                        [new(Resources.Load<Sprite>(path) ?? throw entry.Wrong($"There is no sprite \"{path}\"."))],
                    ]
                :
                [
                    .. (entry.Text("picture") ?? "ball")
                        .Split(',')
                        .Select(name =>
                            EffectPictures.Has(name)
                                ? EffectPictures.Turned(name)
                                : throw entry.Wrong(
                                    $"There is no picture \"{name}\"; see pictures.txt beside the effects."
                                )
                        ),
                ],
            Burst = Span(entry, "burst"),
            Rate = entry.Number("rate"),
            Delay = entry.Number("delay"),
            Every = entry.Number("every"),
            Seconds = entry.Number("seconds"),
            Loops = entry.Is("loops"),
            Life = Span(entry, "life", .5f),
            Crowd = entry.Number("crowd"),
            Shape = entry.Choice("from", Source.Point),
            Radius = entry.Number("radius", .3f),
            Inner = entry.Number("inner"),
            Angle = entry.Number("angle", 30),
            Box = entry.Vector("box", Vector3.One),
            Offset = entry.Vector("at"),
            Loose = entry.Is("loose"),
            Speed = Span(entry, "speed"),
            Rise = Span(entry, "rise"),
            Gravity = entry.Number("gravity"),
            Drag = entry.Number("drag"),
            Bounce = entry.Has("bounce") ? entry.Number("bounce") : -1,
            Sway = entry.Number("sway"),
            Size = Span(entry, "size", .3f),
            Turn = Span(entry, "turn"),
            Spin = Span(entry, "spin"),
            Sizes = entry.Numbers("sizes"),
            Colours = Colourful(entry, "colours"),
            Mix = Colourful(entry, "mix"),
            Stretch = entry.Number("stretch"),
            Additive = entry.Is("add"),
            Flat = entry.Is("flat"),
            Ground = entry.Is("ground"),
            Shadow = entry.Is("shadow"),
        };
        if (entry.Text("clay") is { } model)
        {
            layer.clay = Engine.Clay.Model.Has(model) ? model : throw entry.Wrong($"There is no model \"{model}\".");
            _ = layer.Pictures; // so that they are made before they are seen
        }
        entry.Finish();
        if (layer.Burst == default && layer.Rate <= 0)
            throw entry.Wrong($"\"{entry.Name}\" makes nothing: give it burst= or rate=.");
        if (layer.Rate > 0 && layer.Seconds <= 0 && !layer.Loops)
            throw entry.Wrong($"\"{entry.Name}\" never ends: give it seconds=, or the word loops.");
        return layer;
    }

    // A model, seen from all sides while it spins.
    TrimmedSprite[][] ClayPictures() =>
        Stamps.IfMade(clay, 24) is { } sides
            ?
            [
                [.. sides.Select(side => new TrimmedSprite(side) { Tumbles = true })],
            ]
            : [];

    static Range Span(Entry entry, string key, float otherwise = 0) =>
        entry.Numbers(key) switch
        {
            [] => new(otherwise, otherwise),
            [var a] => new(a, a),
            [var a, var b] => new(a, b),
            _ => throw entry.Wrong($"{key}= takes one number, or two to pick between."),
        };

    static Vector4[] Colourful(Entry entry, string key) =>
        entry.Text(key) is not { } text
            ? []
            :
            [
                .. text.Split(',')
                    .Select(one =>
                        Colour.TryParse(one, out var colour)
                            ? new Vector4(colour.R, colour.G, colour.B, colour.A)
                            : throw entry.Wrong($"{one} is no colour; write #rrggbb or #rrggbbaa.")
                    ),
            ];
}

/// <summary>An effect file: its layers, drawn in their order.</summary>
public sealed class ParticleEffect
{
    public required ParticleLayer[] Layers { get; init; }

    static ParticleEffect()
    {
        Resources.Reader("effects", ".effect", file => Of(Entry.Read(file)));
        Resources.Placeholder(_ =>
            Of(
                Entry.Parse(
                    "crumbs picture=ball burst=3 life=.5 speed=1,2 rise=2 gravity=12 size=.15,.25 mix=#9a9a9a",
                    "stand-in"
                )
            )
        );
    }

    static ParticleEffect Of(IEnumerable<Entry> layers) => new() { Layers = [.. layers.Select(ParticleLayer.Read)] };
}
