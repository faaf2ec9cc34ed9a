using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Qel.UI;

namespace Kilnheart;

/// <summary>A button that says whether something is on.</summary>
public sealed class ButtonSwitchCtrl : ButtonCtrl
{
    /// <summary>The outline of the text: on, off.</summary>
    public Colour[] colorSelect = [];

    [Optional]
    public Image? Image_Icon;

    [Optional]
    public Label? Text_Value;
    public Sprite? Sprite_Open;
    public Sprite? Sprite_Close;
    public string LanguageTID_Open = "";
    public string LanguageTID_Close = "";

    public void SetSwitch(bool value)
    {
        if (Image_Icon != null)
            Image_Icon.Sprite = value ? Sprite_Open : Sprite_Close;
        if (Text_Value == null)
            return;
        Text_Value.Text = Say(value ? LanguageTID_Open : LanguageTID_Close);
        if (colorSelect.Length > 1 && Text_Value.Get<OutLineQel>() is { } outline)
            outline.effectColor = colorSelect[value ? 0 : 1];
    }
}
