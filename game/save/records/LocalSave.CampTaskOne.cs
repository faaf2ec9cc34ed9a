namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>A task of a camp. Kind 1 takes hours, kind 2 kills in a chapter, kind 3 a chapter's end.</summary>
    public sealed class CampTaskOne
    {
        public int ID;
        public bool isComplete;
        public string _completestr = "";
        public bool isAccept;

        /// <summary>For Utils.MomentOf: see AcceptedAt.</summary>
        public string taskShedule = "";
        public EnemyItem? _enemyItem;

        CampTask_camptask? row;
        List<Drop_DropModel.DropData>? rewards;
        static CampTask_camptaskModel Tasks => LocalModelManager.Instance.CampTask_camptask;

        public CampTask_camptask? data => row?.ID == ID ? row : row = Tasks.GetBeanById(ID);
        public int TaskIndex => data?.Type ?? 0;

        /// <summary>The rank in the camp that the player needs to accept it.</summary>
        public int roleTypeIndex => data?.RoleType ?? 0;
        public string Name => data?.Name ?? "";
        public string TaskContent => data == null ? "" : Tasks.GetContentById(data);
        public List<Drop_DropModel.DropData> RewardData => rewards ??= data == null ? [] : Tasks.DropData(data);

        /// <summary>The first number of the aims: a chapter, or hours.</summary>
        public int passChapter => Column.Whole(data?.Aims.Split(',')[0]);

        public EnemyItem? EnemyItem
        {
            get
            {
                RefreshEnmey();
                return TaskIndex == 2 ? _enemyItem : null;
            }
        }

        public void RefreshEnmey()
        {
            if (data is { Type: 2 })
                _enemyItem ??= Tasks.GetEnemy(data);
        }

        public bool isFinish =>
            isAccept
            && TaskIndex switch
            {
                1 => TimeIsUp(),
                2 => _enemyItem?.isFinish == true,
                3 => isComplete,
                _ => false,
            };

        /// <summary>The moment in which a task of kind 1 was accepted.</summary>
        public long AcceptedAt
        {
            get
            {
                long now = Utils.GetTimeStamp();
                long accepted = Utils.MomentOf(taskShedule);
                if (accepted != 0 && accepted <= now)
                    return accepted;
                taskShedule = Utils.TextOfMoment(now); // from a clock that was ahead
                Instance.mCampData.Refresh();
                return now;
            }
        }

        bool TimeIsUp()
        {
            if (Utils.GetTimeStamp() - AcceptedAt < passChapter * 3600L)
                return false;
            if (!isComplete)
            {
                isComplete = true;
                Instance.mCampData.Refresh();
            }
            return true;
        }
    }
}
