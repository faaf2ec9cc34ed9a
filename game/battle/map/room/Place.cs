using Engine.Drawing;

namespace Kilnheart;

/// <summary>One of the moods that rooms come in. Its clay lies in content/models/places.</summary>
public sealed record Place(int StyleId, string Name, string Weather, string Ripples, bool HasSky)
{
    public static readonly Place[] All =
    [
        new(1, "meadow", "leaves", "#b4eef4c0", HasSky: true),
        new(2, "ruins", "dust", "#4a58b8c0", HasSky: false),
        new(3, "desert", "sand", "#a0f0eec0", HasSky: true) { HasGulls = true },
        new(4, "snow", "snow", "#3f8fe0a0", HasSky: true),
        new(5, "toyroom", "confetti", "#8fc0ffa0", HasSky: false),
        new(6, "nightwood", "fireflies", "#b8f58a90", HasSky: false),
        new(7, "kiln", "embers", "#ffb040c0", HasSky: false),
    ];

    public bool HasGulls { get; init; }

    /// <summary>The meadow for a style that does not exist.</summary>
    public static Place OfStyle(int styleId) => All.ElementAtOrDefault(styleId - 1) ?? All[0];

    /// <summary>The place of the room that a node stands in.</summary>
    public static Place Around(Node node) => node.GetAbove<RoomScenery>()?.Place ?? All[0];

    /// <summary>No turn or half a one, always the same for a cell, so that a tile's pattern does not show in rows.</summary>
    public static float TurnAt(float x, float z) => MathF.Sin(x * 12.9f + z * z * 7.8f + x * z * 3.1f) > 0 ? 180 : 0;

    public string Model(string piece) => $"places/{Name}/{piece}";

    /// <summary>Adds a piece of this place that never moves.</summary>
    public Node Put(string piece, Node parent, Vector3 at = default, float heading = 0)
    {
        var node = new Node(piece, parent) { LocalPosition = at, LocalAngles = new(0, heading, 0) };
        node.Add(new Still { Model = Model(piece) });
        return node;
    }
}
