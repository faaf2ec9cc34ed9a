using System.Numerics;

namespace Engine.Interface;

/// <summary>The large opaque images on the screen. What lies wholly behind one of them is not drawn.</summary>
sealed class Occluders
{
    /// <summary>In layout units. Smaller ones seldom hide anything.</summary>
    const float LeastSide = 300;

    readonly List<(int Index, Vector4 Box)> covers = [];

    /// <summary>The number of the last piece that hides the whole screen; -1 without one.</summary>
    public int Wall { get; private set; } = -1;

    public void Find(ReadOnlySpan<DisplayItem> pieces, in Vector4 screen)
    {
        covers.Clear();
        Wall = -1;
        for (int i = pieces.Length - 1; i >= 0 && Wall < 0; i--)
        {
            if (OpaquePartOf(pieces[i]) is not { } box || box.Z - box.X < LeastSide || box.W - box.Y < LeastSide)
                continue;
            covers.Add((i, box));
            if (Boxes.Common(box, screen) == screen)
                Wall = i;
        }
    }

    /// <summary>Whether this part of the piece with this number is hidden.</summary>
    public bool Hide(int index, in Vector4 box)
    {
        foreach (var cover in covers)
            if (cover.Index > index && Boxes.Common(cover.Box, box) == box)
                return true;
        return false;
    }

    static Vector4? OpaquePartOf(in DisplayItem piece)
    {
        if (piece.Item is not Image { Colour.A: >= 1, Amount: >= 1, Shines: false, KeepAspect: false } image)
            return null;
        bool isUpright = piece.Place.M12 == 0 && piece.Place.M21 == 0;
        bool isSolid = image.Sprite is null or { ClearMargin: not null, Texture.HasArrived: true };
        if (piece.Opacity < 1 || !isUpright || !isSolid || image.Get<IMeshEffect>() != null)
            return null;
        var margin = new Vector2(image.Sprite?.ClearMargin ?? 0);
        return Boxes.Common(Boxes.Of(piece.Place, image.Rect.Low + margin, image.Rect.High - margin), piece.Clip);
    }
}
