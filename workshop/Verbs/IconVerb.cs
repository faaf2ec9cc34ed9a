using Engine.Assets;
using Engine.Interface;
using SkiaSharp;

namespace Workshop;

public sealed class IconVerb : Verb
{
    /// <summary>The same picture that the window shows.</summary>
    const string Picture = "tabs/window-icon";

    /// <summary>Those of lists, the taskbar and the desktop, with pixels of usual and of finer size.</summary>
    static readonly int[] sizes = [16, 20, 24, 30, 32, 36, 40, 48, 60, 64, 72, 96, 128, 256];

    public static string File => Path.Combine(Path.GetDirectoryName(Content.Folder)!, "game", "Kilnheart.ico");

    public override string Help => "draws the icon of Kilnheart.exe anew, after its picture has changed";

    public override int Run(Arguments arguments)
    {
        System.IO.File.WriteAllBytes(File, Make());
        Console.WriteLine(File);
        return 0;
    }

    /// <summary>An icon file: a head, a line about each picture, then the pictures.</summary>
    public static byte[] Make()
    {
        const int HeadBytes = 6;
        const int LineBytes = 16;
        var pictures = sizes.Select(Draw).ToList();
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write((short)0);
        writer.Write((short)1); // an icon, not a mouse pointer
        writer.Write((short)sizes.Length);
        int start = HeadBytes + LineBytes * sizes.Length;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            writer.Write((byte)size); // 256 is written as 0
            writer.Write((byte)size);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32); // bits of a pixel
            writer.Write(picture.Length);
            writer.Write(start);
            start += picture.Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        return stream.ToArray();
    }

    /// <summary>A bitmap as icon files hold it: from the lowest row up, and behind it a mask that is no longer used.</summary>
    static byte[] Draw(int size)
    {
        const int HeadBytes = 40;
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(HeadBytes);
        writer.Write(size);
        writer.Write(size * 2); // with the mask
        writer.Write((short)1);
        writer.Write((short)32);
        writer.Write(new byte[HeadBytes - 16]);
        using var picture = Paint(size);
        for (int y = size - 1; y >= 0; y--)
            writer.Write(picture.GetPixelSpan().Slice(y * picture.RowBytes, size * 4));
        int maskRowBytes = (size + 31) / 32 * 4;
        writer.Write(new byte[maskRowBytes * size]);
        return stream.ToArray();
    }

    static SKBitmap Paint(int size)
    {
        float units = Kit.Find(Picture)!.Size.X;
        var (_, pixels, width, height) = Kit.Paint([Picture], size / units).Single();
        using var painted = SKImage.FromPixelCopy(
            new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
            pixels
        );
        var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        int margin = (width - size) / 2;
        painted.ReadPixels(picture.Info, picture.GetPixels(), picture.RowBytes, margin, margin);
        return picture;
    }
}
