/*
 * Opens an activity from LevelCondition on, that level included, and casts its Type to a GameMode.
 */
using Kilnheart;

namespace TableTool;

public sealed partial class Stage_Level_activity
{
    public bool Unlock => LocalSave.Instance.GetLevel() >= LevelCondition;

    public GameMode GetMode() => (GameMode)Type;
}
