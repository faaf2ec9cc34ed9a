/*
 * Keeps the attempts left per activity in the save, in a list whose positions follow the activity
 * table, so InitActive has to fill it before counts are read or used.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Attempts that are left, by kind of activity.</summary>
    public sealed class ActiveData : LocalSaveBase
    {
        public List<ActiveOne> list = [];

        public void Init()
        {
            // Skips as many kinds as are already listed, so saved counts survive: with 2 entries
            // and 5 kinds, only indexes 2 to 4 are added.
            foreach (var kind in LocalModelManager.Instance.Stage_Level_activity.GetDifficults().Skip(list.Count))
                list.Add(new() { Index = list.Count, Count = kind.GetCount(0) });
        }
    }

    public sealed class ActiveOne
    {
        public int Index;
        public int Count;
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
        // Changes the object itself, so pass an entry from GetActives, not a copy.
        one.Count--;
        mActiveData.Refresh();
    }
}
