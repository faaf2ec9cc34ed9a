using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>How far the player has come in one difficulty. Levels are counted through all chapters.</summary>
    public sealed class Stage : LocalSaveBase
    {
        /// <summary>The last chapter that is open.</summary>
        public int CurrentStage;

        /// <summary>It has just opened, and nobody has said so yet.</summary>
        public bool FirstIn;

        /// <summary>The best level.</summary>
        public int MaxLevel;

        /// <summary>Chapter boxes taken.</summary>
        public int BoxLayerID;
        public bool bRefresh;

        /// <summary>For the game-over window, which clears it.</summary>
        [JsonIgnore]
        public bool bNewBestLevel;

        static Stage_Level_stagechapterModel Chapters => LocalModelManager.Instance.Stage_Level_stagechapter;

        public override void OnRefresh()
        {
            bRefresh = true;
            FileUtils.WriteXml("File_Stage", this);
        }

        internal void Init()
        {
            if (CurrentStage != 0)
                return;
            CurrentStage = 1;
            FirstIn = false;
            Refresh();
        }

        public void UpdateMaxLevel(int max)
        {
            if (max <= MaxLevel)
                return;
            InitMaxLevel(max);
            bNewBestLevel = true;
            Refresh();
            Instance.OnMaxLevelUpdate?.Invoke();
        }

        /// <summary>The chapter follows: passing the last level of one opens the next.</summary>
        public void InitMaxLevel(int max)
        {
            MaxLevel = max;
            int chapter = 1;
            while (chapter < Chapters.GetMaxChapter() && MaxLevel >= Chapters.GetAllMaxLevel(chapter))
                chapter++;
            CurrentStage = chapter;
            Instance.Stage_SetStage(chapter);
            GameLogic.Hold?.BattleData.InitState();
            Refresh();
            Send(NotifyConst.MainUI.LayerUpdate);
        }

        /// <summary>The chapter, and the level in it, that the player is on after so many levels.</summary>
        public void GetStageLayer(int currentlayer, out int stage, out int layer) =>
            FindChapter(currentlayer, currentlayer + 1, out stage, out layer);

        public (int stage, int layer) GetStageLayer(int currentlayer)
        {
            GetStageLayer(currentlayer, out int stage, out int layer);
            return (stage, layer);
        }

        /// <summary>The same, with the last level of a chapter still belonging to it.</summary>
        public void GetLayerBoxStageLayer(int currentlayer, out int stage, out int layer) =>
            FindChapter(currentlayer, currentlayer, out stage, out layer);

        public (int stage, int layer) GetLayerBoxStageLayer(int currentlayer)
        {
            GetLayerBoxStageLayer(currentlayer, out int stage, out int layer);
            return (stage, layer);
        }

        /// <summary>Where a level stands: in the first chapter that reaches up to the needed one.</summary>
        static void FindChapter(int level, int needed, out int stage, out int layer)
        {
            int last = Chapters.GetMaxChapter();
            for (stage = 1; stage <= last; stage++)
                if (Chapters.GetAllMaxLevel(stage) >= needed)
                {
                    layer = level - Chapters.GetAllMaxLevel(stage - 1);
                    return;
                }
            stage = last;
            layer = Chapters.GetCurrentMaxLevel(last);
        }

        /// <summary>The best level within its chapter.</summary>
        public int GetCurrentMaxLevel() => GetStageLayer(MaxLevel).layer;

        public void GetStageBoxEnd()
        {
            BoxLayerID++;
            Refresh();
        }

        public override string ToString() =>
            Utils.FormatString("Stage:{0}, FirstIn:{1}, MaxLevel:{2}", CurrentStage, FirstIn, MaxLevel);
    }

    /// <summary>Decides which equipment a chapter drops next, by a script in the table Drop_FakeDrop.</summary>
    public sealed class FakeStageDrop : LocalSaveBase
    {
        /// <summary>The chapter whose script it is.</summary>
        public int stage = -1;

        /// <summary>Drops that the current row of the script has given.</summary>
        public int count;

        /// <summary>The current row of the script.</summary>
        public int fakerid = -1;

        public override void OnRefresh() => FileUtils.WriteXml("File_FakeStage", this);

        public void UpdateStage(int stage, int fakerid)
        {
            if (this.stage == stage)
                return;
            this.stage = stage;
            count = 0;
            this.fakerid = fakerid;
            Refresh();
        }

        /// <summary>The chapter's next one; none for a chapter without a script.</summary>
        public List<Drop_DropModel.DropData>? GetDropList()
        {
            int chapter = BattleModuleData.Level_CurrentStage,
                first = LocalModelManager.Instance.Stage_Level_stagechapter.GetEquipDropID(chapter);
            if (first == 0)
                return null;
            UpdateStage(chapter, first);
            if (LocalModelManager.Instance.Drop_FakeDrop.GetBeanById(fakerid) is not { } row)
                return null;
            (fakerid, count) = row.AfterDraw(count);
            Refresh();
            return LocalModelManager.Instance.Drop_Drop.GetDropList(row.DropID);
        }
    }

    /// <summary>There is a new best level.</summary>
    public event Action? OnMaxLevelUpdate;

    static bool IsHard => GameLauncher.Instance.curLevelModel != LevelModel.Normal;

    /// <summary>The progress in the difficulty that the menus show.</summary>
    Stage Shown => IsHard ? mHardStage : mStage;

    public void InitStage() => mStage.Init();

    public void InitHardStage() => mHardStage.Init();

    public int Stage_GetStage() => Shown.CurrentStage;

    public bool Stage_GetFirstIn() => Shown.FirstIn;

    public void Stage_SetStage(int stageid) => Shown.CurrentStage = stageid;

    /// <summary>The player has been told of the new chapter.</summary>
    public void Stage_SetFirstIn()
    {
        Shown.FirstIn = false;
        Shown.Refresh();
    }

    /// <summary>The chapter box that comes next.</summary>
    public int Stage_GetNextID() => Shown.BoxLayerID + 1;

    public void Stage_GetNextEnd() => Shown.GetStageBoxEnd();

    public void Stage_InitNextID(int id)
    {
        Shown.BoxLayerID = id;
        Shown.Refresh();
    }

    public bool IsOutStage() => false;

    /// <summary>After a run that reached this level of its chapter: the next chapter may open.</summary>
    public void Stage_CheckUnlockNext(int roomID)
    {
        int played = IsHard ? BattleModuleData.HardLevel_CurrentStage : BattleModuleData.Level_CurrentStage;
        var chapters = LocalModelManager.Instance.Stage_Level_stagechapter;
        var stage = Shown;
        if (played >= chapters.GetMaxChapter() || played != stage.CurrentStage)
            return;
        if (chapters.GetBeanByChapter(played + 1) is not { } next || roomID < next.ArgsOpen)
            return;
        stage.CurrentStage++;
        stage.FirstIn = true;
        stage.Refresh();
        if (IsHard)
            BattleModuleData.HardLevel_CurrentStage = stage.CurrentStage;
        else
            BattleModuleData.Level_CurrentStage = stage.CurrentStage;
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

    /// <summary>Hands what a chest holds to the window that opens it.</summary>
    public void ExcuteModeChest(int dropid) =>
        Facade.Instance.RegisterProxy(
            new BoxOpenProxy(new() { list = LocalModelManager.Instance.Drop_Drop.GetDropList(dropid) })
        );

    // ---- challenges

    public sealed class ChallengeData : LocalSaveBase
    {
        public const int First = 2101;
        public int ChallengeID = First;

        /// <summary>The list has not yet shown the step to the next one.</summary>
        public bool bFirstIn;
        public bool isinit;

        public override void OnRefresh() => FileUtils.WriteXml("File_Challenge", this);
    }

    ChallengeData mChallengeData => mSaveData.mChallengeData;

    public void InitChallenge()
    {
        if (mChallengeData.isinit)
            return;
        mChallengeData.isinit = true;
        mChallengeData.Refresh();
    }

    public int Challenge_GetID() => mChallengeData.ChallengeID;

    public int Challenge_GetPassCount() => mChallengeData.ChallengeID - ChallengeData.First;

    public bool Challenge_IsFirstIn() => mChallengeData.bFirstIn;

    public void Challenge_SetFirstIn()
    {
        mChallengeData.bFirstIn = false;
        mChallengeData.Refresh();
    }

    public void ChallengeSucceed()
    {
        mChallengeData.ChallengeID++;
        mChallengeData.bFirstIn = true;
        mChallengeData.Refresh();
    }
}
