namespace Kilnheart;

/// <summary>The row of the settings that opens the credits.</summary>
public sealed class SettingProducterCtrl : Component
{
    public ButtonCtrl Button_Producter = null!;

    protected override void Created() =>
        Button_Producter.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_Producer);
}
