/*
 * Shows one page of achievements per chapter, with the chapter's island and name at the head.
 * Pages count from 0 and chapters from 1, so each step between them adds or takes 1. OnInit only
 * wires the buttons and the scroller; OnLanguageChange fills the pages and goes to FirstChapter.
 * After that the scroller reports its index to ShowHead, which keeps page and the head in step.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class AchieveMediator() : MediatorBase("AchieveUIPanel");

public sealed class ScrollIntAchieveCtrl : ScrollIntCtrl<AchieveItemCtrl>;

/// <summary>The achievements, a page for each chapter.</summary>
public sealed class AchieveUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl Button_Pre = null!;
    public ButtonCtrl Button_Next = null!;
    public ScrollIntAchieveCtrl mScrollInt = null!;
    public ChapterIsland Island = null!;
    public Label Text_Chapter = null!;

    int page;

    /// <summary>The first chapter with a reward to collect; the one that the menu shows if there is none.</summary>
    static int FirstChapter =>
        Enumerable
            .Range(1, Chapters.Count)
            .FirstOrDefault(
                static chapter => LocalSave.Instance.Achieve_get_finish_notgot_count(chapter) > 0,
                defaultValue: Chapters.Chosen
            );

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Achieve);
        // Both arrows read page when they are clicked, so they start from the page that ShowHead
        // noted last.
        Button_Pre.onClick = () => mScrollInt.GotoInt(page - 1, playanimation: true);
        Button_Next.onClick = () => mScrollInt.GotoInt(page + 1, playanimation: true);
        mScrollInt.SetScale(1, 1.25f);
        mScrollInt.OnUpdateOne = (index, item) => item.Init(index + 1, mScrollInt);
        mScrollInt.OnUpdateSize = (index, _) => ShowHead(index);
    }

    public override void OnClose() => mScrollInt.DeInit();

    public override void OnLanguageChange()
    {
        mScrollInt.Init(Chapters.Count);
        mScrollInt.GotoInt(FirstChapter - 1);
        ShowHead(FirstChapter - 1);
    }

    void ShowHead(int index)
    {
        page = index;
        Island.Show(page + 1);
        Text_Chapter.Text = Chapters.Table.GetChapterFullName(page + 1);
        // Hiding the arrows at the ends keeps their targets in range: with 5 chapters, page 4 is
        // the last, as 4 + 1 < 5 fails.
        Button_Pre.Node.Active = page > 0;
        Button_Next.Node.Active = page + 1 < Chapters.Count;
    }
}
