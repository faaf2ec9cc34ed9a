namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Counters that runs, requests and tutorials leave behind.</summary>
    public sealed partial class LocalSaveExtra : LocalSaveBase
    {
        /// <summary>The chapter whose rooms the list holds: by room, 1 if it was ever reached.</summary>
        public int stage = 1;
        public Dictionary<int, int> list = [];

        /// <summary>Game-over windows shown so far.</summary>
        public int overopencount;

        /// <summary>The game mode of the run that can be resumed.</summary>
        public int battleinmode = (int)GameMode.eLevel;

        /// <summary>Rooms played with the first weapon alone.</summary>
        public int guideequipalllayer;

        /// <summary>2: the battle tutorial is over.</summary>
        public int guidebattleProcess;

        /// <summary>1: the first death has brought its gift.</summary>
        public int guideDeadProcess;
        public long EquipDropRate;

        /// <summary>The number that the last request took.</summary>
        public uint mTransID;

        /// <summary>Ends the battle tutorial for a player who has already reached a level.</summary>
        public void Init()
        {
            if (Instance.mStage.MaxLevel > 0)
                SetGuideBattleProcess(2);
        }

        // ---- rooms reached

        public void InitData(int stage, int layer)
        {
            if (this.stage != stage)
            {
                list.Clear();
                this.stage = stage;
            }
            list.TryAdd(layer, 0);
        }

        public void AddLayerCount(int stage, int layer)
        {
            if (GetLayerCount(stage, layer) != 0)
                return;
            list[layer] = 1;
            Refresh();
        }

        public int GetLayerCount(int stage, int layer)
        {
            InitData(stage, layer);
            return list[layer];
        }

        public void AddEquipAllLayer()
        {
            guideequipalllayer++;
            Refresh();
        }

        // ---- drops

        /// <summary>Whether enemies drop equipment yet.</summary>
        public bool Get_Equip_Drop() =>
            Instance.Card_GetLevel() >= GameConfig.GetEquipUnlockTalentLevel()
            || Instance.mGuideData.HasFoundEquipment
            || Instance.ChapterReached > 1
            || guideequipalllayer >= GameConfig.GetEquipGuide_alllayer();

        /// <summary>Whether enemies drop materials for equipment yet.</summary>
        public bool Get_EquipExp_Drop() =>
            Get_Equip_Drop() && Instance.Card_GetLevel() >= GameConfig.GetEquipExpUnlockTalentLevel();

        public void SetEquipDropRate(long value)
        {
            EquipDropRate = value;
            Refresh();
        }

        // ---- tutorials and requests

        public void SetGuideBattleProcess(int value)
        {
            guidebattleProcess = value;
            Refresh();
        }

        public void SetGuideDeadProcess(int value)
        {
            guideDeadProcess = value;
            Refresh();
        }

        public uint GetTransID()
        {
            mTransID++;
            Refresh();
            return mTransID;
        }

        /// <summary>Raises the number of the last request to the server's. A lower one is ignored.</summary>
        public void InitTransID(uint id)
        {
            if (id > mTransID)
            {
                mTransID = id;
                Refresh();
            }
        }
    }
}
