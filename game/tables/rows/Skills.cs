namespace TableTool;

[Table(3, nameof(Id))]
public sealed partial class Skill_slotoutcost
{
    /// <summary>Key, from 1: the talent upgrades bought so far, and this one.</summary>
    public int Id { get; set; }
    public int UpperLimit { get; set; }

    /// <summary>The same as Id.</summary>
    public int LowerLimit { get; set; }

    /// <summary>The gold that it costs.</summary>
    public int CoinCost { get; set; }
    public int TimeCost { get; set; }

    /// <summary>The player's level that it takes.</summary>
    public int NeedLevel { get; set; }
}

[Table(6, nameof(SkillID))]
public sealed partial class Skill_slotin
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }

    /// <summary>How readily it is offered; 0 never.</summary>
    public int Weight { get; set; }

    /// <summary>The chapter that adds it.</summary>
    public int UnlockStage { get; set; }
}

[Table(13, nameof(ID))]
public sealed partial class Skill_dropin
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>How readily it comes.</summary>
    public int Weight { get; set; }
}

[Table(32, nameof(BuffID))]
public sealed partial class Buff_alone
{
    /// <summary>Key: the number in the class BuffAlone + id, if it has one.</summary>
    public int BuffID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Effect while it lasts, or 0.</summary>
    public int FxId { get; set; }

    /// <summary>0 begins anew when it comes again; anything else adds up.</summary>
    public int OverType { get; set; }

    /// <summary>1 stuns, by DizzyChance.</summary>
    public int BuffType { get; set; }

    /// <summary>Chance in percent that it stuns.</summary>
    public int DizzyChance { get; set; }

    /// <summary>
    /// Its element: Att_Fire, Att_Ice, Att_Poison, Att_Thunder, Att_Slience, Att_Chaos, Att_Footban, or nothing.
    /// </summary>
    public string Attribute { get; set; } = "";

    /// <summary>Once, at its start: kind, sign and value, such as "HPRecover% + 10". Minus hurts.</summary>
    public string[] FirstEffects { get; set; } = [];

    /// <summary>Again and again: kind, sign and milliseconds/value, such as "Attack% - 500/20".</summary>
    public string[] Effects { get; set; } = [];

    /// <summary>Attribute texts while it lasts.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>What its class asks for.</summary>
    public float[] Args { get; set; } = [];
    public string ArgsContent { get; set; } = "";

    /// <summary>Milliseconds; 0 for ever.</summary>
    public int Time { get; set; }

    /// <summary>Seconds until it starts.</summary>
    public int Delay_time { get; set; }
}

[Table(56, nameof(SkillID))]
public sealed partial class Skill_super
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }

    /// <summary>Seconds until it can be used again.</summary>
    public float CD { get; set; }

    /// <summary>What its class asks for.</summary>
    public float[] Args { get; set; } = [];
}

[Table(59, nameof(SkillID))]
public sealed partial class Skill_alone
{
    /// <summary>Key: the number in the class SkillAlone + id.</summary>
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Attribute texts while it is there.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>Buffs for everybody in the areas that it makes.</summary>
    public int[] DeBuffs { get; set; } = [];

    /// <summary>Effect on the owner while it is there, or 0.</summary>
    public int CreateEffectID { get; set; }

    /// <summary>What its class asks for.</summary>
    public string[] Args { get; set; } = [];
    public string ArgsNote { get; set; } = "";
}

[Table(64, nameof(SkillID))]
public sealed partial class Skill_skill
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }

    /// <summary>The number of its icon, its name and its description.</summary>
    public int SkillIcon { get; set; }

    /// <summary>Attribute texts for the owner.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>What it does, rows of Skill_alone.</summary>
    public int[] Effects { get; set; } = [];

    /// <summary>Buffs for the owner.</summary>
    public int[] Buffs { get; set; } = [];

    /// <summary>Buffs for whoever the owner hits.</summary>
    public int[] Debuffs { get; set; } = [];

    /// <summary>Effect when it is learned, or 0.</summary>
    public int LearnEffectID { get; set; }

    /// <summary>What its effects ask for, by their place.</summary>
    public string[] Args { get; set; } = [];
}

[Table(65, nameof(SkillID))]
public sealed partial class Skill_greedyskill
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>0 the large pool, 2 none, else the small one.</summary>
    public int Type { get; set; }

    /// <summary>How readily it comes.</summary>
    public int Weight { get; set; }
    public int Gold { get; set; }
}

[Table(67, nameof(SkillID))]
public sealed partial class Skill_slotfirst
{
    /// <summary>Key: a skill that Skill_slotin has too.</summary>
    public int SkillID { get; set; }
}

[Table(72, nameof(GroupID))]
public sealed partial class Skill_slotout
{
    /// <summary>Key, from 101; 108 is the harvest.</summary>
    public int GroupID { get; set; }
    public int Type { get; set; }

    /// <summary>1 to 3.</summary>
    public int Quality { get; set; }

    /// <summary>Attribute texts at level 1.</summary>
    public string[] BaseAttributes { get; set; } = [];

    /// <summary>What each gains with a level, in its own unit.</summary>
    public float[] AddAttributes { get; set; } = [];

    /// <summary>Its highest level.</summary>
    public int LevelLimit { get; set; }
    public string InitialPower { get; set; } = "";
    public string AddPower { get; set; } = "";
}
