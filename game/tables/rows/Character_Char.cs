namespace TableTool;

[Table(nameof(CharID))]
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

    /// <summary>Factor on how far a bullet pushes it; 0 stands firm.</summary>
    public float BackRatio { get; set; }

    /// <summary>
    /// Ten factors on its clips: Idle, Run, Hitted, AttackPrev, AttackEnd, Dead, Call, Skill, Continuous, Dizzy.
    /// </summary>
    public float[] ActionSpeed { get; set; } = [];

    /// <summary>Effect and sound when it is hit: one number in both tables.</summary>
    public int HittedEffectID { get; set; }

    /// <summary>Sound of its death, or 0.</summary>
    public int DeadSoundID { get; set; }

    /// <summary>Nothing reads it, but downloaded tables have it.</summary>
    public int Cache { get; set; }
}
