namespace TableTool;

[Table(8, nameof(MoveStateID))]
public sealed partial class Operation_move
{
    /// Key: the number in the class AIMove + id.
    public int MoveStateID { get; set; }
    public string Notes { get; set; } = "";
    public int AttackRemove { get; set; }
    public string[] Args { get; set; } = [];
    public string Args_note { get; set; } = "";
}

[Table(22, nameof(ID))]
public sealed partial class Sound_sound
{
    /// Key.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// The clip below Sound; most kinds of sounds have the id behind it.
    public string Path { get; set; } = "";
    /// 0 to 1.
    public float Volumn { get; set; }
}

[Table(24, nameof(FxID))]
public sealed partial class Fx_fx
{
    /// Key.
    public int FxID { get; set; }
    public string Notes { get; set; } = "";
    /// Its template.
    public string Path { get; set; } = "";
    /// On an actor: 1 body, 2 effect point, 3 health-bar point, 4 foot, 5 head, 6 hit point, 7 health bar, 8 begins at the effect point and stays, 9 the actor; 0 the given place.
    public int Node { get; set; }
}

[Table(26, nameof(ID))]
public sealed partial class Curve_curve
{
    /// Key.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// Keys: time,value,slope before,slope after; times rise from 0 to 1.
    public string[] Values { get; set; } = [];
}

[Table(62, nameof(ID))]
public sealed partial class Beat_beat
{
    /// Key, from 0.
    public int ID { get; set; }
    /// Rooms passed, counted over all chapters.
    public int Score { get; set; }
    /// The share of players that it beats: 0.25 is 25 %.
    public float Rate { get; set; }
}

[Table(63, nameof(WeaponID))]
public sealed partial class Weapon_weapon
{
    /// Key: a weapon and the bullet that it fires.
    public int WeaponID { get; set; }
    /// A sum: 1 stays in play, 2 through walls, 4 through actors, 8 through inner walls, 16 hits again.
    public int SpecialAttribute { get; set; }
    /// The bullet below Game/BulletModels; empty is unseen.
    public string ModelID { get; set; } = "";
    /// Its scale.
    public float ModelScale { get; set; }
    /// Attribute texts for the shot.
    public string[] Attributes { get; set; } = [];
    /// Buff for whoever is hit, or 0.
    public int DebuffID { get; set; }
    /// Not 0: the picture faces the camera.
    public int LookCamera { get; set; }
    /// Of monsters the whole damage; of heroes it comes on top of theirs.
    public int Attack { get; set; }
    /// How far it flies.
    public float Distance { get; set; }
    /// Units a second.
    public float Speed { get; set; }
    /// Factor on the clips of the attack.
    public float AttackSpeed { get; set; }
    /// Degrees that a shot may stray to either side.
    public float RandomAngle { get; set; }
    /// The hand: 0 left, 1 right, 2 both.
    public int WeaponNode { get; set; }
    /// Where it starts: 1 foot, 2 the actor, 10 + n the extra bullet node n, else the muzzle.
    public int CreateNode { get; set; }
    /// Degrees that the picture turns each frame.
    public float RotateSpeed { get; set; }
    /// The clip before the shot; empty for the body's own.
    public string AttackPrevString { get; set; } = "";
    /// The clip after the shot; empty for the body's own.
    public string AttackEndString { get; set; } = "";
    /// 0 straight, 1 ray, 2 arc, 3 fall.
    public int Ballistic { get; set; }
    /// How far it pushes.
    public float BackRatio { get; set; }
    /// Effect where it starts: Game/BulletCreate/BulletCreate_ and this; or empty.
    public string CreatePath { get; set; } = "";
    /// Sound where it starts, or 0.
    public int CreateSoundID { get; set; }
    /// Sound at the end of its range, or 0.
    public int DeadSoundID { get; set; }
    /// Sound at a wall, or 0.
    public int HitWallSoundID { get; set; }
    /// Effect on whoever is hit, or 0.
    public int HittedEffectID { get; set; }
    /// Milliseconds of life, with 1 in SpecialAttribute.
    public int AliveTime { get; set; }
    /// Milliseconds that it stays where it was stopped.
    public int DeadDelay { get; set; }
    /// Effect where it ends, or 0.
    public int DeadEffectID { get; set; }
    /// Where it sticks in a body, as Fx_fx.Node; 0 nowhere.
    public int DeadNode { get; set; }
    public string[] Args { get; set; } = [];
}
