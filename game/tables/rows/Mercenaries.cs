namespace TableTool;

[Table(76, nameof(id), Property = "Mercenary_MercenaryModel")]
public sealed partial class Mercenary_Mercenary
{
    /// The corps level.
    public int id { get; set; }
    /// Level number shown for the row.
    public int Level { get; set; }
    /// Corps experience needed at this level to reach the next.
    public int needExp { get; set; }
    /// Language text id of the level's name.
    public string LevelName { get; set; } = "";
    /// What the corps gives at this level: entries separated by ";", each an attribute expression of  or a decimal integer naming a skill description text.
    public string ProptyAdds { get; set; } = "";
    /// Camp item id paid for one training step.
    public int CostUpType { get; set; }
    /// Number of those items one training step costs.
    public int CostUpNum { get; set; }
    /// Camp item id paid for the break.
    public int CostBreakType { get; set; }
    /// Number of those items the break costs.
    public int CostBreakNum { get; set; }
}

[Table(77, nameof(id), Property = "MercenarySkill_MercenarySkillModel")]
public sealed partial class MercenarySkill_MercenarySkill
{
    /// The row id.
    public int id { get; set; }
    /// The skill.
    public int skillId { get; set; }
    /// The level this row describes.
    public int Level { get; set; }
    /// Highest level of the skill.
    public int MaxLevel { get; set; }
    /// Sprite name of the skill's icon.
    public string icon { get; set; } = "";
    /// Language text id of the skill's name.
    public string Name { get; set; } = "";
    /// What the skill gives at this level: entries separated by ";", each an attribute expression of  or a decimal integer naming a skill description text.
    public string ProptyAdds { get; set; } = "";
    /// 0: a corps skill.
    public int isRole { get; set; }
    /// Currency of the next level's price: 0 gold, any other value camp contribution.
    public int costType { get; set; }
    /// Price of raising the skill from this level to the next.
    public int costNum { get; set; }
    /// Heroes the skill is limited to: hero ids separated by ";".
    public string isOnlyRole { get; set; } = "";
    /// Group the skill belongs to.
    public int teamId { get; set; }
    /// Combat power the skill adds to the player's power figure.
    public int powerNum { get; set; }
}
