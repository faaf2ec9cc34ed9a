/*
 * Fills everything in OnLanguageChange, since names, chapter and odds are all shown as translated
 * text; OnOpen only puts the list back to its start. For either chest, ShowOdds gets the groups
 * from ChestOdds.Of and gives each a ChestOddsRow.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class BoxDetailMediator() : MediatorBase("ShowBoxDetail");

/// <summary>What the two chests may hold in the player's chapter, with the chances.</summary>
public sealed class BoxDetailUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Stage = null!;
    public Label Text_BoxNarmal = null!;
    public Label Text_BoxSpecial = null!;
    public Label Text_Title1 = null!;
    public Label Text_Title2 = null!;
    public Node NormalRows = null!;
    public Node LargeRows = null!;
    public ScrollRectBase List = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_BoxDetailUI);
        // Copies the handler set just above, so the order of the two matters.
        Button_Shadow.onClick = Button_Close.onClick;
    }

    public override void OnOpen() => List.Goto(0, playanimation: false);

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("奖励预览");
        // The text's key contains the chapter's number: chapter 3 looks up 第3章, so every chapter
        // that can be reached needs its own entry.
        Text_Stage.Text = Say($"第{LocalSave.Instance.ChapterReached}章");
        Text_BoxNarmal.Text = Say(DiamondChest.Normal.NameId);
        Text_BoxSpecial.Text = Say(DiamondChest.Large.NameId);
        Text_Title1.Text = SayValue("宝箱包含");
        Text_Title2.Text = Text_Title1.Text;
        ShowOdds(NormalRows, DiamondChest.Normal);
        ShowOdds(LargeRows, DiamondChest.Large);
    }

    /// <summary>
    /// Asks for as many rows as there are groups and pairs them by index, so the rows keep the
    /// order of ChestOdds.Of, the finest equipment first.
    /// </summary>
    static void ShowOdds(Node parent, DiamondChest chest)
    {
        var odds = ChestOdds.Of(chest);
        foreach (var (index, row) in parent.Fill<ChestOddsRow>("UIPanel/ShopUI/ChestOddsRow", odds.Count).Index())
            row.Show(odds[index]);
    }
}
