using Engine.Interface;

namespace Kilnheart;

/// <summary>The line that names the player level which the next talent waits for.</summary>
public sealed class CardUILevelLimitCtrl : Component
{
    public void Show(bool shown) => Node.Active = shown;

    public void Init(int level)
    {
        var texts = GameLogic.Hold.Language;
        Get<Label>()!.Text =
            $"{texts.GetLanguageByTID("CardUI_UpgradeLevel1")} {level} {texts.GetLanguageByTID("CardUI_UpgradeLevel2")}";
    }
}
