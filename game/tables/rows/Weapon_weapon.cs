namespace TableTool;

[Table(nameof(WeaponID))]
public sealed partial class Weapon_weapon
{
    /// <summary>Key: a weapon and the bullet that it fires.</summary>
    public int WeaponID { get; set; }

    /// <summary>
    /// A sum: 1 stays in play, 2 through walls, 4 through actors, 8 through inner walls, 16 hits again.
    /// </summary>
    public int SpecialAttribute { get; set; }

    /// <summary>The bullet below Game/BulletModels; empty is unseen.</summary>
    public string ModelID { get; set; } = "";

    /// <summary>Its scale.</summary>
    public float ModelScale { get; set; }

    /// <summary>Attribute texts for the shot.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>Buff for whoever is hit, or 0.</summary>
    public int DebuffID { get; set; }

    /// <summary>Not 0: the picture faces the camera.</summary>
    public int LookCamera { get; set; }

    /// <summary>Of monsters the whole damage; of heroes it comes on top of theirs.</summary>
    public int Attack { get; set; }

    /// <summary>How far it flies.</summary>
    public float Distance { get; set; }

    /// <summary>Units a second.</summary>
    public float Speed { get; set; }

    /// <summary>Factor on the clips of the attack.</summary>
    public float AttackSpeed { get; set; }

    /// <summary>Degrees that a shot may stray to either side.</summary>
    public float RandomAngle { get; set; }

    /// <summary>The hand: 0 left, 1 right, 2 both.</summary>
    public int WeaponNode { get; set; }

    /// <summary>Where it starts: 1 foot, 2 the actor, 10 + n the extra bullet node n, else the muzzle.</summary>
    public int CreateNode { get; set; }

    /// <summary>Degrees that the picture turns each frame.</summary>
    public float RotateSpeed { get; set; }

    /// <summary>The clip before the shot; empty for the body's own.</summary>
    public string AttackPrevString { get; set; } = "";

    /// <summary>The clip after the shot; empty for the body's own.</summary>
    public string AttackEndString { get; set; } = "";

    /// <summary>0 straight, 1 ray, 2 arc, 3 fall.</summary>
    public int Ballistic { get; set; }

    /// <summary>How far it pushes whom it hits, times the BackRatio of Character_Char.</summary>
    public float BackRatio { get; set; }

    /// <summary>Effect where it starts: Game/BulletCreate/BulletCreate_ and this; or empty.</summary>
    public string CreatePath { get; set; } = "";

    /// <summary>Sound where it starts, or 0.</summary>
    public int CreateSoundID { get; set; }

    /// <summary>Sound at the end of its range, or 0.</summary>
    public int DeadSoundID { get; set; }

    /// <summary>Sound at a wall, or 0.</summary>
    public int HitWallSoundID { get; set; }

    /// <summary>Effect on whoever is hit, or 0.</summary>
    public int HittedEffectID { get; set; }

    /// <summary>Milliseconds of life, with 1 in SpecialAttribute.</summary>
    public int AliveTime { get; set; }

    /// <summary>Milliseconds that it stays where it was stopped.</summary>
    public int DeadDelay { get; set; }

    /// <summary>Effect where it ends, or 0.</summary>
    public int DeadEffectID { get; set; }

    /// <summary>Where it sticks in a body, as Fx_fx.Node; 0 nowhere.</summary>
    public int DeadNode { get; set; }
    public string[] Args { get; set; } = [];
}
