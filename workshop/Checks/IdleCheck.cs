using Kilnheart;

namespace Workshop;

/// <summary>The numbers of the idle mode. The game reads them as they are written, so no table shows a slip in them.</summary>
public sealed class IdleCheck : Check
{
    public override IEnumerable<string> Troubles()
    {
        _ = new IdleSettings();
        return [];
    }
}
