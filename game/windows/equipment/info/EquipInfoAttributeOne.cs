/*
 * Lays out one row of text with an optional icon beside it. ShowTitle and ShowLine only choose the
 * rule line, style and colour; both end in Show, which places the parts and fits the row's height
 * to the text.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One row of <see cref="EquipAttrUICtrl"/>. Both ways of filling it return its height.</summary>
public sealed class EquipInfoAttributeOne : Component
{
    const float LeastHeight = 36;
    const float IconRoom = 42;

    static readonly Colour lockedColour = Colour.Parse("#9c92c4");

    public Label Text_Attr = null!;
    public Image Image_Icon = null!;
    public Node Line = null!;

    public float ShowTitle(string text, Colour colour, bool withLine)
    {
        Line.Active = withLine;
        return Show(text, "tab", colour, icon: null);
    }

    public float ShowLine(string text, Sprite? icon, bool isUnlocked)
    {
        Line.Active = false;
        return Show(text, "body", isUnlocked ? Colour.White : lockedColour, icon);
    }

    float Show(string text, string style, Colour colour, Sprite? icon)
    {
        Image_Icon.Node.Active = icon != null;
        Image_Icon.Sprite = icon;
        float iconRoom = icon == null ? 0 : IconRoom;
        // Under "AB" the icon stands at the right edge, at the row's width less its own, and the
        // label yields its 42 units on that side; otherwise both happen at the left.
        bool beginsAtRight = Texts.GetLanguageString() == "AB";
        Image_Icon.Rect.Place = new(beginsAtRight ? Node.Rect!.Width - Image_Icon.Rect.Width : 0, 0);
        if (beginsAtRight)
            Text_Attr.Rect.Fill(right: iconRoom);
        else
            Text_Attr.Rect.Fill(left: iconRoom);
        Text_Attr.Style = style;
        Text_Attr.Colour = colour;
        Text_Attr.Text = text;
        // Measured last, after style and text are set: a text 20 high still gives 36, one 50 high
        // gives 50.
        return Node.Rect!.Height = MathF.Max(LeastHeight, Text_Attr.PreferredHeight);
    }
}
