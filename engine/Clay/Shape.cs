using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Clay;

/// <summary>
/// A point of a mesh. It follows two bones; Share is the part of the first. Glow: 0, or 1 and how much it shines by
/// itself.
/// </summary>
public record struct Point(Vector3 At, Vector3 Normal, uint Colour, float Share, float Glow, byte First, byte Second);

/// <summary>
/// Two points and the triangles on both sides of the line between them; Right is Shape.None at an open border.
/// </summary>
public record struct Edge(ushort A, ushort B, ushort Left, ushort Right);

/// <summary>A large piece as a stretched ball: enough to cast a shadow.</summary>
public record struct ShadowBall(Vector3 Centre, Vector3 Radius, int Bone);

/// <summary>A finished mesh, in the rest pose.</summary>
public sealed class Shape
{
    public const ushort None = ushort.MaxValue;

    public required Point[] Points { get; init; }
    public required ushort[] Triangles { get; init; }
    public required Edge[] Edges { get; init; }
    public required ShadowBall[] Balls { get; init; }
    public required Vector3 Low { get; init; }
    public required Vector3 High { get; init; }

    internal byte[] Pack()
    {
        using var stream = new MemoryStream();
        Write<Point>(Points);
        Write<ushort>(Triangles);
        Write<Edge>(Edges);
        Write<ShadowBall>(Balls);
        Write<Vector3>([Low, High]);
        return stream.ToArray();

        void Write<T>(ReadOnlySpan<T> items)
            where T : unmanaged
        {
            stream.Write(BitConverter.GetBytes(items.Length));
            stream.Write(MemoryMarshal.AsBytes(items));
        }
    }

    internal static Shape Unpack(Stream stream)
    {
        var points = Read<Point>(stream);
        var triangles = Read<ushort>(stream);
        var edges = Read<Edge>(stream);
        var balls = Read<ShadowBall>(stream);
        var bounds = Read<Vector3>(stream);
        return new()
        {
            Points = points,
            Triangles = triangles,
            Edges = edges,
            Balls = balls,
            Low = bounds[0],
            High = bounds[1],
        };
    }

    static T[] Read<T>(Stream stream)
        where T : unmanaged
    {
        var items = new T[new BinaryReader(stream).ReadInt32()];
        stream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }
}
