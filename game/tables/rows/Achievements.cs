namespace TableTool;

[Table(21, nameof(ID))]
public sealed partial class Achieve_Achieve
{
    /// The achievement id.
    public int ID { get; set; }
    /// Number of the achievement within its stage: its title is "成就{0}" and a stage challenge's text is "完成挑战{0}" with this number.
    public int Index { get; set; }
    /// The stage.
    public int Stage { get; set; }
    /// 1: a global achievement.
    public int GlobalType { get; set; }
    public int UnlockType { get; set; }
    public int ShowTypeArgs { get; set; }
    /// Condition kind: picks the condition class "AchieveCondition" followed by the number.
    public int CondType { get; set; }
    /// Arguments of the condition, as texts.
    public string[] CondTypeArgs { get; set; } = [];
    /// Rewards, each an id and a count joined by ":": a currency reward of that id and count.
    public string[] Rewards { get; set; } = [];
}

[Table(73, nameof(id))]
public sealed partial class RoleIcon_RoleIcon
{
    /// The portrait's id.
    public int id { get; set; }
    /// Player level needed.
    public int unlockLevel { get; set; }
    /// Stage.
    public int unlockStage { get; set; }
    /// Level inside unlockStage that must be reached, see the unlock rule.
    public int unlockStageLevel { get; set; }
    /// Sprite name of the portrait.
    public string icon_name { get; set; } = "";
}

[Table(74, nameof(id))]
public sealed partial class RoleKuang_RoleKuang
{
    /// The portrait's id.
    public int id { get; set; }
    /// Player level needed.
    public int unlockLevel { get; set; }
    /// Stage.
    public int unlockStage { get; set; }
    /// Level inside unlockStage that must be reached, see the unlock rule.
    public int unlockStageLevel { get; set; }
    /// Sprite name of the portrait.
    public string icon_name { get; set; } = "";
}
