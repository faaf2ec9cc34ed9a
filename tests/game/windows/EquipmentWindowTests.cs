using System.Diagnostics;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using Qel.Util;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>The equipment page and all that opens from it, by taps on the screen.</summary>
public class EquipmentWindowTests : MenuPlayer
{
    const int Hat = 1030201;
    const int Bow = 1010101;
    const int MagesWeapon = 1010201;
    const int Ember = 7101;
    const int Pouch = 9;
    const int Gold = 10_000;
    const int WarriorsFirstWeapon = 1010401;
    const int HatLevel = 12;

    public EquipmentWindowTests()
    {
        ChangeRows(
            "Equip_equip",
            $"""
            Id  NeedLevel  BreakNeed
            {Hat}  1  3
            {Hat + 3}  {HatLevel}  3
            {WarriorsFirstWeapon}  1  3
            """
        );
        StartNamed(static () => Save.UserInfo_SetGold(Gold));
    }

    [Fact]
    public void The_selling_list_stays_where_it_is_after_a_sale()
    {
        SamplePlayer.Old.Become();
        OpenPage();
        Tap("Button_Sold");
        var window = Shown<EquipSoldUICtrl>();
        var list = window.mInfinity.infinity.scrollRect!;
        list.Position = default; // its end, where the cheap pieces lie
        game.Play(.5f);
        Tap(window.mInfinity.Cells.FindLast(cell => Finger.SpotOf(cell.mButton) != null)!.mButton);
        Tap("Button_SoldSure");
        Assert.Equal(0, list.Position.Y, tolerance: .01f);
    }

    /// <summary>The best pieces lie there. Who then scrolls to the cheap ones would sell them unseen.</summary>
    [Fact]
    public void A_hand_that_clicks_on_after_opening_the_sale_chooses_nothing()
    {
        SamplePlayer.Old.Become();
        OpenPage();
        game.Play(1);
        var spot = Finger.SpotOf(Finger.Find("Button_Sold")!)!.Value;
        for (int click = 0; click < 15; click++)
        {
            Controls.Tap(spot);
            game.Step(12);
            if (click > 0)
                Assert.DoesNotContain(
                    Shown<EquipSoldUICtrl>().mInfinity.Cells,
                    static cell => cell.mChoose_First.Active
                );
        }
    }

    [Theory]
    [InlineData("Button_Sold")]
    [InlineData("btn_OnclickAttribute")]
    public void A_change_of_power_is_told_when_nothing_covers_the_page(string button)
    {
        OpenPage();
        Tap(button); // while the page still slides in
        game.Play(1);
        Assert.False(IsOpen(WindowID.WindowID_Power));
        Tap("Button_Close");
        Assert.True(IsOpen(WindowID.WindowID_Power));
    }

    [Fact]
    public void The_forge_begins_with_all_that_can_be_merged()
    {
        SamplePlayer.Old.Become();
        bool[] canMerge = [.. ForgeOrder.ToMerge().Select(static one => one.Piece?.CanCombine ?? one.Gem!.CanCombine)];
        Assert.Contains(ForgeOrder.ToMerge(), static one => one.Gem is { CanCombine: true });
        Assert.Equal(canMerge.OrderDescending(), canMerge);
    }

    [Fact]
    public void Who_never_merges_does_not_wait_for_the_forge()
    {
        const int Hoard = 30_000;
        const int Tries = 5;
        const int TimesTheBag = 60; // it takes some five times as long; were each gem compared with each, a thousand times
        for (int i = 0; i < Hoard; i++)
            Save.mGem.list.Add($"{i}", new() { UniqueID = $"{i}", GemID = Ember });
        Save.mGem.combine_refresh();
        Assert.Contains(
            Enumerable.Range(0, Tries),
            static _ =>
                TimeOf(static () => ForgeOrder.ToMerge().ToList())
                < TimesTheBag * TimeOf(static () => Save.GetHaveGems(havewear: false))
        );

        static TimeSpan TimeOf(Action work)
        {
            var watch = Stopwatch.StartNew();
            work();
            return watch.Elapsed;
        }
    }

    sealed class Listener(string notification) : Mediator(nameof(Listener))
    {
        public int HeardTimes;

        public override List<string> ListNotificationInterests() => [notification];

        public override void HandleNotification(INotification _) => HeardTimes++;
    }

    [Fact]
    public void A_heap_of_gems_enters_the_bag_as_one_change()
    {
        var listener = new Listener(NotifyConst.MainUI.EquipRedCountUpdate);
        Facade.Instance.RegisterMediator(listener);
        Give(PropType.eGem, Ember, 999);
        Assert.Equal(999, Save.GetHaveGems(havewear: false).Count);
        Assert.Equal(1, Save.Gem_can_combine_count());
        Assert.Equal(1, listener.HeardTimes); // each time the whole bag is counted
    }

    static CharUICtrl Page => World.GetAll<CharUICtrl>().Single();
    static EquipCombineUICtrl Forge => World.GetAll<EquipCombineUICtrl>().Single();

    [Fact]
    public void What_is_worn_levelled_merged_and_inlaid_survives_a_restart_and_is_what_the_hero_fights_with()
    {
        Give(PropType.eEquip, Hat, 4);
        Give(PropType.eGem, Ember, 1);
        OpenPage();
        int bare = int.Parse(Page.Text_PowerNum.Text);
        var hat = Pieces(Hat)[0];

        TapCell(hat);
        Tap("Button_Wear");
        Assert.Same(hat, Page.mEquipBGList[2].equipdata);
        Assert.True(int.Parse(Page.Text_PowerNum.Text) > bare);
        Assert.True(WindowUI.IsWindowOpened(WindowID.WindowID_Power));

        Tap(Page.mEquipBGList[2].Worn.mButton);
        Tap("Button_Upgrade");
        int price = hat.NeedGold;
        Tap("Button_UpLv");
        Assert.Equal(Gold - price, Save.GetGold());

        Tap("Tab_Merge");
        foreach (var piece in Pieces(Hat).Take(3))
            TapCell(piece);
        Tap("Button_Combine");
        game.Play(7);
        Tap("Button_Sure");

        Tap("Tab_Gems");
        TapCell(hat);
        Tap("Button_Socket1");
        Tap("Button_Gem");
        Tap("Button_Close");

        Tap("Button_Sold");
        var spare = Pieces(Hat).Single();
        TapCell(spare);
        DoubleTap("Button_SoldSure");
        Assert.Equal(Gold - price + spare.SoldCoin, Save.GetGold());
        Assert.Equal(Save.GetGold(), Save.GetUserInfo().Show_Gold);

        Start();
        OpenPage();
        hat = Page.mEquipBGList[2].equipdata!;
        Assert.Equal((Hat + 1, 2), (hat.EquipID, hat.Level));
        Assert.Equal(Ember, hat.mosaicaGem[1].GemID);
        Assert.Empty(Pieces(Hat));
        Assert.Empty(Save.GetHaveGems(havewear: false));

        Tap("btn_OnclickAttribute");
        var shown = World
            .GetAll<RoleAttributeItemUI>()
            .ToDictionary(row => row.text_Content.Text, row => row.text_Num.Text);
        GameLogic.BattleData.SetMode(GameMode.eLevel, BattleSource.eWorld);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
        Assert.True(game.PlayUntil(() => GameLogic.Self != null));
        Assert.Equal(shown["Health"], GameLogic.Self!.m_EntityData.MaxHP.ToString());
        Assert.Equal(shown["Attack"], GameLogic.Self!.m_EntityData.attribute.AttackValue.Value.ToString());
    }

    [Fact]
    public void A_gem_can_be_taken_out_and_set_into_another_piece()
    {
        Give(PropType.eEquip, Hat, 2);
        Give(PropType.eGem, Ember, 1);
        var hats = Pieces(Hat);
        Smithy.Inlay(hats[0], socket: 0, Save.GetHaveGems(havewear: false)[0]);
        OpenPage();
        Tap("Button_Combine");
        Tap("Tab_Gems");
        TapCell(hats[0]);
        Tap(Forge.MosaicGemCtrl.Set[0].Button_Gem);
        Assert.Empty(hats[0].mosaicaGem);

        Smithy.Inlay(hats[1], socket: 1, Assert.Single(Save.GetHaveGems(havewear: false)));
        Save.EquipWear(hats[1], 2);
        Smithy.Sell([hats[1]]); // nobody sells what is worn
        Start();
        Assert.Single(Pieces(Hat), piece => piece.mosaicaGem.ContainsKey(1));
        Assert.Empty(Save.GetHaveGems(havewear: false));
    }

    [Fact]
    public void A_merge_is_whole_when_the_game_ends_during_its_reveal_and_a_double_click_merges_once()
    {
        Give(PropType.eEquip, Hat, 6);
        Give(PropType.eGem, Ember, 1);
        var hats = Pieces(Hat);
        int spent = hats[1].NeedGold;
        Save.EquipLevelUp(hats[1]);
        Smithy.Inlay(hats[1], socket: 0, Save.GetHaveGems(havewear: false)[0]);
        OpenPage();
        Tap("Button_Combine");
        foreach (var piece in hats.Take(3))
            TapCell(piece);
        DoubleTap("Button_Combine");
        Assert.Null(Finger.Find("Button_Sure"));

        Start();
        Assert.Single(Pieces(Hat + 1));
        Assert.Equal(3, Pieces(Hat).Count);
        Assert.Equal(Gold + spent, Save.GetGold());
        Assert.Single(Save.GetHaveGems(havewear: false));
    }

    [Fact]
    public void A_merge_takes_only_spare_things_like_its_first_and_ends_with_it()
    {
        Give(PropType.eEquip, Hat, 3);
        Give(PropType.eGem, Ember, 3);
        var hats = Pieces(Hat);
        var gems = Save.GetHaveGems(havewear: false);
        Save.EquipWear(hats[0], slot: 2);
        OpenPage();
        Tap("Button_Combine");

        foreach (var thing in (BagEntry[])[hats[1], hats[0], gems[0], Pieces(Bow)[0], hats[2]])
            TapCell(thing);
        Assert.Equal([hats[1], hats[2]], Forge.mCombineParent.Things);
        Assert.False(Forge.Button_Combine.Node.Active);

        Tap("mCombineBG0");
        Assert.Empty(Forge.mCombineParent.Things);
        foreach (var gem in gems)
            TapCell(gem);
        Tap("Button_Combine");
        Assert.Equal(Ember + 1, Assert.Single(Save.GetHaveGems(havewear: true)).GemID);
    }

    [Fact]
    public void The_forge_marks_what_can_be_merged_only_where_it_merges()
    {
        Give(PropType.eEquip, Hat, 3);
        OpenPage();
        Tap("Button_Combine");
        Assert.Equal(3, Marked());
        Tap("Tab_Level");
        Assert.Equal(0, Marked());
        Tap("Tab_Gems");
        Assert.Equal(0, Marked());

        static int Marked() => Forge.mInfinity.Cells.Count(static cell => cell.Node.GetBelow<RedNodeOneCtrl>() != null);
    }

    [Theory]
    [InlineData(MagesWeapon, false, "职业不符,请重新选择")]
    [InlineData(Hat + 4, false, "人物等级不足")]
    [InlineData(Hat, true, "Dont_HaveRole")]
    public void What_a_hero_may_not_wear_stays_in_the_bag(int id, bool onLockedHero, string tip)
    {
        Give(PropType.eEquip, id, 1);
        var piece = Pieces(id).Single(one => !one.IsWear);
        OpenPage();
        if (onLockedHero)
            Tap("Button_Pre");
        TapCell(piece);
        Tap("Button_Wear");

        Assert.False(piece.IsWear);
        Assert.Equal(Heroes.Archer, Save.CurRole);
        AssertTip(tip);
    }

    [Fact]
    public void The_currency_bar_above_a_piece_leads_to_the_shop_and_not_behind_the_piece()
    {
        Give(PropType.eEquip, Hat, 1);
        OpenPage();
        TapCell(Pieces(Hat)[0]);
        Assert.True(IsOpen(WindowID.WindowID_EquipInfo));
        Tap("Button_Gold");

        Assert.False(IsOpen(WindowID.WindowID_EquipInfo));
        Assert.Equal(MainPage.Shop, World.GetAll<MainUICtrl>().Single().CurrentPage);
    }

    [Fact]
    public void Heroes_share_all_but_their_weapons_and_a_weapon_is_only_replaced()
    {
        Save.SetUserHaveRole(Heroes.Warrior.ToString());
        Give(PropType.eEquip, Hat, 1);
        Give(PropType.eEquip, Bow + 1, 1);
        OpenPage();
        foreach (var piece in (LocalSave.EquipOne[])[Pieces(Hat)[0], Pieces(Bow + 1)[0]])
        {
            TapCell(piece);
            DoubleTap("Button_Wear");
        }
        Assert.False(Pieces(Bow).Single().IsWear);
        Tap(Page.mEquipBGList[0].Worn.mButton);
        Assert.Null(Finger.Find("Button_Wear"));
        Tap("Button_Close");

        Tap("Button_Next");
        Assert.Equal(Heroes.Warrior, Save.CurRole);
        Assert.Equal(1010401, Page.mEquipBGList[0].equipdata!.EquipID);
        Tap(Page.mEquipBGList[2].Worn.mButton);
        Tap("Button_Wear");
        Tap("Button_Pre");
        Assert.Null(Page.mEquipBGList[2].equipdata);
    }

    [Fact]
    public void A_level_needs_its_gold_and_room_below_the_cap()
    {
        Give(PropType.eEquip, Hat, 1);
        var hat = Pieces(Hat)[0];
        hat.Level = hat.CurrentMaxLevel - 1;
        Save.UserInfo_SetGold(hat.NeedGold);
        OpenPage();
        TapCell(hat);
        Tap("Button_Upgrade");
        Tap("Button_UpLv");
        Assert.Equal(0, Save.GetGold());

        Save.UserInfo_SetGold(Gold);
        Tap("Button_UpLv");
        Assert.Equal(hat.CurrentMaxLevel, hat.Level);
        Assert.Equal(Gold, Save.GetGold());
        AssertTip("Equip_UpQualityFirst");
    }

    [Fact]
    public void A_hero_is_paid_once_and_becomes_the_current_one()
    {
        OpenPage();
        Tap("Button_Next");
        Tap("Button_UnlockRole");
        int price = World.GetAll<PopUnlockRoleUIPanel>().Single().CostNums[0];
        DoubleTap("Button_Sure");

        Assert.Equal(Gold - price, Save.GetGold());
        Assert.Equal(Heroes.Warrior, Save.CurRole);
        Assert.False(Page.Role_Lock.Active);
    }

    [Fact]
    public void A_hero_for_diamonds_needs_its_whole_price()
    {
        OpenPage();
        Tap("Button_Next");
        Tap("Button_Next");
        Tap("Button_UnlockRole");
        int price = Shown<PopUnlockRoleUIPanel>().CostNums[1];
        Save.UserInfo_SetDiamond(price - 1);
        Tap("Button_Sure");
        Assert.DoesNotContain(Heroes.Mage, Save.GetHaveRole());
        Tap("Button_Close");

        Save.UserInfo_SetDiamond(price);
        DoubleTap("Button_Sure");
        Start();
        Assert.Equal(0, Save.GetDiamond());
        Assert.Equal(Heroes.Mage, Save.CurRole);
    }

    [Fact]
    public void The_thief_says_with_which_rank_of_the_corps_he_joins()
    {
        OpenPage();
        PopUnlockRoleUIPanel.Offer(Heroes.Thief);
        game.Play(1);
        Assert.Contains(Wording.Say("Corps_Rank3", 10), Shown<PopUnlockRoleUIPanel>().Text_Content.Text);
    }

    [Fact]
    public void A_direct_level_buys_the_one_coin_that_is_missing_and_goes_on()
    {
        Give(PropType.eEquip, Hat, 1);
        var hat = Pieces(Hat)[0];
        Save.UserInfo_SetGold(hat.NeedGold - 1);
        Save.UserInfo_SetDiamond(Formula.GetNeedDiamond(1));
        OfferNoVideos();
        OpenPage();
        TapCell(hat);
        Shown<EquipInfoUICtrl>().OnClickUpgrade();
        game.Play(.6f);
        Assert.Equal(1, hat.Level);

        DoubleTap("Button_Buy");
        Assert.Equal(2, hat.Level);
        Assert.Equal(0, Save.GetGold());
        Assert.Equal(0, Save.GetUserInfo().Show_Gold);
        Assert.Equal(0, Save.GetDiamond());
        Start();
        Assert.Equal(2, Pieces(Hat)[0].Level);
    }

    [Fact]
    public void Where_two_full_slots_fit_the_player_chooses_one_or_gives_up()
    {
        const int HatSlot = 2;
        const int BookSlot = 3;
        Give(PropType.eEquip, Hat, 3);
        var hats = Pieces(Hat);
        var positions = LocalSave.EquipPositions;
        int books = positions[BookSlot];
        positions[BookSlot] = positions[HatSlot];
        try
        {
            Save.EquipWear(hats[0], HatSlot);
            Save.EquipWear(hats[1], BookSlot);
            OpenPage();
            TapCell(hats[2]);
            Tap("Button_Wear");
            Assert.Equal([HatSlot, BookSlot], Enumerable.Range(0, 6).Where(slot => Page.mEquipBGList[slot].IsOffered));
            Tap("Button_Light");
            Assert.False(hats[2].IsWear);

            TapCell(hats[2]);
            Tap("Button_Wear");
            Tap(Page.mEquipBGList[BookSlot].addparent);
            Assert.Same(hats[2], Page.mEquipBGList[BookSlot].equipdata);
            Assert.False(hats[1].IsWear);
            Assert.Equal(CharUICtrl.UIState.eNormal, Page.state);
        }
        finally
        {
            positions[BookSlot] = books;
        }
    }

    [Fact]
    public void Items_are_used_by_the_amount_and_never_beyond_what_is_held()
    {
        Give(PropType.eCamp, Pouch, 3);
        OpenPage();
        Tap("Tab_Material");
        Tap(Page.BagInfinity.Cells.Single().mButton);
        Tap("Button_Use");
        foreach (string button in (string[])["Button_AddAll", "Button_AddOne", "Button_Sub"])
            Tap(button);
        DoubleTap("Button_Use");

        Assert.Equal(1, Save.GetTreasureCurrencyInfo().GetCurrencyNum(Pouch));
        Assert.Equal(2, Save.GetHaveGems(havewear: false).Count);

        Tap("Button_Close");
        Tap("Button_Close");
        Tap(Page.BagInfinity.Cells.Single().mButton);
        Tap("Button_Use");
        Assert.Equal("0", Shown<ItemUseUICtrl>().Text_UseNum.Text); // the amount stays as the last use has left it
    }

    [Fact]
    public void A_gem_of_the_highest_grade_offers_no_merge()
    {
        const int PerfectEmber = 7106;
        foreach (var (gem, isPerfect) in new[] { (PerfectEmber, true), (Ember, false) })
        {
            EquipInfoUICtrl.Open(new() { gemOne = new() { GemID = gem } });
            game.Play(.5f);
            Assert.Equal(isPerfect, Finger.Find("Button_Upgrade")!.Get<Image>()!.Grey);
            Tap("Button_Upgrade");
            Assert.Equal(isPerfect, !IsOpen(WindowID.WindowID_EquipCombine));
        }
        AssertTip("Level_Full_Unable");
    }

    [Fact]
    public void A_piece_in_the_bag_tells_how_much_of_its_set_is_worn()
    {
        SamplePlayer.Mid.Become();
        var worn = Save.mEquip.Worn(Save.CurRole).First(static piece => piece.IsHaveSuit);
        var spare = new LocalSave.EquipOne { EquipID = worn.EquipID, SuitId = worn.SuitId };
        int pieces = Save.GetNowSuitNum(worn.SuitId);
        EquipInfoUICtrl.Open(new() { one = spare });
        game.Play(.5f);
        var bonus = Shown<EquipAttrUICtrl>().Node.GetAllBelow<Label>().Find(static one => one.Text.Contains("/2  "))!;
        Assert.StartsWith($"{Math.Min(pieces, 2)}/2", bonus.Text);
        Assert.True(pieces > 0);
    }

    [Fact]
    public void The_forges_badge_follows_only_while_the_bag_shows_equipment()
    {
        Give(PropType.eEquip, Hat, 3);
        OpenPage();
        Tap("Tab_Gem");
        Pieces(Hat).ForEach(static hat => Save.Equip_Remove(hat.UniqueID));
        Page.UpdateEquipsList();
        Assert.NotNull(Page.mCombineRedCtrl.Node.GetBelow<RedNodeOneCtrl>());
        Tap("Tab_Equip");
        Assert.Null(Page.mCombineRedCtrl.Node.GetBelow<RedNodeOneCtrl>());
    }

    [Fact]
    public void What_the_camps_gate_pays_is_cashed_in_the_bag()
    {
        const int GoldForEach = 12;
        ChangeRows("TreasureCurrency_TreasureCurrency", $"Id  UseGive\n16  1_1_{GoldForEach}");
        Give(PropType.eCamp, GameOverChallengeCtrl.ContributionGood, 450);
        OpenPage();
        long gold = Save.GetGold();
        Tap("Tab_Material");
        Tap(Page.BagInfinity.Cells.Single().mButton);
        foreach (string button in (string[])["Button_Use", "Button_AddAll", "Button_Use"])
            Tap(button);

        Assert.Equal(gold + 450 * GoldForEach, Save.GetGold());
    }

    [Fact]
    public void An_empty_slot_says_what_it_waits_for_and_what_does_not_fit_it_changes_nothing()
    {
        Give(PropType.eEquip, Hat, 1);
        Give(PropType.eEquip, MagesWeapon, 1);
        OpenPage();
        Tap("Button_Combine");
        Tap("mCombineBG1");
        AssertTip("combine_guide_0");

        TapCell(Pieces(Hat)[0]);
        game.Play(5);
        TapCell(Pieces(MagesWeapon)[^1]);
        Assert.Single(Forge.mCombineParent.Things);
        Assert.Empty(World.GetAll<TipsUICtrl>());
    }

    [Fact]
    public void The_tutorial_leads_from_the_first_find_to_wearing_it()
    {
        Give(PropType.eEquip, MagesWeapon, 1);
        Give(PropType.eEquip, Hat, 1);
        var guide = GameLogic.Hold.Guide.mEquip;
        game.Play(1);
        guide.CheckGuide();
        for (int step = 0; step < 3; step++)
        {
            game.Play(1);
            Tap(Finger.Reachable().Single(button => button.mType != ButtonCtrl.ButtonType.ButtonCtrl_Static));
        }
        Assert.True(Pieces(Hat)[0].IsWear);
        Assert.Equal(GuideManager.GuideUIBase.Over, guide.process);
    }

    [Fact]
    public void Badges_count_what_the_forge_and_the_hero_accept()
    {
        StartNamed();
        Give(PropType.eEquip, WarriorsFirstWeapon, 2); // a third one waits with the hero
        Give(PropType.eEquip, Hat + 3, 1);
        Assert.Equal(0, Save.Equip_can_combine_count());
        Assert.Equal(0, Save.Equip_GetCanWearCount());

        Save.SetUserHaveRole(Heroes.Warrior.ToString());
        Save.SetLevel(HatLevel);
        Assert.Equal(1, Save.Equip_can_combine_count());
        Assert.Equal(1, Save.Equip_GetCanWearCount());
    }

    void OpenPage()
    {
        GameLogic.Hold.Guide.mEquip.process = GuideManager.GuideUIBase.Over;
        Facade.Instance.SendNotification(NotifyConst.MainUI.EquipRedCountUpdate);
        Tap(World.GetAll<MainDownCtrl>().Single()[MainPage.Equip].Button);
    }

    static void Give(PropType type, int id, int count) =>
        NetManager.GetItemPacket([new(type, id, count)], addequipmust: true);

    static List<LocalSave.EquipOne> Pieces(int id) => [.. Save.mEquip.list.Values.Where(piece => piece.EquipID == id)];

    void TapCell(BagEntry entry) =>
        Tap(
            Finger.Reachable().Find(button => button.Node.Name == "copyone" && button.Get<BagOneCtrl>()?.Entry == entry)
        );

    static void AssertTip(string tid) =>
        Assert.Contains(
            World.GetAll<TipsUICtrl>().SelectMany(tip => tip.Node.GetAllBelow<Engine.Interface.Label>()),
            label => label.Text == GameLogic.Hold.Language.GetLanguageByTID(tid)
        );
}
