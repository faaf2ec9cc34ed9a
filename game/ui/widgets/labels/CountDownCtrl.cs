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
        Text_Time.Text = timestring = SaySpan((long)time);
    }

    public string GetTimeString() => timestring;
}
