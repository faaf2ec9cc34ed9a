using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Platform;

public enum Mix
{
    /// <summary>No mixing: the new colour replaces the old one.</summary>
    Replace,

    /// <summary>Premultiplied colours over what is there; opacity 0 with colour adds light.</summary>
    Over,

    /// <summary>Plain colours over what is there.</summary>
    Plain,

    /// <summary>The smaller value of each channel wins: shadows that overlap stay one shadow.</summary>
    Darkest,
}

/// <summary>
/// State of the graphics card (or of the program that stands in for it). Ready only while a window is open;
/// before and after, every call here and in the classes beside it does nothing.
/// </summary>
public static unsafe class Gpu
{
    static delegate* unmanaged<void> flush;
    static delegate* unmanaged<void> finish;
    static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> setPicture;
    static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> copyPart;

    public static bool Ready { get; private set; }

    /// <summary>
    /// Pictures are kept with their upper row first, as the window's are, so that copies into it are plain ones. Older
    /// drivers can't.
    /// </summary>
    internal static bool UpperRowFirst { get; private set; }

    internal static void Start()
    {
        Ready = true;
        flush = (delegate* unmanaged<void>)Find("glFlush");
        finish = (delegate* unmanaged<void>)Find("glFinish");
        copyPart = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Find(
            "glBlitFramebuffer"
        );
        setPicture = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");
        UpperRowFirst = TurnOver();
        Begin();
    }

    static bool TurnOver()
    {
        const int upperLeft = 0x8CA2;
        const int bothSides = 0x935E;
        const int origin = 0x935C;
        var turn = (delegate* unmanaged<int, int, void>)Find("glClipControl");
        var ask = (delegate* unmanaged<int, int*, void>)Find("glGetIntegerv");
        if (turn == null || ask == null)
            return false;
        turn(upperLeft, bothSides);
        int now = 0;
        ask(origin, &now);
        return now == upperLeft;
    }

    internal static void Stop() => Ready = false;

    // The window library has looked up every call of the driver already, but offers only some of them.
    internal static nint Find(string call)
    {
        if (
            NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out var lib)
            && NativeLibrary.TryGetExport(lib, "glad_" + call, out var place)
        )
            return *(nint*)place;
        return
            NativeLibrary.TryLoad(
                OperatingSystem.IsWindows() ? "opengl32"
                    : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
                    : "libGL.so.1",
                out var gl
            ) && NativeLibrary.TryGetExport(gl, call, out var found)
            ? found
            : 0;
    }

    /// <summary>
    /// Lets a software driver start on the pixels it has while this thread prepares the next vertices.
    /// </summary>
    public static void Flush()
    {
        if (Ready && flush != null)
            flush();
    }

    /// <summary>Waits until all is drawn.</summary>
    internal static void Finish()
    {
        if (Ready)
            finish();
    }

    /// <summary>
    /// A plain state for drawing of our own: no mixing, no depth, both sides of triangles, no clipping.
    /// </summary>
    public static void Begin()
    {
        if (!Ready)
            return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableScissorTest();
        Depth(false, false);
        Blend(Mix.Replace);
    }

    public static void Depth(bool test, bool write)
    {
        if (!Ready)
            return;
        if (test || write)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
        if (write)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
    }

    public static void BackFaces(bool drawn)
    {
        if (!Ready)
            return;
        if (drawn)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.EnableBackfaceCulling();
    }

    public static void Blend(Mix mix)
    {
        if (!Ready)
            return;
        const int one = 1;
        const int oneLessAlpha = 0x303;
        const int alpha = 0x302;
        const int add = 0x8006;
        const int min = 0x8007;
        if (mix == Mix.Replace)
        {
            Rlgl.DisableColorBlend();
            return;
        }
        Rlgl.EnableColorBlend();
        if (mix == Mix.Plain)
            Rlgl.SetBlendFactorsSeparate(alpha, oneLessAlpha, one, oneLessAlpha, add, add);
        else if (mix == Mix.Over)
            Rlgl.SetBlendFactorsSeparate(one, oneLessAlpha, one, oneLessAlpha, add, add);
        else
            Rlgl.SetBlendFactorsSeparate(one, one, one, one, min, min);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    /// <summary>Only pixels in this part of the target are drawn, counted from its lower left.</summary>
    public static void Clip(int x, int y, int width, int height)
    {
        if (!Ready)
            return;
        if (UpperRowFirst)
            y = Target.Current.Height - y - height;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, Math.Max(0, width), Math.Max(0, height));
    }

    public static void Unclip()
    {
        if (Ready)
            Rlgl.DisableScissorTest();
    }

    /// <summary>Colour (0 to 1) and depth of the whole target.</summary>
    public static void Clear(Vector4 colour = default)
    {
        if (!Ready)
            return;
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255), (byte)(colour.W * 255));
        Rlgl.ClearScreenBuffers();
    }

    // ---- pictures by their number; Drawing.Texture and Target are what others use

    /// <summary>rgba, upper row first; none: clear.</summary>
    internal static uint MakeTexture(int width, int height, ReadOnlySpan<byte> rgba, bool smooth)
    {
        if (!Ready)
            return 0;
        uint id;
        fixed (byte* data = rgba)
            id = Rlgl.LoadTexture(data, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        if (rgba.IsEmpty)
        {
            ReadOnlySpan<byte> clearRow = stackalloc byte[width * 4];
            for (int y = 0; y < height; y++)
                UpdateTexture(id, 0, y, width, 1, clearRow, isMask: false);
        }
        Filter(id, smooth);
        return id;
    }

    /// <summary>The same from a stream, a few rows at a time, so that the pixels are never in memory twice.</summary>
    internal static uint MakeTexture(int width, int height, Stream rgba)
    {
        const int PortionPixels = 16 << 10;
        if (!Ready)
            return 0;
        uint id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Filter(id, smooth: true);
        int portionRows = Math.Max(1, PortionPixels / width);
        Span<byte> portion = stackalloc byte[portionRows * width * 4];
        for (int y = 0; y < height; y += portionRows)
        {
            int rows = Math.Min(portionRows, height - y);
            rgba.ReadExactly(portion[..(rows * width * 4)]);
            UpdateTexture(id, 0, y, width, rows, portion, isMask: false);
        }
        return id;
    }

    /// <summary>A clear texture of one byte a pixel, which shaders read in all four channels.</summary>
    internal static uint MakeMask(int width, int height)
    {
        const int Texture2D = 0xDE1;
        const int AlphaSource = 0x8E45;
        const int Red = 0x1903;
        if (!Ready)
            return 0;
        var clear = NativeMemory.AllocZeroed((nuint)(width * height));
        uint id = Rlgl.LoadTexture(clear, width, height, PixelFormat.UncompressedGrayscale, 1);
        NativeMemory.Free(clear);
        Filter(id, smooth: true);
        Rlgl.EnableTexture(id);
        ((delegate* unmanaged<int, int, int, void>)Find("glTexParameteri"))(Texture2D, AlphaSource, Red);
        Rlgl.DisableTexture();
        return id;
    }

    internal static void Filter(uint id, bool smooth)
    {
        if (!Ready)
            return;
        const int shrink = 0x2801;
        const int grow = 0x2800;
        const int acrossS = 0x2802;
        const int acrossT = 0x2803;
        const int near = 0x2600;
        const int even = 0x2601;
        const int stop = 0x812F;
        Rlgl.TextureParameters(id, shrink, smooth ? even : near);
        Rlgl.TextureParameters(id, grow, smooth ? even : near);
        Rlgl.TextureParameters(id, acrossS, stop);
        Rlgl.TextureParameters(id, acrossT, stop);
    }

    /// <summary>
    /// A texture to draw into, with its bytes in the order of the window's, so that copies between them are plain ones.
    /// </summary>
    internal static uint MakeCanvas(int width, int height, bool smooth)
    {
        if (!Ready || setPicture == null)
            return MakeTexture(width, height, default, smooth);
        uint id = MakeTexture(1, 1, default, smooth);
        Rlgl.EnableTexture(id);
        setPicture(0xDE1, 0, 0x1908, width, height, 0, 0x80E1, 0x8367, null);
        Rlgl.DisableTexture();
        return id;
    }

    /// <summary>A texture of depths to draw into, 16 bits each.</summary>
    internal static uint MakeDepths(int width, int height)
    {
        const uint flat = 0xDE1;
        const uint depths = 0x1902;
        const uint unsignedShort = 0x1403;
        const int depths16 = 0x81A5;
        if (setPicture == null)
            return Rlgl.LoadTextureDepth(width, height, false);
        uint id = Rlgl.LoadTextureDepth(1, 1, false);
        Rlgl.EnableTexture(id);
        setPicture(flat, 0, depths16, width, height, 0, depths, unsignedShort, null);
        Rlgl.DisableTexture();
        return id;
    }

    /// <summary>
    /// For a framebuffer with depth alone: before OpenGL 4.1 a driver refuses one without colours, unless it is told so.
    /// </summary>
    internal static void LeaveOutColour(uint frame)
    {
        const uint None = 0;
        Rlgl.EnableFramebuffer(frame);
        ((delegate* unmanaged<uint, void>)Find("glDrawBuffer"))(None);
        ((delegate* unmanaged<uint, void>)Find("glReadBuffer"))(None);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>Smaller copies of a texture, of which the nearest in size is drawn.</summary>
    internal static void MakeSmaller(uint id, int width, int height)
    {
        if (!Ready || id == 0)
            return;
        int levels;
        Rlgl.GenTextureMipmaps(id, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(id, 0x2801, 0x2701);
    }

    internal static void UpdateTexture(
        uint id,
        int x,
        int y,
        int width,
        int height,
        ReadOnlySpan<byte> pixels,
        bool isMask
    )
    {
        var format = isMask ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;
        if (Ready && id != 0)
            fixed (byte* data = pixels)
                Rlgl.UpdateTexture(id, x, y, width, height, format, data);
    }

    internal static void DropTexture(uint id)
    {
        if (Ready && id != 0)
            Rlgl.UnloadTexture(id);
    }

    internal static byte[] ReadTexture(uint id, int width, int height)
    {
        var bytes = new byte[width * height * 4];
        if (!Ready || id == 0)
            return bytes;
        var data = Rlgl.ReadTexturePixels(id, width, height, PixelFormat.UncompressedR8G8B8A8);
        if (data == null)
            return bytes;
        new ReadOnlySpan<byte>(data, bytes.Length).CopyTo(bytes);
        Raylib.MemFree(data);
        return bytes;
    }

    /// <summary>
    /// Copies a part of one target into the same or another size of another one. In the same size it costs next to
    /// nothing.
    /// </summary>
    internal static void Copy(
        uint from,
        (int X, int Y, int W, int H) a,
        uint to,
        (int X, int Y, int W, int H) b,
        bool smooth,
        bool withDepth = false
    )
    {
        if (!Ready || copyPart == null)
            return;
        Rlgl.BindFramebuffer(0x8CA8, from);
        Rlgl.BindFramebuffer(0x8CA9, to);
        copyPart(
            a.X,
            a.Y,
            a.X + a.W,
            a.Y + a.H,
            b.X,
            b.Y,
            b.X + b.W,
            b.Y + b.H,
            withDepth ? 0x4100u : 0x4000u,
            smooth ? 0x2601u : 0x2600u
        );
    }
}
