using System.Runtime.CompilerServices;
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
    const int Version = 1;

    /// <summary>From this size on an icon takes so long that it is not taken anew when the window grows.</summary>
    const int LargeIcon = 400;

    static readonly Dictionary<(string, int), Sprite[]> taken = [];
    static readonly Dictionary<(string Model, int Size, int Heading, int Pitch), Sprite> icons = [];

    /// <summary>
    /// As seen in battle, in so many headings: the first looks up the screen, the others follow clockwise.
    /// The middle of each picture is the model's own zero.
    /// </summary>
    public static Sprite[] Of(string model, int headings = 1)
    {
        if (taken.TryGetValue((model, headings), out var known) && known[0].Texture.HasPixels == Gpu.Ready)
            return known;
        return taken[(model, headings)] = StampSheet.Of(Model.Get(model), headings);
    }

    /// <summary>The same, or none while they are made beside the running game.</summary>
    internal static Sprite[]? IfMade(string model, int headings)
    {
        bool isAtHand = taken.ContainsKey((model, headings)) || StampSheet.FileOf(Model.Get(model), headings).IsAtHand;
        return isAtHand ? Of(model, headings) : null;
    }

    /// <summary>Puts the same pictures on the disk, for when they are first asked for. From any thread.</summary>
    public static void Prepare(string model, int headings) => StampSheet.Of(Model.Get(model), headings);

    /// <summary>
    /// A large picture for the interface, as wide and high as given in layout units. heading: 180 looks at us.
    /// </summary>
    public static Sprite Icon(string model, int size, int heading = 160, int pitch = 18)
    {
        var key = (model, size, heading, pitch);
        if (icons.TryGetValue(key, out var known) && known.Texture.HasPixels == Gpu.Ready)
            return known;
        return icons[key] = new(Photograph(key, Interface.Kit.Scale), new(0, 0, 1, 1), new(size))
        {
            Path = $"{Start}{model}@{size},{heading},{pitch}",
        };
    }

    /// <summary>For a window that has been enlarged. The sprites stay the same objects.</summary>
    internal static void SharpenIcons()
    {
        foreach (var (icon, sprite) in icons)
            if (icon.Size < LargeIcon)
                sprite.Texture = Photograph(icon, Interface.Kit.Scale);
    }

    /// <summary>Those shown so far, as they will be at that scale. They can be prepared ahead.</summary>
    internal static List<Texture> IconsFor(float scale) =>
        [.. icons.Keys.Where(static icon => icon.Size < LargeIcon).Select(icon => Photograph(icon, scale))];

    /// <summary>One pixel to a layout unit, or two where the interface has more than one.</summary>
    static Texture Photograph((string Model, int Size, int Heading, int Pitch) icon, float scale)
    {
        var (model, size, heading, pitch) = icon;
        var clay = Model.Get(model);
        bool isFine = scale > 1;
        int pixels = isFine ? size * 2 : size;
        var file = new BuiltFile(
            $"icon {Version} {pixels / 2f} {heading} {pitch}",
            clay.Source,
            () => ClayRenderer.Of(clay, pixels, pixels, heading, pitch, shadow: false)
        );
        return Texture.Cached(pixels, pixels, file, mipmaps: isFine);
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
}
