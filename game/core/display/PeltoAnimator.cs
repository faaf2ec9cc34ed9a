using Engine.Animation;

namespace Kilnheart;

/// <summary>Plays one state from a point of it.</summary>
public sealed class PeltoAnimator : Component
{
    public string anim = "";
    public float time;

    public void PlayAnim()
    {
        if (Get<StatePlayer>() is { } player)
            player.Play(anim, time);
        else
            Log.Error($"找不到动画控制器: \"{Node.Path}\" needs a StatePlayer to play \"{anim}\".");
    }
}
