using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// The root of a page: everything below it is drawn above the world, later siblings above earlier ones. One unit is one
/// layout unit, counted from the lower left corner of the screen. A canvas below another one can rise out of its place.
/// </summary>
public sealed class Canvas : InheritedSetting
{
    internal static readonly List<Canvas> Roots = [];
    static Vector2 fitted;

    public const float Width = 720;

    /// <summary>In layout units: always 720 wide, as high as the window's shape wants it.</summary>
    public static Vector2 Screen => Picture.Layout;

    /// <summary>Higher ones lie above lower ones. Below another canvas it counts only if Apart is set.</summary>
    [Stored]
    public int Order { get; set; }

    /// <summary>Taken out of its parent's place and sorted by its own order.</summary>
    [Stored]
    public bool Apart { get; set; }

    bool IsRoot => Node.Parent?.GetAbove<Canvas>() == null;

    protected internal override void Created()
    {
        if (IsRoot)
            Fit();
    }

    protected internal override void Enabled()
    {
        if (IsRoot)
            Roots.Add(this);
        Picture.ArrangeInterface = PagePainter.Arrange;
        Picture.Interface = PagePainter.Send;
    }

    protected internal override void Disabled() => Roots.Remove(this);

    void Fit()
    {
        Node.MakeRect().Size = Screen;
        Node.LocalPosition = new(Screen / 2, 0);
    }

    internal static void FitAll()
    {
        if (fitted == Screen)
            return;
        fitted = Screen;
        foreach (var root in Roots)
            root.Fit();
    }

    internal override void Join(DisplayList shown, ref Inherited above)
    {
        if (!Apart || IsRoot)
            return;
        above.Clip = 0; // it leaves the masks around it too
        shown.Open(Order);
    }
}

/// <summary>One opacity, and one answer to touches, for a node and all beneath it.</summary>
public sealed class Group : InheritedSetting
{
    [Stored]
    public float Opacity { get; set; } = 1;

    /// <summary>No: nothing beneath takes touches.</summary>
    [Stored]
    public bool TakesHits { get; set; } = true;

    internal override void Join(DisplayList shown, ref Inherited above)
    {
        above.Opacity *= Math.Clamp(Opacity, 0, 1);
        above.TakesHits &= TakesHits;
    }
}

/// <summary>Shows what lies beneath its node only inside the node's rectangle, which must not be turned.</summary>
public sealed class Mask : InheritedSetting
{
    /// <summary>Room that is cut off or, below 0, added: left, bottom, right, top.</summary>
    [Stored]
    public Vector4 Padding { get; set; }

    internal override void Join(DisplayList shown, ref Inherited above)
    {
        var rect = Node.MakeRect();
        var box = Boxes.Of(
            Node.ToWorld,
            rect.Low + new Vector2(Padding.X, Padding.Y),
            rect.High - new Vector2(Padding.Z, Padding.W)
        );
        above.Clip = shown.Clip(above.Clip, box);
    }
}
