/*
 * The chapter in the middle of the carousel is held in mCurrentStage and reaches Chapters.Chosen
 * only through the change button, so closing the window keeps the earlier choice. When a scroll
 * ends, the new stage is stored and OnLanguageChange redraws the sky, title, lock and button for
 * it. Cards count from 0 and stages from 1, so each step between the two adds or takes one.
 */
using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

public sealed class StageListMediator() : MediatorBase("StageListUIPanel");

public sealed class ScrollIntStageListCtrl : ScrollIntCtrl<StageListOneCtrl>;

/// <summary>A carousel of all chapters, for choosing the one to play. Its last card promises more.</summary>
public sealed class StageListUICtrl : MediatorCtrlBase
{
    const float CentredScale = 1.75f;
    const float FlingFactor = 2;

    public ScrollIntStageListCtrl mScrollInt = null!;
    public ChapterSky Sky = null!;
    public ClipPlayer titleani = null!;
    public Label Text_Title = null!;
    public Label Text_Info = null!;
    public StageListSkillsCtrl mLengthCtrl = null!;
    public Label Text_Lock = null!;
    public Node lockparent = null!;
    public ButtonCtrl Button_Change = null!;
    public ButtonCtrl Button_Close = null!;

    int mCurrentStage = 1;

    public override void OnInit()
    {
        Button_Close.onClick = CloseWindow;
        Button_Change.onClick = () =>
        {
            Chapters.Chosen = mCurrentStage;
            CloseWindow();
        };
        mScrollInt.Speed = FlingFactor;
        mScrollInt.SetScale(1, CentredScale);
        mScrollInt.OnUpdateOne = static (index, card) => card.Init(index + 1);
        // The title is hidden during a drag, as it still describes the stage where the last scroll
        // ended.
        mScrollInt.OnBeginDragEvent = () => titleani.PlayAnew("Info_Hide");
        mScrollInt.OnScrollEnd = (index, _) =>
        {
            mCurrentStage = index + 1;
            OnLanguageChange();
            titleani.PlayAnew("Info_Show");
        };
    }

    public override void OnOpen()
    {
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        // With 10 chapters there are 11 cards; the last has index 10 and stands for stage 11.
        mScrollInt.Init(Chapters.Count + 1);
        mScrollInt.GotoInt(Chapters.Chosen - 1);
    }

    public override void OnClose()
    {
        WindowUI.CloseCurrency();
        mScrollInt.DeInit();
    }

    public override void OnLanguageChange()
    {
        // With 10 chapters and stage 4 reached, stage 3 shows the button, stage 5 the lock and
        // stage 11 neither.
        bool exists = mCurrentStage <= Chapters.Count;
        bool isOpen = mCurrentStage <= LocalSave.Instance.Stage_GetStage();
        Sky.Show(mCurrentStage);
        Button_Change.Node.Active = exists && isOpen;
        lockparent.Active = exists && !isOpen;
        Text_Lock.Text = Say("Chapter_UnlockGoal", mCurrentStage - 1);
        Text_Title.Text = exists ? Chapters.Table.GetChapterFullName(mCurrentStage) : Say("stagelist_hero_title");
        titleani.Node.Active = exists;
        // The closing card has no chapter behind it, so its info and length are not looked up.
        if (!exists)
            return;
        Text_Info.Text = Say($"ChapterInfo_{mCurrentStage}");
        mLengthCtrl.Refresh(SayValue("stagelist_stagelength", Chapters.Table.GetCurrentMaxLevel(mCurrentStage)));
    }

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_StageList);
}
