using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Fades its node while the hero, his health bar or a monster is beneath it: nothing may hide the fight.</summary>
public sealed class FadeOverActors : Component
{
    const float LowestOpacity = .25f;
    const float FadeSeconds = .12f;
    const float SecondsUntilReturn = .5f;

    /// <summary>Whoever leaps up past a plate soon falls past it, and leaps again: the plate would flicker.</summary>
    const float SecondsAfterLeap = 1;

    /// <summary>For leaps that go on before the plate has been back for long.</summary>
    const float SecondsAfterMoreLeaps = 3;
    const float SecondsUntilCalm = 1;
    const float LeapHeight = 1;

    /// <summary>What the actors take up on the screen. All plates ask for it in each frame.</summary>
    static readonly List<(Vector2 Low, Vector2 High, bool Leaps)> actors = [];
    static long lastFrame = -1;

    static FadeOverActors() => Game.Resetting += static () => lastFrame = -1;

    /// <summary>False for the health of a boss, which has to be read while he leaps.</summary>
    public bool FadesOverLeaps = true;

    Group look = null!;
    double returnsAt;
    float leapSeconds;

    protected override void Created() => look = Get<Group>()!;

    protected override void LateFrame()
    {
        double now = Clock.UnscaledTime;
        if (now >= returnsAt)
            leapSeconds = now < returnsAt + SecondsUntilCalm ? SecondsAfterMoreLeaps : SecondsAfterLeap;
        StayFadedOverActors(now);
        float step = Clock.UnscaledDelta / FadeSeconds;
        look.Opacity = Math.Clamp(look.Opacity + (now < returnsAt ? -step : step), LowestOpacity, 1);
    }

    void StayFadedOverActors(double now)
    {
        if (lastFrame != Clock.Frame)
            FindActors();
        lastFrame = Clock.Frame;
        var low = Node.ToWorldPoint(new Vector3(Node.Rect!.Low, 0));
        var high = Node.ToWorldPoint(new Vector3(Node.Rect.High, 0));
        foreach (var (actorLow, actorHigh, leaps) in actors)
        {
            bool isBeneath = actorHigh.Y > low.Y && actorLow.Y < high.Y && actorHigh.X > low.X && actorLow.X < high.X;
            if (isBeneath && (FadesOverLeaps || !leaps))
                returnsAt = Math.Max(returnsAt, now + (leaps ? leapSeconds : SecondsUntilReturn));
        }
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
    static (Vector2 Low, Vector2 High, bool Leaps) AreaOf(EntityBase actor)
    {
        var feet = Utils.World2Screen(actor.position);
        float top = Utils.World2Screen(actor.position with { Y = actor.BarPosition.Y }).Y;
        float halfWidth = actor.GetCollidersSize() * SpriteView.LayoutPerUnit;
        if (actor.m_HPSlider?.HPSlider is { ActiveInTree: true } bar)
        {
            top = bar.ToWorldPoint(new Vector3(bar.Rect!.High, 0)).Y;
            halfWidth = Math.Max(halfWidth, bar.Rect.Width / 2);
        }
        bool leaps = !actor.IsSelf && actor.position.Y > LeapHeight; // the hero drops in once, and stays down
        return (new(feet.X - halfWidth, feet.Y), new(feet.X + halfWidth, top), leaps);
    }
}
