namespace Kilnheart;

/// <summary>The row of the settings that switches the effects.</summary>
public sealed class SettingSoundCtrl : Component
{
    public ButtonSwitchCtrl Button_Sound = null!;

    public void UpdateLanguage() => Button_Sound.SetSwitch(GameLogic.Sound?.GetSound() == true);

    protected override void Created() =>
        Button_Sound.onClick = () => Button_Sound.SetSwitch(GameLogic.Sound?.ChangeSound() == true);
}
