/*
 * Shows one language as a row, marks it when it is the current one, and hands a click to whoever
 * set OnClickButton.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>One language, by its own name.</summary>
public sealed class LanguageOneCtrl : Component
{
    public ButtonCtrl Button_Language = null!;
    public Label Text_Language = null!;

    /// <summary>Shown while it is the one chosen.</summary>
    public Node fg = null!;
    public Action<LanguageOneCtrl>? OnClickButton;
    public string mLanguage { get; private set; } = "";

    protected override void Created() => Button_Language.onClick = () => OnClickButton?.Invoke(this);

    /// <summary>
    /// The code must be a key of languagedic, or the lookup throws.
    /// </summary>
    public void Init(string code)
    {
        mLanguage = code;
        Text_Language.Text = LanguageManager.languagedic[code];
        fg.Active = code == Texts.GetLanguageString();
    }
}
