using Engine.Drawing;
using Raylib_cs;

namespace Engine.Platform;

/// Something to draw into: a texture with or without depth, or the window.
public sealed unsafe class Target
{
    readonly uint frame, depth;

    /// The part of the window that holds the picture.
    public static readonly Target Window = new();

    public int Width => Texture?.Width ?? Platform.Window.Frame.Width;
    public int Height => Texture?.Height ?? Platform.Window.Frame.Height;
    /// What was drawn; none for the window.
    public Texture? Texture { get; }

    Target() { }
    /// withColour false: depth alone, as a texture, for shadow maps.
    public Target(int width, int height, bool withDepth = false, bool smooth = true, bool withColour = true)
    {
        const int colour0 = 0, depthAt = 100;
        uint id = 0;
        if (Gpu.Ready)
        {
            frame = Rlgl.LoadFramebuffer();
            if (withColour) id = Gpu.MakeTexture(width, height, default, smooth, false);
            if (withDepth || !withColour) depth = Rlgl.LoadTextureDepth(width, height, withColour);
            if (withColour) Rlgl.FramebufferAttach(frame, id, (FramebufferAttachType)colour0, FramebufferAttachTextureType.Texture2D, 0);
            if (depth != 0) Rlgl.FramebufferAttach(frame, depth, (FramebufferAttachType)depthAt,
                withColour ? (FramebufferAttachTextureType)200 : FramebufferAttachTextureType.Texture2D, 0);
        }
        Texture = new(withColour ? id : depth, width, height, drawn: true);
    }

    /// Everything drawn from now on goes here.
    public void Use()
    {
        if (!Gpu.Ready) return;
        if (Texture != null) { Rlgl.EnableFramebuffer(frame); Rlgl.Viewport(0, 0, Width, Height); return; }
        var (x, y, w, h) = Platform.Window.Frame;
        Rlgl.DisableFramebuffer(); Rlgl.Viewport(x, y, w, h);
    }

    /// Takes over another target's colours, scaled to this one's size.
    public void Take(Target from, bool smooth = true)
    {
        Gpu.Copy(from.frame, from.Area, frame, Area, smooth);
        Use();
    }
    (int, int, int, int) Area => Texture != null ? (0, 0, Width, Height) : Platform.Window.Frame;

    /// rgba, premultiplied, upper row first.
    public byte[] Read()
    {
        int w = Width, h = Height;
        var bytes = new byte[w * h * 4];
        if (!Gpu.Ready) return bytes;
        if (Texture != null)
        {
            var lower = Gpu.ReadTexture(Texture.Id, w, h);
            for (int y = 0; y < h; y++) lower.AsSpan((h - 1 - y) * w * 4, w * 4).CopyTo(bytes.AsSpan(y * w * 4));
            return bytes;
        }
        Rlgl.DisableFramebuffer();
        int all = Platform.Window.Width, tall = Platform.Window.Height;
        var (left, bottom, _, _) = Platform.Window.Frame;
        var data = Rlgl.ReadScreenPixels(all, tall); // upper row first, fully opaque
        for (int y = 0; y < h; y++)
            new ReadOnlySpan<byte>(data + ((tall - bottom - h + y) * all + left) * 4, w * 4).CopyTo(bytes.AsSpan(y * w * 4));
        Raylib.MemFree(data);
        return bytes;
    }

    public void Release()
    {
        if (Texture == null || !Gpu.Ready) return;
        Texture.Release();
        if (frame != 0) Rlgl.UnloadFramebuffer(frame); // takes a depth buffer of its own with it
    }
}
