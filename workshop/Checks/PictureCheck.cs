using Engine.Interface;

namespace Workshop;

/// Paints every picture of content/interface.
public sealed class PictureCheck : Check
{
    public override IEnumerable<string> Troubles() => Kit.Troubles();
}
