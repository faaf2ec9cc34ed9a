/*
 * Shows one day of the sign-in week: its gift, whether it was taken, and the button to repair it.
 * Init stores the day and gift, and Refresh reads the rest from SignInWeek, so it must run again
 * after each change there.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>A day of the sign-in.</summary>
public sealed class SignInItem : Component
{
    public Label txt_Day = null!;
    public Label txt_Count = null!;
    public Label txt_Repair = null!;
    public Image Tag = null!;
    public Node Today = null!;
    public Node obj_Get = null!;
    public ButtonCtrl Repair = null!;

    int mIndex;
    DropData? gift;

    public void Init(int day, DropData? reward)
    {
        mIndex = day;
        gift = reward;
        txt_Day.Text = (day + 1).ToString();
    }

    public void Refresh()
    {
        txt_Count.Text = gift == null ? "" : $"x{Digits.Grouped(gift.count)}";
        obj_Get.Active = SignInWeek.IsSigned(mIndex);
        // Needs obj_Get set just above: today is highlighted until it is signed.
        Today.Active = mIndex == SignInWeek.Today && !obj_Get.Active;
        Tag.Sprite = Resources.Load<Sprite>(Today.Active ? "UI/small-button-yellow" : "UI/small-button-blue");
        // The repair button takes the place of the count, so one day at most shows it.
        Repair.Node.Active = mIndex == SignInWeek.FirstMissed;
        txt_Count.Node.Active = !Repair.Node.Active;
        txt_Repair.Text = SignInWeek.RepairPrice + Say("钻石补签");
    }
}
