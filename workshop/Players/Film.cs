using System.Numerics;
using System.Runtime.InteropServices;
using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Engine.Platform;
using Kilnheart;
using SkiaSharp;

namespace Workshop;

/// <summary>
/// Moments of a scripted game on one sheet. It opens the window, and so has to be made before the game starts.
/// </summary>
public sealed class Film : IDisposable
{
    readonly List<SKBitmap> pictures = [];

    /// <summary>The window's size; 0 is that of the design.</summary>
    public Film(int width = 0, int height = 0)
    {
        width = width > 0 ? width : GameLogic.DesignWidth;
        height = height > 0 ? height : GameLogic.DesignHeight;
        if (!Display.Present || !Window.Show(Game.Title, width, height))
            throw new Flaw("film", 0, Display.WhatIsMissing);
    }

    public int Count => pictures.Count;

    /// <summary>Keeps what the window would show now.</summary>
    public void Shoot()
    {
        byte[] rgba = Picture.Read();
        var picture = new SKBitmap(Window.Frame.Width, Window.Frame.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        Marshal.Copy(rgba, 0, picture.GetPixels(), rgba.Length);
        pictures.Add(picture);
    }

    /// <summary>Keeps only what the window would show around a point. Point and size are those of the layout.</summary>
    public void Shoot(Vector3 middle, Vector2 size)
    {
        Shoot();
        using var whole = SKImage.FromBitmap(pictures[^1]);
        pictures[^1].Dispose();
        float scale = Window.Frame.Width / (float)GameLogic.DesignWidth;
        var corner = new Vector2(middle.X - size.X / 2, whole.Height / scale - middle.Y - size.Y / 2) * scale;
        var part = new SKBitmap((int)(size.X * scale), (int)(size.Y * scale));
        using var canvas = new SKCanvas(part);
        canvas.DrawImage(whole, -corner.X, -corner.Y, SKSamplingOptions.Default);
        pictures[^1] = part;
    }

    /// <summary>Writes the moments so far, each shrunk to a width, and starts a new sheet.</summary>
    public void Save(string file, int columns = 6, int width = 320)
    {
        Sheets.Save(file, pictures, columns, width);
        pictures.Clear();
    }

    public void Dispose() => Window.Close();
}
