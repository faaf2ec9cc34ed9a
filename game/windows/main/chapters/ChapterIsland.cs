using Engine.Assets;

namespace Kilnheart;

/// <summary>Holds the picture of a chapter: its island, with the player's hero on it or without.</summary>
public sealed class ChapterIsland : Component
{
    Node? island;
    int shownChapter;

    /// <summary>The last chapter stands in for those beyond it.</summary>
    public void Show(int chapter, bool withHero = false)
    {
        chapter = Chapters.Clamp(chapter);
        if (chapter != shownChapter)
            Load(chapter);
        if (island?.Find("Picture/Spot") is not { } spot)
            return;
        spot.Active = withHero;
        if (withHero)
            spot.GetBelow<HeroFigure>()?.Refresh();
    }

    void Load(int chapter)
    {
        shownChapter = chapter;
        island?.DestroyNow();
        string path = $"UIPanel/MainUI/Stage/Stage{chapter:D2}";
        try
        {
            island = ResourceManager.Load<Template>(path)?.Make(Node);
            if (island == null)
                SdkManager.Bugly_Report("MainUILevelitem", "error1", $"path:[{path}] ResourceManager.Load is null");
        }
        catch (Exception)
        {
            island = null;
            SdkManager.Bugly_Report("MainUILevelitem", "error2", $"Create StageItem erro stageId : {chapter}");
        }
    }
}
