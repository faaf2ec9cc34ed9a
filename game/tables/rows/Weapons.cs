namespace TableTool;

[Table(8, nameof(MoveStateID))]
public sealed partial class Operation_move
{
    /// Id of a movement state.
    public int MoveStateID { get; set; }
    public string Notes { get; set; } = "";
    public int AttackRemove { get; set; }
    public string[] Args { get; set; } = [];
    public string Args_note { get; set; } = "";
}

[Table(22, nameof(ID))]
public sealed partial class Sound_sound
{
    /// Sound id.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// Clip name.
    public string Path { get; set; } = "";
    /// Playback volume of the clip.
    public float Volumn { get; set; }
}

[Table(24, nameof(FxID))]
public sealed partial class Fx_fx
{
    /// Effect id.
    public int FxID { get; set; }
    public string Notes { get; set; } = "";
    /// Resource path of the effect template, handed to the effect pools.
    public string Path { get; set; } = "";
    /// Where an effect played on an actor goes.
    public int Node { get; set; }
}

[Table(26, nameof(ID))]
public sealed partial class Curve_curve
{
    /// Curve id.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// The curve's keys in order, each four decimal numbers separated by commas: time, value, in-tangent, out-tangent.
    public string[] Values { get; set; } = [];
}

[Table(62, nameof(ID))]
public sealed partial class Beat_beat
{
    /// , 0 to row count − 1.
    public int ID { get; set; }
    /// Progress score.
    public int Score { get; set; }
    /// Fraction of players beaten at this score.
    public float Rate { get; set; }
}

[Table(63, nameof(WeaponID))]
public sealed partial class Weapon_weapon
{
    /// Weapon id and bullet id.
    public int WeaponID { get; set; }
    /// Sum of special flags, read only through the derived flags below.
    public int SpecialAttribute { get; set; }
    /// Bullet model: a child of the bullet object with this name is reused if present, else the template "Game/BulletModels/{0}" with this name is spawned.
    public string ModelID { get; set; } = "";
    /// Scale of the bullet model.
    public float ModelScale { get; set; }
    /// Attribute expressions executed in order on the attribute set that a shot carries, when the bullet receives its shot data.
    public string[] Attributes { get; set; } = [];
    /// 0: none.
    public int DebuffID { get; set; }
    /// Non-zero: while the bullet flies its child model is held at a world rotation of −35 degrees about the x axis.
    public int LookCamera { get; set; }
    /// Weapon attack value that the owner's attack computation takes for each shot.
    public int Attack { get; set; }
    /// Maximum flight distance.
    public float Distance { get; set; }
    /// Flight speed, multiplied by the owner's bullet-speed factor.
    public float Speed { get; set; }
    /// Speed factor multiplied into the owner's "AttackPrev" and "AttackEnd" animation clips when the weapon is installed.
    public float AttackSpeed { get; set; }
    /// Spread: each shot's direction gets a uniform random offset in [−RandomAngle, +RandomAngle] degrees.
    public float RandomAngle { get; set; }
    /// Hand that shows the weapon model "Game/WeaponHand/WeaponHand" + id: 0 left, 1 right, 2 both.
    public int WeaponNode { get; set; }
    /// Bullet spawn point on the owner.
    public int CreateNode { get; set; }
    /// Degrees added to the bullet model's yaw on each update.
    public float RotateSpeed { get; set; }
    /// Animation clip placed in the owner's "AttackPrev" slot while the weapon is installed.
    public string AttackPrevString { get; set; } = "";
    /// Animation clip placed in the owner's "AttackEnd" slot while the weapon is installed.
    public string AttackEndString { get; set; } = "";
    /// Flight model: 0 straight, 1 ray-cast, 2 parabola.
    public int Ballistic { get; set; }
    /// Knock-back ratio added to a damaging hit, on top of the target's own Character_Char.BackRatio.
    public float BackRatio { get; set; }
    /// Non-empty: the effect "Game/BulletCreate/BulletCreate_" + CreatePath is played where the bullet starts, with the bullet's orientation, and left there.
    public string CreatePath { get; set; } = "";
    /// Sound_sound id played where the bullet is created.
    public int CreateSoundID { get; set; }
    /// Sound_sound id played when the bullet ends at its flight limit.
    public int DeadSoundID { get; set; }
    /// Sound_sound id played when the bullet hits a wall.
    public int HitWallSoundID { get; set; }
    /// Fx_fx id of the effect shown at the effect point of an actor the bullet damages, turned to face the direction of the hit.
    public int HittedEffectID { get; set; }
    /// Milliseconds of life of a bullet with the Cache flag.
    public int AliveTime { get; set; }
    /// Milliseconds a bullet that stopped on an actor or a wall stays before it is recycled.
    public int DeadDelay { get; set; }
    /// Fx_fx id of the effect played where the bullet ends, with the bullet's orientation.
    public int DeadEffectID { get; set; }
    /// Node of the hit actor to which a stopping bullet is attached.
    public int DeadNode { get; set; }
    public string[] Args { get; set; } = [];
}
