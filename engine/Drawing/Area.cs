using System.Numerics;

namespace Engine.Drawing;

/// <summary>Part of the picture plane, in world units: x, and how far up the picture something lies.</summary>
readonly record struct Area(Vector2 Low, Vector2 High)
{
    public static readonly Area None = new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Size => High - Low;
    public bool IsEmpty => Low.X >= High.X || Low.Y >= High.Y;

    public Area With(Area other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

    public Area With(Vector2 point) => new(Vector2.Min(Low, point), Vector2.Max(High, point));

    public bool Touches(Area a) => a.Low.X < High.X && Low.X < a.High.X && a.Low.Y < High.Y && Low.Y < a.High.Y;

    public bool Holds(Area a) => a.Low.X >= Low.X && a.Low.Y >= Low.Y && a.High.X <= High.X && a.High.Y <= High.Y;
}
