namespace Kilnheart;

/// <summary>The row of the settings that switches the music.</summary>
public sealed class SettingMusicCtrl : Component
{
    public ButtonSwitchCtrl Button_Music = null!;

    public void UpdateLanguage() => Button_Music.SetSwitch(GameLogic.Sound?.GetMusic() == true);

    protected override void Created() =>
        Button_Music.onClick = () => Button_Music.SetSwitch(GameLogic.Sound?.ChangeMusic() == true);
}
