using static Kilnheart.NotifyConst;

namespace Kilnheart;

/// <summary>The home screen between runs. What it hears, its pages hear too.</summary>
public sealed class MainModuleMediator() : MediatorBase("MainUIPanel")
{
    protected override bool Fades => false;

    protected override List<string> OnListNotificationInterests() =>
        [
            MainUI.GetGold,
            MainUI.UpdateExp,
            MainUI.GotoShop,
            MainUI.GotoMainMap,
            MainUI.GotoMernary,
            MainUI.GotoCamp,
            MainUI.GotoHangUp,
            MainUI.MernaryUpdate,
            MainUI.RoleUpdate,
            MainUI.MailUpdate,
            MainUI.LayerUpdate,
            MainUI.TimeBoxUpdate,
            MainUI.ShopRedCountUpdate,
            MainUI.EquipRedCountUpdate,
            MainUI.CardRedCountUpdate,
            MainUI.UpdatePage,
            MainUI.HarvestUpdate,
            ShopUI.UpdateUI,
            CampUI.TalkUpdate,
            CampUI.ReputationChange,
            ShopUI.GiftChange,
            MainUI.UpdateCamp,
        ];
}
