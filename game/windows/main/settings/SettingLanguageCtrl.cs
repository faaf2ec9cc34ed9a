using Engine.App;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The row of the settings that opens the choice of languages.</summary>
public sealed class SettingLanguageCtrl : Component
{
    const string Indonesian = "ID";

    public ButtonCtrl Button_Language = null!;
    public Label Text_Language = null!;

    /// <summary>
    /// Codes of the languages that the player may choose. Indonesian is only offered where the game begins with it: who has
    /// tried another language must find the way back.
    /// </summary>
    public static List<string> GetLanguageList() =>
        [
            .. LanguageManager.languagedic.Keys.Where(static code =>
                code != Indonesian || LanguageManager.CodeOf(Device.Language) == Indonesian
            ),
        ];

    public void UpdateLanguage()
    {
        var names = LanguageManager.languagedic;
        Text_Language.Text = names.TryGetValue(Texts.GetLanguageString(), out var name) ? name : names["EN"];
    }

    protected override void Created() =>
        Button_Language.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_Language);
}
