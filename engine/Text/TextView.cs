using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Text;

/// <summary>
/// A text that stands in the world, sorted like a picture there. It is as large as on a page when the battle is seen as
/// usual.
/// </summary>
public sealed class TextView : Painter
{
    readonly Paragraph paragraph = new();

    [Stored]
    public string Text
    {
        get;
        set => field = value ?? "";
    } = "";

    [Stored]
    public string Style { get; set; } = "number";

    /// <summary>0: the style's.</summary>
    [Stored]
    public float Size { get; set; }

    /// <summary>None: the style's.</summary>
    [Stored]
    public Colour? Colour { get; set; }

    [Stored]
    public Pose Pose { get; set; } = Pose.Facing;

    /// <summary>In layout units, when the battle is seen as usual.</summary>
    public float Width
    {
        get
        {
            LayOut();
            return paragraph.PreferredWidth;
        }
    }

    protected internal override void Paint(Surface surface, in View view)
    {
        if (Text.Length == 0)
            return;
        LayOut();
        var place = Matrix4x4.CreateScale(1 / SpriteView.LayoutPerUnit) * Pose.Place(Node, view);
        paragraph.Draw(surface, place, 1, view.PixelsPerUnit * new Vector3(place.M11, place.M12, place.M13).Length());
    }

    void LayOut()
    {
        var style = TextStyle.Named(Style);
        if (Size > 0)
            style = style.Scaled(Size / style.Size);
        if (Colour is { } colour)
            style = style with { Colour = colour, Foot = null };
        paragraph.Set(Text, style);
    }
}
