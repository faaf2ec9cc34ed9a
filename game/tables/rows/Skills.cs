namespace TableTool;

[Table(3, nameof(Id))]
public sealed partial class Skill_slotoutcost
{
    /// Step number, counted from 1.
    public int Id { get; set; }
    public int UpperLimit { get; set; }
    /// When the running draw count reaches this value the save moves to the next step.
    public int LowerLimit { get; set; }
    /// Gold price of one draw at this step.
    public int CoinCost { get; set; }
    public int TimeCost { get; set; }
    /// Player level required for draws at this step.
    public int NeedLevel { get; set; }
}

[Table(6, nameof(SkillID))]
public sealed partial class Skill_slotin
{
    /// Skill id.
    public int SkillID { get; set; }
    /// Draw weight.
    public int Weight { get; set; }
    /// First stage at which the skill is offered.
    public int UnlockStage { get; set; }
}

[Table(13, nameof(ID))]
public sealed partial class Skill_dropin
{
    /// Id of the pool entry.
    public int ID { get; set; }
    /// Draw weight.
    public int Weight { get; set; }
}

[Table(32, nameof(BuffID))]
public sealed partial class Buff_alone
{
    /// Buff id, the number in the class name "BuffAlone" + id.
    public int BuffID { get; set; }
    public string Notes { get; set; } = "";
    /// Fx_fx id of the effect shown on the buffed actor while the buff lasts.
    public int FxId { get; set; }
    /// 0: one instance per buff id on an actor.
    public int OverType { get; set; }
    /// 1: a stun.
    public int BuffType { get; set; }
    /// Percent chance.
    public int DizzyChance { get; set; }
    /// Element of the buff.
    public string Attribute { get; set; } = "";
    /// Effects applied once when the buff starts, each three blank-separated fields: kind, sign, value.
    public string[] FirstEffects { get; set; } = [];
    /// Effects repeated while the buff lasts.
    public string[] Effects { get; set; } = [];
    /// Attribute expressions applied to the buffed actor while the buff lasts.
    public string[] Attributes { get; set; } = [];
    /// Arguments of the buff class.
    public float[] Args { get; set; } = [];
    public string ArgsContent { get; set; } = "";
    /// Duration in milliseconds.
    public int Time { get; set; }
    /// Delay in seconds.
    public int Delay_time { get; set; }
}

[Table(56, nameof(SkillID))]
public sealed partial class Skill_super
{
    /// Super skill id.
    public int SkillID { get; set; }
    /// Cooldown in seconds: the skill can be used when at least CD seconds of game time have passed since its last use.
    public float CD { get; set; }
    /// Arguments of the super skill class.
    public float[] Args { get; set; } = [];
}

[Table(59, nameof(SkillID))]
public sealed partial class Skill_alone
{
    /// Behaviour id, the number in the class name "SkillAlone" + id.
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";
    /// Attribute expressions applied to the owner while the behaviour is installed.
    public string[] Attributes { get; set; } = [];
    /// Buff_alone ids that the area objects the behaviour spawns give, on every update, to every actor inside them.
    public int[] DeBuffs { get; set; } = [];
    /// Fx_fx id of the effect attached to the owner while the behaviour is installed.
    public int CreateEffectID { get; set; }
    /// Arguments read by the behaviour class.
    public string[] Args { get; set; } = [];
    public string ArgsNote { get; set; } = "";
}

[Table(64, nameof(SkillID))]
public sealed partial class Skill_skill
{
    /// Skill id.
    public int SkillID { get; set; }
    /// Icon and text number of the skill: the sprite with this number in the "skillicon" atlas, the language texts "技能名称" + number.
    public int SkillIcon { get; set; }
    /// Attribute expressions applied to the owner when the skill is installed and taken back when it is removed.
    public string[] Attributes { get; set; } = [];
    /// Behaviour ids.
    public int[] Effects { get; set; } = [];
    /// Buff_alone ids given to the owner on install, with no arguments.
    public int[] Buffs { get; set; } = [];
    /// Buff_alone ids added to the owner's debuff list on install and taken off on uninstall.
    public int[] Debuffs { get; set; } = [];
    /// Fx_fx id played on the owner when the skill is installed.
    public int LearnEffectID { get; set; }
    /// Arguments read by the behaviours of the skill, each behaviour at its own positions.
    public string[] Args { get; set; } = [];
}

[Table(65, nameof(SkillID))]
public sealed partial class Skill_greedyskill
{
    /// Skill id of a pool entry.
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";
    /// Pool: 0 the pool "GreedySkillBig", 2 no pool, any other value the pool "GreedySkillSmall".
    public int Type { get; set; }
    /// Draw weight in that pool.
    public int Weight { get; set; }
    public int Gold { get; set; }
}

[Table(67, nameof(SkillID))]
public sealed partial class Skill_slotfirst
{
    /// A skill id that must also have a Skill_slotin row.
    public int SkillID { get; set; }
}

[Table(72, nameof(GroupID))]
public sealed partial class Skill_slotout
{
    /// Card id.
    public int GroupID { get; set; }
    public int Type { get; set; }
    /// Card quality: picks the sprites "CardUI_Quality{0}" and "CardUI_Unknow{0}".
    public int Quality { get; set; }
    /// The card's attribute expressions at level 1.
    public string[] BaseAttributes { get; set; } = [];
    /// Increase per level above 1 of the expression at the same index, in the expression's own units.
    public float[] AddAttributes { get; set; } = [];
    /// Highest card level: a card at this level or above is at its maximum.
    public int LevelLimit { get; set; }
    public string InitialPower { get; set; } = "";
    public string AddPower { get; set; } = "";
}
