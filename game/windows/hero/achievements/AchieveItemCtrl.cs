namespace Kilnheart;

/// <summary>A chapter's achievements: first those to collect, then the open ones, then the collected.</summary>
public sealed class AchieveItemCtrl : Component
{
    public MainUIScrollRectInsideCtrl List = null!;

    static LocalSave Save => LocalSave.Instance;

    /// <param name="pages">Gets the drags that go sideways.</param>
    public void Init(int chapter, ScrollRectBase pages)
    {
        List.anotherScrollRect = pages;
        var ids = LocalModelManager
            .Instance.Achieve_Achieve.GetStageList(chapter, haveglobal: true)
            .OrderBy(Save.Achieve_Isgot)
            .ThenByDescending(static id => Save.Achieve_IsFinish(id) || Save.Achieve_Isgot(id))
            .ThenBy(static id => id)
            .ToList();
        foreach (var (index, row) in List.Content!.Fill<AchieveOneCtrl>("UIPanel/AchieveUI/Row", ids.Count).Index())
            row.Init(Save.Achieve_Get(ids[index]));
    }
}
