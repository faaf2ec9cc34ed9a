/*
 * Builds small panels that each have one fault of layout or wording and checks that
 * WindowFindings.Of names it. The panels are written in the text form of templates and made in a
 * game without a screen. The second test goes the other way: it brings up the notice that the game
 * shows when a saved file is gone, which takes two starts on the same folder, and expects no
 * finding.
 */
using Engine.App;
using Engine.Assets;
using Engine.Files;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

public sealed class WindowFindingsTests
{
    /// <summary>
    /// The sizes are chosen so that one rule breaks. Two labels 20 high with centres 20 apart have
    /// no gap between them, so they touch; two with the same centre lie over each other. A column
    /// 30 high can't hold two children of 60. A label 60 wide has to break "Longword" within the
    /// word. The number 12840 lacks the mark that groups its digits. Other findings may turn up as
    /// well, since only the expected one is looked for.
    /// </summary>
    [Theory]
    [InlineData("B at=middle size=99x99 +ButtonCtrl", "does nothing")]
    [InlineData("B at=right place=60,0 size=99x99 +ButtonCtrl", "leaves the screen")]
    [InlineData("A at=middle size=200x50 +Label text=One\n  B at=middle size=200x50 +Label text=Two", "lies over")]
    [InlineData(
        "A at=middle size=200x20 +Label text=One\n  B at=middle place=0,-20 size=200x20 +Label text=Two",
        "touches"
    )]
    [InlineData(
        "Bar at=middle size=200x40 +Progress fill=@Fill\n    Fill at=left size=200x40\n    T at=fill +Label text=Begun align=start",
        "touches the dot"
    )]
    [InlineData(
        "Buttons at=middle size=400x99\n    A at=left size=99x99 +ButtonCtrl\n    B at=right size=99x99 off +ButtonCtrl",
        "alone at an edge"
    )]
    [InlineData("A at=middle size=400x50 +Label text=popwindow_sure", "id of a text")]
    [InlineData("A at=middle size=400x50 +Label text=no_such_text", "id of a text")]
    [InlineData("A at=middle size=400x50 scale=0.5 +Label text=Tiny", "too small")]
    [InlineData("A at=middle size=20x50 +Label text=Longword wrap=no", "takes")]
    [InlineData("A at=middle size=60x90 +Label text=Longword wrap=yes", "within a word")]
    [InlineData("A at=left place=8,0 size=200x50 +Label text=One align=start", "from the side")]
    [InlineData(
        "Cell at=middle size=200x99\n    T at=fill +Label text=Word align=start\n"
            + "    Mark at=fill off +Image sprite=menu/chosen",
        "covers"
    )]
    [InlineData(
        "A at=bottom place=0,40 size=200x80 +Image sprite=UI/panel\n    T at=top size=99x30 +Label text=Word\n"
            + "  C use=UIPanel/ACommon/TapToClose",
        "under the hint"
    )]
    [InlineData(
        "A at=middle size=120x50 +Image sprite=UI/pill\n    T at=fill +Label text=One align=start",
        "of its plate"
    )]
    [InlineData(
        "L at=middle size=200x200 +Image +ScrollView content=@C\n    C at=top size=200x900\n  Cover at=fill +Blocker",
        "can't be scrolled"
    )]
    [InlineData(
        "List at=fill +Mask\n    A at=middle size=200x50 +Label text=One\n    B at=middle size=200x50 +Label text=Two",
        "lies over"
    )]
    [InlineData(
        "A at=middle size=200x30 +Column\n    B size=200x60 +Label text=One\n    C size=200x60 +Label text=Two",
        "stands out"
    )]
    [InlineData("A at=middle size=200x50 +Label text=12840", "grouped")]
    [InlineData(
        "B at=middle size=99x99 +Image sprite=UI/button-green +ButtonCtrl\n"
            + "    P use=UIPanel/ACommon/GoldText\n      .Image sprite=uicommon/Currency_Diamond",
        "isn't blue"
    )]
    [InlineData(
        "Button_Refuse at=top size=200x99 +ButtonCtrl\n    T at=fill +Label text=Yes\n"
            + "  Button_Sure at=bottom size=200x99 +ButtonCtrl\n    T at=fill +Label text=Cancel",
        "are swapped"
    )]
    [InlineData(
        "A at=middle size=200x50 +Label text=One\n"
            + "  B at=middle place=0,-40 size=44x44 use=UIPanel/ACommon/RedNodeOne\n    .child\n      +StatePlayer on",
        "hops over"
    )]
    [InlineData(
        "List at=middle size=200x200 +Mask\n"
            + "    B at=top size=44x44 use=UIPanel/ACommon/RedNodeOne\n      .child\n        +StatePlayer on",
        "cut off while it hops"
    )]
    public void Each_fault_is_found(string nodes, string finding)
    {
        using var game = App.Headless(WindowTests.MakeScene);
        // The first node gets its two spaces here, the later lines bring their own: two spaces
        // make a sibling of the first node, four make a child of the node above.
        var panel = Template.Parse("Panel at=fill\n  " + nodes).Make(GameNode.m_UIMain);
        // One frame passes before the panel is judged, so that its components have had their turn.
        game.Step();
        Assert.Contains(WindowFindings.Of(panel), found => found.Contains(finding));
    }

    /// <summary>It stands in place of the game, so it is in no list of windows.</summary>
    [Fact]
    public void The_notice_of_a_missing_file_has_no_fault()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "player"); // no number that would have to be grouped
        string bag = Path.Combine(folder, "Save", FileUtils.File_Equip);
        // The first start is there to leave a saved game behind. It is closed and disposed of
        // before its files are touched.
        using (var first = App.Headless(Game.MakeScene, new() { Data = folder }))
        {
            first.PlayUntil(static () => WindowUI.IsWindowOpened(WindowID.WindowID_Main));
            first.Close();
        }
        // The backup has to go too, or the next start could take the bag from there and would have
        // nothing to give notice of.
        File.Delete(bag);
        File.Delete(bag + AtomicFiles.Backup);
        using (var game = App.Headless(Game.MakeScene, new() { Data = folder }))
        {
            game.Play(1);
            // Single() also demands that there is exactly one notice; without any it throws, so
            // the test can't pass by finding nothing to judge.
            Assert.Empty(WindowFindings.Of(World.GetAll<StartNotice>().Single().Node));
        }
        Directory.Delete(folder, recursive: true);
    }
}
