namespace Kilnheart;

/// <summary>The places of a body where things hang.</summary>
public partial class BodyMask : Component
{
    public Node? LeftWeapon;
}
