using System.Numerics;
using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.UI;

namespace Tests;

public class WidgetTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);

    public void Dispose()
    {
        TipsManager.Instance.Clear();
        game.Dispose();
    }

    static Node Make(string template) => Template.Parse(template).Make(GameNode.m_UIMain);

    /// <summary>A button that has been there long enough to be pressed.</summary>
    ButtonCtrl MakeButton()
    {
        var button = Make("B size=200x100 +Image +ButtonCtrl");
        game.Play(.5f);
        return button.Get<ButtonCtrl>()!;
    }

    static Vector2 At(Node node)
    {
        var p = node.ToWorldPoint(new((node.Rect!.Low + node.Rect.High) / 2, 0));
        return new(p.X, p.Y);
    }

    // ---- buttons

    [Fact]
    public void A_button_gives_way_at_once_and_clicks_two_frames_after_the_release_also_in_a_pause()
    {
        var button = MakeButton();
        int clicks = 0;
        button.onClick = () => clicks++;
        Clock.Scale = 0;
        Controls.Press(At(button.Node));
        game.Step();
        Assert.True(button.Node.LocalScale.X < 1);
        Controls.Release();
        game.Step(2);
        Assert.Equal(0, clicks);
        game.Step();
        Assert.Equal(1, clicks);
        game.Step(30);
        Assert.Equal(1, button.Node.LocalScale.X);
    }

    [
        Theory,
        InlineData("slides off", 0),
        InlineData("slides off and back", 1),
        InlineData("is disabled", 0),
        InlineData("is switched off before the click", 0)
    ]
    public void A_press_that(string what, int expected)
    {
        var button = MakeButton();
        int clicks = 0;
        int refused = 0;
        button.onClick = () => clicks++;
        button.onDisable = () => refused++;
        button.SetEnable(what != "is disabled");
        Vector2 on = At(button.Node);
        Vector2 off = on + new Vector2(0, 300);
        Controls.Press(on);
        Controls.Wait();
        if (what.StartsWith("slides off"))
        {
            Controls.Move(off);
            Controls.Wait();
        }
        if (what.EndsWith("back"))
        {
            Controls.Move(on);
            Controls.Wait();
        }
        Controls.Release();
        game.Step(4);
        if (what.EndsWith("click"))
            button.Node.Active = false;
        game.Step(3);
        Assert.Equal((expected, what == "is disabled" ? 1 : 0), (what.EndsWith("click") ? 0 : clicks, refused));
    }

    [Theory, InlineData(200, true), InlineData(590, false)]
    public void A_button_grows_under_the_mouse_unless_it_is_as_wide_as_a_list(int width, bool grows)
    {
        var button = Make($"B size={width}x100 +Image +ButtonCtrl").Get<ButtonCtrl>()!;
        Controls.Move(At(button.Node));
        game.Play(.5f);
        Assert.Equal(grows, button.Node.LocalScale.X > 1);
    }

    [Fact]
    public void A_button_that_comes_back_under_a_resting_mouse_clicks_again()
    {
        var button = MakeButton();
        int clicks = 0;
        button.onClick = () =>
        {
            clicks++;
            button.Node.Active = false;
        };
        for (int i = 1; i <= 3; i++)
        {
            button.Node.Active = true;
            game.Play(.5f);
            Controls.Tap(At(button.Node));
            game.Step(6);
            Assert.Equal(i, clicks);
        }
    }

    [
        Theory,
        InlineData("has just come", 0),
        InlineData("was covered until now", 0),
        InlineData("has slid in", 0),
        InlineData("bobs and pulses", 1)
    ]
    public void A_button_that(string what, int clicksExpected)
    {
        var button = MakeButton();
        int clicks = 0;
        button.onClick = () => clicks++;
        var cover = Make("Cover at=fill +Image");
        cover.Active = what == "was covered until now";
        button.Node.Active = what != "has just come";
        var rest = button.Node.LocalPosition;
        for (int frame = 30; frame > 0; frame--)
        {
            if (what == "has slid in")
                button.Node.LocalPosition = rest + new Vector3(frame * 20, 0, 0);
            if (what == "bobs and pulses")
            {
                button.Node.LocalPosition = rest + new Vector3(0, 10 * MathF.Sin(frame), 0);
                button.Node.LocalScale = new(1 + .05f * MathF.Sin(frame));
            }
            game.Step();
        }
        cover.Active = false;
        button.Node.Active = true;
        game.Step();
        Controls.Tap(At(button.Node));
        game.Play(.2f);
        Assert.Equal(clicksExpected, clicks);

        game.Play(.4f);
        Controls.Tap(At(button.Node));
        game.Play(.2f);
        Assert.Equal(clicksExpected + 1, clicks);
    }

    [Theory, InlineData(false, 1), InlineData(true, 2)]
    public void A_double_click_counts_twice_only_where_taps_follow_each_other(bool takesDoubleClicks, int expected)
    {
        var button = MakeButton();
        button.TakesDoubleClicks = takesDoubleClicks;
        int clicks = 0;
        button.onClick = () => clicks++;
        Controls.Tap(At(button.Node));
        Controls.Wait(8);
        Controls.Tap(At(button.Node));
        game.Play(.4f);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void Two_quick_clicks_on_two_buttons_are_no_double_click()
    {
        var row = Make(
            "R at=fill +Row gap=20\n  A size=200x100 +Image +ButtonCtrl\n  B size=200x100 +Image +ButtonCtrl"
        );
        game.Play(.5f);
        string clicked = "";
        foreach (var button in row.GetAllBelow<ButtonCtrl>())
        {
            button.onClick = () => clicked += button.Node.Name;
            Controls.Tap(At(button.Node));
            Controls.Wait(8);
        }
        game.Play(.4f);
        Assert.Equal("AB", clicked);
    }

    [Theory, InlineData(5, 0), InlineData(8, 0), InlineData(20, 0), InlineData(2, 1)]
    public void A_hand_that_clicks_on_hits_only_what_takes_stray_clicks(int clicksPerSecond, int expected)
    {
        var below = MakeButton();
        var above = MakeButton();
        int clicks = 0;
        below.onClick = () => clicks++;
        above.onClick = () => above.Node.Active = false;
        ClickFor(1.5f);
        Assert.Equal(expected, Math.Min(clicks, 1));

        below.TakesStrayClicks = true;
        ClickFor(1);
        Assert.True(clicks > expected);

        below.TakesStrayClicks = false;
        game.Play(.35f);
        clicks = 0;
        ClickFor(.1f);
        Assert.Equal(1, clicks);

        void ClickFor(float seconds)
        {
            int frames = 60 / clicksPerSecond;
            for (int frame = 0; frame < seconds * 60; frame += frames)
            {
                // it trembles
                Controls.Tap(At(below.Node) + new Vector2(frame % 7 * 6, 0));
                game.Step(frames);
            }
        }
    }

    [Fact]
    public void A_hand_that_misses_and_then_hits_is_answered_but_by_nothing_that_has_appeared_meanwhile()
    {
        var below = MakeButton();
        var above = MakeButton();
        string clicked = "";
        below.onClick = () => clicked += "below ";
        above.onClick = () =>
        {
            clicked += "above ";
            above.Node.Active = false;
        };
        var edge = At(above.Node) + new Vector2(100, 0);
        foreach (int side in (int[])[8, -8, 8, -8, -8, -8, -8, -8, -8])
        {
            Controls.Tap(edge + new Vector2(side, 0));
            game.Step(12);
        }
        Assert.Equal("above ", clicked);
    }

    /// <summary>Whoever knows the menu clicks where a button will be, but nobody waits for a window that opens by itself.</summary>
    [
        Theory,
        InlineData("slides in", 1),
        InlineData("pops up", 0),
        InlineData("is opened by another one that slides in", 0)
    ]
    public void A_hand_that_clicks_on_before_a_button_is_there_is_answered_when_it(string how, int expected)
    {
        var door = MakeButton();
        var button = MakeButton();
        var spot = At(button.Node);
        int clicks = 0;
        button.onClick = () => clicks++;
        door.onClick = () => button.Node.Active = true;
        door.Navigates = true;
        door.Node.Active = button.Node.Active = false;
        bool slides = how != "pops up";
        var comes = how.StartsWith("is opened") ? door.Node : button.Node;
        for (int frame = 0; frame < 150; frame++)
        {
            if (slides)
                comes.Rect!.Place = new(720 * MathF.Pow(.8f, frame), 0);
            if (frame == (slides ? 0 : 25))
                comes.Active = true;
            if (frame % 15 == 10)
                Controls.Tap(spot);
            game.Step();
        }
        Assert.Equal(expected, Math.Min(clicks, 1));
    }

    /// <summary>The mark of the open tab lies on it, and is hidden when another one opens.</summary>
    [Fact]
    public void Who_has_hit_the_wrong_tab_gets_back_with_the_next_click_to_the_one_that_was_open()
    {
        var row = Make("R use=UIPanel/ACommon/TabRow\n  A use=UIPanel/ACommon/Tab\n  B use=UIPanel/ACommon/Tab");
        game.Play(.5f);
        var border = (At(row.Children[0]) + At(row.Children[1])) / 2;
        List<int> opened = [];
        row.Get<TabRowCtrl>()!.OnChosen = opened.Add;
        foreach (int side in (int[])[10, -10])
        {
            Controls.Tap(border + new Vector2(side, 0));
            game.Step(12);
        }
        Assert.Equal([1, 0], opened);
    }

    [Theory, InlineData(false, 1), InlineData(true, 3)]
    public void Only_what_is_tapped_many_times_goes_on_after_each_reward(bool takesDoubleClicks, int expected)
    {
        var trade = MakeButton();
        var reward = MakeButton();
        reward.TakesStrayClicks = true;
        reward.Node.Active = false;
        reward.onClick = () => reward.Node.Active = false;
        trade.TakesDoubleClicks = takesDoubleClicks;
        int trades = 0;
        trade.onClick = () =>
        {
            trades++;
            reward.Node.Active = true;
        };
        for (int click = 0; click < 15; click++)
        {
            Controls.Tap(At(trade.Node));
            game.Step(12);
        }
        Assert.InRange(trades, expected, takesDoubleClicks ? 15 : expected);
    }

    [Theory, InlineData(true, 0), InlineData(false, 1)]
    public void Only_what_takes_touches_voids_a_press_that_it_covers(bool takesTouches, int expected)
    {
        var button = MakeButton();
        int clicks = 0;
        button.onClick = () => clicks++;
        Controls.Press(At(button.Node));
        game.Step(3);
        Make("Cover at=fill +Image").Get<Image>()!.TakesHits = takesTouches;
        Controls.Release();
        game.Play(.2f);
        Assert.Equal(expected, clicks);
    }

    [Theory, InlineData("ButtonCtrl_Scale"), InlineData("ButtonCtrl_Down20"), InlineData("ButtonCtrl_ScaleDown10")]
    public void A_button_that_goes_in_mid_press_comes_back_at_rest(string way)
    {
        var button = Make($"P at=fill\n  B size=200x100 +Image +ButtonCtrl mType={way}").Find("B")!;
        game.Play(.5f);
        var (place, scale) = (button.LocalPosition, button.LocalScale);
        Controls.Press(At(button));
        game.Step(4);
        Assert.NotEqual((place, scale), (button.LocalPosition, button.LocalScale));
        button.Active = false;
        Controls.Release();
        game.Step(2);
        button.Active = true;
        game.Step();
        Assert.Equal((place, scale), (button.LocalPosition, button.LocalScale));
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_moves_the_list_and_clicks_nothing()
    {
        var list = Make(
            "L size=400x400 +ScrollView content=@C\n  C at=top size=400x2000\n    B at=top size=300x300 +Image +ButtonCtrl"
        );
        var button = list.GetBelow<ButtonCtrl>()!;
        int clicks = 0;
        button.onClick = () => clicks++;
        Controls.Drag(At(button.Node), At(button.Node) + new Vector2(0, 90), 10);
        game.Step(20);
        Assert.Equal(0, clicks);
        Assert.True(list.Find("C")!.Rect!.Place.Y > 50);
    }

    [Fact]
    public void A_disabled_button_is_grey_and_gets_its_colours_back()
    {
        var node = Make("B size=200x100 +Image +ButtonCtrl\n  T +Label text=x colour=#ff0000");
        var button = node.Get<ButtonCtrl>()!;
        button.SetEnable(false);
        Assert.Equal((true, Colour.White), (node.Get<Image>()!.Grey, node.GetBelow<Label>()!.Colour));
        button.SetEnable(true);
        Assert.Equal((false, Colour.Parse("#ff0000")), (node.Get<Image>()!.Grey, node.GetBelow<Label>()!.Colour));
    }

    [Fact]
    public void A_price_on_a_button_turns_red_and_back_also_after_the_button_was_grey()
    {
        var node = Make("B size=200x100 +Image +ButtonCtrl\n  T +Label text=x style=lack");
        var button = node.Get<ButtonCtrl>()!;
        var price = node.GetBelow<Label>()!;
        var red = price.Colour;
        button.SetGray(false);
        button.SetGray(true);
        Assert.Equal(red, price.Colour);
        price.Style = "price";
        Assert.Equal(Colour.White, price.Colour);
    }

    [Theory, InlineData(1, 499, true), InlineData(1, 500, false), InlineData(2, 0, false)]
    public void A_price_in_gold_is_red_while_the_player_has_less(int currency, int owned, bool red)
    {
        var price = Template.Make("UIPanel/ACommon/GoldText", GameNode.m_UIMain)!.Get<GoldTextCtrl>()!;
        LocalSave.Instance.Modify_Gold(owned - LocalSave.Instance.GetGold(), false);
        price.SetCurrencyType(currency);
        price.UseTextRed();
        price.SetValue(500);
        Assert.Equal(("x500", red), (price.Text.Text, price.Text.Colour == price.redColor));
        price.SetButtonEnable(true); // on a button, gold decides whatever the currency
        Assert.Equal(owned < 500, price.Text.Colour == price.redColor);
    }

    [Fact]
    public void A_toggle_moves_when_it_is_touched_and_stands_still_when_it_is_shown()
    {
        var toggle = Make(
            "T size=120x60 +Image +Toggle +ToggleCtrl +StatePlayer set=ui/toggle unscaled=yes\n  Knob size=50x50"
        );
        var knob = toggle.Find("Knob")!;
        var off = knob.LocalPosition.X;
        game.Step(3);
        Assert.Equal(off, knob.LocalPosition.X);
        Controls.Tap(At(toggle));
        game.Play(.5f);
        float on = knob.LocalPosition.X;
        Assert.True(on > off + 20);
        toggle.Active = false;
        toggle.Active = true;
        game.Step();
        Assert.Equal(on, knob.LocalPosition.X);
    }

    // ---- tips

    [Fact]
    public void A_tip_that_is_asked_for_again_plays_anew_and_runs_through_a_pause()
    {
        Clock.Scale = 0;
        var first = TipsUIManager.Instance.Show("a")!;
        game.Play(1);
        Assert.Same(first, TipsUIManager.Instance.Show("a"));
        Assert.NotSame(first, TipsUIManager.Instance.Show("b"));
        game.Play(1);
        Assert.True(first.Node.Active);
        game.Play(1);
        Assert.False(first.Node.Active);
        first.Node.DestroyNow(); // its pool may go at a run's end
        Assert.True(TipsUIManager.Instance.Show("a")!.Node.Active);
    }

    [Fact]
    public void A_tip_is_solid_while_it_is_read_and_pales_before_it_goes()
    {
        var tip = TipsUIManager.Instance.Show("a")!;
        float Opacity() => tip.Node.Get<Group>()!.Opacity;
        game.Play(1.5f);
        Assert.Equal(1, Opacity());
        game.Play(.3f);
        Assert.InRange(Opacity(), .01f, .9f);
    }

    [Fact]
    public void A_tip_stays_on_the_screen_with_all_its_lines_in_every_language()
    {
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold!.Language.ChangeLanguage(language);
            foreach (string tid in Enum.GetNames<ETips>())
            {
                var text = TipsUIManager.Instance.Show(Wording.Say(tid))!.Text1;
                game.Step();
                var plate = text.Node.Parent!.Rect!;
                Assert.True(plate.Width < GameLogic.Width, $"{language} {tid} is {plate.Width} wide");
                Assert.True(plate.Height > text.Laid.Size.Y, $"{language} {tid} leaves its plate");
            }
        }
    }

    [Fact]
    public void The_hint_to_close_blinks_in_a_pause_and_begins_anew_from_nothing()
    {
        Clock.Scale = 0;
        var hint = Template.Make("UIPanel/ACommon/TapToClose", GameNode.m_UIMain)!.Get<TapToCloseCtrl>()!;
        float Opacity() => hint.Text_Content.Colour.A;
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(0, Opacity());
            game.Play(1);
            Assert.Equal(1, Opacity(), .05f);
            hint.Show(false);
            hint.Show(true);
        }
    }

    [
        Theory,
        InlineData(8, 2, "Tips_DiamondNotEnough"),
        InlineData(1, 1, "Tips_MailAlreadyGot"),
        InlineData(1, 0, "Tips_NetError"),
        InlineData(11, 0, "Tips_Download"),
        InlineData(4, 0, "Tips_NetError"),
        InlineData(8, 9, null)
    ]
    public void A_refusal_gives_its_tip(int code, int type, string? tid)
    {
        TipsUIManager.Instance.ShowCode((ushort)code, type);
        var shown = GameNode.m_TipsUI.GetBelow<TipsUICtrl>();
        Assert.Equal(tid == null ? null : GameLogic.Hold!.Language.GetLanguageByTID(tid), shown?.Text1.Text);
    }

    [Fact]
    public void Tips_of_a_run_take_turns_and_wait_out_of_sight_in_a_pause()
    {
        string Shown() => string.Join(" ", GameNode.m_Tips.GetAllBelow<TipsCtrl>().Select(t => t.Text1.Text));
        foreach (var title in new[] { "a", "b", "c" })
            TipsManager.Instance.Show(title, "");
        game.Play(3.1f);
        Assert.Equal("a", Shown());
        game.Play(.2f);
        Assert.Equal("a b", Shown());
        Clock.Scale = 0;
        game.Play(5);
        Assert.Equal("a b", Shown());
        Assert.All(GameNode.m_Tips.GetAllBelow<TipsCtrl>(), static tip => Assert.False(tip.Image_BG.Active));
        Clock.Scale = 1;
        game.Play(3.2f);
        Assert.Equal("b c", Shown());
        TipsManager.Instance.Clear();
        TipsManager.Instance.Show("d", "");
        Assert.Equal("d", Shown());
    }

    // ---- bars

    [Fact]
    public void A_bar_that_is_told_another_number_counts_to_that_one_alone()
    {
        var bar = Template.Make("UIPanel/ACommon/Bar", GameNode.m_UIMain)!.Get<ProgressTextCtrl>()!;
        bar.max = 100;
        var seen = new List<int>();
        bar.OnValueChanged = (now, _) => seen.Add(now);
        bar.PlayCount(90, 1);
        game.Play(.5f);
        seen.Clear();
        bar.PlayCount(10, 1);
        game.Play(1.5f);
        Assert.Equal((10, 1), (bar.current, bar.text!.Node.LocalScale.X));
        Assert.Equal(seen.OrderDescending(), seen);
    }

    [Theory]
    // Half of the first level, then three quarters of the second.
    [InlineData(1, 500, 20, "2:0 2:1500 end", 2, 1500, 1.25f)]
    [InlineData(1, 500, 5, "2:0 2:0 end", 2, 0, .5f)] // exactly full
    [InlineData(3, 0, 90, "3:3000 end", 3, 3000, 1)] // the last listed level ends full
    public void A_bar_moves_through_levels_at_a_steady_speed(
        int level,
        float value,
        float add,
        string reports,
        int endLevel,
        float endValue,
        float seconds
    )
    {
        var bar = new ProgressAniManager();
        var said = new List<string>();
        double ended = 0;
        bar.SetUpdate(now =>
        {
            if (now.islevelup)
                return;
            if (now.isend)
            {
                ended = Clock.Time;
                said.Add($"{now.currentlevel}:{MathF.Round(now.currentvalue)} end");
            }
            else if (now.currentvalue == 0 && now.currentlevel > level && said.Count == 0)
                said.Add($"{now.currentlevel}:0");
        });
        bar.Init(
            level,
            value,
            new()
            {
                [1] = 10,
                [2] = 20,
                [3] = 30,
            }
        );
        double began = Clock.Time;
        bar.Play(add);
        Assert.Equal((endLevel, endValue), (bar.currentlevel, bar.currentvalue));
        game.Play(2.2f);
        Assert.Equal(reports, string.Join(" ", said));
        Assert.Equal(seconds, ended - began, .06f);
    }

    [Fact]
    public void What_a_bar_had_not_shown_yet_is_added_to_the_next_amount()
    {
        var bar = new ProgressAniManager();
        bar.Init(1, 0, new() { [1] = 100, [2] = 100 });
        bar.Play(50);
        game.Play(.2f);
        bar.Play(30);
        Assert.Equal(8000, bar.currentvalue, .5f);
    }

    [Fact]
    public void A_level_ends_when_it_is_exactly_full_however_the_experience_comes()
    {
        for (int first = 1; first < 10; first++)
        for (int second = 1; second < 15; second++)
        {
            var bar = new ProgressAniManager();
            bar.Init(1, 0, new() { [1] = 20, [2] = 42 });
            bar.Play(9);
            Step(first);
            bar.Play(6);
            Step(second);
            bar.Play(5);
            Assert.Equal(2, bar.currentlevel);
            bar.Deinit();
        }

        void Step(int frames)
        {
            for (int i = 0; i < frames; i++)
                game.Step();
        }
    }

    [Fact]
    public void A_bar_that_is_set_anew_forgets_what_was_moving()
    {
        var lengths = new Dictionary<int, float> { [1] = 100, [2] = 100 };
        var bar = new ProgressAniManager();
        bar.Init(1, 0, lengths);
        bar.Play(150);
        game.Play(.2f);
        bar.Init(1, 1000, lengths);
        game.Play(2);
        bar.Play(5);
        Assert.Equal(1, bar.currentlevel);
        Assert.Equal(1500, bar.currentvalue, .5f);
    }

    [
        Theory,
        InlineData(90061ul, "1 d 1 h"),
        InlineData(3600ul, "1 h 0 min"),
        InlineData(61ul, "1 min 1 s"),
        InlineData(0ul, "0 s")
    ]
    public void A_countdown_says_the_two_largest_parts(ulong seconds, string text)
    {
        var clock = Make(
                "C size=100x100 +CountDownCtrl\n  child\n    Image_Fill +Image\n    Image_Arrow +Image\n    Text_Time +Label"
            )
            .Get<CountDownCtrl>()!;
        clock.Refresh(seconds, .25f);
        Assert.Equal((text, .25f), (clock.Text_Time.Text, clock.Image_Fill.Amount));
        Assert.Equal(0, clock.Image_Arrow.Node.LocalAngles.Z, .01f);
    }

    // ---- text effects

    [Fact]
    public void Effects_lay_their_copies_beneath_and_leave_the_letters_on_top()
    {
        static Engine.Interface.Mesh Square()
        {
            var mesh = new Engine.Interface.Mesh();
            mesh.Box(default, new(10, 20), default, Colour.Parse("#00ff00").Premultiplied);
            return mesh;
        }
        var text = Make("T size=100x40 +Label Label.size=40 text=x").Get<Label>()!;
        var outline = text.Node.Add<OutLineQel>(o => o.effectColor = Colour.Black);
        var mesh = Square();
        outline.Change(mesh);
        Assert.Equal((40, 60), (mesh.Corners.Count, mesh.Triangles.Count));
        Assert.Equal(Colour.Parse("#00ff00").Premultiplied, mesh.Corners[^1].Colour);
        Assert.Equal(-2.4f, mesh.Corners[16].At.Y, .01f); // the shadow beneath the second outline

        mesh = Square();
        text.Node.Add<TextColor3Qel>().Change(mesh);
        Assert.Equal(512, mesh.Corners.Count);

        mesh = Square();
        text.Node.Add<GradientAngle>().Change(mesh);
        Assert.Equal(
            (Colour.Black.Premultiplied, Colour.White.Premultiplied),
            (mesh.Corners[0].Colour, mesh.Corners[2].Colour)
        );

        var upright = Square();
        mesh = Square();
        text.Node.Add<UIFlip>(static flip => flip.vertical = true).Change(mesh);
        Assert.Equal(
            upright.Corners.Select(static c => c.At with { Y = -c.At.Y }),
            mesh.Corners.Select(static c => c.At)
        );
    }

    // ---- the mask of the tutorials

    [Fact]
    public void A_highlight_lets_touches_through_to_its_target_wherever_that_is()
    {
        var page = Make("P at=fill\n  B size=100x60 place=0,200 +Image\n  M at=fill +HighLightMask");
        var (target, mask) = (page.Find("B")!, page.GetBelow<HighLightMask>()!);
        Assert.Same(mask.Node, Pointers.At(At(target)));
        mask.SetTarget(target);
        Assert.Same(target, Pointers.At(At(target)));
        target.Rect!.Place -= new Vector2(0, 300);
        Assert.Same(target, Pointers.At(At(target)));
        Assert.Same(mask.Node, Pointers.At(At(target) + new Vector2(0, 300)));
    }
}
