namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// What comes in while the player is away: gold for every minute, and now and then something to equip. Times are
    /// seconds of the game's clock.
    /// </summary>
    public sealed class HarvestData : LocalSaveBase
    {
        const int GoldSkill = 14;

        /// <summary>The time up to which minutes have been turned into rewards; -1 for a new player.</summary>
        public long beforeexcutetime = -1;

        /// <summary>The time of the last collection, or of the unlocking.</summary>
        public long startservertime;
        public int gold;

        /// <summary>By item id.</summary>
        public Dictionary<int, Drop_DropModel.DropData> mItems = [];

        readonly WeightRandom mEquipExpWeight = new();
        long mMaxTime;

        static Drop_harvest? Row => LocalModelManager.Instance.Drop_harvest.GetBeanById(Instance.mStage.CurrentStage);

        /// <summary>
        /// Called once after the program's start. Items are drawn by the weights of the chapter that is open then.
        /// </summary>
        public void Init()
        {
            foreach (var text in Row?.EquipIdAndWeight ?? [])
                if (text.Split('_') is [var id, var weight])
                    mEquipExpWeight.Add(Column.Whole(id), Column.Whole(weight));
            mMaxTime = GameConfig.GetHarvestMaxDay() * Day;
            if (beforeexcutetime < 0)
                Unlock();
            else
                ComeBackToNow();
        }

        public void Unlock()
        {
            Clear();
            beforeexcutetime = startservertime;
            Send(NotifyConst.MainUI.HarvestUpdate);
        }

        /// <summary>Drops what waits, and starts the window anew. Minutes beyond the old window are lost.</summary>
        public void Clear()
        {
            long now = Utils.GetTimeStamp();
            if (now - startservertime > mMaxTime)
                beforeexcutetime = now;
            gold = 0;
            startservertime = now;
            mItems.Clear();
            Refresh();
        }

        void ComeBackToNow()
        {
            if (Math.Max(startservertime, beforeexcutetime) <= Utils.GetTimeStamp())
                return;
            startservertime = NoLaterThanNow(startservertime);
            beforeexcutetime = NoLaterThanNow(beforeexcutetime);
            Refresh();
        }

        public void init_last_time(long time)
        {
            startservertime = time;
            if (beforeexcutetime < 0)
                beforeexcutetime = time;
            Refresh();
        }

        public bool is_available => startservertime >= 1 && beforeexcutetime >= 1 && NetManager.NetTime > 0;
        public long harvest_time
        {
            get
            {
                ComeBackToNow();
                return Utils.GetTimeStamp() - startservertime;
            }
        }

        /// <summary>The part of <see cref="harvest_time"/> in which something has grown.</summary>
        public long growing_time => Math.Min(harvest_time, mMaxTime);
        public bool can_reward => is_available && harvest_time / 60 > 59;

        /// <summary>Takes the whole minutes since the last call, as far as the window reaches.</summary>
        public int current_refresh_minutes()
        {
            if (!is_available)
                return 0;
            long end = startservertime + growing_time;
            int minutes = (int)((end - beforeexcutetime) / 60);
            beforeexcutetime += minutes * 60L;
            return minutes;
        }

        /// <summary>Turns minutes into rewards; true if there were any.</summary>
        public bool refresh_rewards()
        {
            int chapter = Instance.mStage.CurrentStage;
            int minutes = chapter == 0 ? 0 : current_refresh_minutes();
            if (minutes <= 0)
                return false;
            if (Row is not { } row)
            {
                SdkManager.Bugly_Report(
                    "LocalSave_Harvest",
                    Utils.FormatString("refresh_rewards Drop_harvest ID:{0} is not in excel.", chapter)
                );
                return false;
            }
            gold += minutes * WithCorpsBonus(row.GoldDrop);
            for (int i = 0; i < minutes && mEquipExpWeight.GetAllWeight() > 0; i++)
                if (GameLogic.Random(0, 10000) < row.EquipExp)
                {
                    int id = mEquipExpWeight.GetRandom();
                    AddItem(new(KindOf(id), id, 1));
                }
            Refresh();
            return true;
        }

        /// <param name="gold">Of one minute, as the window promises it.</param>
        public static int WithCorpsBonus(int gold)
        {
            int level = Instance.GetMercenarySkillInfo().GetOneLevel(GoldSkill);
            return level < 0 ? gold : Utils.Ceil((level * .02f + .05f + 1) * gold);
        }

        public static PropType KindOf(int id) =>
            LocalModelManager.Instance.Equip_equip.GetBeanById(id) != null ? PropType.eEquip : PropType.eCamp;

        public void AddGold(int gold)
        {
            this.gold += gold;
            Refresh();
        }

        public void AddItem(Drop_DropModel.DropData item)
        {
            if (mItems.TryGetValue(item.id, out var there))
                there.count += item.count;
            else
                mItems.Add(item.id, item);
            Refresh();
        }

        /// <summary>What waits to be collected.</summary>
        public List<Drop_DropModel.DropData> GetList()
        {
            var list = new List<Drop_DropModel.DropData>();
            if (gold > 0)
                list.Add(new(PropType.eCurrency, (int)CurrencyType.Gold, gold));
            list.AddRange(mItems.Values.Where(item => item.count > 0));
            return list;
        }

        /// <summary>Gives the gold and starts anew. The caller gives the items before, and shows the gold.</summary>
        public void Get_to_pack()
        {
            Instance.Modify_Gold(gold, updateui: false);
            Clear();
            Send(NotifyConst.MainUI.HarvestUpdate);
        }
    }
}
