using Engine.Interface;

namespace Kilnheart;

/// <summary>Fills the label on or below its node with one of the toolkit's texts.</summary>
public sealed class ULanguageItem : Component
{
    public string key = "";

    Label? component;

    public void UpdateText()
    {
        component ??= Node.GetBelow<Label>(inactiveToo: true);
        if (key != "")
            component?.Text = ULanguageManager.GetString(key);
    }

    protected override void FirstFrame() => UpdateText();
}
