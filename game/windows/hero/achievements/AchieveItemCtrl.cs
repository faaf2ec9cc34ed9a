namespace Kilnheart;

public sealed class AchieveInfinity : InfinityBase<AchieveOneCtrl>;

/// <summary>A chapter's achievements: first those to collect, then the open ones, then the collected.</summary>
public sealed class AchieveItemCtrl : Component
{
    public MainUIScrollRectInsideCtrl List = null!;
    public AchieveInfinity mInfinity = null!;

    /// <summary>The achievements' ids, as they are shown.</summary>
    List<int> mList = [];

    static LocalSave Save => LocalSave.Instance;

    /// <param name="pages">Gets the drags that go sideways.</param>
    public void Init(int chapter, ScrollRectBase pages)
    {
        List.anotherScrollRect = pages;
        mList = LocalModelManager
            .Instance.Achieve_Achieve.GetStageList(chapter, haveglobal: true)
            .OrderBy(Save.Achieve_Isgot)
            .ThenByDescending(static id => Save.Achieve_IsFinish(id) || Save.Achieve_Isgot(id))
            .ThenBy(static id => id)
            .ToList();
        mInfinity.Show(mList.Count, fromTop: true);
    }

    protected override void Created()
    {
        mInfinity.updatecallback = (index, row) => row.Init(Save.Achieve_Get(mList[index]));
        mInfinity.Init(0);
    }
}
