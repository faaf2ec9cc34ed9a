namespace Kilnheart;

/// <summary>Which of the toolkit's pages are open, so that a log can say where something was bought.</summary>
public sealed class ULogPageManager : CInstance<ULogPageManager>
{
    readonly List<int> pages = [];

    public static bool isNewSDK { get; set; }

    /// <summary>-1 before any page was shown, 0 after the last has closed.</summary>
    public int curTopPage { get; private set; } = -1;
    public int TopPageId => curTopPage;

    public void Add(int pageId)
    {
        lock (pages)
        {
            pages.Add(pageId);
            curTopPage = pageId;
        }
    }

    public void Remove(int pageId)
    {
        lock (pages)
        {
            pages.Remove(pageId);
            curTopPage = pages.LastOrDefault();
        }
    }

    // The publisher keeps no log of pages shown.

    public void Flush() { }

    public void SendPageShownLog() { }

    public void SetMapId(int mapId) { }
}
