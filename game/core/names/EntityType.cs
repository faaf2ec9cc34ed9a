namespace Kilnheart;

/// <summary>The kind of an actor.</summary>
public enum EntityType
{
    Invalid,
    Hero = 1,
    Soldier = 11,
    Elite = 12,
    Boss = 21,
    Baby = 31,
    PartBody = 32,
    Tower = 33,
    Ornament = 51,
}

/// <summary>How an enemy fights.</summary>
public enum EnemeyKind
{
    None = 0,
    Flying = -1,
    Melee = -2,
    Remotely = -3,
}
