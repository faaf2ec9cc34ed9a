/*
 * Shows a chapter's island or, for a number above the chapter count, the closing words; both nodes
 * are switched each time, so a card can take another stage.
 */
namespace Kilnheart;

/// <summary>A card of the carousel of chapters.</summary>
public sealed class StageListOneCtrl : Component
{
    public ChapterIsland stageparent = null!;
    public StageListContinueCtrl commingparent = null!;

    public void Init(int stage)
    {
        bool bCommingSoon = stage > Chapters.Count;
        commingparent.Node.Active = bCommingSoon;
        stageparent.Node.Active = !bCommingSoon;
        if (bCommingSoon)
            commingparent.OnLanguageChange();
        else
            stageparent.Show(stage);
    }
}
