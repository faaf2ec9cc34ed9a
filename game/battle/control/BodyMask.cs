namespace Kilnheart;

/// The places of a body where things hang.
public partial class BodyMask : Component { public Node? LeftWeapon; }
