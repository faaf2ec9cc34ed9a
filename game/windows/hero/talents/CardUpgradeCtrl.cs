/*
 * Redraws the talent price area from the save, choosing between a buy button and a level notice;
 * nothing here listens for changes, so UpdateUpgrade must be called again after them.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The price of the next talent, or the player level that it waits for.</summary>
public sealed class CardUpgradeCtrl : Component
{
    public Label Text_UpgradeCount = null!;
    public CardUILevelLimitCtrl mLevelLimitCtrl = null!;
    public ButtonGoldCtrl Button_Upgrade = null!;

    public void UpdateUpgrade()
    {
        var save = LocalSave.Instance;
        Text_UpgradeCount.Text = Say("CardUI_UpgradeCount", save.Card_GetRandomCount());
        bool canRise = !save.Card_GetAllMax();
        int need = save.Card_GetNeedLevel();
        // At most one of the two shows: the notice below the needed level, the button from that
        // level on, and neither once all talents are at their maximum.
        mLevelLimitCtrl.Show(canRise && save.GetLevel() < need);
        mLevelLimitCtrl.Init(need);
        Button_Upgrade.Node.Active = canRise && save.GetLevel() >= need;
        if (Button_Upgrade.Node.Active)
            Button_Upgrade.SetGold(save.Card_GetRandomGold());
    }
}
