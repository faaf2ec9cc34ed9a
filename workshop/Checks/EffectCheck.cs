using Engine.Drawing;

namespace Workshop;

/// Effects that can't be read.
public sealed class EffectCheck : Check
{
    public override IEnumerable<string> Troubles() => Unreadable<ParticleEffect>();
}
