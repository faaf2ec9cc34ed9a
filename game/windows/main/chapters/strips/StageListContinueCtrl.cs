using Engine.Interface;

namespace Kilnheart;

/// <summary>The words on the card after the last chapter.</summary>
public sealed class StageListContinueCtrl : Component
{
    public Label Text_Content = null!;

    public void OnLanguageChange() => Text_Content.Text = Say("Main_CommingSoon");
}
