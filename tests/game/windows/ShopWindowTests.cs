using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Kilnheart;
using Qel.Util;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>The shop, its chests and every other window that takes diamonds.</summary>
public sealed class ShopWindowTests : MenuPlayer
{
    /// <summary>A player whose chests have been opened up, and who has used their free opens unless told otherwise.</summary>
    void EnterShop(long diamonds = 0, bool withFreeOpens = false)
    {
        ChangeRows(SetChestPrices);
        StartNamed(() =>
        {
            Save.CheckTime();
            Save.UserInfo_SetDiamond(diamonds);
            Save.mGuideData.check_diamondbox_first_open();
            if (withFreeOpens)
                return;
            Save.UsserInfo_SetTimeBoxCount(DiamondChest.Normal.Type, 0);
            Save.UsserInfo_SetTimeBoxCount(DiamondChest.Large.Type, 0);
            Save.GetTimeBoxData()!.list[DiamondChest.Large.Type].extraAdCount = 0;
        });
        Tap("Button_Diamond");
        ScrollTo(ShopUICtrl.String_ShopOneDiamondBox);
    }

    static void SetChestPrices(LocalModelManager tables)
    {
        foreach (var chest in tables.Box_SilverNormalBox.GetAllBeans())
        {
            chest.Price1 = [40, 40, 36];
            chest.Price2 = [360];
        }
        foreach (var chest in tables.Box_SilverBox.GetAllBeans())
        {
            chest.Price1 = [250];
            chest.Price10 = 2250;
        }
    }

    void ScrollTo(string section)
    {
        Facade.Instance.SendNotification(NotifyConst.MainUI.GotoShop, section);
        game.Play(1);
    }

    static ButtonCtrl? Button(string pathEnd) => Finger.Reachable().Find(button => button.Node.Path.EndsWith(pathEnd));

    static BoxOpenSingleProxy.Transfer LastChest =>
        (BoxOpenSingleProxy.Transfer)Facade.Instance.RetrieveProxy(nameof(BoxOpenSingleProxy))!.Data!;

    /// <summary>Equipment, scrolls and gems, each counted singly.</summary>
    static int Belongings => Save.mEquip.list.Values.Sum(static piece => piece.Count) + Save.GetHaveGems(true).Count;

    static int BelongingsIn(List<Drop_DropModel.DropData> drops) =>
        drops.Where(static drop => drop.type != PropType.eCamp).Sum(static drop => drop.count);

    void WatchChest()
    {
        Assert.True(game.PlayUntil(static () => Finger.Find("Button_Retry") != null, seconds: 8));
        game.Play(.3f);
        Assert.Empty(WindowFindings.Of(WindowUI.PanelOf(WindowID_BoxOpenSingle)!));
    }

    void OpenAndClose(string button)
    {
        Tap(Button(button), button);
        WatchChest();
        Tap("Button_Close");
    }

    [Theory]
    [InlineData("Normal/Button_Get", 40, 1)]
    [InlineData("Normal/Button_Sure", 360, 10)]
    [InlineData("Large/Button_Get", 250, 1)]
    [InlineData("Large/Button_Sure", 2250, 10)]
    public void A_chest_takes_its_price_once_and_only_from_who_has_it(string button, int price, int prizes)
    {
        EnterShop(price - 1);
        int belongings = Belongings;
        Tap(Button(button));
        Assert.False(IsOpen(WindowID_BoxOpenSingle));
        Assert.True(IsOpen(WindowID_DiamondLacked));
        Assert.Contains(Wording.Say(nameof(ETips.Tips_DiamondNotEnough)), Tips());
        Assert.Equal(price - 1, Save.GetDiamond());
        Assert.Equal(belongings, Belongings);
        Tap("Button_Close");

        Save.UserInfo_SetDiamond(price * 2);
        ScrollTo(ShopUICtrl.String_ShopOneDiamondBox);
        DoubleTap(Button(button));
        Assert.Equal(price, Save.GetDiamond());
        Assert.Equal(prizes, LastChest.data.Count);
        Assert.Equal(belongings + BelongingsIn(LastChest.data), Belongings);

        WatchChest();
        Tap("Button_Retry");
        Assert.Equal(0, Save.GetDiamond());
        WatchChest();
        var last = LastChest.data;
        Tap("Button_Retry");
        Assert.Same(last, LastChest.data);
    }

    [Fact]
    public void One_more_comes_down_the_prices_and_the_shop_begins_again()
    {
        EnterShop(1000);
        Tap(Button("Normal/Button_Get"));
        foreach (int left in (int[])[920, 884, 848])
        {
            WatchChest();
            DoubleTap(Button("Button_Retry"));
            Assert.Equal(left, Save.GetDiamond());
        }
        WatchChest();
        Tap("Button_Close");
        Tap(Button("Normal/Button_Get"));
        Assert.Equal(808, Save.GetDiamond());
    }

    [Fact]
    public void One_more_is_free_once_midnight_has_passed()
    {
        EnterShop(1000);
        Tap(Button("Large/Button_Get"));
        WatchChest();
        var price = Shown<BoxOpenSingleRetryCtrl>().Button_Retry.mGoldCtrl.Node;
        Assert.True(price.Active);
        PassTime(TimeSpan.FromDays(1));
        Assert.False(price.Active);
        Tap("Button_Retry");
        Assert.Equal(750, Save.GetDiamond());
    }

    [Fact]
    public void The_daily_opening_goes_first_then_the_banked_one_then_credits_then_diamonds()
    {
        EnterShop(3000, withFreeOpens: true);
        var chest = DiamondChest.Large;
        Save.Modify_DiamondExtraCount(chest.Type, 11);
        (string Button, int Daily, int Banked, int Credits, long Diamonds)[] steps =
        [
            ("Large/Button_Get", 0, 1, 11, 3000),
            ("Large/Button_Get", 0, 0, 11, 3000),
            ("Large/Button_Get", 0, 0, 10, 3000),
            ("Large/Button_Sure", 0, 0, 0, 3000),
            ("Large/Button_Get", 0, 0, 0, 2750),
        ];
        foreach (var step in steps)
        {
            OpenAndClose(step.Button);
            Assert.Equal(step, (step.Button, chest.DailyOpens, chest.BankedOpens, chest.Credits, Save.GetDiamond()));
        }

        Save.Modify_DiamondExtraCount(chest.Type, 9);
        OpenAndClose("Large/Button_Sure");
        Assert.Equal(9, chest.Credits);
        Assert.Equal(500, Save.GetDiamond());
    }

    [Fact]
    public void Of_a_days_free_small_chests_the_second_and_the_fourth_want_a_video()
    {
        EnterShop();
        List<bool> wantsVideo = [];
        for (int chest = 0; chest < 5; chest++)
        {
            Save.SetNormalTimeBoxCount(1);
            wantsVideo.Add(ChestPurchase.IsVideoNext(DiamondChest.Normal));
            OpenAndClose("Normal/Button_Get");
        }
        Assert.Equal([false, true, false, true, false], wantsVideo);
    }

    [Fact]
    public void A_kill_during_the_reveal_keeps_both_the_price_and_the_prizes()
    {
        EnterShop(3000);
        int belongings = Belongings;
        Finger.Tap(Button("Large/Button_Sure"));
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID_BoxOpenSingle)));
        int won = BelongingsIn(LastChest.data);
        LocalSave.Kill();
        Save.InitData();
        Assert.Equal(750, Save.GetDiamond());
        Assert.Equal(belongings + won, Belongings);
    }

    [Fact]
    public void A_month_of_visits_brings_each_free_chest_on_its_day()
    {
        EnterShop(withFreeOpens: true);
        void Take(string button)
        {
            Tap(Button(button), button);
            WindowUI.CloseWindow(WindowID_BoxOpenSingle);
            game.Play(.2f);
        }
        int normal = 0;
        int large = 0;
        for (int day = 0; day < 31; day++)
        {
            for (; DiamondChest.Normal.BankedOpens > 0; normal++)
                Take("Normal/Button_Get");
            for (; DiamondChest.Large.BankedOpens + DiamondChest.Large.DailyOpens > 0; large++)
                Take("Large/Button_Get");

            PassTime(TimeSpan.FromHours(13));
            Assert.Equal(0, DiamondChest.Large.DailyOpens);
            PassTime(TimeSpan.FromHours(2)); // past midnight
            Assert.Equal(1, DiamondChest.Large.DailyOpens);
            PassTime(TimeSpan.FromHours(5)); // 05:00 means nothing to chests
            Assert.Equal(0, DiamondChest.Normal.BankedOpens);
            PassTime(TimeSpan.FromHours(4));
        }
        Assert.Equal(31, normal);
        Assert.Equal(31 + 11, large);
        Assert.Equal(0, Save.GetDiamond());

        PassTime(TimeSpan.FromDays(400));
        Assert.Equal(1, DiamondChest.Normal.BankedOpens);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void Ten_thousand_chests_give_what_the_preview_promises(int chapter)
    {
        const int Rolls = 10000;
        EnterShop();
        SamplePlayer.OpenChapter(chapter);
        Tap("Button_Title");
        var preview = Shown<BoxDetailUICtrl>();
        foreach (var chest in (DiamondChest[])[DiamondChest.Normal, DiamondChest.Large])
        {
            var rows = (chest.IsLarge ? preview.LargeRows : preview.NormalRows).GetAllBelow<ChestOddsRow>();
            foreach (var way in (DiamondChest[])[chest, chest.Ten])
            {
                var counts = Enumerable
                    .Range(0, Rolls / way.CreditCost)
                    .SelectMany(_ => way.Roll())
                    .CountBy(ChestOdds.Kind.Of)
                    .ToDictionary();
                Assert.Equal(Rolls, counts.Values.Sum());
                Assert.Equal(counts.Count, rows.Count);
                foreach (var (row, odds) in rows.Zip(ChestOdds.Of(chest)))
                {
                    double promised = double.Parse(row.Text_Chance.Text.TrimEnd('%')) / 100 * Rolls;
                    double slack = 4 * Math.Sqrt(promised);
                    Assert.InRange(counts[odds.Group], promised - slack, promised + slack);
                }
            }
        }
    }

    [Fact]
    public void A_list_that_is_built_anew_begins_at_its_top()
    {
        EnterShop();
        ScrollTo(ShopUICtrl.String_ShopOneGold);
        var list = Shown<ShopUICtrl>().Content.Rect!;
        Assert.NotEqual(0, list.Place.Y);
        Facade.Instance.SendNotification(NotifyConst.ShopUI.UpdateUI);
        game.Play(.5f);
        Assert.Equal(0, list.Place.Y);
    }

    [Fact]
    public void A_pack_of_gold_is_confirmed_and_paid_once()
    {
        ChangeRows("Shop_Shop", "ID  Price\n101  120");
        EnterShop(39);
        long gold = Save.GetGold();
        foreach (var (diamonds, left, packs) in ((int, int, int)[])[(119, 119, 0), (240, 120, 1), (120, 0, 2)])
        {
            Save.UserInfo_SetDiamond(diamonds);
            ScrollTo(ShopUICtrl.String_ShopOneGold);
            Tap(Button("Pack0/Button_Get"));
            DoubleTap(Button("Button_Sure"));
            Assert.Equal(left, Save.GetDiamond());
            Assert.Equal(gold + packs * new GoldPack(0).Gold, Save.GetGold());
            Assert.Equal(Save.GetGold(), Save.GetUserInfo().Show_Gold);
            Tap("Button_Close");
        }
        Start();
        Assert.Equal(0, Save.GetDiamond());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_click_on_a_pack_of_gold_does_not_confirm_it(bool inWindow)
    {
        const int Plenty = 10_000;
        EnterShop(Plenty);
        ScrollTo(ShopUICtrl.String_ShopOneGold);
        if (inWindow)
            WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eGold);
        game.Play(1);
        var packs = Finger.Reachable().FindAll(static button => button.Node.Path.Contains("/Pack"));
        Assert.Equal(3, packs.Count);
        foreach (var pack in packs)
        foreach (var share in (Vector2[])[new(.5f, .02f), new(.95f, .5f), new(.5f, .98f)])
        {
            var rect = pack.Node.MakeRect();
            var spot = pack.Node.ToWorldPoint(new Vector3(rect.Low + share * rect.Size, 0)).AsVector2();
            Controls.Tap(spot);
            game.Play(.7f);
            Assert.True(IsOpen(WindowID_BuyGoldSure));
            Controls.Tap(spot);
            game.Play(.7f);
            Assert.Equal(Plenty, Save.GetDiamond());
            WindowUI.CloseWindow(WindowID_BuyGoldSure);
            game.Play(.7f);
        }
    }

    [Theory]
    [InlineData("freeDiamond/btn_Ads", 15, 0)]
    [InlineData("goldCoin/btn_Ads", 0, 3000)]
    public void Free_currency_comes_five_times_and_again_on_the_next_day(string button, int diamonds, int gold)
    {
        EnterShop();
        long before = Save.GetGold();
        void TakeAll()
        {
            ScrollTo(ShopUICtrl.String_ShopOneGold);
            for (int i = 0; i < 6; i++)
            {
                DoubleTap(Button(button));
                if (IsOpen(WindowID_RewardSimple))
                    CloseRewards();
            }
        }
        foreach (var (hours, taken) in ((int, int)[])[(0, 5), (13, 5), (1, 10)])
        {
            PassTime(TimeSpan.FromHours(hours));
            TakeAll();
            Assert.Equal(taken * diamonds, Save.GetDiamond());
            Assert.Equal(before + taken * gold, Save.GetGold());
        }
    }

    [Fact]
    public void Who_is_short_gets_a_hundred_diamonds_a_day()
    {
        EnterShop();
        Tap(Button("Large/Button_Get"));
        for (int i = 0; i < 5; i++)
        {
            DoubleTap("Button_Get");
            CloseRewards();
        }
        Tap("Button_Get");
        Assert.Equal(100, Save.GetDiamond());
        Assert.Equal(100, Save.GetShowDiamond());
        Tap("Button_Close");

        ScrollTo(ShopUICtrl.String_ShopOneDiamondBox);
        Tap(Button("Large/Button_Get"));
        Assert.False(IsOpen(WindowID_DiamondLacked));
        PassTime(TimeSpan.FromHours(15));
        Assert.True(DiamondLackedUICtrl.HasOffer);
    }

    [Fact]
    public void Energy_is_paid_once_and_may_pass_the_cap()
    {
        long price = GameConfig.GetKeyBuyDiamond();
        EnterShop(price - 1);
        int keys = Save.GetKey();
        OfferNoVideos();
        Tap("Button_Key");
        Tap("Button_Buy");
        Assert.Equal(keys, Save.GetKey());
        Tap("Button_Close");

        foreach (long left in (long[])[price, 0])
        {
            Save.UserInfo_SetDiamond(left + price);
            Tap("Button_Key");
            DoubleTap("Button_Buy");
            Assert.Equal(left, Save.GetDiamond());
            Assert.Equal(keys += GameConfig.GetMaxKeyCount(), Save.GetKey());
            CloseRewards();
        }

        ServerDataControl.instance.openAD = 1;
        for (int i = 0; i < 5; i++)
        {
            Tap("Button_Key");
            Assert.Null(Finger.Find("Button_Buy"));
            var window = Shown<KeyBuyUICtrl>();
            DoubleTap("Button_Ad");
            window.onReward(AdsRequestHelper.getRewardedAdapter(), ""); // as the ad layer would tell of the same video
            Assert.Equal(keys += GameConfig.GetAdKeyCount(), Save.GetKey());
            CloseRewards();
        }
        Tap("Button_Key");
        Assert.Null(Finger.Find("Button_Ad"));
    }

    [Fact]
    public void Missing_gold_is_traded_once_and_the_asker_is_called_back()
    {
        const int Missing = 2350;
        EnterShop();
        OfferNoVideos();
        long price = Formula.GetNeedDiamond(Missing);
        long gold = Save.GetGold();
        var paid = new List<int>();
        Save.UserInfo_SetDiamond(price - 1);
        WindowUI.ShowGoldBuy(CoinExchangeSource.EEQUIP_UPGRADE, Missing, paid.Add);
        game.Play(.6f);
        Tap("Button_Buy");
        Assert.Empty(paid);

        Save.UserInfo_SetDiamond(price);
        DoubleTap("Button_Buy");
        Assert.Equal([(int)price], paid);
        Assert.Equal(0, Save.GetDiamond());
        Assert.Equal(gold + Missing, Save.GetGold());
        Assert.False(IsOpen(WindowID_GoldBuy));
    }

    [Fact]
    public void Missing_gold_comes_from_the_gifts_of_the_day_before_it_costs_diamonds()
    {
        const int LeftOver = 1000;
        var gift = DailyGift.Gold;
        EnterShop();
        long gold = Save.GetGold();
        long diamonds = Save.GetDiamond();
        var paid = new List<int>();
        WindowUI.ShowGoldBuy(CoinExchangeSource.EEQUIP_UPGRADE, gift.Amount + 1, paid.Add);
        Assert.Null(Finger.Find("Button_Buy"));
        Tap("Button_Free");
        Assert.Equal([0], paid);
        Assert.Equal(gold + 2 * gift.Amount, Save.GetGold());

        int left = gift.Left;
        WindowUI.ShowGoldBuy(CoinExchangeSource.EEQUIP_UPGRADE, left * gift.Amount + LeftOver, paid.Add);
        Tap("Button_Free");
        Assert.Equal(0, gift.Left);
        Assert.Equal(diamonds, Save.GetDiamond());
        Save.UserInfo_SetDiamond(diamonds + Formula.GetNeedDiamond(LeftOver));
        Tap("Button_Buy");
        Assert.Equal(2, paid.Count);
        Assert.Equal(diamonds, Save.GetDiamond());
        Assert.Equal(gold + (2 + left) * gift.Amount + LeftOver, Save.GetGold());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 100)]
    public void A_code_pays_once_and_only_where_codes_are_allowed(int iscode, int diamonds)
    {
        EnterShop();
        ServerDataControl.instance.iscode = iscode;
        try
        {
            Open(WindowID_ExChangeUI);
            Tap("Button_Exchange");
            Assert.True(IsOpen(WindowID_ExChangeUI));
            Controls.Type("1_2_100");
            game.Play(.2f);
            DoubleTap("Button_Exchange");
            Assert.Equal(diamonds, Save.GetDiamond());
        }
        finally
        {
            ServerDataControl.instance.iscode = 0;
        }
    }

    [Theory]
    [InlineData(WindowID_BoxOpen)]
    [InlineData(WindowID_RewardShow)]
    public void Rewards_are_revealed_in_their_order_however_fast_one_taps(WindowID window)
    {
        StartNamed();
        game.ExpectError("proxy is null");
        Open(window);
        Assert.False(IsOpen(window));

        WindowExample.Open(window);
        foreach (var (taps, reward) in RewardShowExample.Rewards.Index())
        {
            Assert.True(game.PlayUntil(static () => IsOpen(WindowID_BoxOpenOne), seconds: 3));
            var shown = Facade.Instance.RetrieveProxy(nameof(BoxOpenOneProxy))!;
            Assert.True(reward.Equals((Drop_DropModel.DropData)shown.Data!));
            for (int i = 0; i < taps % 3; i++)
                Shown<BoxOpenOneUICtrl>().Button_Close.onClick!();
            Assert.True(
                game.PlayUntil(
                    () =>
                        !IsOpen(WindowID_BoxOpenOne) || Facade.Instance.RetrieveProxy(nameof(BoxOpenOneProxy)) != shown,
                    seconds: 4
                )
            );
        }
        game.Play(2);
        Assert.Equal(RewardShowExample.Rewards.Count, World.GetAll<BoxOpenGetOne>().Count);
        Assert.Empty(WindowFindings.Of(WindowUI.PanelOf(window)!));
        Tap("mButtonClose");
        Assert.False(IsOpen(window));
    }

    [Fact]
    public void Every_prize_fits_its_reveal_in_every_language()
    {
        EnterShop();
        SamplePlayer.OpenChapter(7);
        var things = ChestOdds
            .Of(DiamondChest.Large)
            .Concat(ChestOdds.Of(DiamondChest.Normal))
            .SelectMany(static odds => odds.Things)
            .ToList();
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold.Language.ChangeLanguage(language);
            var longest = things
                .OrderByDescending(static drop => new Prize(drop).Name.Length)
                .DistinctBy(static drop => new Prize(drop).Name)
                .ToList();
            foreach (var chest in (DiamondChest[])[DiamondChest.Normal, DiamondChest.Large.Ten])
            {
                BoxOpenSingleUICtrl.Show(
                    new()
                    {
                        boxtype = chest.Type,
                        diamonds = chest.Prices,
                        count = 2,
                        data = longest[..chest.CreditCost],
                    }
                );
                WatchChest();
            }
        }
    }
}
