using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// Ready pictures of clay, taken once and kept on disk: for what is too many or too small for a mesh of its own, and
/// for icons.
/// </summary>
public static class Stamps
{
    const string Start = "clay/";
    const int Version = 1,
        SheetSize = 1024,
        Gap = 2;

    /// <summary>Pixels to a unit of the world.</summary>
    const float Scale = 96;

    /// <summary>Icons have two pixels to a unit, for large windows. From this size on that is too slow for small ones.</summary>
    const int LargeIcon = 400;

    static readonly Dictionary<(string, int), Sprite[]> taken = [];
    static readonly Dictionary<(string, int, int, int), Sprite> icons = [];
    static Texture? sheet;
    static int left,
        low,
        high; // the next free place on the sheet's current shelf

    /// <summary>
    /// As seen in battle, in so many headings: the first looks up the screen, the others follow clockwise.
    /// The middle of each picture is the model's own zero.
    /// </summary>
    public static Sprite[] Of(string model, int headings = 1)
    {
        if (taken.TryGetValue((model, headings), out var known) && known[0].Texture.Id != 0 == Gpu.Ready)
            return known;
        var clay = Model.Get(model);
        var shots = Shots.Read(
            Content.Built($"stamps {Version} {headings}", clay.Source, () => Shots.Take(clay, headings, Scale).Pack())
        );
        return taken[(model, headings)] = [.. shots.Pictures.Select(Stick)];
    }

    /// <summary>
    /// A large picture for the interface, as wide and high as given in layout units. heading: 180 looks at us.
    /// </summary>
    public static Sprite Icon(string model, int size, int heading = 160, int pitch = 18)
    {
        var key = (model, size, heading, pitch);
        if (icons.TryGetValue(key, out var known) && known.Texture.HasPixels == Gpu.Ready)
            return known;
        var clay = Model.Get(model);
        bool isCoarseEnough = size >= LargeIcon && Window.Open && Window.Frame.Width <= Picture.Layout.X;
        int pixels = isCoarseEnough ? size : size * 2;
        byte[] Read() =>
            Content.Built(
                $"icon {Version} {pixels / 2} {heading} {pitch}",
                clay.Source,
                () => Photo.Of(clay, pixels, pixels, heading, pitch, shadow: false)
            );
        var texture = Texture.Cached(pixels, pixels, Gpu.Ready ? Read() : [], () => Read(), mipmaps: true);
        return icons[key] = Sprite.Of(texture, (float)size / pixels);
    }

    /// <summary>
    /// Pages name them "clay/heroes/1001", or "clay/heroes/1001@640,180,10" for size, heading and pitch.
    /// </summary>
#pragma warning disable CA2255 // found before anybody has touched this class
    [ModuleInitializer]
    internal static void Register() => Resources.Source(Find, () => []);
#pragma warning restore CA2255

    static Sprite? Find(string path)
    {
        if (!path.StartsWith(Start, StringComparison.OrdinalIgnoreCase))
            return null;
        var parts = path[Start.Length..].Split('@');
        if (!Model.Has(parts[0]))
            return null;
        int[] wanted = parts.Length < 2 ? [] : [.. parts[1].Split(',').Select(int.Parse)];
        int At(int i, int otherwise) => i < wanted.Length ? wanted[i] : otherwise;
        return Icon(parts[0], At(0, 200), At(1, 160), At(2, 18));
    }

    /// <summary>Onto the common sheet, so that many different stamps are drawn in one call.</summary>
    static Sprite Stick(Shot shot)
    {
        var (width, height) = (shot.Width, shot.Height);
        var size = new Vector2(width, height) / Scale * SpriteView.LayoutPerUnit;
        if (width > SheetSize / 2 || height > SheetSize / 2)
            return new(Texture.Of(width, height, shot.Pixels), new(0, 0, 1, 1), size);
        if (left + width > SheetSize)
        {
            left = 0;
            low = high;
        }
        if (sheet == null || sheet.Id != 0 != Gpu.Ready || low + height > SheetSize)
        {
            sheet = Texture.Of(SheetSize, SheetSize, default);
            left = low = high = 0;
        }
        sheet.Update(left, low, width, height, shot.Pixels);
        var part = new Vector4(left, low, left + width, low + height) / SheetSize;
        left += width + Gap;
        high = Math.Max(high, low + height + Gap);
        return new(sheet, part, size);
    }

    readonly record struct Shot(int Width, int Height, byte[] Pixels);

    readonly record struct Shots(Shot[] Pictures)
    {
        public static Shots Take(Model clay, int headings, float scale)
        {
            var shape = clay.Mesh(Detail.Still);
            var shots = new Shot[headings];
            Parallel.For(
                0,
                headings,
                i =>
                {
                    var turn = Matrix4x4.CreateRotationY(i * MathF.Tau / headings);
                    var view = new View(default, 1, 2, 2);
                    Vector2 reach = default;
                    foreach (ref readonly var p in shape.Points.AsSpan())
                        reach = Vector2.Max(
                            reach,
                            Vector2.Abs(view.ToPixel(Vector3.Transform(p.At, turn)) - Vector2.One)
                        );
                    int width = (int)MathF.Ceiling(reach.X * scale) * 2 + 2,
                        height = (int)MathF.Ceiling(reach.Y * scale) * 2 + 2;
                    var photo = new Photo(new View(default, height / scale / 2, width, height), 4);
                    var bones = new Matrix4x4[clay.ClayBones];
                    Array.Fill(bones, turn);
                    photo.Add(shape, bones);
                    shots[i] = new(width, height, photo.Develop(shadow: false));
                }
            );
            return new(shots);
        }

        public byte[] Pack()
        {
            using var stream = new MemoryStream();
            foreach (var (width, height, pixels) in Pictures)
            {
                stream.Write(MemoryMarshal.AsBytes<int>([width, height]));
                stream.Write(pixels);
            }
            return stream.ToArray();
        }

        public static Shots Read(byte[] bytes)
        {
            var shots = new List<Shot>();
            for (int at = 0; at < bytes.Length; )
            {
                int width = BitConverter.ToInt32(bytes, at),
                    height = BitConverter.ToInt32(bytes, at + 4),
                    size = width * height * 4;
                shots.Add(new(width, height, bytes[(at + 8)..(at + 8 + size)]));
                at += 8 + size;
            }
            return new([.. shots]);
        }
    }
}
