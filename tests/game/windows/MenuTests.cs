using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

public sealed class MenuTests : MenuPlayer
{
    [Theory]
    [InlineData("", "请输入昵称")]
    [InlineData("一二三四五", null)]
    [InlineData("一二三四五六", "输入的名字太长")]
    [InlineData("a,b7", null)]
    [InlineData("a b", "不合法")]
    public void Names_are_checked(string name, string? objection) =>
        Assert.Equal(objection, CreateNameCtrl.ObjectionTo(name));

    [Fact]
    public void A_newcomer_gives_a_name_and_is_in_the_first_run()
    {
        Start();
        int keys = Save.GetKey();
        Assert.Null(Finger.Find("Button_Start"));
        Tap("btn_sure");
        Assert.Equal("", Save.GetUserName());

        Shown<CreateNameCtrl>().input_string.Text = "Claytoné";
        Tap("btn_sure");
        Assert.Equal("", Save.GetUserName());
        Controls.TapKey(Keys.Backspace); // a refused name can be mended
        game.Play(.2f);
        Tap("btn_sure");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        Assert.Equal("Clayton", Save.GetUserName());
        Assert.Equal(keys - GameConfig.GetModeLevelKey(), Save.GetKey());
    }

    [Fact]
    public void Locked_tabs_take_no_taps_and_a_menu_that_comes_back_shows_the_battle_page()
    {
        StartNamed();
        var menu = Shown<MainUICtrl>();
        Finger.Tap(menu.Down[MainPage.Camp].Button);
        game.Play(.5f);
        Assert.Equal(MainPage.Battle, menu.CurrentPage);

        Tap("Button_Gold");
        Assert.Equal(MainPage.Shop, menu.CurrentPage);
        WindowUI.CloseWindow(WindowID.WindowID_Main);
        Open(WindowID.WindowID_Main);
        Assert.Equal(MainPage.Battle, menu.CurrentPage);
        Assert.NotNull(Finger.Find("Button_Start"));
    }

    [Fact]
    public void Energy_refills_while_the_game_is_closed_and_stops_at_the_cap()
    {
        StartNamed();
        int cap = GameConfig.GetMaxKeyCount();
        var interval = TimeSpan.FromSeconds(GameConfig.GetKeyRecoverTime());
        Save.Modify_Key(cap - 3 - Save.GetKey(), over: true);
        PassTime(interval * 2.5);
        Start();
        Assert.Equal(cap - 1, Save.GetKey());
        PassTime(interval * 40);
        Start();
        Assert.Equal(cap, Save.GetKey());
    }

    [Fact]
    public void A_swipe_turns_the_page_and_skips_a_locked_one()
    {
        StartNamed();
        Controls.Drag(new Vector2(150, 420), new Vector2(600, 420), 8);
        game.Play(1.5f);
        Assert.Equal(MainPage.Shop, Shown<MainUICtrl>().CurrentPage);
        Assert.Empty(Playing());

        Shown<MainUICtrl>().TouchPage(MainPage.Equip);
        game.Play(1.5f);
        Controls.Drag(new Vector2(600, 420), new Vector2(150, 420), 12);
        game.Step(9);
        Assert.Single(Playing()); // the page that is being pulled in
        game.Play(1.5f);
        Assert.Equal(MainPage.Battle, Shown<MainUICtrl>().CurrentPage);

        static IEnumerable<MainUIPageBattleCtrl> Playing() =>
            World.GetAll<MainUIPageBattleCtrl>().Where(static page => page.Running);
    }

    [Fact]
    public void Pages_turn_at_once_however_fast_one_goes_from_tab_to_tab()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        foreach (
            var page in (MainPage[])
                [MainPage.Shop, MainPage.Camp, MainPage.Equip, MainPage.Mercenary, MainPage.Battle, MainPage.Shop]
        )
        {
            Controls.Tap(Finger.SpotOf(TabOf(page))!.Value);
            game.Play(.15f);
            Assert.Equal(page, Shown<MainUICtrl>().CurrentPage);
        }
    }

    [Theory]
    [InlineData(MainPage.Shop, MainPage.Equip)]
    [InlineData(MainPage.Equip, MainPage.Battle)]
    public void Who_scrolls_while_a_page_still_comes_stays_on_it(MainPage from, MainPage to)
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        foreach (int steps in (int[])[4, 8, 12])
        foreach (int way in (int[])[-300, 300])
        {
            Shown<MainUICtrl>().TouchPage(from);
            game.Play(1.5f);
            Finger.Tap(TabOf(to));
            game.Step(steps);
            Controls.Drag(new Vector2(360, 640), new Vector2(362, 640 + way), 8);
            game.Play(1.5f);
            Assert.Equal(to, Shown<MainUICtrl>().CurrentPage);
        }
    }

    /// <summary>At 5 and 3.75 clicks a second. The first one lands beside the button: on nothing, a plate or a neighbour.</summary>
    [
        Theory,
        InlineData(MainPage.Battle, WindowID.WindowID_Main, "Button_Start"),
        InlineData(MainPage.Battle, WindowID.WindowID_Main, "Button_Setting"),
        InlineData(MainPage.Battle, WindowID.WindowID_Main, "Button_Ad"),
        InlineData(MainPage.Equip, WindowID.WindowID_Main, "Button_Next"),
        InlineData(MainPage.Mercenary, WindowID.WindowID_Main, "Button_UpGrade"),
        InlineData(MainPage.Battle, WindowID.WindowID_Setting, "Button_Close"),
        InlineData(MainPage.Battle, WindowID.WindowID_KeyBuy, "Button_Ad")
    ]
    public void Quick_clicks_are_answered_as_well_if_the_first_has_missed(MainPage page, WindowID window, string name)
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        Shown<MainUICtrl>().TouchPage(page);
        Open(window);
        game.Play(1);
        var button = Finger.Find(name)!;
        int clicks = 0;
        button.onClick = () => clicks++;
        var rect = button.Node.Rect!;
        foreach (int frames in (int[])[12, 16])
        {
            int expected = Click(default, 0);
            Assert.True(expected > 1);
            foreach (var side in (Vector2[])[new(1, 0), new(-1, 0), new(0, 1), new(0, -1)])
                Assert.Equal(expected, Click(side, 6));

            int Click(Vector2 side, float miss)
            {
                game.Play(.6f);
                clicks = 0;
                if (miss > 0)
                    Tap(miss);
                for (int i = 0; i < 7; i++)
                    Tap(-8);
                return clicks;

                void Tap(float beyond)
                {
                    var spot = (rect.Low + rect.High + side * (rect.Size + new Vector2(2 * beyond))) / 2;
                    var place = button.Node.ToWorldPoint(new(spot, 0)).AsVector2();
                    if (Pointers.At(place)?.GetAbove<ButtonCtrl>() is { } neighbour && neighbour != button)
                        neighbour.onClick = null;
                    Controls.Tap(place);
                    game.Step(frames);
                }
            }
        }
    }

    /// <summary>Whoever knows the menu clicks where a button will be while its page still slides in, and clicks on.</summary>
    [
        Theory,
        InlineData(MainPage.Battle, MainPage.Equip, "Button_Combine"),
        InlineData(MainPage.Battle, MainPage.Mercenary, "Button_UpGrade")
    ]
    public void Quick_clicks_are_answered_also_by_a_button_that_has_just_arrived(
        MainPage from,
        MainPage to,
        string name
    )
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        Shown<MainUICtrl>().TouchPage(to);
        game.Play(1.5f);
        var spot = Finger.SpotOf(Finger.Find(name)!)!.Value;
        foreach (int delay in (int[])[6, 12, 18])
        foreach (int rhythm in (int[])[12, 15, 18])
        {
            Shown<MainUICtrl>().TouchPage(from);
            game.Play(1.5f);
            int clicks = 0;
            Finger.Tap(TabOf(to));
            game.Step(delay);
            for (int frames = 0; frames < 75; frames += rhythm)
            {
                if (Finger.Find(name) is { } button)
                    button.onClick = () => clicks++;
                Controls.Tap(spot);
                game.Step(rhythm);
            }
            Assert.True(clicks > 0, $"{name}, {delay} steps after the tab, every {rhythm} steps");
        }
    }

    /// <summary>The tabs lie side by side. What costs something on one page lies where the other has the button.</summary>
    /// <param name="leftOpen">The tab within the page that was hit.</param>
    [Theory]
    [InlineData(MainPage.Equip, "Button_Combine", MainPage.Shop)]
    [InlineData(MainPage.Camp, "Button_Join", MainPage.Mercenary, "Tab_Skills")]
    public void Whoever_has_hit_the_wrong_tab_and_clicks_on_pays_nothing(
        MainPage meant,
        string button,
        MainPage hit,
        string? leftOpen = null
    )
    {
        StartNamed(static () =>
        {
            SamplePlayer.Mid.Become();
            Save.Modify_Diamond(5000, updateui: false);
        });
        Shown<MainUICtrl>().TouchPage(meant);
        game.Play(1.5f);
        var spot = Finger.SpotOf(Finger.Find(button)!)!.Value;
        Shown<MainUICtrl>().TouchPage(hit);
        game.Play(1.5f);
        if (leftOpen != null)
            Tap(leftOpen);
        Shown<MainUICtrl>().TouchPage(MainPage.Battle);
        game.Play(1.5f);
        long wealth = Wealth();
        Finger.Tap(TabOf(hit));
        game.Step(15);
        ClickOn(spot, times: 12);
        Assert.Equal(wealth, Wealth());

        game.Play(.5f);
        Controls.Tap(spot);
        game.Play(1);
        Assert.True(Wealth() < wealth);

        static long Wealth() => Save.GetGold() + Save.GetDiamond();
    }

    /// <summary>The second one begins on the page that is leaving, and ends beside the window.</summary>
    [Fact]
    public void Two_quick_swipes_turn_two_pages()
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        var menu = Shown<MainUICtrl>();
        foreach (var page in (MainPage[])[MainPage.Equip, MainPage.Shop])
        {
            menu.TouchPage(page);
            game.Play(1.5f);
        }
        Controls.Drag(new(435, 400), new(50, 400), 7);
        game.Step(18);
        Controls.Drag(new(50, 400), new(-300, 400), 7);
        game.Play(2);
        Assert.Equal(MainPage.Battle, menu.CurrentPage);
        Assert.Equal((int)MainPage.Battle, menu.mScrollRect.Position.X * (MainDownCtrl.PageCount - 1), .001f);
    }

    [Fact]
    public void Whoever_clicks_a_window_away_and_clicks_on_is_answered_by_what_lies_beneath()
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        game.Play(1);
        int clicks = 0;
        Finger.Find("Button_Setting")!.onClick = () => clicks++;
        Tap("Button_Ad");
        game.Play(1);
        ClickOn(Finger.SpotOf(Finger.Find("Button_Close")!)!.Value, times: 9);
        Assert.True(clicks > 0);
    }

    [Fact]
    public void Whoever_flicks_a_list_can_tap_where_the_flick_began()
    {
        StartNamed(static () => SamplePlayer.Old.Become());
        Shown<MainUICtrl>().TouchPage(MainPage.Equip);
        game.Play(1.5f);
        var spot = new Vector2(360, 360);
        Controls.Drag(spot, spot + new Vector2(0, 200), 6);
        game.Step(10);
        ClickOn(spot, times: 9);
        Assert.True(IsOpen(WindowID.WindowID_EquipInfo));
    }

    /// <summary>At four clicks a second.</summary>
    void ClickOn(Vector2 spot, int times)
    {
        for (int i = 0; i < times; i++)
        {
            Controls.Tap(spot);
            game.Step(15);
        }
    }

    [Fact]
    public void Pages_that_slide_away_or_by_are_seen_but_take_no_taps()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        var menu = Shown<MainUICtrl>();
        MainPage[] pages = [.. Enum.GetValues<MainPage>().Except([MainPage.Idle])]; // it is empty, and has a window
        foreach (var page in pages)
        {
            menu.TouchPage(page);
            game.Play(1.5f);
            Assert.NotEmpty(TappableOn(page));
        }
        foreach (var from in pages)
        foreach (var to in pages.Except([from]))
        {
            menu.TouchPage(from);
            game.Play(1.5f);
            Assert.Equal([from], pages.Where(IsActive));
            menu.TouchPage(to);
            for (int look = 0; look < 12; look++)
            {
                game.Step(look < 6 ? 1 : 5);
                float place = menu.mScrollRect.Position.X * (MainDownCtrl.PageCount - 1);
                foreach (int seen in (int[])[(int)(place + .01f), (int)(place + .99f)])
                    Assert.True(seen == (int)MainPage.Idle || IsActive((MainPage)seen), $"{from} to {to}: at {place}");
                foreach (var page in pages.Except([to]).Where(IsActive))
                    Assert.Empty(TappableOn(page));
            }
        }

        bool IsActive(MainPage page) => HostOf(page).Children[0].Active;
        Node HostOf(MainPage page) => menu.Content.Node.Children[(int)page];
        IEnumerable<string> TappableOn(MainPage page) =>
            Finger
                .Reachable()
                .Where(button => button.Node.IsInside(HostOf(page)))
                .Where(static button => button.CanPress(new(button.Node, Finger.SpotOf(button)!.Value)))
                .Select(static button => button.Node.Path);
    }

    /// <summary>Trying a button tells whether it only leads somewhere: a window opens, and nothing is paid or got.</summary>
    [Fact]
    public void Every_button_that_only_leads_somewhere_says_so()
    {
        WindowID[] decided =
        [
            WindowID.WindowID_BoxOpenSingle,
            WindowID.WindowID_DiamondLacked,
            WindowID.WindowID_BattleLoad,
        ];
        StartNamed(static () => SamplePlayer.Mid.Become());
        var unmarked = new SortedSet<string>();
        var atRest = OpenWindows();
        foreach (var page in Enum.GetValues<MainPage>())
        {
            HashSet<string> tried = [];
            while (true)
            {
                foreach (var window in OpenWindows().Except(atRest))
                    WindowUI.CloseWindow(window);
                if (GameLogic.InGame)
                    Start();
                Shown<MainUICtrl>().TouchPage(page);
                game.Play(3);
                var button = Finger.Reachable().Find(one => !one.Navigates && tried.Add(one.Node.Path));
                if (button == null)
                    break;
                string path = button.Node.Path;
                var before = Possessions();
                var windows = OpenWindows();
                Tap(button);
                var opened = OpenWindows().Except(windows).Except(decided);
                if (Possessions() == before && opened.Any())
                    unmarked.Add($"{path} has to be marked \"Navigates\": it opens {opened.First()}");
            }
        }
        Assert.True(unmarked.Count == 0, string.Join("\n", unmarked));

        static (long, long, int, int) Possessions() =>
            (Save.GetGold(), Save.GetDiamond(), Save.GetKey(), Save.GetHaveEquips(haveWear: true).Count);
        static List<WindowID> OpenWindows() => [.. UIResourceDefine.windowClass.Keys.Where(WindowUI.IsWindowOpened)];
    }

    [Fact]
    public void The_wheel_scrolls_lists_and_turns_no_pages()
    {
        StartNamed();
        TurnWheel();
        Assert.Equal(MainPage.Battle, Shown<MainUICtrl>().CurrentPage);

        WindowExample.Open(WindowID.WindowID_RewardSimple);
        game.Play(3);
        var list = Shown<RewardSimpleUICtrl>().List.Get<ScrollView>()!;
        float atStart = list.Position.Y;
        TurnWheel();
        float afterWheel = list.Position.Y;
        Assert.True(afterWheel < atStart);
        Controls.Drag(new Vector2(360, 640), new Vector2(360, 540), 8);
        game.Play(1);
        Assert.True(list.Position.Y > afterWheel);
        Assert.True(IsOpen(WindowID.WindowID_RewardSimple));

        Controls.Tap(new Vector2(360, 640));
        game.Play(.5f);
        Assert.False(IsOpen(WindowID.WindowID_RewardSimple));

        void TurnWheel()
        {
            Controls.Move(new Vector2(360, 640));
            Controls.Turn(new Vector2(0, -1));
            game.Play(1);
        }
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(-1, 1)]
    public void Exactly_enough_experience_brings_a_level(int more, int level)
    {
        StartNamed();
        var bar = Template.Make("UIPanel/MainUI/LevelBar", GameNode.m_UIMain)!.Get<MainUIBattleLevelCtrl>()!;
        bar.AddExpAnimation(Save.GetExpByLevel(1) + more, seqparent: null);
        Assert.Equal(level, Save.GetLevel());
        Assert.Equal(level == 1 ? Save.GetExpByLevel(1) - 1 : 0, Save.GetExp());
    }

    [Fact]
    public void Two_levels_are_paid_at_once_and_celebrated_one_after_the_other()
    {
        StartNamed();
        var bar = Template.Make("UIPanel/MainUI/LevelBar", GameNode.m_UIMain)!.Get<MainUIBattleLevelCtrl>()!;
        long before = Save.GetGold();
        bar.AddExpAnimation(Save.GetExpByLevel(1) + Save.GetExpByLevel(2) + 1, Tweens.Sequence().Unscaled());
        Assert.Equal(3, Save.GetLevel());
        Assert.Equal(1, Save.GetExp());
        long paid = Save.GetGold();
        Assert.True(paid > before);
        foreach (string level in (string[])["2", "3"])
        {
            Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_LevelUp)));
            Assert.Equal(level, Shown<LevelUpUICtrl>().Text_Level.Text);
            Assert.Equal(paid, Save.GetGold());
            game.Play(3);
            Tap("Button_Close");
        }
        Assert.False(GameLogic.IsPauseHeld);
    }

    [Fact]
    public void A_level_pays_once_however_often_its_window_opens()
    {
        StartNamed();
        LevelUpUICtrl.Announce(level: 2, onClose: null);
        game.Play(3);
        Tap("Button_Close");
        long paid = Save.GetGold();
        game.ExpectError("LevelUpProxy");
        WindowUI.ShowWindow(WindowID.WindowID_LevelUp);
        game.Play(1);
        Assert.Equal(paid, Save.GetGold());
    }

    [Fact]
    public void The_strip_hands_out_every_chest_and_then_none()
    {
        StartNamed(static () => Save.mStage.InitMaxLevel(ChapterBoxes.LevelOf(ChapterBoxes.Count - 1)));
        WindowUI.CloseWindow(WindowID.WindowID_Guide);
        Open(WindowID.WindowID_LayerBox);
        for (int i = 0; i < ChapterBoxes.Count; i++)
        {
            Tap("Button_Get");
            CloseRewards();
        }
        Assert.True(Shown<LayerBoxUICtrl>().Text_Got.Active);
        Assert.False(Shown<MainUIBattleLayerCtrl>().Text_StageCount.Node.Active);
    }

    [Fact]
    public void Flying_coins_credit_exactly_their_amount()
    {
        StartNamed();
        long shown = Save.GetUserInfo().Show_Gold;
        Save.Modify_Gold(1003, updateui: false);
        CurrencyFlyCtrl.PlayFlyAnimation(CurrencyType.Gold, 1003, default, new Vector3(300), null, null, mask: true);
        game.Play(2);
        Assert.Equal(shown + 1003, Save.GetUserInfo().Show_Gold);
        Assert.False(IsOpen(WindowID.WindowID_Mask));
    }

    [Fact]
    public void A_chest_on_the_map_pays_once_and_only_when_it_is_open()
    {
        StartNamed(static () => Save.mStage.InitMaxLevel(ChapterBoxes.LevelOf(0) - 1));
        long gold = Save.GetGold();
        Tap("Button_Layer");
        game.Play(2);
        var chest = World.GetAll<PageRewardItem>().Find(static item => item.Index == 0)!;
        Tap(chest.tran_parentPos);
        Assert.False(IsOpen(WindowID.WindowID_Achivement));

        Save.mStage.InitMaxLevel(ChapterBoxes.LevelOf(0));
        Tap(chest.tran_parentPos);
        Tap("Button_Close");
        Assert.True(ChapterBoxes.IsReady(0));

        Tap(chest.tran_parentPos);
        Assert.Null(Finger.Find("Button_Get")); // nobody takes half of what is free
        DoubleTap("Button_Video");
        CloseRewards();
        Tap(chest.tran_parentPos);
        Assert.False(IsOpen(WindowID.WindowID_Achivement));

        Start();
        Assert.Equal(gold + 2 * ChapterBoxes.RewardsOf(0)[0].count, Save.GetGold());
        Open(WindowID.WindowID_LayerBox);
        Assert.Null(Finger.Find("Button_Get"));
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        Assert.False(ChapterBoxes.IsTaken(0)); // that difficulty has its own
    }

    [Fact]
    public void The_map_has_the_same_sky_at_each_opening()
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        Chapters.Chosen = Chapters.Count;
        Assert.Equal(SkyOfMap(), SkyOfMap());

        Sprite? SkyOfMap()
        {
            Open(WindowID.WindowID_SelectChapter);
            game.Play(2); // it glides to the first chest that waits
            var sky = Shown<SelectChapterUICtrl>().SkyBelow.Get<Image>()!.Sprite;
            Tap("btn_close");
            return sky;
        }
    }

    [Theory]
    [InlineData(1, 20)]
    [InlineData(1, 25)]
    [InlineData(1, 26)]
    [InlineData(3, 19)]
    [InlineData(5, 10)]
    [InlineData(7, 29)]
    public void The_map_glides_to_where_the_player_stands(int chapter, int room)
    {
        StartNamed(() =>
        {
            SamplePlayer.Rich.Become();
            Save.mStage.InitMaxLevel(Chapters.Table.GetAllMaxLevel(chapter - 1) + room);
            for (int chest = 0; chest < ChapterBoxes.Count; chest++)
                ChapterBoxes.MarkTaken(chest);
        });
        Open(WindowID.WindowID_SelectChapter);
        game.Play(3);
        var map = Shown<SelectChapterUICtrl>().Map.Node;
        float head = World.GetAll<ChapterBoxRow>().Find(static row => row.Handle.ActiveInTree)!.Handle.Position.Y;
        Assert.InRange(map.Position.Y - head, -map.Rect!.Height / 2, map.Rect.Height / 2);
    }

    [Fact]
    public void The_button_on_the_map_starts_the_chapter_above_it()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        BattleModuleData.Level_CurrentStage = SamplePlayer.Mid.Chapter;
        Tap("Button_Layer");
        game.Play(2);
        Tap("btn_start"); // the map has glided to the first chest that waits
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        Assert.Equal(1, BattleModuleData.Level_CurrentStage);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.3f)]
    public void A_click_on_the_gliding_map_counts(float seconds)
    {
        StartNamed(static () =>
        {
            SamplePlayer.OpenChapter(3);
            Save.SetUserHaveRole(Heroes.Warrior.ToString()); // or its tutorial would cover the page
        });
        OfferNoVideos();
        int ready = ChapterBoxes.ReadyCount;
        Open(WindowID.WindowID_SelectChapter);
        game.Play(seconds);
        var chests = World.GetAll<PageRewardItem>().FindAll(static one => ChapterBoxes.IsReady(one.Index));
        var spot = chests
            .Select(static chest => Finger.SpotOf(chest.tran_parentPos))
            .First(static spot => spot != null);
        Controls.Press(spot!.Value);
        Controls.Wait(6);
        Controls.Release();
        game.Play(.4f);
        Assert.Equal(ready - 1, ChapterBoxes.ReadyCount);
    }

    [Theory]
    [InlineData(.1f, false)]
    [InlineData(.42f, true)]
    public void The_gliding_map_starts_a_run_once_its_button_has_been_seen(float seconds, bool starts)
    {
        StartNamed(static () =>
        {
            SamplePlayer.Mid.Become();
            Save.SetUserHaveRole(Heroes.Warrior.ToString());
        });
        WindowUI.ShowWindow(WindowID.WindowID_SelectChapter);
        game.Play(seconds);
        var button = Finger.Find("btn_start")!;
        var spot = Finger.SpotOf(button)!.Value;
        game.Step();
        Assert.NotEqual(spot, Finger.SpotOf(button)); // it glides
        int energy = Save.GetKey();
        Controls.Tap(spot);
        game.Play(1);
        Assert.Equal(starts, Save.GetKey() < energy);
    }

    [Fact]
    public void A_run_that_starts_from_the_map_has_no_currency_bar()
    {
        StartNamed();
        Tap("Button_Layer");
        Tap("btn_close");
        Assert.True(IsOpen(WindowID.WindowID_Currency));

        Tap("Button_Layer");
        game.Play(2);
        Tap("btn_start");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        Assert.False(IsOpen(WindowID.WindowID_Currency));
    }

    [Fact]
    public void Hero_difficulty_has_its_own_chapter_and_chests()
    {
        StartNamed(static () =>
        {
            SamplePlayer.OpenChapter(3);
            Save.SetUserHaveRole(Heroes.Warrior.ToString()); // or its tutorial would cover the page
        });
        BattleModuleData.Level_CurrentStage = 3;
        Assert.NotEqual(0, ChapterBoxes.ReadyCount);
        Tap("Button_Layer");
        Tap("btn_Hard");
        Tap("btn_close");
        Assert.Equal(0, ChapterBoxes.ReadyCount);
        Assert.StartsWith("1.", Shown<MainUIPageBattleCtrl>().Text_ChapterIndex.Text);

        Tap("Button_Start");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        Assert.True(BattleModuleData.IsHeroMode());
    }

    [Fact]
    public void The_warrior_joins_after_the_room_that_his_window_names()
    {
        StartNamed();
        var numbers = PopUnlockRoleUIPanel
            .HowToJoin(Heroes.Warrior)
            .Split(' ')
            .Where(static word => int.TryParse(word, out _));
        int room = int.Parse(numbers.First());
        foreach (int passed in new[] { room - 1, room })
        {
            Save.mStage.UpdateMaxLevel(passed);
            MenuUnlocks.Grant();
            Assert.Equal(passed == room, Save.GetHaveRole().Contains(Heroes.Warrior));
        }
    }

    [Fact]
    public void A_hero_who_comes_with_a_lesson_joins_the_next_time()
    {
        StartNamed();
        Save.SetLevel(MainDownCtrl.CorpsLevel);
        Save.mStage.UpdateMaxLevel(MenuUnlocks.WarriorsRoom);
        MenuUnlocks.Grant();
        Assert.DoesNotContain(Heroes.Warrior, Save.GetHaveRole());
        MenuUnlocks.Grant();
        Assert.Contains(Heroes.Warrior, Save.GetHaveRole());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_chapter_opens_in_hero_difficulty_once_it_is_won(bool isWon)
    {
        StartNamed(() =>
        {
            SamplePlayer.Rich.Become();
            Save.mStage.UpdateMaxLevel(Chapters.Table.GetAllMaxLevel(Chapters.Count) - (isWon ? 0 : 1));
        });
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        SamplePlayer.OpenChapter(Chapters.Count);
        BattleModuleData.Level_CurrentStage = Chapters.Count;
        Chapters.Chosen = Chapters.Count;

        Chapters.OnClickPlay();
        game.Step(120);
        Assert.Equal(isWon, IsOpen(WindowID.WindowID_Battle));
    }

    [Fact]
    public void A_hero_chapter_that_waits_for_normal_difficulty_names_it_in_every_language()
    {
        const int LettersOfStem = 5; // some languages change the end of the word
        StartNamed(static () => SamplePlayer.Mid.Become());
        int unfinished = Save.mStage.CurrentStage;
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        SamplePlayer.OpenChapter(unfinished);
        Chapters.Chosen = unfinished;
        game.Play(.5f);
        Tap("Button_Next");
        Assert.Equal("Finish this chapter first", Assert.Single(Tips()));

        foreach (string language in LanguageManager.languagedic.Keys)
        {
            game.Play(2); // until the last tip has gone
            GameLogic.Hold.Language.ChangeLanguage(language);
            Tap("Button_Start");
            string tab = Wording.Say("Chapter_NormalMode");
            string stem = tab[..Math.Min(tab.Length, LettersOfStem)];
            Assert.Contains(stem, Assert.Single(Tips()), StringComparison.OrdinalIgnoreCase);
            Assert.InRange(Shown<TipsUICtrl>().Text1.Node.Parent!.Rect!.Width, 1, GameLogic.Width);
        }
    }

    [Fact]
    public void Settings_and_profile_act_at_once_and_survive_a_restart()
    {
        ChangeRows("RoleIcon_RoleIcon", "id  unlockLevel\n7005  3");
        StartNamed(static () => Save.SetLevel(3));
        Tap("Button_Role");
        var profile = Shown<RoleSettingPageCtrl>();
        Controls.Tap(profile.slider_Sound.Node.Find("Track")!.Position.AsVector2());
        game.Step(5);
        Tap("btn_icon");
        var faces = profile.tran_parent.GetAllBelow<RoleIconItem>();
        Tap(faces.FindLast(static face => !face.obj_lock.Active)!.button_onclick);
        string chosen = Save.GetUserInfo().UserIcon;
        Assert.NotEqual("7001", chosen);
        Tap(faces.Find(static face => face.obj_lock.Active)!.button_onclick);
        Tap("Button_Close");
        Tap("Button_Close");

        Tap("Button_Setting");
        Tap("Button_Music");
        Tap("Button_Sound");
        Tap("Button_Quality");
        Tap("Button_Language");
        Tap(World.GetAll<LanguageOneCtrl>().Find(static row => row.mLanguage == "FR")!.Node.GetBelow<ButtonCtrl>());
        Assert.Equal("Français", Shown<SettingLanguageCtrl>().Text_Language.Text);

        Start();
        var sounds = GameLogic.Sound!;
        Assert.False(sounds.GetMusic());
        Assert.False(sounds.GetSound());
        Assert.Equal(.5f, sounds.GetSoundVolume(), tolerance: .02f);
        Assert.Equal(1, GameLogic.QualityID);
        Assert.Equal("FR", GameLogic.Hold.Language.GetLanguageString());
        Assert.Equal(chosen, Save.GetUserInfo().UserIcon);
    }

    [Fact]
    public void Input_sliders_store_cut_values()
    {
        StartNamed();
        Open(WindowID.WindowID_SettingDebug);
        var sliders = WindowUI.PanelOf(WindowID.WindowID_SettingDebug)!.GetAllBelow<Slider>();
        Assert.Equal(0, SettingDebugMediator.AbsorbDelay);
        sliders[0].Share = .5f;
        sliders[^1].Share = 1;
        Assert.Equal(.27f, SettingDebugMediator.DoubleClick);
        Assert.Equal(150, SettingDebugMediator.JoyRadius);
    }
}
