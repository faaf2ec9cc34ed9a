/*
 * Pages through the chapters the player has opened. Init builds one item per chapter and turns to
 * the stored choice without animation. Arrows, drags and Init all go through TurnTo, which keeps
 * the scroll page, the arrows and the stored chapter in step and then raises OnStageUpdate. A
 * listener must therefore be set before Init to hear of the first turn.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The open chapters side by side. The one in view is the one chosen for play.</summary>
public sealed class MainChapterCtrl : Component
{
    public ScrollRectBase mScrollRect = null!;
    public Grid mLayoutGroup = null!;
    public ButtonCtrl Button_Left = null!;
    public ButtonCtrl Button_Right = null!;
    public Action? OnStageUpdate;

    List<MainUILevelItem> mList = [];
    int currentstage;

    public void Init()
    {
        mList = mLayoutGroup.Node.Fill<MainUILevelItem>(
            "UIPanel/MainUI/LevelItem",
            LocalSave.Instance.mStage.CurrentStage
        );
        mScrollRect.SetWhole(mLayoutGroup, mList.Count);
        foreach (var (index, item) in mList.Index())
        {
            item.Init(index + 1);
            item.Button_Click.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_SelectChapter);
        }
        TurnTo(BattleModuleData.Level_CurrentStage, animate: false);
    }

    protected override void Created()
    {
        Button_Left.onClick = () => TurnTo(currentstage - 1, animate: true);
        Button_Right.onClick = () => TurnTo(currentstage + 1, animate: true);
        // Pages count from 0 and chapters from 1, so page 2 is chapter 3.
        mScrollRect.EndDragItem = page => TurnTo(page + 1, animate: true);
    }

    void TurnTo(int chapter, bool animate)
    {
        // Refuses turns past either end. Before Init the list is empty, so every turn is refused
        // and indexing below stays in range.
        if (chapter < 1 || chapter > mList.Count)
            return;
        currentstage = chapter;
        mScrollRect.SetPage(chapter - 1, animate);
        Button_Left.Node.Active = chapter > 1;
        Button_Right.Node.Active = chapter < mList.Count;
        mList[chapter - 1].Init(chapter);
        BattleModuleData.Level_CurrentStage = chapter;
        OnStageUpdate?.Invoke();
    }
}
