using Engine.Interface;

namespace Kilnheart;

/// <summary>A page that is still to come.</summary>
public sealed class MainUIPage3Ctrl : MediatorCtrlBase
{
    public Label Text_Soon = null!;

    public override void OnLanguageChange() => Text_Soon.Text = Say("Main_CommingSoon");
}
