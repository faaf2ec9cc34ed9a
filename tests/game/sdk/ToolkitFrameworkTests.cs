/*
 * Checks the toolkit's event dispatcher, its stored values, string callbacks, language texts,
 * panel stack, tweens and age texts. Tests that need content write it with Author before the
 * toolkit reads it. Step then runs whole frames of the engine loop, in which queued messages, key
 * presses and tweens take effect. Dispatcher, values and language are reached through static
 * members, so a test first sets up the names, ids or language it relies on.
 */
using Engine.App;
using Engine.Assets;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Tests;

/// <summary>What the toolkit brings for pages of its own: events, values, texts and panels.</summary>
public sealed class ToolkitFrameworkTests : Player
{
    /// <summary>
    /// The templates below attach this one class to A, B and High, so those panels can be told
    /// apart only by name, not by type.
    /// </summary>
    public sealed class SamplePanel : UPanelBase<SamplePanel>;

    static void Author(string path, string text)
    {
        string file = Path.Combine(Content.Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        // Refreshing after the write lets resource lookups take the new file into account.
        Resources.Refresh();
    }

    static void Step(int frames)
    {
        for (; frames > 0; frames--)
            Loop.Step();
    }

    [Fact]
    public void Listeners_come_and_go_after_the_outermost_dispatch()
    {
        string heard = "";
        void Late(object? sender, UGameEvent evt) => heard += "l";
        void Second(object? sender, UGameEvent evt) => heard += "s";
        // The nested dispatch ends before the listeners are changed, so its end must not count as
        // the end of the outer one. Second is thus still called in the first round, and Late only
        // joins for the next.
        void First(object? sender, UGameEvent evt)
        {
            heard += "f";
            UGameEventDispatcher.dispatcherEvent(null, new("inner"));
            UGameEventDispatcher.addListener("outer", Late);
            UGameEventDispatcher.removeListener("outer", Second);
        }
        // First is added twice but must be called once per dispatch. The two rounds give "fs" and
        // then "fl".
        foreach (var handler in (OnEvent[])[First, Second, First])
            UGameEventDispatcher.addListener("outer", handler);
        UGameEventDispatcher.dispatcherEvent(null, new("outer"));
        UGameEventDispatcher.dispatcherEvent(null, new("outer"));
        Assert.Equal("fsfl", heard);

        UGameEventDispatcher.addListener("bad", (_, _) => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(() => UGameEventDispatcher.dispatcherEvent(null, new("bad")));
        // If the flag stayed set after a throwing handler, later additions and removals would wait
        // for a dispatch that never ends.
        Assert.False(UGameEventDispatcher.isDispatching);
    }

    [Fact]
    public void Values_tell_their_listeners_and_those_of_a_run_end_with_it()
    {
        List<int> changed = [];
        void Hear(object? sender, UGameEvent evt) => changed.Add(((UGameDataChanedEvent)evt).dataId);
        // The ids 999 and 1000 sit on either side of a border: OnStartGame clears 1000 and leaves
        // 999 and 7 alone.
        UGameDataManager.addListener(999, Hear);
        UGameDataManager.addListener(1000, Hear);
        UGameDataManager.setVal(999, 2);
        UGameDataManager.removeListener(999, Hear);
        // The listener is already off, so the value grows from 2 to 5 unheard. The only other
        // change heard is that of 1000, and its clearing is not reported.
        UGameDataManager.addVal(999, 3);
        UGameDataManager.addVal(1000, 4);
        UGameDataManager.addVal(7, index: 2, 1.5f);
        UGameDataManager.OnStartGame();

        Assert.Equal([999, 1000], changed);
        Assert.Equal(5, UGameDataManager.getVali(999));
        Assert.Equal(0, UGameDataManager.getVali(1000));
        Assert.Equal(1.5f, UGameDataManager.getValf(7, index: 2));
    }

    [Fact]
    public void Receivers_of_one_tick_each_get_their_own_answer_once()
    {
        List<string> heard = [];
        // Both callbacks share a tag within one tick, so their returned names must still differ,
        // because a name is the address that SendMessage uses.
        string first = UTools_StringCallback.newInstance("tag", text => heard.Add("first " + text));
        string second = InterfaceCallbackCreator.createCallback("tag", text => heard.Add("second " + text));
        JavaBridge.SendMessage(second, "OnResult", "b");
        JavaBridge.SendMessage(first, "OnResult", "a");
        // A receiver answers once, so this second reply goes nowhere. The others are heard in the
        // order they were sent, not the order of creation.
        JavaBridge.SendMessage(first, "OnResult", "again");
        Step(1);
        Assert.Equal(["second b", "first a"], heard);
        Assert.Null(World.Find(first));
    }

    [Fact]
    public void A_text_is_all_behind_the_first_equals_sign()
    {
        // Blanks around key and value are trimmed, and the value keeps its later equals signs. A
        // line without one is skipped. The mark /n becomes a line break in the value but not in
        // the key, and the first sum wins over the second.
        Author("toolkit/Language/zh_Hant.txt", " sum = 1+1=2 \r\nno text\na/nb=c/nd\nsum=other");
        ULanguageManager.SetLanguage(SystemLanguage.ChineseTraditional);
        Assert.Equal(new() { ["sum"] = "1+1=2", ["a/nb"] = "c\nd" }, ULanguageManager.GetAll());
        ULanguageManager.SetLanguage(SystemLanguage.Norwegian);
        // No text file was written for this language, and the earlier language's text must not
        // shine through.
        Assert.Equal("nn", ULanguageManager.GetLang());
        Assert.Equal("", ULanguageManager.GetString("sum"));
    }

    [Fact]
    public void Panels_stack_above_each_other_and_the_back_key_takes_them_off()
    {
        // Part asks for layer 3 above its panel, so with A at 1 it gets 4, and the next panel, B,
        // has to go to 5. High keeps the order 50 from its own template.
        Author(
            "templates/UIPrefabs/A.txt",
            "A at=fill +SamplePanel +ULogPage pageId=1\n  Part at=fill +UResetPanelChilrenLayer thisLayer=3"
        );
        Author("templates/UIPrefabs/B.txt", "B at=fill +SamplePanel destoryOnLoad=yes +ULogPage pageId=2");
        Author("templates/UIPrefabs/High.txt", "High at=fill +SamplePanel panelType=Popup +Canvas order=50");
        Author("templates/UIPrefabs/Bare.txt", "Bare at=fill");
        var panels = Template
            .Parse(
                "Page at=fill +Canvas +UPanelManager AutoCanvasOrder=yes UseDefaultBackKey=yes\n  _NormalRoot at=fill\n  _PopupRoot at=fill"
            )
            .Make()
            .Get<UPanelManager>()!;
        static int OrderOf(string name) => World.Find(name)!.Get<Canvas>()!.Order;
        void Back()
        {
            Controls.TapKey(Keys.Escape);
            Step(3);
        }

        // A panel loaded but not opened must not count as the current page.
        panels.OpenPanel("B", "", open: false);
        Assert.Equal(-1, USDKUtils.UCommon.TopChargePageId);
        // Bare has no panel component and Missing no template. Neither attempt may disturb the
        // stack.
        foreach (string name in (string[])["A", "B", "High", "Bare", "Missing"])
            panels.OpenPanel(name, "", open: true);
        Assert.Equal([1, 4, 5, 50], ((string[])["A", "Part", "B", "High"]).Select(OrderOf));
        Assert.Equal(2, USDKUtils.UCommon.TopChargePageId);

        int special = 0;
        // High is on top, so its special function takes the back key and the panel stays open,
        // which is why it is hidden by hand next.
        panels.GetTopShownPanel()!.Get<SamplePanel>()!.specialBackFunction = () => special++;
        Back();
        Assert.Equal(1, special);
        panels.HidePanel("High", isDestoryOnHide: true);
        // Without High the key closes B. A is on top again, and the highest layer falls back to
        // the 4 of Part.
        Back();
        Assert.Equal("A", panels.TopPanelName);
        Assert.Equal(4, panels.GetPanelRootsLayer(UPanelType.Normal));

        panels.OpenPanel("B", "A", open: true);
        // A is already open and is raised instead of opened twice, so it comes last in the list
        // and above B.
        panels.OpenPanel("A", "B", open: true);
        Assert.Equal(["B", "A"], panels.GetAllShownsPanel().Select(panel => panel.Name));
        Assert.True(OrderOf("A") > OrderOf("B"));
        panels.DestroyAllPanel();
        Back();
        // Hidden panels are counted too. A is the one left: High was destroyed when hidden, and B
        // is marked destoryOnLoad.
        Assert.Equal("A", Assert.Single(World.GetAll<SamplePanel>(inactiveToo: true)).panelName);
        Assert.Equal(0, USDKUtils.UCommon.TopChargePageId);
    }

    [Fact]
    public void A_tween_that_is_killed_may_be_completed_first()
    {
        var node = new Node { LocalPosition = new(3, 0, 0) };
        DotweenHelper.DOLocalMoveY(node, 10, 1, snapping: true);
        Step(10);
        // Killed after ten frames, the tween jumps to its end. Only y moves, while x and z keep
        // their values.
        DotweenHelper.DOKill(node, complete: true);
        Assert.Equal(new(3, 10, 0), node.LocalPosition);

        node.Add<UAlertTipItem>().startMove();
        Step(155);
        Assert.True(node.Gone);
    }

    /// <summary>
    /// A larger unit is used only once its length is exceeded: exactly 7 days stay days and exactly
    /// 86400 seconds stay 24 hours. The 90.5 days make 3 months of 30 days, and a time in the
    /// future is told as 1 second.
    /// </summary>
    [Theory]
    [InlineData(90.5 * 86400, "3个月前")]
    [InlineData(8 * 86400, "1周前")]
    [InlineData(7 * 86400, "7天前")]
    [InlineData(86400, "24小时前")]
    [InlineData(119, "1分钟前")]
    [InlineData(-5, "1秒前")]
    public void An_age_is_rounded_down(double seconds, string said) =>
        Assert.Equal(said, TimestapUtil.DateStringFromNow($"{Clock.Calendar().ToUnixTimeSeconds() - (long)seconds}"));
}
