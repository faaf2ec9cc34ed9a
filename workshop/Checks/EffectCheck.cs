using Engine.Assets;
using Engine.Drawing;

namespace Workshop;

/// Effects that can't be read.
public sealed class EffectCheck : Check
{
    public override IEnumerable<string> Troubles()
    {
        foreach (var path in Resources.Paths<ParticleEffect>())
        {
            string? trouble = null;
            try { Resources.Need(typeof(ParticleEffect), path); }
            catch (Flaw e) { trouble = e.Message; }
            if (trouble != null) yield return trouble;
        }
    }
}
