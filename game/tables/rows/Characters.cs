namespace TableTool;

[Table(9, nameof(BabyID))]
public sealed partial class Character_Baby
{
    /// Key: the pet's character id.
    public string BabyID { get; set; } = "";
    public int AttackValue { get; set; }
}

[Table(11, nameof(CharID))]
public sealed partial class Character_Char
{
    /// Key. 1001 to 1004 heroes, 18xx part-bodies, 20xx pets, 3000 to 4999 monsters, 5000 to 5999 bosses, 8000 to 8999 towers.
    public int CharID { get; set; }
    /// 1 hero, 11 soldier, 12 elite, 21 boss, 31 pet, 32 part-body, 33 tower, 51 ornament.
    public int TypeID { get; set; }
    /// The body below Game/Models.
    public string ModelID { get; set; } = "";
    /// Its scale.
    public float BodyScale { get; set; }
    /// The texture below Game/ModelsTexture.
    public string TextureID { get; set; } = "";
    /// Weapon, and the bullet it fires; 0 for none.
    public int WeaponID { get; set; }
    /// What it counts as when it is hit: 1 near, 2 far, 0 neither.
    public int Attackrangetype { get; set; }
    /// 100 is a unit a second; 0 never moves.
    public int Speed { get; set; }
    /// Health. Heroes have their own added.
    public int HP { get; set; }
    /// How fast it turns.
    public int RotateSpeed { get; set; }
    /// Damage of its touch.
    public int BodyAttack { get; set; }
    /// Not 0 on all that split: no drops of its own.
    public int Divide { get; set; }
    /// Skills that it has from the start.
    public int[] Skills { get; set; } = [];
    /// How far hits push it; that of the bullet comes on top.
    public float BackRatio { get; set; }
    /// Ten factors on its clips: Idle, Run, Hitted, AttackPrev, AttackEnd, Dead, Call, Skill, Continuous, Dizzy.
    public float[] ActionSpeed { get; set; } = [];
    /// Effect and sound when it is hit: one number in both tables.
    public int HittedEffectID { get; set; }
    /// Sound of its death, or 0.
    public int DeadSoundID { get; set; }
    /// How many idle bodies are kept for the next ones.
    public int Cache { get; set; }
}

[Table(19, nameof(ID))]
public sealed partial class Character_Level
{
    /// Key: the player's level.
    public int ID { get; set; }
    /// Experience from here to the next level.
    public int Exp { get; set; }
    /// What reaching it gives: 1,id,count with 1 gold, 2 diamonds, 3 keys.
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
    /// Key: the monster.
    public int CharID { get; set; }
    public string Notes { get; set; } = "";
    /// Text id.
    public string Name { get; set; } = "";
    /// Gold where it dies, a row of Drop_Gold; 0 for none.
    public int GoldDropLevel { get; set; }
    /// Its equipment experience, by the modes that ask for it.
    public int ScrollDropLevel { get; set; }
    /// Gold while it is hit, a row of Drop_Gold.
    public int GoldDropGold1 { get; set; }
    /// Gold where it dies in the gold mode.
    public int GoldDropGold2 { get; set; }
    /// How readily it drops equipment; see Stage_Level_stagechapter.EquipProb.
    public float EquipRate { get; set; }
    /// Experience in the run; 10 is a large orb.
    public int Exp { get; set; }
    /// How far its drops scatter.
    public int DropRadius { get; set; }
    /// Chance in percent of something that heals.
    public int HPDrop1 { get; set; }
    /// Chance of a second one, drawn by itself.
    public int HPDrop2 { get; set; }
    /// Chance of a third one, drawn by itself.
    public int HPDrop3 { get; set; }
    /// Sound of its touch.
    public int BodyHitSoundID { get; set; }
}

[Table(68, nameof(LevelID))]
public sealed partial class Exp_exp
{
    /// Key: the hero's level in a run.
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";
    /// Experience from here to the next level.
    public int Exp { get; set; }
}
