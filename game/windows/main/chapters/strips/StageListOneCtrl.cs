namespace Kilnheart;

/// <summary>A card of the carousel of chapters.</summary>
public sealed class StageListOneCtrl : Component
{
    public ChapterIsland stageparent = null!;
    public Node commingparent = null!;

    public void Init(int stage)
    {
        commingparent.Active = stage > Chapters.Count;
        stageparent.Node.Active = !commingparent.Active;
        if (stageparent.Node.Active)
            stageparent.Show(stage);
    }
}
