/*
 * Gathers the particles once, on creation, and advances them by unscaled time while the clock's
 * scale is not above 0. Particles added later are not picked up, and those already marked unscaled
 * are left alone.
 */
using Engine.Drawing;

namespace Kilnheart;

/// <summary>Lets an effect go on while the game's time stands still.</summary>
public sealed class RealTimeParticle : Component
{
    public bool withChildren = true;
    List<Particles> particles = [];

    protected override void Created() =>
        particles =
            withChildren ? Node.GetAllBelow<Particles>(true)
            : Get<Particles>() is { } own ? [own]
            : [];

    protected override void Frame()
    {
        if (Clock.Scale > 0)
            return;
        foreach (var one in particles)
            if (one.Running && !one.Unscaled)
                one.Advance(Clock.UnscaledDelta);
    }
}
