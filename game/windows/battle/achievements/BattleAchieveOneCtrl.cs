/*
 * Fills one row from the saved record of an achievement, and hands its id to the caller's onPlay
 * when the row is tapped.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>One achievement of the list: yellow while it is open, green when it is done.</summary>
public sealed class BattleAchieveOneCtrl : Component
{
    public ButtonCtrl mButton = null!;
    public Label Text_Content = null!;
    public Image Image_BG = null!;
    public Node Image_Finish = null!;

    public void Init(int achieveid, Action<int> onPlay)
    {
        var record = LocalSave.Instance.Achieve_Get(achieveid);
        Image_BG.Sprite = SpriteManager.GetUICommon(record.isfinish ? "ButtonSmall_Green" : "ButtonSmall_Yellow");
        Image_Finish.Active = record.isfinish;
        Text_Content.Text = Say("挑战{0}:{1}", record.mData?.Index, record.mCondition?.GetConditionString());
        // A finished row keeps its button, but the tap does nothing, so onPlay only gets the ids
        // of open achievements.
        mButton.onClick = () =>
        {
            if (!record.isfinish)
                onPlay(achieveid);
        };
    }
}
