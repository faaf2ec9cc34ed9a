using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One tip of a run. While the game stands still, it waits out of sight.</summary>
public sealed class TipsCtrl : Component
{
    const float MissTime = 3;
    const float NextTime = 3.2f;
    const float EndTime = 3.5f;

    public Label Text1 = null!;
    public Label Text2 = null!;
    public Node Image_BG = null!;
    ClipPlayer? ani;
    float time;
    bool bPlayMiss;
    bool bCanShowNext;

    public void Init(string title, string content)
    {
        Text1.Text = title;
        Text2.Text = content;
        Text2.Node.Active = content != "";
        time = 0;
        bPlayMiss = false;
        bCanShowNext = false;
        ani?.PlayAnew("TipsOne");
    }

    protected override void Created() => ani = Get<ClipPlayer>();

    protected override void Frame()
    {
        time += Updater.delta;
        // It must not cover the window that holds the game still, and is read when that has closed.
        Image_BG.Active = Clock.Scale > 0;
        if (time >= MissTime && !bPlayMiss)
        {
            bPlayMiss = true;
            ani?.PlayAnew("TipsOne_Miss");
        }
        if (time >= NextTime && !bCanShowNext)
        {
            bCanShowNext = true;
            TipsManager.Instance.CanShowNext();
        }
        if (time < EndTime)
            return;
        bPlayMiss = false;
        TipsManager.Instance.Cache(Node);
    }
}
