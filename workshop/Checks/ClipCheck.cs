using Engine.Animation;

namespace Workshop;

/// <summary>Clip files that can't be read.</summary>
public sealed class ClipCheck : Check
{
    public override IEnumerable<string> Troubles() => Unreadable<ClipSet>();
}
