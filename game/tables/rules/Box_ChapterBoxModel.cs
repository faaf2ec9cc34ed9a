using Kilnheart;

namespace TableTool;

/// <summary>Boxes that open one after another as the player gets further; their ids count from 1.</summary>
public partial class Box_ChapterBoxModel
{
    int mMaxID;

    public void InitMaxID()
    {
        while (GetBeanById(mMaxID + 1) != null)
            mMaxID++;
    }

    public List<Drop_DropModel.DropData> GetDrops(int id)
    {
        if (GetBeanById(id) is { } row)
            return Drop_DropModel.GetDropDatas(
                GameLauncher.Instance.curLevelModel == LevelModel.Hero ? row.RewardHard : row.Reward
            );
        SdkManager.Bugly_Report("Box_ChapterBoxModel_Extra", Utils.FormatString("GetDrops id[{0}] is invalid.", id));
        return [];
    }

    /// <summary>The room at which a box opens.</summary>
    public int GetNextLevel(int id) => GetBeanById(id)?.Chapter ?? int.MaxValue;

    public Box_ChapterBox? GetNext(int id) => GetBeanById(id + 1);

    /// <summary>How many boxes wait for somebody who has reached this room and taken so many.</summary>
    public int GetOpenCount(int currentlayer, int openedcount)
    {
        InitMaxID();
        if (currentlayer < GetNextLevel(1))
            return 0;
        int reached = 1;
        while (reached < mMaxID && GetNextLevel(reached + 1) <= currentlayer)
            reached++;
        return reached - openedcount;
    }

    public List<Box_ChapterBox> GetCurrentList()
    {
        InitMaxID();
        return [.. Enumerable.Range(0, mMaxID + 1).Select(GetBeanById).OfType<Box_ChapterBox>()];
    }
}
