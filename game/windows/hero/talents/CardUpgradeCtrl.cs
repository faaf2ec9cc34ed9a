using Engine.Interface;

namespace Kilnheart;

/// <summary>The price of the next talent, or the player level that it waits for.</summary>
public sealed class CardUpgradeCtrl : Component
{
    public Label Text_UpgradeCount = null!;
    public Label Text_LevelLimit = null!;
    public ButtonGoldCtrl Button_Upgrade = null!;

    public void UpdateUpgrade()
    {
        var save = LocalSave.Instance;
        var texts = GameLogic.Hold.Language;
        Text_UpgradeCount.Text = texts.GetLanguageByTID("CardUI_UpgradeCount", save.Card_GetRandomCount());
        bool canRise = !save.Card_GetAllMax();
        int need = save.Card_GetNeedLevel();
        Text_LevelLimit.Node.Active = canRise && save.GetLevel() < need;
        Text_LevelLimit.Text =
            $"{texts.GetLanguageByTID("CardUI_UpgradeLevel1")} {need} {texts.GetLanguageByTID("CardUI_UpgradeLevel2")}";
        Button_Upgrade.Node.Active = canRise && save.GetLevel() >= need;
        if (Button_Upgrade.Node.Active)
            Button_Upgrade.SetGold(save.Card_GetRandomGold());
    }
}
