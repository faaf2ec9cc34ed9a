namespace Kilnheart;

/// <summary>Light, quick knives.</summary>
public class Weapon8002() : HeroWeapon(attackPercent: -25, leavesHand: false);

/// <summary>Ring knife: knives.</summary>
public sealed class Weapon1010301 : Weapon8002;

/// <summary>Four points: knives.</summary>
public sealed class Weapon1010302 : Weapon8002;

/// <summary>Cat's claw: knives.</summary>
public sealed class Weapon1010303 : Weapon8002;

/// <summary>Phoenix quill: knives.</summary>
public sealed class Weapon1010304 : Weapon8002;

/// <summary>Thinking wand: a wand for the mage that is as light as knives.</summary>
public sealed class Weapon1010501 : Weapon8002;

/// <summary>Paper fan: a fan, as light as knives.</summary>
public sealed class Weapon1010601 : Weapon8002;
