using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Beside a <see cref="ButtonCtrl"/>: a press shows the plate's pressed picture, and its face sinks with it.</summary>
public sealed class ButtonLip : Component
{
    /// <summary>In layout units.</summary>
    public float Depth = 6;

    Sprite? raised;

    public void Sink()
    {
        var plate = Get<Image>()!;
        if (raised != null || plate.Sprite is not { } sprite)
            return;
        if (!Resources.TryLoad<Sprite>(sprite.Path.Replace("button-", "button-pressed-"), out var pressed))
            return;
        raised = sprite;
        plate.Sprite = pressed;
        MoveFace(-Depth);
    }

    public void Rise()
    {
        if (raised == null)
            return;
        var plate = Get<Image>()!;
        if (plate.Sprite?.Path.Contains("-pressed-") == true) // a window may have given it another colour meanwhile
            plate.Sprite = raised;
        raised = null;
        MoveFace(Depth);
    }

    protected override void Disabled() => Rise();

    void MoveFace(float up)
    {
        foreach (var child in Node.Children)
            child.Rect?.Place += new Vector2(0, up);
    }
}
