using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

public sealed class OfflineTests : RunPlayer
{
    public OfflineTests() => isOnline = false;

    [Fact]
    public void A_whole_evening_needs_no_network()
    {
        StartNamed(static () => Save.mGuideData.check_diamondbox_first_open());
        PassTime(TimeSpan.FromHours(1));
        Save.UserInfo_SetDiamond(1000);

        int keys = Save.GetKey();
        Tap("Button_Key");
        Tap("Button_Ad");
        Assert.Equal(keys + GameConfig.GetAdKeyCount(), Save.GetKey());
        CloseRewards();

        long gold = Save.GetGold();
        Open(WindowID_AdHarvest);
        Tap("Button_Harvest");
        Assert.True(gold < Save.GetGold());
        if (IsOpen(WindowID_RewardSimple))
            CloseRewards();

        DailyGift.Gold.Take(DailyGift.Gold.Left, updateui: true); // or nobody asks for diamonds
        gold = Save.GetGold();
        WindowUI.ShowGoldBuy(CoinExchangeSource.EEQUIP_UPGRADE, needgold: 500, callback: null);
        game.Play(.6f);
        Tap("Button_Buy");
        Assert.Equal(gold + 500, Save.GetGold());

        Tap("Button_Diamond");
        foreach (var chest in (string[])["Normal", "Large"])
        {
            Facade.Instance.SendNotification(NotifyConst.MainUI.GotoShop, ShopUICtrl.String_ShopOneDiamondBox);
            game.Play(1);
            Tap(Finger.Reachable().Find(button => button.Node.Path.EndsWith($"{chest}/Button_Get")));
            Assert.True(IsOpen(WindowID_BoxOpenSingle));
            TapWhenThere("Button_Close");
        }

        Tap(TabOf(MainPage.Battle));
        EnterRun();
        int spins = Save.BattleAd_Get();
        Open(WindowID_GameTurnTable);
        Tap("Button_Start");
        TapWhenThere("Button_Ad");
        WaitUntilClosed(WindowID_GameTurnTable);
        Assert.Equal(spins - 1, Save.BattleAd_Get());
    }
}
