namespace Kilnheart;

/// <summary>A face or a frame, and what unlocks it.</summary>
public sealed record ProfileLook(string Name, bool IsFrame, int Level, int Chapter, int Room)
{
    static LocalSave Save => LocalSave.Instance;

    public bool IsUnlocked =>
        Save.GetLevel() >= Level
        && (
            Save.ChapterReached > Chapter || Save.ChapterReached == Chapter && Save.mStage.GetCurrentMaxLevel() >= Room
        );

    public static List<ProfileLook> Faces() =>
        [
            .. LocalModelManager
                .Instance.RoleIcon_RoleIcon.GetAllBeans()
                .Select(static row => new ProfileLook(
                    row.icon_name,
                    IsFrame: false,
                    row.unlockLevel,
                    row.unlockStage,
                    row.unlockStageLevel
                )),
        ];

    public static List<ProfileLook> Frames() =>
        [
            .. LocalModelManager
                .Instance.RoleKuang_RoleKuang.GetAllBeans()
                .Select(static row => new ProfileLook(
                    row.icon_name,
                    IsFrame: true,
                    row.unlockLevel,
                    row.unlockStage,
                    row.unlockStageLevel
                )),
        ];
}
