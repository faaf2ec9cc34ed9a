using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>How far the player has come in one difficulty. Levels are counted through all chapters.</summary>
    public sealed class Stage : LocalSaveBase
    {
        /// <summary>The highest chapter that is open.</summary>
        public int CurrentStage;

        /// <summary>The chapter has just opened, and the player has not been told yet.</summary>
        public bool FirstIn;

        /// <summary>The highest level ever reached.</summary>
        public int MaxLevel;

        /// <summary>Chapter boxes taken.</summary>
        public int BoxLayerID;
        public bool bRefresh;

        /// <summary>The last run has raised MaxLevel. The game-over window clears it.</summary>
        [JsonIgnore]
        public bool bNewBestLevel;

        static Stage_Level_stagechapterModel Chapters => LocalModelManager.Instance.Stage_Level_stagechapter;

        public override void OnRefresh()
        {
            bRefresh = true;
            base.OnRefresh();
        }

        internal void Init()
        {
            int known = Math.Clamp(CurrentStage, 1, Chapters.GetMaxChapter());
            if (known == CurrentStage)
                return;
            CurrentStage = known;
            FirstIn = false;
            Refresh();
        }

        /// <summary>A run has been played there, so it was open: this record may be older than the run's.</summary>
        /// <param name="chapter">One behind the last stands for a player who has won them all.</param>
        public void Reopen(int chapter)
        {
            if (chapter <= CurrentStage)
                return;
            InitMaxLevel(Math.Max(MaxLevel, Chapters.GetAllMaxLevel(chapter - 1)));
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

        /// <summary>Sets MaxLevel, and the chapter that follows: passing its last level opens the next one.</summary>
        public void InitMaxLevel(int max)
        {
            MaxLevel = max;
            int chapter = 1;
            while (chapter < Chapters.GetMaxChapter() && MaxLevel >= Chapters.GetAllMaxLevel(chapter))
                chapter++;
            CurrentStage = chapter;
            GameLogic.Hold?.BattleData.InitState();
            Refresh();
            Send(NotifyConst.MainUI.LayerUpdate);
            Send(NotifyConst.ShopUI.UpdateUI); // prices and amounts follow the chapter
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

        /// <summary>Finds the first chapter that reaches the needed level, and the level's place in it.</summary>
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
}
