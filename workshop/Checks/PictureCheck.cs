using Engine.Interface;

namespace Workshop;

/// <summary>Paints every picture of content/interface.</summary>
public sealed class PictureCheck : Check
{
    public override IEnumerable<string> Troubles() => Kit.Troubles();
}
