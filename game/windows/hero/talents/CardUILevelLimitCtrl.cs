using Engine.Interface;

namespace Kilnheart;

/// <summary>The line that names the player level which the next talent waits for.</summary>
public sealed class CardUILevelLimitCtrl : Component
{
    public void Show(bool shown) => Node.Active = shown;

    public void Init(int level)
    {
        Get<Label>()!.Text = $"{Say("CardUI_UpgradeLevel1")} {level} {Say("CardUI_UpgradeLevel2")}";
    }
}
