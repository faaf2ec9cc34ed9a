/*
 * Shows a chapter's island and slides it in when the chapter changes, from the right for a later
 * one and from the left for an earlier one.
 */
namespace Kilnheart;

/// <summary>The chosen chapter's island on the battle page. A finger leads new players from it to their first chests.</summary>
public sealed class MainUILevelItem : Component
{
    const int LastChapterWithFinger = 2;

    public ButtonCtrl Button_Click = null!;
    public ChapterIsland stageparent = null!;
    public Node Finger = null!;

    int shownChapter;

    public void Init(int stageId)
    {
        stageparent.Show(stageId, withHero: true);
        // Zero means nothing has been shown yet, so the first island appears in place, as does a
        // repeated one.
        if (shownChapter != 0 && shownChapter != stageId)
            FloatIn(fromRight: stageId > shownChapter);
        shownChapter = stageId;

        var save = LocalSave.Instance;
        // Both numbers must be within the limit: viewing chapter 1 after reaching 3 gives 3, so no
        // finger.
        bool isNewPlayer = Math.Max(stageId, save.ChapterReached) <= LastChapterWithFinger;
        Finger.Active = isNewPlayer && ChapterBoxes.ReadyCount > 0;
    }

    void FloatIn(bool fromRight)
    {
        const float Distance = 360;
        const float Seconds = .4f;
        Tweens.Kill(stageparent.Node);
        stageparent.Node.Rect!.Place = new Vector2(fromRight ? Distance : -Distance, 0);
        stageparent.Node.PlaceXTo(0, Seconds).Ease(Ease.BackOut).Unscaled();
    }
}
