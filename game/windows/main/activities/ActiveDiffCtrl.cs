/*
 * Fills one difficulty button from its table row, whose Unlock flag picks the open or locked look
 * and shows the required level only when locked.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The button of one difficulty. It starts the run at once, also while it looks locked.</summary>
public sealed class ActiveDiffCtrl : Component
{
    public ButtonCtrl mButton = null!;
    public Label Text_Diff = null!;
    public Label Text_Unlock = null!;
    public Node unlockobj = null!;
    public Node lockobj = null!;

    public void Init(Stage_Level_activity row)
    {
        unlockobj.Active = row.Unlock;
        lockobj.Active = !row.Unlock;
        Text_Diff.Text = Say("难度:{0}", row.Difficult);
        Text_Unlock.Text = Say("开启等级:{0}", row.LevelCondition);
        Text_Unlock.Node.Active = !row.Unlock;
        // Assigned rather than added, so a second Init replaces the handler and the button starts
        // only the row it shows.
        mButton.onClick = () =>
        {
            WindowUI.CloseWindow(WindowID.WindowID_Active);
            Debugger.Log("ActiveID = " + row.ID);
            GameLogic.PlayBattle_Activity(row.ID);
        };
    }
}
