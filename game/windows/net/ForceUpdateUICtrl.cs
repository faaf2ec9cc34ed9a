using Engine.Interface;

namespace Kilnheart;

public sealed class ForceUpdateMediator() : MediatorBase("ForceUpdateUIPanel");

/// <summary>Tells that this version is too old to go on. Not even its button closes it.</summary>
public sealed class ForceUpdateUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Sure = null!;
    public ButtonCtrl Button_Sure = null!;

    public override void OnInit() => Button_Sure.onClick = static () => { };

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("title_warning");
        Text_Content.Text = Say("forceupdate_content");
        Text_Sure.Text = Say("恢复战斗确定");
    }
}
