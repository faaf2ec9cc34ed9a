namespace TableTool;

[Table(9, nameof(BabyID))]
public sealed partial class Character_Baby
{
    /// <summary>Key: the pet's character id.</summary>
    public string BabyID { get; set; } = "";
    public int AttackValue { get; set; }
}

[Table(11, nameof(CharID))]
public sealed partial class Character_Char
{
    /// <summary>
    /// Key. 1001 to 1004 heroes, 18xx part-bodies, 20xx pets, 3000 to 4999 monsters, 5000 to 5999 bosses, 8000 to 8999
    /// towers.
    /// </summary>
    public int CharID { get; set; }

    /// <summary>1 hero, 11 soldier, 12 elite, 21 boss, 31 pet, 32 part-body, 33 tower, 51 ornament.</summary>
    public int TypeID { get; set; }

    /// <summary>The body below Game/Models.</summary>
    public string ModelID { get; set; } = "";

    /// <summary>Its scale.</summary>
    public float BodyScale { get; set; }

    /// <summary>The texture below Game/ModelsTexture.</summary>
    public string TextureID { get; set; } = "";

    /// <summary>Weapon, and the bullet it fires; 0 for none.</summary>
    public int WeaponID { get; set; }

    /// <summary>What it counts as when it is hit: 1 near, 2 far, 0 neither.</summary>
    public int Attackrangetype { get; set; }

    /// <summary>100 is a unit a second; 0 never moves.</summary>
    public int Speed { get; set; }

    /// <summary>Health. Heroes have their own added.</summary>
    public int HP { get; set; }

    /// <summary>How fast it turns.</summary>
    public int RotateSpeed { get; set; }

    /// <summary>Damage of its touch.</summary>
    public int BodyAttack { get; set; }

    /// <summary>Not 0 on all that split: no drops of its own.</summary>
    public int Divide { get; set; }

    /// <summary>Skills that it has from the start.</summary>
    public int[] Skills { get; set; } = [];

    /// <summary>How far hits push it; that of the bullet comes on top.</summary>
    public float BackRatio { get; set; }

    /// <summary>
    /// Ten factors on its clips: Idle, Run, Hitted, AttackPrev, AttackEnd, Dead, Call, Skill, Continuous, Dizzy.
    /// </summary>
    public float[] ActionSpeed { get; set; } = [];

    /// <summary>Effect and sound when it is hit: one number in both tables.</summary>
    public int HittedEffectID { get; set; }

    /// <summary>Sound of its death, or 0.</summary>
    public int DeadSoundID { get; set; }

    /// <summary>How many idle bodies are kept for the next ones.</summary>
    public int Cache { get; set; }
}

[Table(19, nameof(ID))]
public sealed partial class Character_Level
{
    /// <summary>Key: the player's level.</summary>
    public int ID { get; set; }

    /// <summary>Experience from here to the next level.</summary>
    public int Exp { get; set; }

    /// <summary>What reaching it gives: 1,id,count with 1 gold, 2 diamonds, 3 keys.</summary>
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
    /// <summary>Key: the monster.</summary>
    public int CharID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>Gold where it dies, a row of Drop_Gold; 0 for none.</summary>
    public int GoldDropLevel { get; set; }

    /// <summary>Its equipment experience, by the modes that ask for it.</summary>
    public int ScrollDropLevel { get; set; }

    /// <summary>Gold while it is hit, a row of Drop_Gold.</summary>
    public int GoldDropGold1 { get; set; }

    /// <summary>Gold where it dies in the gold mode.</summary>
    public int GoldDropGold2 { get; set; }

    /// <summary>How readily it drops equipment; see Stage_Level_stagechapter.EquipProb.</summary>
    public float EquipRate { get; set; }

    /// <summary>Experience in the run; 10 is a large orb.</summary>
    public int Exp { get; set; }

    /// <summary>How far its drops scatter.</summary>
    public int DropRadius { get; set; }

    /// <summary>Chance in percent of something that heals.</summary>
    public int HPDrop1 { get; set; }

    /// <summary>Chance of a second one, drawn by itself.</summary>
    public int HPDrop2 { get; set; }

    /// <summary>Chance of a third one, drawn by itself.</summary>
    public int HPDrop3 { get; set; }

    /// <summary>Sound of its touch.</summary>
    public int BodyHitSoundID { get; set; }
}

[Table(68, nameof(LevelID))]
public sealed partial class Exp_exp
{
    /// <summary>Key: the hero's level in a run.</summary>
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Experience from here to the next level.</summary>
    public int Exp { get; set; }
}
