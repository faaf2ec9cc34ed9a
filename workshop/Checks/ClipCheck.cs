using Engine.Animation;
using Engine.Assets;

namespace Workshop;

/// Clip files that can't be read.
public sealed class ClipCheck : Check
{
    public override IEnumerable<string> Troubles() => Resources.Paths<ClipSet>().Select(Trouble).OfType<string>();

    static string? Trouble(string path)
    {
        try { Resources.Need(typeof(ClipSet), path); return null; }
        catch (Flaw flaw) { return flaw.Message; }
    }
}
