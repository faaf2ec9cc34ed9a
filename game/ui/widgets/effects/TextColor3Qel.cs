/*
 * Turns a plain text mesh into coloured letters on a stack of copies. Change tints the letters
 * first, then lays the outline and the deeper layers beneath them. As next is false, each copy
 * takes in the whole stack so far and doubles it: with the default lists, 4 corners grow to 512.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>
/// A label text with everything on it: two colours, an outline, and layers beneath that give it depth.
/// </summary>
public sealed class TextColor3Qel : CopyEffect
{
    /// <summary>
    /// Counted in LayerUnit: letters of size 40 have a unit of .8, so a layer drops 4.8.
    /// </summary>
    const float DOWNWIDTH = 6;

    [Stored]
    public Colour topColor
    {
        get;
        set => Set(ref field, value);
    } = Colour.Parse("#f2fce3");

    [Stored]
    public Colour bottomColor
    {
        get;
        set => Set(ref field, value);
    } = Colour.Parse("#a3e167");
    public List<Vector2> shadowPosList = [default, new(0, -DOWNWIDTH), new(0, -DOWNWIDTH)];
    public List<Colour> colorList = [Colour.White, Colour.Parse("#56733b"), Colour.Parse("#6f6f6f")];
    public Colour middleoutline = Colour.Black;
    public Vector2 middleoutlineoffset = new(.5f, -.5f);

    public override void Change(Mesh mesh)
    {
        if (mesh.Corners.Count == 0)
            return;
        Tint.Upright(mesh, topColor, bottomColor);
        var whole = new Block(mesh);
        for (int i = 0; i < shadowPosList.Count; i++)
        {
            var offset = shadowPosList[i] * LayerUnit;
            // The first layer is outlined in effectColor, so entry 0 of colorList is not read;
            // layers past the third draw nothing.
            if (i == 0)
                Surround(ref whole, offset, next: false);
            else if (i < 3)
                Copy(ref whole, offset, colorList[i], next: false);
            if (i == 1)
                Copy(ref whole, middleoutlineoffset, middleoutline, next: false);
        }
    }
}
