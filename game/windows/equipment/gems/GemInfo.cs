using Engine.Interface;

namespace Kilnheart;

/// <summary>A gem with its name, what it gives, and one button: to set it, or to take it out.</summary>
public sealed class GemInfo : Component
{
    public GemOneCtrl Gem = null!;
    public Label txt_Name = null!;
    public Label txt_attr = null!;
    public ButtonCtrl Button_Gem = null!;
    public Label Text_Button = null!;

    /// <summary>The id of the button's text.</summary>
    public string Caption = "";
    public Action<GemInfo>? OnClickButton;

    public void Init(LocalSave.GemOne gem)
    {
        Gem.Init(gem);
        Gem.SetButtonEnable(false);
        txt_Name.Text = $"{gem.StageString} {gem.NameOnlyString}";
        txt_attr.Text = gem.AttriBution;
        Text_Button.Text = Say(Caption);
    }

    protected override void Created() => Button_Gem.onClick = () => OnClickButton?.Invoke(this);
}

public sealed class GemInfinity : InfinityBase<GemInfo>;
