namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>There is a new best level.</summary>
    public event Action? OnMaxLevelUpdate;

    static bool IsHard => GameLauncher.Instance.curLevelModel != LevelModel.Normal;

    /// <summary>The progress in the difficulty that the menus show.</summary>
    Stage Shown => IsHard ? mHardStage : mStage;

    public void InitStage() => mStage.Init();

    public void InitHardStage() => mHardStage.Init();

    /// <summary>
    /// The highest chapter that is open in normal difficulty. What is paid, unlocked or rolled goes by it, whatever the
    /// menus show.
    /// </summary>
    public int ChapterReached => mStage.CurrentStage;

    /// <summary>The highest open chapter of the difficulty on show: for the map, and for the run itself.</summary>
    public int Stage_GetStage() => Shown.CurrentStage;

    public bool Stage_GetFirstIn() => Shown.FirstIn;

    public void Stage_SetStage(int stageid) => Shown.CurrentStage = stageid;

    /// <summary>The player has been told of the new chapter.</summary>
    public void Stage_SetFirstIn()
    {
        Shown.FirstIn = false;
        Shown.Refresh();
    }

    /// <summary>The number of the chapter box that comes next.</summary>
    public int Stage_GetNextID() => Shown.BoxLayerID + 1;

    public void Stage_GetNextEnd() => Shown.GetStageBoxEnd();

    public void Stage_InitNextID(int id)
    {
        Shown.BoxLayerID = id;
        Shown.Refresh();
    }

    public bool IsOutStage() => false;

    /// <summary>Opens the next chapter if a run has reached the level of its chapter that this takes.</summary>
    public void Stage_CheckUnlockNext(int roomID)
    {
        int played = BattleModuleData.HardLevel_CurrentStage;
        var chapters = LocalModelManager.Instance.Stage_Level_stagechapter;
        var stage = Shown;
        if (played >= chapters.GetMaxChapter() || played != stage.CurrentStage)
            return;
        if (chapters.GetBeanByChapter(played + 1) is not { } next || roomID < next.ArgsOpen)
            return;
        stage.CurrentStage++;
        stage.FirstIn = true;
        stage.Refresh();
        BattleModuleData.HardLevel_CurrentStage = stage.CurrentStage;
    }

    // ---- chapter boxes taken, by place

    static string BoxKey(int index) => (IsHard ? "BoxRewardHard" : "BoxReward") + index;

    public bool GetBoxIsGet(int index) => UPlayerUtils.GetInt(BoxKey(index), 0) == 1;

    public void SetBoxGet(int index, int num) => UPlayerUtils.Save(BoxKey(index), num);

    /// <summary>Whether a box of the current chapter waits.</summary>
    public bool IsShowStageReward()
    {
        var (last, count) = mStage.CurrentStage switch
        {
            2 => (9, 5),
            3 => (13, 5),
            4 => (18, 5),
            5 => (23, 5),
            6 => (27, 4),
            _ => (4, 5),
        };
        for (int i = 0; i < count; i++)
            if (!GetBoxIsGet(last - i))
                return true;
        return false;
    }
}
