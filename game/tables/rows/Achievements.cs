namespace TableTool;

[Table(21, nameof(ID))]
public sealed partial class Achieve_Achieve
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>Its number within the chapter; shown as "成就{0}" and "完成挑战{0}".</summary>
    public int Index { get; set; }

    /// <summary>The chapter.</summary>
    public int Stage { get; set; }

    /// <summary>1 stands on the achievements' page; anything else is a challenge of a chapter's run.</summary>
    public int GlobalType { get; set; }
    public int UnlockType { get; set; }
    public int ShowTypeArgs { get; set; }

    /// <summary>
    /// What must be done, 1001 to 1006: the class AchieveCondition + number, and the text "成就_条件" + number.
    /// </summary>
    public int CondType { get; set; }

    /// <summary>
    /// By CondType: 1001 count, room, hits; 1002 count, seconds; 1003 and 1004 count; 1005 count, boss; 1006 count,
    /// monster.
    /// </summary>
    public string[] CondTypeArgs { get; set; } = [];

    /// <summary>Currencies, each id:count, such as 2:50.</summary>
    public string[] Rewards { get; set; } = [];
}

/// <summary>A picture that the player may choose for the profile.</summary>
public abstract class ProfilePicture : LocalBean
{
    /// <summary>Key.</summary>
    public int id { get; set; }

    /// <summary>The player's level that it takes.</summary>
    public int unlockLevel { get; set; }

    /// <summary>The chapter that it takes: reached unlockStageLevel in it, or got beyond it.</summary>
    public int unlockStage { get; set; }

    /// <summary>The room of that chapter.</summary>
    public int unlockStageLevel { get; set; }

    /// <summary>Its sprite, which the profile keeps.</summary>
    public string icon_name { get; set; } = "";

    /// <summary>For a player of this level who has got to this room of this chapter.</summary>
    public bool IsUnlocked(int level, int stage, int room) =>
        level >= unlockLevel && (stage > unlockStage || stage == unlockStage && room >= unlockStageLevel);
}

[Table(73, nameof(id))]
public sealed partial class RoleIcon_RoleIcon : ProfilePicture;

/// <summary>The frame around it.</summary>
[Table(74, nameof(id))]
public sealed partial class RoleKuang_RoleKuang : ProfilePicture;
