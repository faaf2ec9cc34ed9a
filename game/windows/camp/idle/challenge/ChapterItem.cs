using Engine.Interface;

namespace Kilnheart;

/// <summary>The tab of a challenge chapter: its island, dark until the chapter before it is completed.</summary>
public sealed class ChapterItem : Component
{
    public Image img_ChapterBg = null!;
    public Label text_Title = null!;
    public Node obj_Choose = null!;

    int chapter;

    /// <summary>Tells of a reward that waits in the chapter.</summary>
    RedNodeCtrl Badge => Get<RedNodeCtrl>()!;

    bool IsOpen => HangUpManager.Instance.GetChallengeLevelState(chapter, 0) != ChallengeLevelState.Locked;

    public void Init(int chapter, Action<int> onChosen)
    {
        this.chapter = chapter;
        Badge.SetType(RedNodeType.eWarning);
        Get<ButtonCtrl>()!.onClick = () =>
        {
            if (IsOpen)
                onChosen(chapter);
            else
                TipsUIManager.Instance.ShowText("请通关前一章");
        };
    }

    public void Refresh()
    {
        img_ChapterBg.Sprite = SpriteManager.GetMain((IsOpen ? "MainUI_Chapter0" : "MainUI_ChapterBg0") + chapter);
        text_Title.Text = Say($"第{chapter}章");
        obj_Choose.Active = chapter == HangUpManager.Instance.hangUpChallengeChapter;
        Badge.Value = HangUpManager.Instance.HasChallengeReward(chapter) ? 1 : 0;
    }
}
