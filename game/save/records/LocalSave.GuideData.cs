using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>How far the tutorial of the first diamond chest is, and which parts of the game are open.</summary>
    public sealed class GuideData : LocalSaveBase
    {
        public const ushort GAME_SYSTEM_DIAMONDBOX = 1;

        /// <summary>Steps done: 1 the shop was opened, 2 the chest.</summary>
        public int mDiamondBox;

        /// <summary>One bit for each part of the game that is open, such as GAME_SYSTEM_DIAMONDBOX.</summary>
        public long mGameSystemMask;

        /// <summary>
        /// How far the equipment tutorial is, in the numbers of GuideManager.GuideUIBase. The first find starts it.
        /// </summary>
        public int mEquipProcess;

        /// <summary>The equipment tutorial leads to the second hero instead of the first find.</summary>
        public bool mEquipLeadsToHero;

        /// <summary>It leads to him as soon as the first find has been put on.</summary>
        public bool mEquipHeroDue;

        /// <summary>
        /// The player has seen the treasures, but has not put one on yet. Older saves lack it: whoever has seen the treasures
        /// there is taken to have worn one.
        /// </summary>
        public bool mFirstTreasureDue;

        /// <summary>Heroes who have joined, and of whom the player has not been told yet.</summary>
        public List<int> mHeroesToGreet = [];

        /// <summary>The equipment page and the chests are open from the first find on, whatever becomes of the find.</summary>
        [JsonIgnore]
        public bool HasFoundEquipment => mEquipProcess > 0;

        public void SetEquipProcess(int process) => Change(ref mEquipProcess, process);

        public void SetEquipLeadsToHero(bool value) => Change(ref mEquipLeadsToHero, value);

        public void SetEquipHeroDue(bool value) => Change(ref mEquipHeroDue, value);

        public void SetFirstTreasureDue(bool value) => Change(ref mFirstTreasureDue, value);

        public bool is_system_open(int index)
        {
            Debugger.Log("is_system_open " + Convert.ToString(mGameSystemMask, 2));
            return index is >= 0 and < 64 && (mGameSystemMask >> index & 1) == 1;
        }

        public void system_open(int index)
        {
            mGameSystemMask |= 1L << index;
            Refresh();
        }

        public void SetGameSystemMask(long mask)
        {
            mGameSystemMask = mask;
            Refresh();
        }

        /// <summary>Opens the diamond chests, unless they are open already.</summary>
        public void check_diamondbox_first_open()
        {
            if (is_system_open(GAME_SYSTEM_DIAMONDBOX))
                return;
            Debugger.Log("发送给服务器 钻石宝箱系统开启");
            system_open(GAME_SYSTEM_DIAMONDBOX);
            Instance.SetTimeBoxTime(TimeBoxType.BoxChoose_DiamondNormal, Utils.GetTimeStamp());
            Instance.SetTimeBoxTime(TimeBoxType.BoxChoose_DiamondLarge, Utils.GetTimeStamp());
            OnSystemOpened?.Invoke(GAME_SYSTEM_DIAMONDBOX);
            Send(NotifyConst.ShopUI.UpdateUI);
        }

        void Change<T>(ref T field, T value)
        {
            if (Equals(field, value))
                return;
            field = value;
            Refresh();
        }
    }
}
