namespace Kilnheart;

public sealed class TestNoticeMediator() : MediatorBase("TestNoticeUIPanel");

/// <summary>A word from the makers. Its texts stand on the panel.</summary>
public sealed class TestNoticeUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Sure = null!;

    public override void OnInit() =>
        Button_Sure.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_TestNotice);

    public override void OnLanguageChange() { }
}
