namespace TableTool;

[Table(21, nameof(ID))]
public sealed partial class Achieve_Achieve
{
    /// Key.
    public int ID { get; set; }
    /// Its number within the chapter; shown as "成就{0}" and "完成挑战{0}".
    public int Index { get; set; }
    /// The chapter.
    public int Stage { get; set; }
    /// 1 stands on the achievements' page; anything else is a challenge of a chapter's run.
    public int GlobalType { get; set; }
    public int UnlockType { get; set; }
    public int ShowTypeArgs { get; set; }
    /// What must be done, 1001 to 1006: the class AchieveCondition + number, and the text "成就_条件" + number.
    public int CondType { get; set; }
    /// By CondType: 1001 count, room, hits; 1002 count, seconds; 1003 and 1004 count; 1005 count, boss; 1006 count, monster.
    public string[] CondTypeArgs { get; set; } = [];
    /// Currencies, each id:count, such as 2:50.
    public string[] Rewards { get; set; } = [];
}

/// A picture that the player may choose for the profile.
public abstract class ProfilePicture : LocalBean
{
    /// Key.
    public int id { get; set; }
    /// The player's level that it takes.
    public int unlockLevel { get; set; }
    /// The chapter that it takes: reached unlockStageLevel in it, or got beyond it.
    public int unlockStage { get; set; }
    /// The room of that chapter.
    public int unlockStageLevel { get; set; }
    /// Its sprite, which the profile keeps.
    public string icon_name { get; set; } = "";

    /// For a player of this level who has got to this room of this chapter.
    public bool IsUnlocked(int level, int stage, int room) => level >= unlockLevel && (stage > unlockStage || stage == unlockStage && room >= unlockStageLevel);
}

[Table(73, nameof(id))] public sealed partial class RoleIcon_RoleIcon : ProfilePicture;
/// The frame around it.
[Table(74, nameof(id))] public sealed partial class RoleKuang_RoleKuang : ProfilePicture;
