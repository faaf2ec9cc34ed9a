namespace Kilnheart;

/// <summary>Windows, tips and the mask of the tutorials.</summary>
public sealed class WidgetMessages : Component
{
    public ButtonCtrl Button_Ask = null!;
    public ButtonCtrl Button_Tell = null!;
    public ButtonCtrl Button_Language = null!;
    public ButtonCtrl Button_Tip = null!;
    public ButtonCtrl Button_Skill = null!;
    public ButtonCtrl Button_Guide = null!;
    public ButtonCtrl Button_Lock = null!;
    public HighLightMask Mask = null!;
    public TapToCloseCtrl Hint = null!;

    protected override void Created()
    {
        Button_Ask.onClick = static () => WindowExample.Open(WindowID.WindowID_PopWindow);
        Button_Tell.onClick = static () => WindowExample.Open(WindowID.WindowID_PopWindowOne);
        Button_Language.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_Language);
        Button_Tip.onClick = static () => TipsUIManager.Instance.Show(ETips.Tips_GoldNotEnough);
        Button_Skill.onClick = static () => TipsManager.Instance.ShowSkill(1000012);
        Button_Lock.onClick = LockForASecond;
        Button_Guide.onClick = () =>
        {
            Mask.Node.Active = !Mask.Node.Active;
            if (Mask.Node.Active)
                Mask.SetTarget(Button_Guide.Node);
        };
        Hint.OnClose = static () => TipsUIManager.Instance.Show(ETips.Tips_BlackShopBuy);
    }

    static void LockForASecond()
    {
        WindowUI.ShowMask(true);
        Tweens.Sequence().Unscaled().Wait(1).Call(static () => WindowUI.ShowMask(false));
    }
}
