using Engine.Animation;
using Engine.Text;

namespace Kilnheart;

/// <summary>The bubble over an event figure: "?" while it waits, "!" when the hero has come.</summary>
public sealed class GoodsEventEmojiCtrl : Component
{
    const string NearClip = "EventEmojiNear";

    public TextView Text = null!;
    public ClipPlayer ani = null!;

    public void Near()
    {
        Text.Text = "!";
        ani.PlayAt(NearClip, speed: 1);
    }

    public void Far()
    {
        Text.Text = "?";
        ani.PlayAt(NearClip, speed: -1);
    }
}
