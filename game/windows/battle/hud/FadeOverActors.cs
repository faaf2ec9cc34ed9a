using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Fades its node while the hero, his health bar or a monster is beneath it: nothing may hide the fight.</summary>
public sealed class FadeOverActors : Component
{
    const float LowestOpacity = .25f;
    const float FadeSeconds = .12f;

    /// <summary>A boss who leaps up past a plate soon falls past it again: it would flicker.</summary>
    const float SecondsUntilReturn = .5f;

    /// <summary>What the actors take up on the screen. All plates ask for it in each frame.</summary>
    static readonly List<(Vector2 Low, Vector2 High)> actors = [];
    static long lastFrame = -1;

    Group look = null!;
    double returnsAt;

    protected override void Created() => look = Get<Group>()!;

    protected override void LateFrame()
    {
        if (CoversSomebody())
            returnsAt = Clock.UnscaledTime + SecondsUntilReturn;
        float step = Clock.UnscaledDelta / FadeSeconds;
        bool isFaded = Clock.UnscaledTime < returnsAt;
        look.Opacity = Math.Clamp(look.Opacity + (isFaded ? -step : step), LowestOpacity, 1);
    }

    bool CoversSomebody()
    {
        if (lastFrame != Clock.Frame)
            FindActors();
        lastFrame = Clock.Frame;
        var low = Node.ToWorldPoint(new Vector3(Node.Rect!.Low, 0));
        var high = Node.ToWorldPoint(new Vector3(Node.Rect.High, 0));
        foreach (var (actorLow, actorHigh) in actors)
            if (actorHigh.Y > low.Y && actorLow.Y < high.Y && actorHigh.X > low.X && actorLow.X < high.X)
                return true;
        return false;
    }

    static void FindActors()
    {
        actors.Clear();
        if (GameLogic.Self is not { } hero || !hero.Exists())
            return;
        actors.Add(AreaOf(hero));
        foreach (var monster in GameLogic.Entities.GetEntities())
            if (monster.GetMeshShow() && !monster.IsBurrowed)
                actors.Add(AreaOf(monster));
    }

    /// <summary>An actor takes up the room from its feet to the top of its health bar, as wide as the wider of both.</summary>
    static (Vector2 Low, Vector2 High) AreaOf(EntityBase actor)
    {
        var feet = Utils.World2Screen(actor.position);
        float top = Utils.World2Screen(actor.position with { Y = actor.BarPosition.Y }).Y;
        float halfWidth = actor.GetCollidersSize() * SpriteView.LayoutPerUnit;
        if (actor.m_HPSlider?.HPSlider is { ActiveInTree: true } bar)
        {
            top = bar.ToWorldPoint(new Vector3(bar.Rect!.High, 0)).Y;
            halfWidth = Math.Max(halfWidth, bar.Rect.Width / 2);
        }
        return (new(feet.X - halfWidth, feet.Y), new(feet.X + halfWidth, top));
    }
}
