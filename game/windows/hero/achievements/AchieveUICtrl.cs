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

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Achieve);
        Button_Pre.onClick = () => mScrollInt.GotoInt(page - 1, playanimation: true);
        Button_Next.onClick = () => mScrollInt.GotoInt(page + 1, playanimation: true);
        mScrollInt.SetScale(.95f, 1);
        mScrollInt.OnUpdateOne = (index, item) => item.Init(index + 1, mScrollInt);
        mScrollInt.OnUpdateSize = (index, _) => ShowHead(index);
    }

    public override void OnClose() => mScrollInt.DeInit();

    public override void OnLanguageChange()
    {
        mScrollInt.Init(Chapters.Count);
        ShowHead(0);
    }

    void ShowHead(int index)
    {
        page = index;
        Island.Show(page + 1);
        Text_Chapter.Text = Chapters.Table.GetChapterFullName(page + 1);
        Button_Pre.Node.Active = page > 0;
        Button_Next.Node.Active = page + 1 < Chapters.Count;
    }
}
