namespace Kilnheart;

/// <summary>Light, quick knives.</summary>
public class Weapon8002() : HeroWeapon(attackPercent: -25, leavesHand: false);

public sealed class Weapon1010301 : Weapon8002;

public sealed class Weapon1010302 : Weapon8002;

public sealed class Weapon1010303 : Weapon8002;

public sealed class Weapon1010304 : Weapon8002;

public sealed class Weapon1010501 : Weapon8002;

public sealed class Weapon1010601 : Weapon8002;
