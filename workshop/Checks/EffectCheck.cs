using Engine.Drawing;

namespace Workshop;

/// <summary>Effects that can't be read.</summary>
public sealed class EffectCheck : Check
{
    public override IEnumerable<string> Troubles() => Unreadable<ParticleEffect>();
}
