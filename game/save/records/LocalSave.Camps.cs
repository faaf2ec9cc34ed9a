namespace Kilnheart;

public sealed partial class LocalSave
{
    public void InitCamp() => mCampData.Init();

    static int NextKey<T>(Dictionary<int, T> list) => list.Keys.DefaultIfEmpty(-1).Max() + 1;

    /// <summary>Accepted, in every camp.</summary>
    public List<CampTaskOne> GetCampTasks() =>
        [.. mCampData.mList.Values.SelectMany(camp => camp.campTaskOnes?.Values.AsEnumerable() ?? [])];

    public int GetAccTaskNum()
    {
        if (NewDay(ref userInfo.lastRefreshTaskTime))
            Modify_AccTaskNum(-userInfo.AcceptTaskNum);
        return userInfo.AcceptTaskNum;
    }

    public void Modify_AccTaskNum(int num)
    {
        userInfo.AcceptTaskNum += num;
        userInfo.Refresh();
    }

    public void Modify_AccSpTask(bool value)
    {
        userInfo.AccSpTask = value;
        userInfo.Refresh();
    }

    public void Modify_GuardCount(int num) => userInfo.CampGuardCount += num;
}
