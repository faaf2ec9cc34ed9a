/*
 * Init looks up the price and the moment at which the opening becomes free, and Refresh turns them
 * into labels. Frame refreshes only when the seconds left differ from those last shown, so the
 * text isn't rebuilt in each frame. Openings of ten have no timer: their freeAt is 0, and HasTimer
 * keeps that from counting as free.
 */
using Engine.Interface;
using static Kilnheart.LocalSave;

namespace Kilnheart;

/// <summary>One way to open a chest: its price and the time until it is free, or that it is free.</summary>
public sealed class BoxChooseButtonCtrl : Component
{
    public TimeBoxType chooseType = TimeBoxType.BoxChoose_DiamondNormal;
    public ButtonCtrl Button = null!;
    public Label Text_Get = null!;
    public Label Text_FreeGet = null!;
    public Label Text_FreeTime = null!;
    public GoldTextCtrl ResourceText = null!;

    long freeAt;
    long shownSeconds;

    bool HasTimer => !new DiamondChest(chooseType).IsTen;
    /// <summary>
    /// With freeAt at 1000 and the time at 940 this is 60; once the moment has passed it stays 0.
    /// IsTimeBoxMax makes it 0 whatever freeAt says.
    /// </summary>
    long SecondsLeft => LocalSave.Instance.IsTimeBoxMax(chooseType) ? 0 : Math.Max(0, freeAt - Utils.GetTimeStamp());

    public void Init(TimeBoxType type)
    {
        chooseType = type;
        Text_Get.Text = Say(HasTimer ? "BoxChoose_Name1" : "BoxChoose_Name10");
        ResourceText.SetValue(Digits.Grouped(GameConfig.GetBoxChooseGold(type)));
        freeAt = HasTimer ? LocalSave.Instance.GetTimeBoxTime(type) + GameConfig.GetBoxChooseTime(type) : 0;
        Refresh();
    }

    protected override void Frame()
    {
        if (SecondsLeft != shownSeconds)
            Refresh();
    }

    void Refresh()
    {
        shownSeconds = SecondsLeft;
        bool isFree = HasTimer && shownSeconds == 0;
        Text_FreeGet.Node.Active = isFree;
        ResourceText.Node.Active = !isFree;
        Text_FreeTime.Node.Active = shownSeconds > 0;
        Text_FreeTime.Text = Say("BoxChoose_FreeTime", Utils.GetSecond3String(shownSeconds));
    }
}
