using System.Numerics;
using System.Runtime.CompilerServices;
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

    internal static Shape Unpack(ReadOnlySpan<byte> bytes)
    {
        var points = Read<Point>(ref bytes);
        var triangles = Read<ushort>(ref bytes);
        var edges = Read<Edge>(ref bytes);
        var balls = Read<ShadowBall>(ref bytes);
        var bounds = Read<Vector3>(ref bytes);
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

    static T[] Read<T>(ref ReadOnlySpan<byte> bytes)
        where T : unmanaged
    {
        var items = bytes.Slice(sizeof(int), BitConverter.ToInt32(bytes) * Unsafe.SizeOf<T>());
        bytes = bytes[(sizeof(int) + items.Length)..];
        return MemoryMarshal.Cast<byte, T>(items).ToArray();
    }
}
