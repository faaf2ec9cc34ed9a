/*
 * Sets the text a gap to the right of the icon and fits its own node around both.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>An icon and a text as one centred line.</summary>
public sealed class StageListSkillsCtrl : Component
{
    const float Gap = 5;

    public Node imageRect = null!;
    public Label Text_Value = null!;

    public void Refresh(string value)
    {
        var icon = imageRect.Rect!;
        var text = Text_Value.Node.Rect!;
        Text_Value.Text = value;
        // The preferred width follows the text, so the text is set first.
        text.Width = Text_Value.PreferredWidth;
        text.Place = text.Place with { X = icon.Width + Gap };
        Node.Rect!.Size = new Vector2(icon.Width + Gap + text.Width, icon.Height);
    }
}
