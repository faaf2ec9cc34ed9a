using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Objects;
using Engine.Text;

namespace Engine.Interface;

/// <summary>A text on a page. It takes a named style, and whatever is said beside it overrules the style.</summary>
public sealed class Label : Graphic, ISized, IDrawnItself
{
    readonly Paragraph paragraph = new();
    readonly Mesh edited = new();
    TextStyle look;
    (int, int, Vector2) laidFor = (-1, 0, default);
    bool composed;
    bool takesHits;

    [Stored]
    public string Text
    {
        get;
        set
        {
            value ??= "";
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = "";

    [Stored]
    public string Style
    {
        get;
        set => Change(ref field, value);
    } = "body";

    /// <summary>0: the style's.</summary>
    [Stored]
    public float Size
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public Alignment? Align
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public bool? Bold
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public bool? Wrap
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public Colour? Outline
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public float? OutlineWidth
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public float? Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The text shrinks down to this size until it fits into its rectangle; 0: it never does.</summary>
    [Stored]
    public float? Smallest
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>No tags are read: for what players have typed.</summary>
    [Stored]
    public bool Plain
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>One of several texts below each other, or being typed: an Arabic one begins at the right, short or long.</summary>
    [Stored]
    public bool Listed
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The colour of the letters. Its opacity is that of the whole text, with outline and shadow.</summary>
    [Stored]
    public override Colour Colour
    {
        get => OwnColour ?? Look.Colour;
        set => OwnColour = value;
    }

    /// <summary>Null: the style's.</summary>
    public Colour? OwnColour
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                composed = false;
                Redraw();
            }
        }
    }

    /// <summary>Touches pass through texts, unless something beside the label listens to them.</summary>
    [Stored]
    public override bool TakesHits
    {
        get => takesHits || Node?.Get<IPointerListener>() != null;
        set => takesHits = value;
    }

    /// <summary>The style as it is after all.</summary>
    public TextStyle Look
    {
        get
        {
            if (!composed)
                Compose();
            return look;
        }
    }

    /// <summary>
    /// Right at once, whatever was set before. The width is that of the text in one piece, the height that at its
    /// present width.
    /// </summary>
    public float PreferredWidth => Laid.PreferredWidth;
    public float PreferredHeight => Laid.PreferredHeight;
    public Paragraph Laid
    {
        get
        {
            (int, int, Vector2 Size) now = (Version, Fonts.Version, Rect.Size);
            if (now != laidFor)
            {
                laidFor = now;
                paragraph.Set(Text, Look, now.Size);
            }
            return paragraph;
        }
    }

    // Rounded up: a rectangle that is a hair too narrow would break the last word off.
    Sizes ISized.Sizes(bool across) => new(0, MathF.Ceiling(across ? PreferredWidth : PreferredHeight));

    public override void Redraw()
    {
        base.Redraw();
        if (Node == null)
            return;
        bool edits = Node.Get<IMeshEffect>() != null;
        if (edits || paragraph.Effect != null)
            paragraph.Effect = edits ? Edit : null; // also makes the letters anew
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        composed = false;
        Changed();
    }

    void Changed()
    {
        Redraw();
        Layouts.Changed(this);
    }

    void Compose()
    {
        composed = true;
        look = TextStyle.Named(Style);
        if (OwnColour is { } tint && tint.WithAlpha(1) != look.Colour.WithAlpha(1))
        {
            look.Colour = tint;
            look.Foot = null;
        }
        look.Colour = look.Colour.WithAlpha(1);
        if (Size > 0)
        {
            look.OutlineWidth *= Size / look.Size;
            look.ShadowOffset *= Size / look.Size;
            look.SmallestSize = Math.Min(look.SmallestSize, Size);
            look.Size = Size;
        }
        look.Alignment = Align ?? look.Alignment;
        look.Bold = Bold ?? look.Bold;
        look.Wrap = Wrap ?? look.Wrap;
        look.Outline = Outline ?? look.Outline;
        look.OutlineWidth = OutlineWidth ?? look.OutlineWidth;
        look.LineSpacing = Spacing ?? look.LineSpacing;
        look.SmallestSize = Smallest ?? look.SmallestSize;
        look.Plain |= Plain;
        look.Listed = Listed;
    }

    // ---- drawing

    protected override void Build(Mesh mesh) { }

    Vector4 IDrawnItself.BoundsAt(in Matrix4x4 place)
    {
        var edge =
            Vector2.Max(default, Laid.Size - Rect.Size)
            + new Vector2(look.OutlineWidth + 4)
            + Vector2.Abs(look.ShadowOffset);
        return Boxes.Of(place, Rect.Low - edge, Rect.High + edge);
    }

    void IDrawnItself.Draw(Surface surface, in Matrix4x4 place, float opacity)
    {
        if (Text.Length > 0)
            Laid.Draw(surface, Matrix4x4.CreateTranslation(new(Rect.Low, 0)) * place, opacity * Colour.A);
    }

    // Effects see the letters in the node's own space, as those of an image.
    void Edit(List<Corner> letters)
    {
        var low = Rect.Low;
        edited.Clear();
        for (int i = 0; i < letters.Count; i++)
        {
            edited.Corners.Add(letters[i] with { At = letters[i].At + low });
            edited.Triangles.Add(i);
        }
        Change(edited);
        letters.Clear();
        var corners = CollectionsMarshal.AsSpan(edited.Corners);
        foreach (int i in edited.Triangles)
            letters.Add(corners[i] with { At = corners[i].At - low });
    }
}
