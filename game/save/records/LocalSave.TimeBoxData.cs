namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>A chest whose free opens come back with time.</summary>
    public sealed class TimeBoxOne
    {
        public int maxcount = 1;
        public int count = 1;

        /// <summary>When the next free open began to refill.</summary>
        public long time;

        /// <summary>Free opens taken today. Only the normal chest counts them.</summary>
        public int watchTime;

        /// <summary>Opens for a video that are left today. Only the large chest has them.</summary>
        public int extraAdCount;

        public bool IsMax => count >= maxcount;

        public void SetCount(int value) => count = value;

        /// <param name="over">A gain may pass the limit.</param>
        public void UpdateCount(int value, bool over)
        {
            count += value;
            if (value > 0 && !over)
                count = Math.Clamp(count, 0, maxcount);
        }
    }

    public sealed class TimeBoxData : LocalSaveBase
    {
        public Dictionary<TimeBoxType, TimeBoxOne> list = [];

        public override void OnRefresh()
        {
            base.OnRefresh();
            Send(NotifyConst.MainUI.TimeBoxUpdate);
        }

        public void Init()
        {
            bool added =
                list.TryAdd(TimeBoxType.BoxChoose_DiamondLarge, new() { extraAdCount = 1 })
                | list.TryAdd(TimeBoxType.BoxChoose_DiamondNormal, new());
            if (added)
                Refresh();
        }

        public long GetTime(TimeBoxType type)
        {
            if (list[type].time > Utils.GetTimeStamp())
                SetTime(type, Utils.GetTimeStamp()); // from a clock that was ahead
            return list[type].time;
        }

        public int GetCount(TimeBoxType type) => list[type].count;

        public bool IsMaxCount(TimeBoxType type) => list[type].IsMax;

        public bool IsCanUpdateCount(TimeBoxType type) =>
            type != TimeBoxType.BoxChoose_DiamondNormal || IsMaxCount(type);

        public void SetTime(TimeBoxType type, long time)
        {
            list[type].time = time;
            Debugger.Log($"SetTime {type} time -> {time}");
            Refresh();
        }

        public void SetCount(TimeBoxType type, int value)
        {
            list[type].SetCount(value);
            UpdateRedNode(type);
            Refresh();
        }

        public void UpdateCount(TimeBoxType type, int value, bool over)
        {
            list[type].UpdateCount(value, over);
            UpdateRedNode(type);
            Refresh();
        }

        public void UpdateRedNode(TimeBoxType type)
        {
            if (type is TimeBoxType.BoxChoose_DiamondNormal or TimeBoxType.BoxChoose_DiamondLarge)
                Send(NotifyConst.MainUI.ShopRedCountUpdate);
        }

        /// <summary>True if a whole interval has passed. The next one then begins.</summary>
        public bool IsBoxOpenFree(TimeBoxType type)
        {
            long now = Utils.GetTimeStamp();
            if (list[type].maxcount == 0 || now - GameConfig.GetBoxChooseTime(type) < GetTime(type))
                return false;
            SetTime(type, now);
            return true;
        }
    }
}
