namespace Kilnheart;

public sealed partial class LocalSave
{
    AchieveData mAchieveData => mSaveData.mAchieveData;

    public void InitAchieve() => mAchieveData.Init();

    public AchieveDataOne Achieve_Get(int id) => mAchieveData.Get(id);

    public void Achieve_AddProgress(int id, int count) => mAchieveData.AddProgress(id, count);

    public bool Achieve_IsFinish(int id) => mAchieveData.IsFinish(id);

    /// <summary>Whether any run has counted towards an achievement yet.</summary>
    public bool Achieve_HasBegun => mAchieveData.list.Values.Any(static one => one.currentcount > 0);

    public bool Achieve_Isgot(int id) => mAchieveData.Isgot(id);

    /// <summary>Marks the reward as taken. False if the achievement isn't finished, or was marked before.</summary>
    public bool Achieve_MarkGot(int id)
    {
        if (Achieve_Get(id) is not { isfinish: true, isgot: false } record)
            return false;
        record.isgot = true;
        mAchieveData.Refresh();
        return true;
    }

    /// <summary>Counts the end of a main challenge towards its achievement.</summary>
    public void Achieve_ExcuteCurrentStage()
    {
        if (GameLogic.Hold?.BattleData is { Challenge_ismainchallenge: true } battle)
            Achieve_Get(battle.ActiveID).mCondition?.Excute();
    }

    /// <summary>
    /// Counts the end of a run through a chapter, trials included, towards the chapter's achievements that need no trial.
    /// </summary>
    public void Achieve_ExcuteGlobal()
    {
        if (GameLogic.Hold?.BattleData.isEnterSourceMain() != true)
            return;
        foreach (int id in OfChapter(BattleModuleData.Level_CurrentStage))
            if (Achieve_Get(id) is { mData.IsGlobal: true } record)
                record.mCondition?.Excute();
    }

    static List<int> OfChapter(int stage) =>
        LocalModelManager.Instance.Achieve_Achieve.GetStageList(stage, haveglobal: true);

    public int Achieve_get_finish_count(int stage) => OfChapter(stage).Count(Achieve_IsFinish);

    public int Achieve_get_finish_notgot_count(int stage) =>
        OfChapter(stage).Count(id => Achieve_IsFinish(id) && !Achieve_Isgot(id));

    public int Achieve_get_finish_notgot_count() =>
        Enumerable
            .Range(1, LocalModelManager.Instance.Stage_Level_stagechapter.GetMaxChapter())
            .Sum(Achieve_get_finish_notgot_count);

    // ---- how often each slot got a new piece of each quality

    public string EquipAchieve_GetNewEquipString(int pos, int quality) =>
        Utils.FormatString("EquipAcheveCount_{0}_{1}", pos, quality);

    public int EquipAchieve_GetNewEquipLocal(int pos, int quality) =>
        PlayerPrefsEncrypt.GetInt(EquipAchieve_GetNewEquipString(pos, quality));

    public void EquipAchieve_GetNewEquip(int pos, int quality) =>
        PlayerPrefsEncrypt.SetInt(
            EquipAchieve_GetNewEquipString(pos, quality),
            EquipAchieve_GetNewEquipLocal(pos, quality) + 1
        );
}
