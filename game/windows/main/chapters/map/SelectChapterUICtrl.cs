using Engine.Assets;
using Engine.Input;
using Engine.Interface;

namespace Kilnheart;

public sealed class SelectChapterMediator() : MediatorBase("SelectChapterUIPanel");

/// <summary>The map of chapters: it climbs from island to island, past the chests, in either difficulty.</summary>
public sealed class SelectChapterUICtrl : MediatorCtrlBase
{
    const float EntryHeight = 1210;

    /// <summary>The lowest entry ends early: there is only sky under the first chapter.</summary>
    const float FootCut = 320;

    const float GlideSeconds = .5f;

    /// <summary>All entries are drawn this much higher, so that half of one shows a chapter down to its button.</summary>
    const float EntryLift = 140;

    /// <summary>The first chests of a row, from its top, are in view with the row's own top.</summary>
    const int UpperBoxes = 3;

    public ScrollView Map = null!;
    public Node tran_parent = null!;
    public Node obj_hardBg = null!;
    public ChapterSky SkyBelow = null!;
    public ChapterSky SkyAbove = null!;
    public TabRowCtrl Difficulty = null!;
    public ButtonCtrl btn_close = null!;

    // By chapter, from the first.
    readonly List<ChapterPageItem> pages = [];
    readonly List<ChapterBoxRow> rows = [];
    Tween? glide;

    int EntryCount => pages.Count + rows.Count;

    /// <summary>In entries from the top.</summary>
    float Scroll
    {
        get => tran_parent.Rect!.Place.Y / EntryHeight;
        set
        {
            float most = tran_parent.Rect!.Height - Map.Node.Rect!.Height;
            tran_parent.Rect.Place = new Vector2(0, Math.Clamp(value * EntryHeight, 0, Math.Max(0, most)));
        }
    }

    public override void OnInit()
    {
        btn_close.onClick = OnclickClose;
        Difficulty.OnChosen = tab =>
        {
            GameLauncher.Instance.curLevelModel = (LevelModel)tab;
            UpdataPage();
        };
        int entries = 2 * Chapters.Count;
        tran_parent.Rect!.Height = entries * EntryHeight - FootCut;
        for (int chapter = 1; chapter <= Chapters.Count; chapter++)
            rows.Add(AddEntry<ChapterBoxRow>("BoxRow", entries - 2 * chapter));
        for (int chapter = 1; chapter <= Chapters.Count; chapter++)
            pages.Add(AddEntry<ChapterPageItem>("Page", entries - 2 * chapter + 1));
    }

    public override void OnOpen()
    {
        WindowUI.CloseCurrency();
        UpdataPage();
    }

    public override void OnClose()
    {
        glide?.Kill();
        if (WindowUI.IsWindowOpened(WindowID.WindowID_Main))
            WindowUI.ShowCurrency(WindowID.WindowID_Currency);
    }

    public override void OnLanguageChange()
    {
        foreach (var (index, page) in pages.Index())
            page.Init(chapter: index + 1);
    }

    protected override void Frame()
    {
        // What the player has seen pass by and presses stays under his pointer.
        if (Controls.Mouse.Held || Controls.Wheel != default)
            glide?.Kill();
        BlendSky();
    }

    static void OnclickClose()
    {
        Facade.Instance.SendNotification(NotifyConst.PUB_UI_UPDATE_CURRENCY);
        Facade.Instance.SendNotification(NotifyConst.MainUI.LayerUpdate);
        WindowUI.CloseWindow(WindowID.WindowID_SelectChapter);
    }

    T AddEntry<T>(string template, int fromTop)
        where T : class
    {
        var entry = Template.Make("UIPanel/SelectChapterUI/" + template, tran_parent)!;
        entry.Rect!.Place = new Vector2(0, EntryLift - fromTop * EntryHeight);
        return entry.Get<T>()!;
    }

    void UpdataPage()
    {
        Difficulty.Show((int)GameLauncher.Instance.curLevelModel);
        obj_hardBg.Active = Chapters.IsHeroDifficulty;
        OnLanguageChange();
        foreach (var (index, row) in rows.Index())
            row.Init(chapter: index + 1);

        var (from, to) = GlideRange();
        glide?.Kill();
        Map.Speed = default;
        Scroll = from;
        glide = Tweens.To(() => from, entries => Scroll = entries, to, GlideSeconds).For(this);
    }

    /// <summary>Up to the first chest that waits, else to where the player stands.</summary>
    (float From, float To) GlideRange()
    {
        var progress = Chapters.Progress;
        int current = Chapters.Clamp(progress.CurrentStage);
        int currentRow = RowOf(current);
        if (Chapters.IsHeroDifficulty)
            return (currentRow + 1, currentRow + .5f); // the island that can be played is in view

        int ready = Enumerable.Range(0, ChapterBoxes.Count).FirstOrDefault(ChapterBoxes.IsReady, -1);
        if (ready < 0)
        {
            bool isHighUp = progress.GetCurrentMaxLevel() > Chapters.Table.GetCurrentMaxLevel(current) * .4f;
            return (currentRow + 1, currentRow + (isHighUp ? 0 : .5f));
        }

        int chapter = ChapterBoxes.PlaceOf(ready).Chapter;
        int fromTop = ChapterBoxes.OfChapter(chapter)[^1] - ready;
        return (RowOf(chapter) + 1, RowOf(chapter) + (fromTop < UpperBoxes ? 0 : .5f));
    }

    int RowOf(int chapter) => EntryCount - 2 * chapter;

    /// <summary>A chapter's sky gives way to the next one's between its last chest and the next island.</summary>
    void BlendSky()
    {
        float climbed = Math.Max(0, EntryCount - 1 - Scroll);
        int chapter = (int)(climbed / 2) + 1;
        SkyBelow.Show(chapter);
        SkyAbove.Show(chapter + 1);
        SkyAbove.Get<Group>()!.Opacity = Math.Clamp(climbed % 2 - 1, 0, 1);
    }
}
