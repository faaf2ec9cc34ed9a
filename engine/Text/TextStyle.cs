using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// Where a text stands in its room. Start is the side on which reading begins: left, or right for Arabic.
public enum Alignment { TopStart, Top, TopEnd, Start, Centre, End, BottomStart, Bottom, BottomEnd }

/// How a text looks. All lengths are layout units. Most texts take a named style: TextStyle.Named("button").
public record struct TextStyle(string Font, float Size, Colour Colour)
{
    public bool Bold = false;
    /// The colour at the foot of the letters; Colour then stands at their top.
    public Colour? Foot = null;
    public Colour Outline = Colour.Black;
    public float OutlineWidth = 0;
    /// A copy of letters and outline behind them; drawn if it is moved away.
    public Colour Shadow = Colour.Black;
    public Vector2 ShadowOffset = default;
    public Alignment Alignment = Alignment.Centre;
    public float LineSpacing = 1;
    /// No: only written line breaks count, and a long line leaves the room.
    public bool Wrap = true;
    /// Above 0: the text shrinks down to this size until it fits into its room.
    public float SmallestSize = 0;
    /// No tags are read: for what players type.
    public bool Plain = false;

    /// A style of content/styles.txt; the style "body" stands in for one that isn't there.
    public static TextStyle Named(string name) => Styles.Get(name);

    /// The same look at another size, with its outline and shadow.
    public readonly TextStyle Scaled(float by) => this with { Size = Size * by, OutlineWidth = OutlineWidth * by, ShadowOffset = ShadowOffset * by, SmallestSize = SmallestSize * by };

    internal readonly bool DrawsShadow => ShadowOffset != default && Shadow.A > 0;
    internal readonly bool DrawsOutline => OutlineWidth > 0 && Outline.A > 0;

    /// Whether a text stays in its place when this style replaces the other one.
    internal readonly bool LaysOutLike(in TextStyle other) => Size == other.Size && Bold == other.Bold && Alignment == other.Alignment
        && LineSpacing == other.LineSpacing && Wrap == other.Wrap && SmallestSize == other.SmallestSize && Plain == other.Plain && Font == other.Font;
}
