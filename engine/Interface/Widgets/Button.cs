using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Pressed, released, clicked. While it is held it shows its pressed plate, and its face sinks onto the lower lip.
/// </summary>
public sealed class Button : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    Sprite? plate;
    bool held;
    bool over;
    bool sunk;

    public Action? Clicked;

    /// <summary>What it shows while pressed; none: it keeps its plate.</summary>
    [Stored]
    public Sprite? Pressed { get; set; }

    /// <summary>The child that sinks, with everything on it.</summary>
    [Stored]
    public Node? Face { get; set; }

    [Stored]
    public float Depth { get; set; } = 8;

    public void PointerEnter(PointerEvent e)
    {
        over = true;
        Show();
    }

    public void PointerExit(PointerEvent e)
    {
        over = false;
        Show();
    }

    public void PointerDown(PointerEvent e)
    {
        held = true;
        Show();
    }

    public void PointerUp(PointerEvent e)
    {
        held = false;
        Show();
    }

    public void PointerClick(PointerEvent e) => Clicked?.Invoke();

    protected internal override void Disabled()
    {
        held = over = false;
        Show();
    }

    void Show()
    {
        bool down = held && over;
        if (down == sunk)
            return;
        sunk = down;
        if (Face is { Rect: { } face })
            face.Place += new Vector2(0, down ? -Depth : Depth);
        if (Pressed == null || Get<Image>() is not { } image)
            return;
        if (down)
            plate = image.Sprite;
        image.Sprite = down ? Pressed : plate;
    }
}
