using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

public class CorpsTests : MenuPlayer
{
    const int Biscuit = 1;
    const int Banner = 2;
    const int ArmWrestling = 1;
    const int ArchersSkill = 17;
    const int ArchersTreasure = 101;
    const int WarriorsTreasure = 102;
    const int Medicine = 1;
    const int Root = 3;

    static ButtonCtrl CorpsTab => TabOf(MainPage.Mercenary);
    static LocalSave.UserInfo User => Save.GetUserInfo();
    static LocalSave.TreasureCurrencyData Goods => Save.GetTreasureCurrencyInfo();
    static LocalSave.MercenarySkillData Skills => Save.GetMercenarySkillInfo();

    [Fact]
    public void The_tutorial_leads_from_the_founding_to_a_treasure_that_fires_in_the_next_run()
    {
        StartAtLevelFour();
        Assert.Equal(CorpsTab, Assert.Single(Finger.Reachable()));
        Tap(CorpsTab);
        var name = Shown<CorpsFounding>().input_string;
        name.Text = "Mudlarks";
        Tap("btn_sure");
        Tap("4");
        name.Text = "Mudlarks!";
        Tap("btn_sure");
        Assert.Equal("", User.MercenaryName);
        Controls.TapKey(Keys.Backspace); // a refused name can be mended
        game.Play(.2f);
        Tap("btn_sure");
        Assert.Equal(("Mudlarks", "4"), (User.MercenaryName, User.MercenaryIcon));

        for (int step = 0; step < 3; step++)
            Tap(Assert.Single(Finger.Reachable()));
        Assert.Equal(ArchersTreasure, User.EquipTreasureLeft);
        Assert.False(IsOpen(WindowID.WindowID_Guide));

        Tap(TabOf(MainPage.Battle));
        Tap("Button_Start");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        game.Play(4);
        if (IsOpen(WindowID.WindowID_FirstAd))
            Tap("Button_Refuse");
        GameLogic.BattleData.AddEnery(1000);
        game.Play(.5f);
        Tap("Left");
        Assert.True(GameLogic.Self!.m_EntityData.CurrentMp < GameLogic.Self!.m_EntityData.MaxMp);
    }

    [Fact]
    public void Who_ends_the_game_after_the_founding_is_led_to_the_treasures_at_the_next_start()
    {
        StartAtLevelFour(static () => Save.SetMercenaryName("Mudlarks"));
        foreach (int _ in Enumerable.Range(0, 4))
            Tap(Assert.Single(Finger.Reachable()));
        Assert.Equal(ArchersTreasure, User.EquipTreasureLeft);
        Assert.False(IsOpen(WindowID.WindowID_Guide));
    }

    [Fact]
    public void Who_has_once_put_a_treasure_on_is_never_led_to_them_again()
    {
        StartAtLevelFour(static () => Save.SetMercenaryName("Mudlarks"));
        Tap(Assert.Single(Finger.Reachable()));
        Tap("Tab_Treasures");
        Start(); // seen is not yet put on
        foreach (int _ in Enumerable.Range(0, 4))
            Tap(Assert.Single(Finger.Reachable()));

        Inspect(ArchersTreasure);
        Tap("Button_UnEquip");
        Assert.Equal(0, User.EquipTreasureLeft);
        Start();
        Assert.False(IsOpen(WindowID.WindowID_Guide));
    }

    [Fact]
    public void Who_had_seen_the_treasures_in_an_older_game_is_not_led_to_them()
    {
        StartAtLevelFour(static () =>
        {
            Save.SetMercenaryName("Mudlarks");
            LocalModelManager.Instance.Treasure_TreasureModel.SetAllTreasures();
        });
        Assert.False(IsOpen(WindowID.WindowID_Guide));
    }

    [Fact]
    public void Who_walks_away_from_the_founding_can_play_and_is_led_there_again_at_the_next_start()
    {
        StartAtLevelFour();
        Tap(CorpsTab);
        Tap(TabOf(MainPage.Shop));
        Assert.False(IsOpen(WindowID.WindowID_Guide));
        Tap(TabOf(MainPage.Battle));
        Assert.NotNull(Finger.Find("Button_Start"));

        Start();
        Assert.Equal(CorpsTab, Assert.Single(Finger.Reachable()));
    }

    [Fact]
    public void Every_tenth_level_waits_for_its_breakthrough_and_the_thirtieth_brings_the_thief()
    {
        OpenCorps(static () => Save.SetMercenaryLevel(29));
        User.MercenaryExp = CorpsLevels.Current.needExp - 100;
        Tap("Button_UpGrade");
        Assert.Equal(29, User.MercenaryLevel);

        Goods.AddNum(Biscuit, 100);
        DoubleTap("Button_UpGrade");
        Assert.Equal((30, 200L), (User.MercenaryLevel, User.MercenaryExp));
        Assert.Contains(Heroes.Thief, Save.GetHaveRole());
        Tap("Button_Close");
        game.Play(4);

        Save.AddUserMercenaryExp(CorpsLevels.Current.needExp);
        Goods.AddNum(Banner, CorpsLevels.Current.CostBreakNum);
        Assert.Null(Finger.Find("Button_UpGrade"));
        DoubleTap("Button_Break");
        Assert.Equal((31, 200L), (User.MercenaryLevel, User.MercenaryExp));
        Assert.Equal(0, Goods.GetCurrencyNum(Banner));
        Tap("Button_Close");
        game.Play(4);
        Assert.True(WindowUI.GetOnlyMain());

        Save.SetMercenaryLevel(90);
        Save.AddContribution(0);
        Assert.Null(Finger.Find("Button_UpGrade"));
        Assert.Null(Finger.Find("Button_Break"));
    }

    [Fact]
    public void Skills_cost_gold_or_contribution_and_the_contribution_is_enough_for_all_of_them()
    {
        OpenCorps(static () => Skills.AddOne(ArchersSkill, 1));
        var rows = LocalModelManager.Instance.MercenarySkill_MercenarySkillModel.GetAllBeans();
        int needed = rows.Where(static row => row.costType != 0 && row.Level < row.MaxLevel)
            .Sum(static row => row.costNum);
        Assert.True(needed <= User.MercenaryContribution);

        Tap("Tab_Skills");
        Save.AddContribution(Skills.GetAllUnlockSkill()[1].costNum - User.MercenaryContribution);
        TapUpgradeOfRow(0);
        TapUpgradeOfRow(0);
        Assert.Equal(2, Skills.GetOneLevel(ArchersSkill));
        Assert.Equal(0, User.MercenaryContribution);

        Save.Modify_Gold(Skills.GetAllUnlockSkill()[0].costNum - Save.GetGold(), updateui: true);
        TapUpgradeOfRow(1);
        TapUpgradeOfRow(1);
        Assert.Equal(2, Skills.GetOneLevel(ArmWrestling));
        Assert.True(IsOpen(WindowID.WindowID_GoldBuy));

        WindowUI.CloseWindow(WindowID.WindowID_GoldBuy);
        Save.Modify_Gold(1_000_000, updateui: true);
        game.Play(.6f);
        DoubleTap(UpgradeOfRow(1)); // the next level costs far more
        Assert.Equal(3, Skills.GetOneLevel(ArmWrestling));

        void TapUpgradeOfRow(int row) => Tap(UpgradeOfRow(row));

        ButtonCtrl UpgradeOfRow(int row) =>
            Shown<MercenarySkillUICtrl>().Rows.Children[row].Get<MercenarySkillItem>()!.Button_UpGrade;
    }

    [Fact]
    public void Treasures_are_unlocked_raised_and_fill_two_pockets_but_not_with_another_heros()
    {
        ChangeRows("Treasure_Treasure", "id  proptyNum  costUpNum\n102  .12  3\n103  .13  6"); // medicine at levels 1 and 2
        OpenCorps(static () =>
        {
            Save.SetUserHaveRole(Heroes.Warrior.ToString());
            Save.UserInfo_SetDiamond(687);
            Skills.AddOne(ArchersSkill, 1);
        });
        Tap("Tab_Treasures");
        Inspect(Medicine);
        Tap("Button_Unlock");
        Assert.False(Save.GetTreasureInfo().isLearn(Medicine));
        Save.Modify_Diamond(689, updateui: true);
        DoubleTap("Button_Unlock");
        Assert.Equal(688, Save.GetDiamond());

        Goods.AddNum(Root, 4);
        Inspect(Medicine);
        Tap("Button_Raise");
        Tap("Button_Raise");
        Assert.Equal(2, Save.GetTreasureInfo().GetLevel(Medicine));
        Assert.Contains(" 13% ", Shown<TreasureCard>().Text_Info.Text);
        Tap("Button_Equip");

        Inspect(WarriorsTreasure); // whose skill nobody has learnt
        var level = Shown<MercenaryUICtrl>().Treasures.upTreasureItem.Text_Level;
        Assert.Equal((true, TileOf(WarriorsTreasure).Text_Level.Text), (level.Running, level.Text));
        Tap("Button_Equip");
        Assert.Equal(0, User.EquipTreasureRight);
        Tap("Button_Close");

        Goods.AddNum(Banner, 100);
        Inspect(ArchersTreasure);
        Tap("Button_Raise");
        Assert.Equal(2, Skills.GetOneLevel(ArchersSkill));
        Tap("Button_Equip");
        Assert.Equal((Medicine, ArchersTreasure), (User.EquipTreasureLeft, User.EquipTreasureRight));
        Assert.EndsWith(" 2", TileOf(ArchersTreasure).Text_Level.Text);

        const int Another = 9;
        Save.UserInfo_SetDiamond(688);
        Inspect(Another);
        Tap("Button_Unlock");
        Inspect(Another);
        Tap("Button_Equip");
        Assert.Equal((Medicine, ArchersTreasure), (User.EquipTreasureLeft, User.EquipTreasureRight));
        Assert.False(Shown<MercenaryUICtrl>().Treasures.upTreasureItem.Node.Active);

        Inspect(Medicine);
        Tap("Button_UnEquip");
        Assert.Equal((0, ArchersTreasure), (User.EquipTreasureLeft, User.EquipTreasureRight));

        Save.CurRole = (int)RoleIds.role02;
        Assert.Equal((0, WarriorsTreasure), (User.EquipTreasureLeft, User.EquipTreasureRight));
    }

    [Fact]
    public void Every_tab_fits_in_every_language()
    {
        OpenCorps(static () =>
        {
            foreach (int skill in Enumerable.Range(2, 19))
                Skills.AddOne(skill, 1);
            foreach (var skill in Skills.GetAllUnlockSkill())
                Skills.SetOne(skill.skillId, skill.MaxLevel - 1);
        });
        var page = Shown<MercenaryUICtrl>();
        var strongest = LocalModelManager
            .Instance.Treasure_TreasureModel.GetAllBeans()
            .Where(static row => row.level == row.maxLevel);
        var findings = new List<string>();
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold.Language.ChangeLanguage(language);
            foreach (string tab in (string[])["Tab_Corps", "Tab_Skills", "Tab_Treasures"])
            {
                Tap(tab);
                findings.AddRange(WindowFindings.Of(page.Node));
            }
            Inspect(ArchersTreasure);
            var sheet = page.Treasures.upTreasureItem.Node;
            foreach (var treasure in strongest)
            {
                sheet.GetBelow<TreasureCard>()!.Show(treasure);
                game.Step();
                findings.AddRange(WindowFindings.Of(sheet));
            }
            Tap("Button_Close");
        }
        Assert.True(findings.Count == 0, string.Join("\n", findings));
    }

    [Fact]
    public void A_rank_takes_as_many_lines_ahead_of_its_time_as_once_it_is_reached()
    {
        OpenCorps(static () => { });
        var bonuses = Shown<CorpsBonuses>();
        var reached = bonuses.Node.Find("Rank/Text_Now")!.Get<Label>()!;
        var ahead = bonuses.Node.Find("Rank/Text_Next")!.Get<Label>()!;
        var findings = new List<string>();
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold.Language.ChangeLanguage(language);
            int lines = 1;
            for (int level = 1; level < Save.maxMercenaryLevel; level++)
            {
                bonuses.Show(CorpsLevels.Row(level), CorpsLevels.Row(level + 1));
                if (reached.Laid.Lines != lines && level > 1)
                    findings.Add($"{language}: {reached.Text} takes {reached.Laid.Lines} lines, and before {lines}");
                lines = ahead.Laid.Lines;
                findings.AddRange(WindowFindings.Of(bonuses.Node));
            }
        }
        Assert.True(findings.Count == 0, string.Join("\n", findings));
    }

    [Fact]
    public void The_profile_has_room_for_each_rank_beside_the_longest_name()
    {
        const string WidestName = "WWWWWWWWWWWWWWW";
        OpenCorps(static () => Save.SetMercenaryName(WidestName));
        WindowUI.ShowWindow(WindowID.WindowID_RoleSetting);
        var profile = Shown<RoleSettingPageCtrl>();
        var findings = new List<string>();
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold.Language.ChangeLanguage(language);
            for (int rank = 1; rank * CorpsLevels.LevelsPerRank <= Save.maxMercenaryLevel; rank++)
            {
                Save.SetMercenaryLevel(rank * CorpsLevels.LevelsPerRank);
                profile.OnLanguageChange();
                game.Step();
                findings.AddRange(WindowFindings.Of(profile.Node));
            }
        }
        Assert.True(findings.Count == 0, string.Join("\n", findings));
    }

    static TreasureItemChild TileOf(int treasure) =>
        World.GetAll<TreasureItemChild>().Find(cell => cell.curData.skillId == treasure)!;

    void Inspect(int treasure) => Tap(TileOf(treasure).Get<ButtonCtrl>());

    /// <summary>A player who has learned something in a camp, so that the corps' tutorial is the next one.</summary>
    void StartAtLevelFour(Action? prepare = null) =>
        StartNamed(() =>
        {
            Save.SetLevel(MainDownCtrl.CorpsLevel);
            Skills.AddOne(ArmWrestling, 1);
            prepare?.Invoke();
            SamplePlayer.SkipTutorial();
        });

    void OpenCorps(Action prepare)
    {
        StartAtLevelFour(() =>
        {
            Save.SetMercenaryName("Mudlarks");
            GameLogic.Hold.Guide.bSkillNeedGuide = false; // or the tutorial would lead to the treasures
            prepare();
        });
        Tap(CorpsTab);
    }
}
