using Engine.Interface;

namespace Kilnheart;

/// <summary>A ring that empties while a clip plays, around the whole seconds that are left.</summary>
public sealed class AdInsideTimeCtrl : Component
{
    public Image Image_Circle = null!;
    public Label Text_Time = null!;

    float maxtime;
    int shownSeconds = -1;

    public void SetMax(float seconds) => maxtime = seconds;

    public void SetCurrent(float seconds)
    {
        Image_Circle.Amount = maxtime > 0 ? 1 - seconds / maxtime : 0;
        int left = (int)(maxtime - seconds);
        if (left == shownSeconds)
            return;
        shownSeconds = left;
        Text_Time.Text = left.ToString();
    }
}
