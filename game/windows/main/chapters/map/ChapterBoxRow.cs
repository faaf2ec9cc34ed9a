using Engine.Interface;

namespace Kilnheart;

/// <summary>The trail from a chapter's island to the next, with its chests and the player's place on it.</summary>
public sealed class ChapterBoxRow : Component
{
    const float WalkSeconds = 2;

    // Heights above the row's foot.
    const float TrailStart = -190;
    const float FirstBox = 145;
    const float LastBox = 885;

    /// <summary>The trail ends behind the saying under the next island.</summary>
    const float TrailEnd = 1640;

    public Node tran_parent01 = null!;
    public Node slider = null!;
    public Node Fill = null!;
    public Node Handle = null!;
    public Image img_icon = null!;

    public void Init(int chapter)
    {
        var boxes = ChapterBoxes.OfChapter(chapter);
        var items = tran_parent01.Fill<PageRewardItem>("UIPanel/SelectChapterUI/Box", boxes.Count);
        foreach (var (ordinal, item) in items.Index())
        {
            item.Node.Rect!.Place = new Vector2(0, HeightOf(ordinal, boxes.Count));
            item.Init(boxes[ordinal], ordinal);
        }

        var progress = Chapters.Progress;
        float wholeWay = chapter < Chapters.Count ? TrailEnd : LastBox;
        slider.Rect!.Height = wholeWay - TrailStart;
        Handle.Active = chapter == progress.CurrentStage;
        Fill.Active = chapter <= progress.CurrentStage;
        Tweens.Kill(Fill);
        Fill.Rect!.Height = Handle.Active ? 0 : slider.Rect.Height;
        if (!Handle.Active)
            return;
        img_icon.Sprite = SpriteManager.GetRoleIcon(LocalSave.Instance.GetUserInfo().UserIcon);
        float reached = HeightAt(progress.MaxLevel, chapter, boxes) - TrailStart;
        Fill.ResizeTo(Fill.Rect.Size with { Y = reached }, WalkSeconds);
    }

    static float HeightOf(int ordinal, int count) => float.Lerp(FirstBox, LastBox, ordinal / Math.Max(1, count - 1f));

    /// <summary>Where a room, counted over all chapters, lies between the chests. At a chest the player stands just past its sign.</summary>
    static float HeightAt(int level, int chapter, List<int> boxes)
    {
        const float IslandTop = 54;
        const float SignRoom = 64;
        float fromHeight = IslandTop;
        int fromLevel = Chapters.Table.GetAllMaxLevel(chapter - 1);
        foreach (var (ordinal, box) in boxes.Index())
        {
            int toLevel = ChapterBoxes.LevelOf(box);
            float signHeight = HeightOf(ordinal, boxes.Count);
            if (level < toLevel)
            {
                float share = Math.Max(0, level - fromLevel) / Math.Max(1f, toLevel - fromLevel);
                return float.Lerp(fromHeight, signHeight - SignRoom, share);
            }
            fromHeight = signHeight + SignRoom;
            fromLevel = toLevel;
        }
        return fromHeight;
    }
}
