using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Engine.Steps;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>Something to draw into: a texture with or without depth, or the window.</summary>
public sealed unsafe class Target
{
    readonly uint frame;

    /// <summary>
    /// The part of the window that holds the picture. Nothing is drawn there: a finished picture is copied into it.
    /// </summary>
    public static readonly Target Window = new();

    /// <summary>Where drawing goes now.</summary>
    public static Target Current { get; private set; } = Window;

    public int Width => Texture?.Width ?? Platform.Window.Frame.Width;
    public int Height => Texture?.Height ?? Platform.Window.Frame.Height;

    /// <summary>What was drawn; none for the window.</summary>
    public Texture? Texture { get; }

    Target() { }

    /// <summary>withColour false: depth alone, as a texture, for shadow maps.</summary>
    public Target(int width, int height, bool withDepth = false, bool smooth = true, bool withColour = true)
    {
        uint id = 0;
        if (Gpu.Ready)
        {
            frame = Rlgl.LoadFramebuffer();
            id = withColour ? Gpu.MakeCanvas(width, height, smooth) : Gpu.MakeDepths(width, height);
            var use = withColour ? FramebufferAttachType.ColorChannel0 : FramebufferAttachType.Depth;
            Rlgl.FramebufferAttach(frame, id, use, FramebufferAttachTextureType.Texture2D, 0);
            if (!withColour)
                Gpu.LeaveOutColour(frame);
        }
        Texture = new(id, width, height, lowFirst: !Gpu.UpperRowFirst);
        if (withDepth && withColour)
            AddDepth();
        else
            Check(withColour ? "colour" : "depth");
    }

    /// <summary>For one that was made without.</summary>
    public void AddDepth()
    {
        if (!Gpu.Ready)
            return;
        uint depth = Rlgl.LoadTextureDepth(Width, Height, true);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        Check("colour and depth");
    }

    /// <summary>Whatever is drawn into a target that the driver refuses is missing from the picture, without a word.</summary>
    void Check(string parts)
    {
        if (Gpu.Ready && !Rlgl.FramebufferComplete(frame))
            Log.Error($"The graphics driver refuses to draw into {Width} x {Height} pixels with {parts}.");
    }

    /// <summary>Makes it anew if it isn't of this size.</summary>
    public static void Fit([NotNull] ref Target? target, int width, int height)
    {
        if (target != null && target.Width == width && target.Height == height)
            return;
        target?.Release();
        target = new(width, height, withDepth: true);
    }

    /// <summary>Everything drawn from now on goes here.</summary>
    public void Use()
    {
        Current = this;
        if (!Gpu.Ready)
            return;
        if (Texture != null)
        {
            Backlog.TurnTo(this);
            Rlgl.EnableFramebuffer(frame);
            Rlgl.Viewport(0, 0, Width, Height);
            return;
        }
        var (x, y, width, height) = Platform.Window.Frame;
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(x, y, width, height);
    }

    /// <summary>Takes over another target's colours, scaled to this one's size.</summary>
    public void Take(Target from)
    {
        Gpu.Copy(from.frame, from.Area, frame, Area, smooth: (from.Width, from.Height) != (Width, Height));
        Use();
    }

    /// <summary>Takes over a part of another target, as large as this one, with its depth.</summary>
    public void TakePart(Target from, int x, int y)
    {
        Gpu.Copy(
            from.frame,
            (x, Gpu.UpperRowFirst ? from.Height - y - Height : y, Width, Height),
            frame,
            Area,
            false,
            withDepth: true
        );
        Use();
    }

    (int, int, int, int) Area
    {
        get
        {
            if (Texture != null)
                return (0, 0, Width, Height);
            var (x, y, width, height) = Platform.Window.Frame;
            // The window's own rows count from below.
            return Gpu.UpperRowFirst ? (x, y + height, width, -height) : (x, y, width, height);
        }
    }

    /// <summary>rgba, premultiplied, upper row first. Not for the window.</summary>
    public byte[] Read()
    {
        int width = Width;
        int height = Height;
        var rows = Gpu.ReadTexture(Texture!.Id, width, height);
        if (!Texture.LowFirst)
            return rows;
        var bytes = new byte[rows.Length];
        for (int y = 0; y < height; y++)
            rows.AsSpan((height - 1 - y) * width * 4, width * 4).CopyTo(bytes.AsSpan(y * width * 4));
        return bytes;
    }

    public void Release()
    {
        if (Texture == null || !Gpu.Ready)
            return;
        Texture.Release();
        if (frame != 0)
            Rlgl.UnloadFramebuffer(frame); // takes a depth buffer of its own with it
    }
}
