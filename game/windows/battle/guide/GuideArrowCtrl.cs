using Engine.Animation;

namespace Kilnheart;

/// <summary>An arrow on the floor of a tutorial room. It steps aside when the hero comes near.</summary>
public sealed class GuideArrowCtrl : Component
{
    const float HideDistance = 5;
    const float ShowDistance = 6;

    public ClipPlayer ani = null!;

    bool shown = true;

    protected override void Frame()
    {
        if (GameLogic.Self is not { } hero)
            return;
        float distance = Vector3.Distance(hero.position, Node.Position);
        if (shown ? distance >= HideDistance : distance <= ShowDistance)
            return;
        shown = !shown;
        ani.Play(shown ? "guidearrow_show" : "guidearrow_miss");
    }
}
