using Engine.Interface;

namespace Kilnheart;

/// <summary>A clock with the time that is left.</summary>
public sealed class CountDownCtrl : Component
{
    public Node child = null!;
    public Image Image_Fill = null!;
    public Image Image_Arrow = null!;
    public Label Text_Time = null!;

    bool bShow = true;
    string timestring = "";

    public void Show(bool show)
    {
        if (show == bShow)
            return;
        child.Active = bShow = show;
    }

    /// <summary>time: seconds that are left; percent: the share that has passed.</summary>
    public void Refresh(ulong time, float percent)
    {
        Image_Fill.Amount = percent;
        Image_Arrow.Node.LocalAngles = new(0, 0, 90 - 360 * percent);
        ulong days = time / 86400;
        ulong hours = time / 3600 % 24;
        ulong minutes = time / 60 % 60;
        ulong seconds = time % 60;
        Text_Time.Text = timestring =
            days > 0 ? Say("倒计时_dh", days, hours)
            : hours > 0 ? Say("倒计时_hm", hours, minutes)
            : minutes > 0 ? Say("倒计时_ms", minutes, seconds)
            : Say("倒计时_s", seconds);
    }

    public string GetTimeString() => timestring;
}
