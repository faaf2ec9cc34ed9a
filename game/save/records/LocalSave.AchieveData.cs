/*
 * Keeps the progress of achievements by ID. AchieveData makes records on demand and calls Refresh
 * when it changes them; each AchieveDataOne finds its table row, target and condition at the first
 * question and holds on to them. Init copies the dictionary keys into the records and has to run
 * before a row is asked for, since the lookup goes by that ID.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class AchieveData : LocalSaveBase
    {
        public Dictionary<int, AchieveDataOne> list = [];

        public void Init()
        {
            foreach (var (id, one) in list)
                one.achieveid = id;
        }

        public void InitID(int id)
        {
            // TryAdd leaves a known ID alone, so its progress survives and Refresh runs only for a
            // new record.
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
            // An ID that is not yet known starts at 0. The count isn't capped, so it can go past
            // maxcount.
            Get(id).currentcount += count;
            Refresh();
        }

        public bool IsFinish(int id) => Get(id).isfinish;

        public bool Isgot(int id) => Get(id).isgot;
    }

    public sealed class AchieveDataOne
    {
        public int achieveid;
        public int currentcount;

        /// <summary>The reward has been taken.</summary>
        public bool isgot;

        Achieve_Achieve? row;
        AchieveConditionBase? condition;
        /// <summary>
        /// Below 0 means not worked out yet.
        /// </summary>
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
                // Only the first argument counts: "30" gives a target of 30. A text that is no
                // number gives 0, which any progress from 0 up fulfils.
                if (mData?.CondTypeArgs is [var first, ..])
                    return target = int.TryParse(first, out int count) ? count : 0;
                SdkManager.Bugly_Report(
                    "LocalSave_Achieve",
                    Utils.FormatString(" id:{0}  CondTypeArgs.Length == 0", achieveid)
                );
                // Still -1 here, so isfinish is true even at 0 progress, and the next question
                // looks and reports again.
                return target;
            }
        }

        /// <summary>None where no class counts this kind.</summary>
        public AchieveConditionBase? mCondition
        {
            get
            {
                // The class is found by name, so a CondType of 3 asks for AchieveCondition3. If
                // none is made, nothing is kept and the next question tries again.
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
}
