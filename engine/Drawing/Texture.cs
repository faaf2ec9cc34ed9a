using System.Numerics;
using Engine.Assets;
using Engine.Platform;
using Engine.Steps;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture on the graphics card. Without a window it has its size and nothing else.</summary>
public class Texture
{
    /// <summary>About what it takes to read a picture and to put it on the card.</summary>
    const double LoadMillisecondsPerByte = 2e-6;

    static Texture? white;

    [ThreadStatic]
    static HashSet<Texture>? postponed;

    Lazy<BuiltFile>? file;
    Task<Stream>? making;
    int pixelBytes = 4;
    bool hasMipmaps;
    long usedFrame;
    DelayedFadeIn arrival;

    static Texture() => Resources.Reader("textures", ".png", FromFile);

    /// <summary>Some were made while there was no window, and have no pixels.</summary>
    internal static bool AnyWithoutCard { get; private set; }

    internal uint Id { get; private set; }

    /// <summary>It is on the card, or can be put there.</summary>
    internal bool HasPixels => Id != 0 || file != null;
    internal long Bytes => (long)pixelBytes * Width * Height * (hasMipmaps ? 4 : 3) / 3;
    internal long UnusedFrames => Stays ? 0 : Math.Abs(Clock.Frame - usedFrame);

    /// <summary>Once on the card, it never gives way to others.</summary>
    internal bool Stays { get; set; }

    /// <summary>Drawn on the card, and its lowest row comes first.</summary>
    internal bool LowFirst { get; }
    public int Width { get; }
    public int Height { get; }

    internal Texture(uint id, int width, int height, bool lowFirst = false)
    {
        Id = id;
        Width = width;
        Height = height;
        LowFirst = lowFirst;
        AnyWithoutCard |= !Gpu.Ready;
    }

    /// <summary>
    /// rgba with the opacity multiplied in, upper row first; empty: clear.
    /// </summary>
    public static Texture Of(int width, int height, ReadOnlySpan<byte> premultipliedRgba, bool smooth = true)
    {
        if (width < 1 || height < 1 || !premultipliedRgba.IsEmpty && premultipliedRgba.Length != width * height * 4)
            throw new ArgumentException($"{premultipliedRgba.Length} bytes are no picture of {width} x {height}.");
        return new(Gpu.MakeTexture(width, height, premultipliedRgba, smooth), width, height);
    }

    /// <summary>White, with one byte a pixel for how much of it is covered. It begins clear.</summary>
    internal static Texture Mask(int width, int height) =>
        new(Gpu.MakeMask(width, height), width, height) { pixelBytes = 1 };

    /// <summary>
    /// A picture whose file begins with its pixels. It is on the card only while it is drawn often enough: see
    /// <see cref="TextureCache"/>. mipmaps: stays calm when drawn much smaller.
    /// </summary>
    internal static Texture Cached(int width, int height, BuiltFile file, bool mipmaps = false)
    {
        var texture = Cached(width, height, () => file);
        texture.hasMipmaps = mipmaps;
        if (!FrameBudget.IsInForce) // the running game makes it when it is first drawn, if at all
            texture.Prepare();
        return texture;
    }

    /// <summary>The same where it takes time even to tell which file it is: that waits until it is first drawn.</summary>
    internal static Texture Cached(int width, int height, Func<BuiltFile> findFile) =>
        new(0, width, height) { file = Gpu.Ready ? new(findFile) : null };

    /// <summary>Finds out which file it is, if it has one.</summary>
    public void Locate() => _ = file?.Value;

    /// <summary>Makes its file now, if it has one that is not on the disk yet.</summary>
    public void Prepare()
    {
        if (postponed != null)
            postponed.Add(this);
        else
            file?.Value.Prepare();
    }

    /// <summary>
    /// Does some work without making the files that it wants to prepare, and answers with their textures. They can be
    /// prepared side by side.
    /// </summary>
    public static IReadOnlyCollection<Texture> Postpone(Action work)
    {
        HashSet<Texture> textures = postponed = [];
        try
        {
            work();
        }
        finally
        {
            postponed = null;
        }
        return textures;
    }

    /// <summary>Puts it on the card ahead of its first drawing.</summary>
    public void Preload() => Use();

    /// <summary>It is on the card, and drawn at its full opacity.</summary>
    internal bool HasArrived => Id != 0 && arrival.Opacity >= 1;

    /// <summary>Puts it on the card if the picture has time for that. The answer is the opacity to draw it with.</summary>
    internal float Arrive()
    {
        if (Id == 0 && file != null)
        {
            if (!IsAtHand)
            {
                arrival.Wait();
                return 0;
            }
            if (!arrival.MayPrepare(Bytes * LoadMillisecondsPerByte))
                return 0;
            using (FrameBudget.Spend())
                Use();
        }
        return arrival.Opacity;
    }

    /// <summary>A file that is not on the disk yet is made beside the running game, which goes on without it meanwhile.</summary>
    internal bool IsAtHand
    {
        get
        {
            if (Id != 0 || file == null || !FrameBudget.IsInForce || making == null && file.Value.IsMade)
                return true;
            making ??= Task.Run(() => file.Value.Open());
            return making.IsCompleted;
        }
    }

    /// <summary>Its id, for drawing it now.</summary>
    internal uint Use()
    {
        usedFrame = Clock.Frame;
        if (Id == 0 && file != null)
            Load(file.Value);
        return Id;
    }

    /// <summary>A rectangle of pixels as a sprite's part.</summary>
    internal Vector4 PartAt(int x, int y, int width, int height) =>
        new Vector4(x, y, x + width, y + height) / new Vector4(Width, Height, Width, Height);

    void Load(BuiltFile from)
    {
        TextureCache.Admit(this);
        using var stream = making is { IsCompletedSuccessfully: true } ? making.Result : from.Open();
        making = null;
        Id = Gpu.MakeTexture(Width, Height, stream);
        if (hasMipmaps)
            Gpu.MakeSmaller(Id, Width, Height);
    }

    static Texture FromFile(string file)
    {
        using var codec = SKCodec.Create(file) ?? throw new Flaw(file, 1, "This is no picture.");
        using var picture =
            SKBitmap.Decode(codec, new(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new Flaw(file, 1, "This picture is broken.");
        return Of(picture.Width, picture.Height, picture.GetPixelSpan());
    }

    /// <summary>One white pixel, for plain colours.</summary>
    public static Texture White =>
        white is { } texture && (texture.Id != 0 || !Gpu.Ready)
            ? texture
            : white = Of(1, 1, [255, 255, 255, 255], false);

    /// <summary>Makes some rows as clear as they were at first.</summary>
    internal void ClearRows(int y, int count)
    {
        const int PortionRows = 64;
        Span<byte> clear = new byte[PortionRows * Width * pixelBytes];
        for (int end = y + count; y < end; y += PortionRows)
            Update(0, y, Width, Math.Min(PortionRows, end - y), clear);
    }

    public virtual void Update(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || pixels.Length < width * height * pixelBytes)
            throw new ArgumentException($"{width} x {height} at {x}, {y} does not fit into {Width} x {Height}.");
        Gpu.UpdateTexture(Id, x, y, width, height, pixels, isMask: pixelBytes == 1);
    }

    public void Release()
    {
        if (Id != 0)
            ProcessMemory.CountReleased(Bytes);
        Gpu.DropTexture(Id);
        Id = 0;
        TextureCache.Remove(this);
    }
}

/// <summary>
/// Part of a texture, at a size in layout units, with borders that keep their width when it is stretched.
/// Part: left, upper, right and lower edge as shares (v down). Border: left, bottom, right, top.
/// </summary>
public sealed record Sprite(Texture Texture, Vector4 Part, Vector2 Size, Vector4 Border = default)
{
    /// <summary>With <see cref="Part"/> it changes when the picture is painted anew for a larger window.</summary>
    public Texture Texture { get; internal set; } = Texture;
    public Vector4 Part { get; internal set; } = Part;

    /// <summary>Its path among the pictures of the interface; empty for any other.</summary>
    public string Path { get; init; } = "";

    /// <summary>Farther than so many layout units from its edge nothing shows through it. None: anywhere something may.</summary>
    public float? ClearMargin { get; init; }

    /// <summary>The whole texture, one layout unit a pixel.</summary>
    public static Sprite Of(Texture texture, float unitsPerPixel = 1) =>
        new(texture, new(0, 0, 1, 1), new Vector2(texture.Width, texture.Height) * unitsPerPixel);
}
