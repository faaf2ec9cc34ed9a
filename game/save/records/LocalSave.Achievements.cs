namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class AchieveData : LocalSaveBase
    {
        public Dictionary<int, AchieveDataOne> list = [];

        public override void OnRefresh() => FileUtils.WriteXml("File_Achieve", this);

        public void Init() { }

        public void InitID(int id)
        {
            if (list.TryAdd(id, new() { achieveid = id }))
                Refresh();
        }

        /// <summary>Made at the first question.</summary>
        public AchieveDataOne Get(int id)
        {
            InitID(id);
            return list[id];
        }

        public void AddProgress(int id, int count)
        {
            Get(id).currentcount += count;
            Refresh();
        }

        public bool IsFinish(int id) => Get(id).isfinish;

        public bool Isgot(int id) => Get(id).isgot;
    }

    public sealed class AchieveDataOne
    {
        public int achieveid,
            currentcount;

        /// <summary>The reward has been taken.</summary>
        public bool isgot;

        Achieve_Achieve? row;
        AchieveConditionBase? condition;
        int target = -1;

        public Achieve_Achieve? mData => row ??= LocalModelManager.Instance.Achieve_Achieve.GetBeanById(achieveid);
        public bool isfinish => currentcount >= maxcount;

        /// <summary>What it takes. A row that doesn't say so is reported, and counts as done.</summary>
        public int maxcount
        {
            get
            {
                if (target >= 0)
                    return target;
                if (mData?.CondTypeArgs is [var first, ..])
                    return target = int.TryParse(first, out int count) ? count : 0;
                SdkManager.Bugly_Report(
                    "LocalSave_Achieve",
                    Utils.FormatString(" id:{0}  CondTypeArgs.Length == 0", achieveid)
                );
                return target;
            }
        }

        /// <summary>None where no class counts this kind.</summary>
        public AchieveConditionBase? mCondition
        {
            get
            {
                if (
                    condition == null
                    && mData != null
                    && Names.Make<AchieveConditionBase>("AchieveCondition" + mData.CondType) is { } made
                )
                    (condition = made).Init(this);
                return condition;
            }
        }
    }

    AchieveData mAchieveData => mSaveData.mAchieveData;

    public void InitAchieve() => mAchieveData.Init();

    public AchieveDataOne Achieve_Get(int id) => mAchieveData.Get(id);

    public void Achieve_AddProgress(int id, int count) => mAchieveData.AddProgress(id, count);

    public bool Achieve_IsFinish(int id) => mAchieveData.IsFinish(id);

    public bool Achieve_Isgot(int id) => mAchieveData.Isgot(id);

    /// <summary>False if it is not finished, or its reward has been taken before.</summary>
    public bool Achieve_MarkGot(int id)
    {
        if (Achieve_Get(id) is not { isfinish: true, isgot: false } record)
            return false;
        record.isgot = true;
        mAchieveData.Refresh();
        return true;
    }

    /// <summary>After a main challenge.</summary>
    public void Achieve_ExcuteCurrentStage()
    {
        if (GameLogic.Hold?.BattleData is { Challenge_ismainchallenge: true } battle)
            Achieve_Get(battle.ActiveID).mCondition?.Excute();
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

    // ---- activities

    /// <summary>Attempts that are left, by kind of activity.</summary>
    public sealed class ActiveData : LocalSaveBase
    {
        public List<ActiveOne> list = [];

        public override void OnRefresh() => FileUtils.WriteXml("File_Active", this);

        public void Init()
        {
            if (list.Count > 0)
                return;
            foreach (var kind in LocalModelManager.Instance.Stage_Level_activity.GetDifficults())
                list.Add(new() { Index = list.Count, Count = kind.GetCount(0) });
            Refresh();
        }
    }

    public sealed class ActiveOne
    {
        public int Index,
            Count;
    }

    ActiveData mActiveData => mSaveData.mActiveData;

    public void InitActive() => mActiveData.Init();

    public List<ActiveOne> GetActives() => mActiveData.list;

    public int GetActiveCount(int index)
    {
        if (index >= 0 && index < mActiveData.list.Count)
            return mActiveData.list[index].Count;
        SdkManager.Bugly_Report(
            "LocaSave_Active",
            Utils.FormatString(
                "GetActiveCount[{0}] is out of range, mActiveData.list.Count = {1}",
                index,
                mActiveData.list.Count
            )
        );
        return 0;
    }

    public void UseActiveCount(ActiveOne one)
    {
        one.Count--;
        mActiveData.Refresh();
    }

    // ---- video missions: one after the other, each once a day

    public void Modify_VideoMission(int key, int num)
    {
        userInfo._videoCount[key] = userInfo._videoCount.GetValueOrDefault(key) + num;
        userInfo.Refresh();
    }

    /// <summary>What the window shows of a mission.</summary>
    public sealed class VideoMissinOne
    {
        public int Id;
        Video_video? row;
        Drop_DropModel.DropData? reward;

        public Video_video? data => row ??= LocalModelManager.Instance.Video_video.GetBeanById(Id);
        public string Name => data == null ? "" : Texts.GetLanguageByTID(data.Name);
        public Drop_DropModel.DropData DropData => reward ??= Drop_DropModel.GetDropData(data?.Data ?? "");
        public Engine.Drawing.Sprite? Icon =>
            DropData.type switch
            {
                PropType.eCurrency or PropType.eCamp => SpriteManager.GetCharUI(data?.IconName),
                PropType.eEquip => SpriteManager.GetEquip(int.Parse(data?.IconName ?? "0")),
                PropType.eGem => SpriteManager.GetGem(int.Parse(data?.IconName ?? "0")),
                _ => SpriteManager.GetCharUI("通用"),
            };
    }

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
