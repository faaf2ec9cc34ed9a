namespace Engine.Drawing;

/// <summary>Finds places for pictures on a sheet, in rows. Little room is lost if the highest come first.</summary>
sealed class ShelfPacker(int widest)
{
    /// <summary>Or neighbours would shine through at the edges.</summary>
    const int GapPixels = 2;

    int left = GapPixels;
    int top = GapPixels;

    public int Width { get; private set; } = GapPixels;
    public int Height { get; private set; } = GapPixels;

    /// <summary>Whether a picture of this width still has room in the last row.</summary>
    public bool RowHolds(int width) => left == GapPixels || left + width + GapPixels <= widest;

    /// <summary>The picture's upper left corner.</summary>
    public (int X, int Y) Place(int width, int height)
    {
        if (!RowHolds(width))
        {
            left = GapPixels;
            top = Height;
        }
        var corner = (left, top);
        left += width + GapPixels;
        Width = Math.Max(Width, left);
        Height = Math.Max(Height, top + height + GapPixels);
        return corner;
    }

    /// <summary>Puts a picture's rgba at its place on a sheet of this size.</summary>
    public void Copy(ReadOnlySpan<byte> rgba, int width, (int X, int Y) corner, Span<byte> sheet)
    {
        int rowBytes = width * 4;
        for (int row = 0; row < rgba.Length / rowBytes; row++)
            rgba.Slice(row * rowBytes, rowBytes).CopyTo(sheet[(((corner.Y + row) * Width + corner.X) * 4)..]);
    }
}
