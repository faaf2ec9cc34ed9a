namespace Kilnheart;

public sealed class ProducterMediator() : MediatorBase("ProducterUIPanel");

/// <summary>The credits. The names stand on the panel; LICENCES.md says the same at length.</summary>
public sealed class ProducterUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    public override void OnInit() =>
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Producer);

    public override void OnLanguageChange() { }
}
