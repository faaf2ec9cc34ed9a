using Engine.Animation;

namespace Workshop;

/// Clip files that can't be read.
public sealed class ClipCheck : Check
{
    public override IEnumerable<string> Troubles() => Unreadable<ClipSet>();
}
