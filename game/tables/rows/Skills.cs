namespace TableTool;

[Table(3, nameof(Id))]
public sealed partial class Skill_slotoutcost
{
    /// Key, from 1: the talent upgrades bought so far, and this one.
    public int Id { get; set; }
    public int UpperLimit { get; set; }
    /// The same as Id.
    public int LowerLimit { get; set; }
    /// The gold that it costs.
    public int CoinCost { get; set; }
    public int TimeCost { get; set; }
    /// The player's level that it takes.
    public int NeedLevel { get; set; }
}

[Table(6, nameof(SkillID))]
public sealed partial class Skill_slotin
{
    /// Key.
    public int SkillID { get; set; }
    /// How readily it is offered; 0 never.
    public int Weight { get; set; }
    /// The chapter that adds it.
    public int UnlockStage { get; set; }
}

[Table(13, nameof(ID))]
public sealed partial class Skill_dropin
{
    /// Key.
    public int ID { get; set; }
    /// How readily it comes.
    public int Weight { get; set; }
}

[Table(32, nameof(BuffID))]
public sealed partial class Buff_alone
{
    /// Key: the number in the class BuffAlone + id, if it has one.
    public int BuffID { get; set; }
    public string Notes { get; set; } = "";
    /// Effect while it lasts, or 0.
    public int FxId { get; set; }
    /// 0 begins anew when it comes again; anything else adds up.
    public int OverType { get; set; }
    /// 1 stuns, by DizzyChance.
    public int BuffType { get; set; }
    /// Chance in percent that it stuns.
    public int DizzyChance { get; set; }
    /// Its element: Att_Fire, Att_Ice, Att_Poison, Att_Thunder, Att_Slience, Att_Chaos, Att_Footban, or nothing.
    public string Attribute { get; set; } = "";
    /// Once, at its start: kind, sign and value, such as "HPRecover% + 10". Minus hurts.
    public string[] FirstEffects { get; set; } = [];
    /// Again and again: kind, sign and milliseconds/value, such as "Attack% - 500/20".
    public string[] Effects { get; set; } = [];
    /// Attribute texts while it lasts.
    public string[] Attributes { get; set; } = [];
    /// What its class asks for.
    public float[] Args { get; set; } = [];
    public string ArgsContent { get; set; } = "";
    /// Milliseconds; 0 for ever.
    public int Time { get; set; }
    /// Seconds until it starts.
    public int Delay_time { get; set; }
}

[Table(56, nameof(SkillID))]
public sealed partial class Skill_super
{
    /// Key.
    public int SkillID { get; set; }
    /// Seconds until it can be used again.
    public float CD { get; set; }
    /// What its class asks for.
    public float[] Args { get; set; } = [];
}

[Table(59, nameof(SkillID))]
public sealed partial class Skill_alone
{
    /// Key: the number in the class SkillAlone + id.
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";
    /// Attribute texts while it is there.
    public string[] Attributes { get; set; } = [];
    /// Buffs for everybody in the areas that it makes.
    public int[] DeBuffs { get; set; } = [];
    /// Effect on the owner while it is there, or 0.
    public int CreateEffectID { get; set; }
    /// What its class asks for.
    public string[] Args { get; set; } = [];
    public string ArgsNote { get; set; } = "";
}

[Table(64, nameof(SkillID))]
public sealed partial class Skill_skill
{
    /// Key.
    public int SkillID { get; set; }
    /// The number of its icon, its name and its description.
    public int SkillIcon { get; set; }
    /// Attribute texts for the owner.
    public string[] Attributes { get; set; } = [];
    /// What it does, rows of Skill_alone.
    public int[] Effects { get; set; } = [];
    /// Buffs for the owner.
    public int[] Buffs { get; set; } = [];
    /// Buffs for whoever the owner hits.
    public int[] Debuffs { get; set; } = [];
    /// Effect when it is learned, or 0.
    public int LearnEffectID { get; set; }
    /// What its effects ask for, by their place.
    public string[] Args { get; set; } = [];
}

[Table(65, nameof(SkillID))]
public sealed partial class Skill_greedyskill
{
    /// Key.
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";
    /// 0 the large pool, 2 none, else the small one.
    public int Type { get; set; }
    /// How readily it comes.
    public int Weight { get; set; }
    public int Gold { get; set; }
}

[Table(67, nameof(SkillID))]
public sealed partial class Skill_slotfirst
{
    /// Key: a skill that Skill_slotin has too.
    public int SkillID { get; set; }
}

[Table(72, nameof(GroupID))]
public sealed partial class Skill_slotout
{
    /// Key, from 101; 108 is the harvest.
    public int GroupID { get; set; }
    public int Type { get; set; }
    /// 1 to 3.
    public int Quality { get; set; }
    /// Attribute texts at level 1.
    public string[] BaseAttributes { get; set; } = [];
    /// What each gains with a level, in its own unit.
    public float[] AddAttributes { get; set; } = [];
    /// Its highest level.
    public int LevelLimit { get; set; }
    public string InitialPower { get; set; } = "";
    public string AddPower { get; set; } = "";
}
