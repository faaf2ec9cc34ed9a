namespace Kilnheart;

/// <summary>A heavy, spinning sword.</summary>
public class Weapon8003() : HeroWeapon(attackPercent: 45, leavesHand: true);

/// <summary>Runaway sword: a flying sword.</summary>
public sealed class Weapon1010201 : Weapon8003;

/// <summary>Bottle green: a flying sword.</summary>
public sealed class Weapon1010202 : Weapon8003;

/// <summary>Icicle: a flying sword.</summary>
public sealed class Weapon1010203 : Weapon8003;

/// <summary>Noon: a flying sword.</summary>
public sealed class Weapon1010204 : Weapon8003;
