using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// A text in a style, laid out in a room. Its own space begins at the room's lower left corner, y up, in layout units.
/// Everything about sizes is right as soon as Set returns, also without a window.
/// </summary>
public sealed class Paragraph
{
    readonly List<PlacedGlyph> placed = [];
    readonly TextMesh mesh = new();
    char[] text = [];
    int length = -1;
    int version;
    TextStyle style;
    Vector2 room;
    Vector2 start;

    /// <summary>What the text covers: its widest line and all its lines.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>
    /// The width it would take in one piece, and the height it takes at its room's width; both at the style's full
    /// size.
    /// </summary>
    public float PreferredWidth { get; private set; }
    public float PreferredHeight { get; private set; }

    /// <summary>The size of its letters: the style's, or less if the text had to shrink.</summary>
    public float LetterSize { get; private set; }

    /// <summary>Where its letters stand in the room, without the air above and beneath their lines.</summary>
    public (Vector2 Low, Vector2 High) Bounds
    {
        get
        {
            const float CapitalHeight = .7f;
            var low = new Vector2(float.MaxValue);
            var high = new Vector2(float.MinValue);
            foreach (var letter in placed)
            {
                low = Vector2.Min(low, new Vector2(letter.X, letter.Y));
                high = Vector2.Max(high, new Vector2(letter.X + letter.Advance, letter.Y + LetterSize * CapitalHeight));
            }
            return placed.Count > 0 ? (low, high) : (start, start);
        }
    }
    public int Lines { get; private set; }

    /// <summary>
    /// Lets others change or multiply the triangles of the letters whenever they are made anew: three corners a
    /// triangle. The whole part of Uv.X is the number of an atlas page: copy it unchanged.
    /// </summary>
    public Action<List<Corner>>? Effect
    {
        get => mesh.Effect;
        set
        {
            mesh.Effect = value;
            Redraw();
        }
    }

    /// <summary>Call when the effect would now do something else.</summary>
    public void Redraw() => mesh.Clear();

    /// <summary>
    /// Does nothing if nothing changed. Without room in a direction the text is not wrapped, and stands around 0.
    /// </summary>
    public void Set(ReadOnlySpan<char> text, in TextStyle style, Vector2 room = default)
    {
        bool sameText =
            length == text.Length && text.SequenceEqual(this.text.AsSpan(0, length)) && version == Fonts.Version;
        if (sameText && room == this.room && style.LaysOutLike(this.style))
        {
            if (style != this.style)
            {
                this.style = style;
                mesh.Clear();
            }
            return;
        }
        if (this.text.Length < text.Length)
            this.text = new char[Math.Max(16, text.Length)];
        text.CopyTo(this.text);
        length = text.Length;
        version = Fonts.Version;
        this.style = style;
        this.room = room;
        LayOut(text);
    }

    public void Set(string text, in TextStyle style, Vector2 room = default) => Set(text.AsSpan(), style, room);

    void LayOut(ReadOnlySpan<char> text)
    {
        Typesetter.Read(text, style);
        Typesetter.Wrap(float.PositiveInfinity);
        PreferredWidth = Typesetter.Measure(style, style.Size).X;
        if (PreferredWidth > room.X)
            Typesetter.Wrap(RoomAt(style.Size));
        PreferredHeight = Typesetter.Measure(style, style.Size).Y;
        LetterSize = Typesetter.FittingSize(style, room);
        if (LetterSize != style.Size)
            Typesetter.Wrap(RoomAt(LetterSize));
        Typesetter.KeepPhrases(RoomAt(LetterSize));
        if (style is { Wrap: true, Alignment: Alignment.Top or Alignment.Centre or Alignment.Bottom })
            Typesetter.EvenOut();
        Size = Typesetter.Measure(style, LetterSize);
        Lines = Typesetter.Lines.Count;
        placed.Clear();
        start = Typesetter.Place(style, LetterSize, room, placed);
        mesh.Clear();
    }

    float RoomAt(float size) => style.Wrap && room.X > 0 ? room.X / size : float.PositiveInfinity;

    /// <summary>The text alone, painted without a window: premultiplied rgba, upper row first.</summary>
    public byte[] Render(out int width, out int height) =>
        mesh.Render(placed, style, LetterSize, out width, out height);

    /// <summary>
    /// place: from the paragraph's space to the surface's. pixels: how many a unit of the text takes, if the surface
    /// can't know (0: it does).
    /// </summary>
    public void Draw(Surface surface, in Matrix4x4 place, float opacity = 1, float pixels = 0)
    {
        if (placed.Count > 0 && opacity > 0)
            mesh.Draw(surface, placed, style, LetterSize, place, opacity, pixels);
    }

    /// <summary>
    /// Where the caret stands before the sign at this index of a plain text: a point on the baseline.
    /// </summary>
    public Vector2 CaretAt(int index)
    {
        int last = -1;
        for (int i = 0; i < placed.Count; i++)
        {
            if (placed[i].At == index)
                return Side(placed[i], false);
            if (placed[i].At < index && (last < 0 || placed[i].At > placed[last].At))
                last = i;
        }
        return last < 0 ? start : Side(placed[last], true);
    }

    static Vector2 Side(in PlacedGlyph glyph, bool behind) =>
        new(behind == glyph.Leftward ? glyph.X : glyph.X + glyph.Advance, glyph.Y);

    /// <summary>The index before which a caret stands that is nearest to this point.</summary>
    public int IndexAt(Vector2 point)
    {
        int best = 0;
        float nearest = float.MaxValue;
        for (int i = 0; i <= length; i++)
        {
            float distance = Vector2.DistanceSquared(CaretAt(i), point);
            if (distance < nearest)
            {
                best = i;
                nearest = distance;
            }
        }
        return best;
    }
}
