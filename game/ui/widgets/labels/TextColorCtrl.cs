/*
 * Makes three stacked labels act as one caption: text gives them the same string, and FontSize the
 * same size plus offsets for the lower two. Created copies the colour fields to the labels and to
 * those gradient and outline components that they carry, so a colour field set after that no
 * longer reaches them.
 */
using Engine.Drawing;
using Engine.Interface;
using Qel.UI;

namespace Kilnheart;

/// <summary>
/// A caption of three texts that lie above each other: the children "Text_Top", "Text_Middle" and "Text_Shadow".
/// </summary>
public sealed class TextColorCtrl : Component
{
    public Label Text_Top = null!;
    public Label Text_Middle = null!;
    public Label Text_Shadow = null!;
    public Colour topColor1 = Colour.Parse("#f2fce3");
    public Colour topColor2 = Colour.Parse("#a3e167");
    public Colour topoutlineColor = Colour.Black;
    public Colour middleColor = Colour.Parse("#56733b");
    public Colour middleoutlineColor = Colour.Black;
    public Colour shadowColor = Colour.Parse("#6f6f6f");

    /// <summary>
    /// Stays empty until text is set; a string that the labels already hold is not read back.
    /// </summary>
    string mText = "";
    /// <summary>
    /// Below 0 means not known yet: the getter then takes the top label's size and keeps it,
    /// without moving the layers.
    /// </summary>
    int mFontSize = -1;

    public string text
    {
        get => mText;
        set => mText = Text_Top.Text = Text_Middle.Text = Text_Shadow.Text = value;
    }

    /// <summary>The lower layers stand off in proportion to it.</summary>
    public int FontSize
    {
        get => mFontSize < 0 ? mFontSize = (int)Text_Top.Look.Size : mFontSize;
        set
        {
            mFontSize = value;
            Text_Top.Size = Text_Middle.Size = Text_Shadow.Size = value;
            // Size 25 gives -2.5 and -5; the float divisor keeps the half that whole numbers would
            // drop.
            Text_Middle.Rect.Place = new(0, -value / 10f);
            Text_Shadow.Rect.Place = new(0, -value / 5f);
        }
    }

    protected override void Created()
    {
        if (Text_Top.Get<TextColorQel>() is { } gradient)
        {
            gradient.topColor = topColor1;
            gradient.bottomColor = topColor2;
        }
        if (Text_Top.Get<OutLineQel>() is { } top)
            top.effectColor = topoutlineColor;
        if (Text_Middle.Get<OutLineQel>() is { } middle)
            middle.effectColor = middleoutlineColor;
        Text_Shadow.Colour = shadowColor;
    }
}
