using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Fades its node while the hero, his health bar or a monster is beneath it: nothing may hide the fight.</summary>
public sealed class FadeOverActors : Component
{
    const float LowestOpacity = .25f;
    const float FadeSeconds = .12f;

    Group look = null!;

    protected override void Created() => look = Get<Group>()!;

    protected override void LateFrame()
    {
        float step = Clock.UnscaledDelta / FadeSeconds;
        look.Opacity = Math.Clamp(look.Opacity + (CoversSomebody() ? -step : step), LowestOpacity, 1);
    }

    bool CoversSomebody()
    {
        if (GameLogic.Self is not { } hero || !hero.Exists())
            return false;
        var low = Node.ToWorldPoint(new Vector3(Node.Rect!.Low, 0));
        var high = Node.ToWorldPoint(new Vector3(Node.Rect.High, 0));
        foreach (var monster in GameLogic.Entities.GetEntities())
            if (Reaches(monster, low, high))
                return true;
        return Reaches(hero, low, high);
    }

    /// <summary>An actor takes up the room from its feet to the top of its health bar, as wide as the wider of both.</summary>
    static bool Reaches(EntityBase actor, Vector3 low, Vector3 high)
    {
        var feet = Utils.World2Screen(actor.position);
        float top = Utils.World2Screen(actor.position with { Y = actor.BarPosition.Y }).Y;
        float halfWidth = actor.GetCollidersSize() * SpriteView.LayoutPerUnit;
        if (actor.m_HPSlider?.HPSlider is { ActiveInTree: true } bar)
        {
            top = bar.ToWorldPoint(new Vector3(bar.Rect!.High, 0)).Y;
            halfWidth = Math.Max(halfWidth, bar.Rect.Width / 2);
        }
        return top > low.Y && feet.Y < high.Y && feet.X + halfWidth > low.X && feet.X - halfWidth < high.X;
    }
}
