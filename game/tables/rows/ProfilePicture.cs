namespace TableTool;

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
