namespace TableTool;

[Table(9, nameof(BabyID))]
public sealed partial class Character_Baby
{
    /// The pet's class id as decimal text.
    public string BabyID { get; set; } = "";
    public int AttackValue { get; set; }
}

[Table(11, nameof(CharID))]
public sealed partial class Character_Char
{
    /// The actor kind.
    public int CharID { get; set; }
    /// Actor type, taken by an actor that has none set.
    public int TypeID { get; set; }
    /// Name of the body model the actor is built from.
    public string ModelID { get; set; } = "";
    /// Base scale of the body: the body is scaled by BodyScale plus the scale added during play.
    public float BodyScale { get; set; }
    /// Texture name set on the body.
    public string TextureID { get; set; } = "";
    /// Weapon_weapon id of the actor's weapon.
    public int WeaponID { get; set; }
    /// Attack range class of the actor as a hit target.
    public int Attackrangetype { get; set; }
    /// Base of the actor's "MoveSpeed" attribute.
    public int Speed { get; set; }
    /// Base of the "HPMax" attribute.
    public int HP { get; set; }
    /// Base of the "RotateSpeed" attribute.
    public int RotateSpeed { get; set; }
    /// Base of the "BodyHit" attribute.
    public int BodyAttack { get; set; }
    /// Non-zero.
    public int Divide { get; set; }
    /// Skill_skill ids installed on the actor when it is created, in order.
    public int[] Skills { get; set; } = [];
    /// Knock-back ratio added when the actor takes a damaging bullet hit, on top of the bullet's own BackRatio.
    public float BackRatio { get; set; }
    /// Base speed factor of each animation clip.
    public float[] ActionSpeed { get; set; } = [];
    /// Used when the actor is hit: the Fx_fx id of the effect shown on it and the Sound_sound id of its hit sound.
    public int HittedEffectID { get; set; }
    /// Sound_sound id played where the actor dies.
    public int DeadSoundID { get; set; }
    /// How many body models of this kind stay pooled for reuse after actors are removed.
    public int Cache { get; set; }
}

[Table(19, nameof(ID))]
public sealed partial class Character_Level
{
    /// The player's account level.
    public int ID { get; set; }
    /// Experience needed at this level to reach the next one.
    public int Exp { get; set; }
    /// Reward codes granted when the player reaches this level.
    public string[] Rewards { get; set; } = [];
}

[Table(58, nameof(Level))]
public sealed partial class Soldier_standard
{
    public int Level { get; set; }
    public int Integral_Up { get; set; }
    public int Integral_Down { get; set; }
    public int Standard_Attack { get; set; }
    public int Standard_HpMax { get; set; }
    public float Coins_Ratio { get; set; }
    public float Exp_Ratio { get; set; }
    public string[] ScrollRate { get; set; } = [];
    public string[] ScrollRateBoss { get; set; } = [];
}

[Table(61, nameof(CharID))]
public sealed partial class Soldier_soldier
{
    /// The monster kind.
    public int CharID { get; set; }
    public string Notes { get; set; } = "";
    /// Language text id of the monster's name.
    public string Name { get; set; } = "";
    /// Drop_Gold id of the gold dropped at death in the main level mode.
    public int GoldDropLevel { get; set; }
    /// Equipment-experience drop id that the level mode and the gold mode report for the monster.
    public int ScrollDropLevel { get; set; }
    /// Drop_Gold id of the gold that falls when the monster is hit.
    public int GoldDropGold1 { get; set; }
    /// Drop_Gold id of the gold dropped at death in the gold mode.
    public int GoldDropGold2 { get; set; }
    /// Equipment drop rate of the monster, combined with the stage's equipment probability and the hero's equipment-drop attribute.
    public float EquipRate { get; set; }
    /// In-run experience dropped at death, where the mode drops experience, times.
    public int Exp { get; set; }
    /// Radius within which the goods dropped at death are scattered.
    public int DropRadius { get; set; }
    /// Chance in percent.
    public int HPDrop1 { get; set; }
    /// A second, independent chance of the same kind.
    public int HPDrop2 { get; set; }
    /// A third, independent chance of the same kind.
    public int HPDrop3 { get; set; }
    /// Sound id of the monster's touch hit.
    public int BodyHitSoundID { get; set; }
}

[Table(68, nameof(LevelID))]
public sealed partial class Exp_exp
{
    /// The hero's level inside a run.
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";
    /// Experience that fills this in-run level.
    public int Exp { get; set; }
}
