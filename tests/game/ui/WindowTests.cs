using System.Text.RegularExpressions;
using Engine.App;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Tests;

public partial class WindowTests : IDisposable
{
    readonly Rehearsal game = App.Headless(MakeScene);

    internal static void MakeScene()
    {
        PhysicsRules.Apply();
        var scene = new Node("scene");
        scene.Add<HoldManager>();
        scene.Add<ReleaseManager>();
    }

    public void Dispose() => game.Dispose();

    static Node Panel(string mediator) => (Node)Facade.Instance.RetrieveMediator(mediator)!.ViewComponent!;

    static T Ctrl<T>(string mediator)
        where T : class => Panel(mediator).Find("offset")!.Get<T>()!;

    void Click(ButtonCtrl button)
    {
        Pointers.Click(button.Node);
        game.Step(3);
    }

    [Fact]
    public void Every_window_opens_in_every_language_and_closes() =>
        OpenAllWindows(Workshop.SamplePlayer.Mid, LanguageManager.languagedic.Keys);

    [Fact]
    public void Every_window_has_room_for_what_months_of_play_bring() =>
        OpenAllWindows(
            Workshop.SamplePlayer.Old,
            ["DE", "RU", "AB", "JP"],
            static () => GameLauncher.Instance.curLevelModel = LevelModel.Hero
        );

    [Fact]
    public void Every_window_has_room_to_say_that_nothing_is_left() =>
        OpenAllWindows(Workshop.SamplePlayer.Old, ["EN", "ID", "RU"], Workshop.SamplePlayer.FinishAll);

    [Fact]
    public void Lists_begin_at_the_same_row_however_often_a_window_has_opened()
    {
        LocalSave.Instance.InitData();
        Workshop.SamplePlayer.Old.Become();
        for (int level = 0; level < HangUpManager.LevelsPerChapter - 1; level++)
            HangUpManager.Instance.SetChallengeLevelState(1, level, ChallengeLevelState.Rewarded);
        foreach (int step in FirstHangUpRewardUICtrl.Unclaimed.SkipLast(1).ToList())
            HangUpManager.Instance.SetHangUpRewardStateById(step, ClaimState.Claimed);
        foreach (var id in WindowExample.All)
            Assert.Equal(FirstRows(id), FirstRows(id));

        string FirstRows(WindowID id)
        {
            WindowExample.Open(id);
            var lists = WindowUI.PanelOf(id)!.GetAllBelow<ScrollView>();
            game.Step(60);
            string places = string.Join(
                "\n",
                lists.FindAll(static list => list.Running).Select(static list => $"{list.Node.Path} {Place(list)}")
            );
            WindowUI.CloseWindow(id);
            WindowUI.CloseAllWindows();
            game.Step(12);
            return places;
        }

        static (int, int) Place(ScrollView list)
        {
            var place = list.Content!.Rect!.Place;
            return ((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
        }
    }

    /// <summary>An impatient hand may hit it unseen.</summary>
    [Fact]
    public void What_takes_stray_clicks_costs_nothing()
    {
        LocalSave.Instance.InitData();
        Workshop.SamplePlayer.Rich.Become();
        int tried = 0;
        foreach (var id in WindowExample.All)
        {
            WindowExample.Open(id);
            game.Step(20);
            foreach (var button in WindowUI.PanelOf(id)!.GetAllBelow<ButtonCtrl>())
            {
                if (!button.Exists() || !button.Running || !button.TakesStrayClicks || !button.HasAction)
                    continue;
                var before = Purse();
                Click(button);
                bool hasCost = Purse().Zip(before).Any(static sum => sum.First < sum.Second);
                Assert.False(hasCost, $"{id}: {button.Node.Path} has cost something");
                tried++;
            }
            WindowUI.CloseWindow(id);
            WindowUI.CloseAllWindows();
            game.Step(12);
        }
        Assert.True(tried > 40);

        static long[] Purse() =>
            [
                LocalSave.Instance.GetGold(),
                LocalSave.Instance.GetDiamond(),
                LocalSave.Instance.GetKey(),
                LocalSave.Instance.GetHaveEquips(haveWear: true).Count,
            ];
    }

    void OpenAllWindows(Workshop.SamplePlayer player, IEnumerable<string> languages, Action? prepare = null)
    {
        LocalSave.Instance.InitData();
        player.Become();
        prepare?.Invoke();
        var findings = new List<string>();
        foreach (var language in languages)
        {
            GameLogic.Hold!.Language.ChangeLanguage(language);
            foreach (var id in WindowExample.All)
            {
                WindowExample.Open(id);
                Assert.True(WindowUI.IsWindowOpened(id), $"{id} did not open.");
                game.Step(20);
                var panel = WindowUI.PanelOf(id)!;
                var hints = panel.GetAllBelow<TapToCloseCtrl>();
                game.PlayUntil(() => hints.TrueForAll(static hint => hint.child.Active), seconds: 6); // all is there then
                Judge(panel, $"{id} in {language}");
                foreach (var tab in TabsOf(panel))
                {
                    Pointers.Click(tab);
                    game.Step(40);
                    Judge(panel, $"{id} in {language}, {tab.Name}");
                }
                WindowUI.CloseWindow(id);
                Assert.False(WindowUI.IsWindowOpened(id));
                WindowUI.CloseAllWindows(); // the login leaves the menu open
                game.Step(12);
                Assert.Null(Pointers.At(new(360, 640)));
            }
        }
        Assert.True(findings.Count == 0, string.Join("\n", findings.Distinct()));

        void Judge(Node panel, string place)
        {
            bool IsFaultless() => Workshop.WindowFindings.Of(panel).Count == 0;
            if (!IsFaultless() && !game.PlayUntil(IsFaultless, seconds: 2)) // things may still be popping in
                findings.AddRange(Workshop.WindowFindings.Of(panel).Select(one => $"{place}: {one}"));
        }

        // The page at home needs a fight.
        static List<Node> TabsOf(Node panel) =>
            [
                .. panel.GetAllBelow<TabRowCtrl>().SelectMany(static row => row.Node.Children),
                .. panel
                    .GetAllBelow<MainDownCtrl>()
                    .SelectMany(static bar => bar.Button_.Except([bar[MainPage.Idle]]))
                    .Where(static tab => !tab.Locked)
                    .Select(static tab => tab.Button.Node),
            ];
    }

    [Theory]
    [InlineData(WindowID.WindowID_BattleReborn)]
    [InlineData(WindowID.WindowID_EventPoorUI)]
    [InlineData(WindowID.WindowID_GoldBuy)]
    [InlineData(WindowID.WindowID_HangUpFast)]
    [InlineData(WindowID.WindowID_KeyBuy)]
    public void Nothing_has_a_price_while_it_is_free_in_the_same_window(WindowID id)
    {
        LocalSave.Instance.InitData();
        WindowExample.Open(id);
        game.Step(20);
        var priced = WindowUI
            .PanelOf(id)!
            .GetAllBelow<ButtonCtrl>()
            .FindAll(static button => button.Running && button.Node.GetBelow<GoldTextCtrl>() is { Running: true });
        Assert.Empty(priced.Select(static button => button.Node.Path));
    }

    [Fact]
    public void A_change_of_language_leaves_no_word_of_the_old_one()
    {
        LocalSave.Instance.InitData();
        Workshop.SamplePlayer.Old.Become();
        LocalSave.Instance.SetUserName("Вильгельмина");
        LocalSave.Instance.GetUserInfo().MercenaryName = "Вильгельмина";
        var left = new List<string>();
        foreach (var id in WindowExample.All.Where(CanChooseLanguage))
        {
            ChangeLanguageOf(id.ToString(), () => WindowExample.Open(id));
            WindowUI.CloseAllWindows();
            game.Step(12);
        }
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        foreach (var page in Enum.GetValues<MainPage>().Except([MainPage.Idle]))
        {
            ChangeLanguageOf(page.ToString(), () => World.GetAll<MainUICtrl>().Single().TouchPage(page));
        }
        Assert.True(left.Count == 0, string.Join("\n", left.Distinct()));

        // A run has no settings.
        static bool CanChooseLanguage(WindowID id) =>
            UIResourceDefine.windowClass[id].State != UIResourceDefine.WindowState.Run
            && id != WindowID.WindowID_Language;

        void ChangeLanguageOf(string place, Action open)
        {
            GameLogic.Hold!.Language.ChangeLanguage("EN");
            open();
            game.Step(90); // the last page has slid away
            GameLogic.Hold.Language.ChangeLanguage("RU");
            game.Step(2);
            left.AddRange(
                GameNode
                    .m_Root.GetAllBelow<Label>()
                    .Where(static label => label.Running && LatinWord().IsMatch(label.Text))
                    .Select(label => $"{place}: {label.Node.Path} says \"{label.Text}\"")
            );
        }
    }

    /// <summary>Not those in a tag, such as that of a colour.</summary>
    [GeneratedRegex("[A-Za-z]{3,}(?![^<]*>)")]
    private static partial Regex LatinWord();

    [Fact]
    public void The_page_of_widgets_fits_in_every_language()
    {
        var page = WidgetPage.Open();
        foreach (var language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold!.Language.ChangeLanguage(language);
            for (int tab = 0; tab < page.Tab.Length; tab++)
            {
                page.Choose(tab);
                game.Step(3);
                var cut = string.Join("\n", Workshop.WindowFindings.Of(page.Node));
                Assert.True(cut == "", $"Tab {tab} in {language}: {cut}");
            }
        }
    }

    [Fact]
    public void The_table_answers_by_class_name()
    {
        Assert.True(UIResourceDefine.windowClass.Count >= 105);
        Assert.Distinct(UIResourceDefine.windowClass.Values.Select(r => r.ClassName));
        Assert.Equal(WindowMediator.LayerType.eFront2, UIResourceDefine.GetWindowLayerType("CurrencyModuleMediator"));
        Assert.False(UIResourceDefine.GetWindowPop("CurrencyModuleMediator"));
        Assert.Equal(WindowMediator.LayerType.eRoot, UIResourceDefine.GetWindowLayerType("Nobody"));
    }

    [Fact]
    public void The_mask_stays_until_all_have_let_go()
    {
        WindowUI.ShowMask(true);
        WindowUI.ShowMask(true);
        WindowUI.ShowMask(false);
        Assert.Same(Panel("MaskModuleMediator"), Pointers.At(new(360, 640)));
        WindowUI.ShowMask(false);
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_Mask));
        Assert.Null(Pointers.At(new(360, 640)));
        WindowUI.ShowMask(false); // one too many is owed to the next
        WindowUI.ShowMask(true);
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_Mask));
    }

    [Fact]
    public void The_state_of_the_game_decides_what_opens_and_what_a_switch_closes()
    {
        var told = new List<string>();
        void Open(WindowID id, List<WindowID> all) => told.Add($"+{(int)id}/{all.Count}");
        void Close(WindowID id, List<WindowID> all) => told.Add($"-{(int)id}/{all.Count}");
        WindowUI.OnInGameWindowOpen += Open;
        WindowUI.OnInGameWindowClose += Close;
        try
        {
            WindowUI.ShowWindow(WindowID.WindowID_Pause); // there is no run
            WindowUI.ShowWindow(WindowID.WindowID_Language);
            WindowExample.Open(WindowID.WindowID_PopWindow);
            WindowUI.ShowWindow(WindowID.WindowID_CampDefine); // has no row
            GameLogic.Release!.Game.SetGameState(GameManager.GameState.eGaming);
            WindowUI.CloseGameOut();
            Assert.Equal("+50/1 +22/2 -50/1", string.Join(" ", told));
            Assert.True(WindowUI.IsWindowOpened(WindowID.WindowID_PopWindow));
            Assert.True(WindowUI.IsOtherWindowOpened());
            WindowUI.CloseWindow(WindowID.WindowID_PopWindow);
            Assert.False(WindowUI.IsOtherWindowOpened());
        }
        finally
        {
            WindowUI.OnInGameWindowOpen -= Open;
            WindowUI.OnInGameWindowClose -= Close;
        }
    }

    [Fact]
    public void A_pop_up_that_reopens_while_it_goes_stays()
    {
        WindowExample.Open(WindowID.WindowID_PopWindow);
        game.Step(20);
        var frame = Panel("PopWindowMediator").Parent!;
        WindowUI.CloseWindow(WindowID.WindowID_PopWindow);
        game.Step(5);
        Assert.True(frame.Active);
        WindowExample.Open(WindowID.WindowID_PopWindow);
        game.Step(20);
        Assert.True(frame.Active);
        Assert.Same(frame, Panel("PopWindowMediator").Parent);
        WindowUI.CloseWindow(WindowID.WindowID_PopWindow);
        game.Step(12);
        Assert.False(frame.Active);
    }

    [Fact]
    public void Idle_panels_go_one_at_a_time_and_open_ones_stay()
    {
        WindowUI.Init();
        WindowUI.ShowWindow(WindowID.WindowID_Language);
        WindowExample.Open(WindowID.WindowID_PopWindow);
        WindowExample.Open(WindowID.WindowID_PopWindowOne);
        Node open = Panel("LanguageMediator");
        Node first = Panel("PopWindowMediator");
        Node second = Panel("PopWindowOneMediator");
        WindowUI.CloseWindow(WindowID.WindowID_PopWindow);
        WindowUI.CloseWindow(WindowID.WindowID_PopWindowOne);
        game.StepBy(34.6f);
        Assert.False(first.Gone);
        for (int i = 0; i < 5; i++)
            game.StepBy(34.6f);
        Assert.Equal((false, true, false), (open.Gone, first.Gone, second.Gone));
        game.StepBy(34.6f);
        Assert.True(second.Gone);
        WindowExample.Open(WindowID.WindowID_PopWindow); // made anew, with a controller of its own
        Assert.NotEqual("", Ctrl<PopWindowUICtrl>("PopWindowMediator").Text_Title.Text);
    }

    [Fact]
    public void A_question_closes_before_its_answer_runs_so_that_the_answer_may_ask_again()
    {
        var answers = new List<string>();
        WindowUI.ShowPopWindowUI(
            "a",
            "1",
            () =>
            {
                answers.Add("first");
                WindowUI.ShowPopWindowUI("b", "2", () => answers.Add("second"));
            }
        );
        var window = Ctrl<PopWindowUICtrl>("PopWindowMediator");
        Click(window.Button_Sure);
        Assert.Equal(("first", "b"), (string.Join(" ", answers), window.Text_Title.Text));
        Click(window.Button_Refuse);
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_PopWindow));
        WindowUI.ShowPopWindowUI("c", "3", null);
        Click(window.Button_Sure);
        Assert.Equal("first", string.Join(" ", answers));
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_PopWindow));
    }

    [Fact]
    public void One_bar_of_currencies_takes_the_place_of_another_and_gives_it_back()
    {
        LocalSave.Instance.InitData();
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        var layer = Panel("CurrencyModuleMediator").Parent;
        WindowUI.ShowCurrency(WindowID.WindowID_CurrencyBattleKey);
        game.Step();
        Assert.Equal("CurrencyBattleKeyUIPanel", Assert.Single(layer!.Children).Name);
        WindowUI.CloseCurrency();
        game.Step();
        Assert.Equal("CurrencyUIPanel", Assert.Single(layer.Children).Name);
        WindowUI.CloseCurrency();
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_Currency));
    }

    [Fact]
    public void Choosing_a_language_reaches_every_open_window()
    {
        WindowExample.Open(WindowID.WindowID_PopWindow);
        WindowUI.ShowWindow(WindowID.WindowID_Language);
        game.Step();
        var row = Panel("LanguageMediator").GetAllBelow<LanguageOneCtrl>().Single(r => r.mLanguage == "DE");
        Click(row.Button_Language);
        Assert.True(row.fg.Active);
        Assert.Equal("Sprache", Ctrl<LanguageUICtrl>("LanguageMediator").Text_Title.Text);
        Assert.Equal("Abbrechen", Ctrl<PopWindowUICtrl>("PopWindowMediator").Text_Refuse.Text);
    }

    [Theory, InlineData(1080, 2340, 720, 1560, 1), InlineData(1536, 2048, 960, 1280, .75f)]
    public void A_page_fits_every_screen(int width, int height, float pageWidth, float pageHeight, float scale)
    {
        Engine.Drawing.Picture.Layout = new(720, MathF.Round(720f * height / width));
        WindowUI.ShowWindow(WindowID.WindowID_Language);
        var page = Panel("LanguageMediator").Find("offset")!;
        Assert.Equal((pageWidth, pageHeight, scale), (page.Rect!.Width, page.Rect.Height, page.LocalScale.X));
    }
}
