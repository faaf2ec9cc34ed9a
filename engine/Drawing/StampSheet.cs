using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Clay;
using Engine.Steps;

namespace Engine.Drawing;

/// <summary>
/// A model as seen in battle, in all its headings on one texture. The file holds the texture's pixels, and behind them
/// the size of each picture.
/// </summary>
static class StampSheet
{
    const int Version = 2;
    const int WidestPixels = 512;
    const float PixelsPerUnit = 96;

    readonly record struct Size(int Width, int Height);

    readonly record struct Shot(Size Size, byte[] Pixels);

    public static Sprite[] Of(Model clay, int headings)
    {
        var file = FileOf(clay, headings);
        var sizes = ReadSizes(file, headings);
        var (shelves, corners) = Arrange(sizes);
        var texture = Texture.Cached(shelves.Width, shelves.Height, file);
        return [.. sizes.Zip(corners, SpriteAt)];

        Sprite SpriteAt(Size size, (int X, int Y) corner) =>
            new(
                texture,
                texture.PartAt(corner.X, corner.Y, size.Width, size.Height),
                new Vector2(size.Width, size.Height) / PixelsPerUnit * SpriteView.LayoutPerUnit
            );
    }

    public static BuiltFile FileOf(Model clay, int headings) =>
        new($"stamps {Version} {headings}", clay.Source, () => Make(clay, headings));

    static Size[] ReadSizes(BuiltFile file, int headings)
    {
        var sizes = new Size[headings];
        var bytes = MemoryMarshal.AsBytes(sizes.AsSpan());
        using var stream = file.Open();
        stream.Seek(-bytes.Length, SeekOrigin.End);
        stream.ReadExactly(bytes);
        return sizes;
    }

    static (ShelfPacker Shelves, (int X, int Y)[] Corners) Arrange(Size[] sizes)
    {
        var shelves = new ShelfPacker(WidestPixels);
        return (shelves, Array.ConvertAll(sizes, size => shelves.Place(size.Width, size.Height)));
    }

    static byte[] Make(Model clay, int headings)
    {
        var shape = clay.MeshForPicture(Detail.Still);
        var shots = new Shot[headings];
        Cores.Share(headings, i => shots[i] = Shoot(shape, clay.ClayBones, i * MathF.Tau / headings));
        var sizes = Array.ConvertAll(shots, shot => shot.Size);
        var (shelves, corners) = Arrange(sizes);
        var sheet = new byte[shelves.Width * shelves.Height * 4];
        foreach (var (shot, corner) in shots.Zip(corners))
            shelves.Copy(shot.Pixels, shot.Size.Width, corner, sheet);
        return [.. sheet, .. MemoryMarshal.AsBytes(sizes.AsSpan())];
    }

    static Shot Shoot(Shape shape, int boneCount, float radians)
    {
        var turn = Matrix4x4.CreateRotationY(radians);
        var view = new View(default, 1, 2, 2);
        Vector2 reach = default;
        foreach (ref readonly var point in shape.Points.AsSpan())
            reach = Vector2.Max(reach, Vector2.Abs(view.ToPixel(Vector3.Transform(point.At, turn)) - Vector2.One));
        int width = (int)MathF.Ceiling(reach.X * PixelsPerUnit) * 2 + 2;
        int height = (int)MathF.Ceiling(reach.Y * PixelsPerUnit) * 2 + 2;
        var renderer = new ClayRenderer(new View(default, height / PixelsPerUnit / 2, width, height), 4);
        var bones = new Matrix4x4[boneCount];
        Array.Fill(bones, turn);
        renderer.Add(shape, bones);
        return new(new(width, height), renderer.Render(shadow: false));
    }
}
