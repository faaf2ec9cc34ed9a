using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// Where a text stands in its room. Start is the left; the lines of an Arabic text are flush right among themselves.
/// </summary>
public enum Alignment
{
    TopStart,
    Top,
    TopEnd,
    Start,
    Centre,
    End,
    BottomStart,
    Bottom,
    BottomEnd,
}

/// <summary>
/// How a text looks. All lengths are layout units. Most texts take a named style: TextStyle.Named("button").
/// </summary>
public record struct TextStyle(string Font, float Size, Colour Colour)
{
    public bool Bold = false;

    /// <summary>The colour at the foot of the letters; Colour then stands at their top.</summary>
    public Colour? Foot = null;
    public Colour Outline = Colour.Black;
    public float OutlineWidth = 0;

    /// <summary>A copy of letters and outline behind them; drawn if it is moved away.</summary>
    public Colour Shadow = Colour.Black;
    public Vector2 ShadowOffset = default;
    public Alignment Alignment = Alignment.Centre;
    public float LineSpacing = 1;

    /// <summary>No: only written line breaks count, and a long line leaves the room.</summary>
    public bool Wrap = true;

    /// <summary>Above 0: the text shrinks down to this size until it fits into its room.</summary>
    public float SmallestSize = 0;

    /// <summary>No tags are read: for what players type.</summary>
    public bool Plain = false;

    /// <summary>
    /// One of several texts below each other, or being typed: an Arabic one begins at the right of its room, short or long.
    /// </summary>
    public bool Listed = false;

    /// <summary>A style of content/styles.txt; the style "body" stands in for one that isn't there.</summary>
    public static TextStyle Named(string name) => Styles.Get(name);

    /// <summary>The same look at another size, with its outline and shadow.</summary>
    public readonly TextStyle Scaled(float by) =>
        this with
        {
            Size = Size * by,
            OutlineWidth = OutlineWidth * by,
            ShadowOffset = ShadowOffset * by,
            SmallestSize = SmallestSize * by,
        };

    internal readonly bool DrawsShadow => ShadowOffset != default && Shadow.A > 0;
    internal readonly bool DrawsOutline => OutlineWidth > 0 && Outline.A > 0;

    /// <summary>Whether a text stays in its place when this style replaces the other one.</summary>
    internal readonly bool LaysOutLike(in TextStyle other) =>
        Size == other.Size
        && Bold == other.Bold
        && DrawsOutline == other.DrawsOutline
        && OutlineWidth == other.OutlineWidth
        && Alignment == other.Alignment
        && LineSpacing == other.LineSpacing
        && Wrap == other.Wrap
        && SmallestSize == other.SmallestSize
        && Plain == other.Plain
        && Listed == other.Listed
        && Font == other.Font;
}
