using Engine.Interface;

namespace Kilnheart;

/// <summary>A chapter on the map: its island, its name and what may be found there.</summary>
public sealed class ChapterPageItem : Component
{
    public ChapterIsland stageparent = null!;
    public Node obj_lock = null!;
    public Node tran_parent02 = null!;
    public Label txt_Name = null!;
    public Label txt_Info = null!;
    public ButtonCtrl btn_start = null!;

    public void Init(int chapter)
    {
        bool isOpen = chapter <= Chapters.Progress.CurrentStage;
        obj_lock.Active = !isOpen;
        stageparent.Show(chapter, withHero: chapter == Chapters.Chosen);
        txt_Name.Text = Chapters.Table.GetChapterFullName(chapter);
        txt_Info.Text = Say($"ChapterInfo_{chapter}");
        btn_start.SetEnable(isOpen);
        btn_start.SetDisableTips(Say("Chapter_UnlockGoal", chapter - 1));
        btn_start.onClick = () =>
        {
            Chapters.Chosen = chapter;
            Chapters.OnClickPlay();
        };
        ShowDrops(LocalModelManager.Instance.StageDrop_StageDropModel.GetBeanById(chapter));
    }

    void ShowDrops(StageDrop_StageDrop? row)
    {
        bool hero = Chapters.IsHeroDifficulty;
        var icons = Split(hero ? row?.iconHard_name : row?.icon_name);
        var qualities = Split(hero ? row?.bgHard_name : row?.bg_name);
        var stars = Split(hero ? "" : row?.equipStar);
        var cells = tran_parent02.Fill<StageDropUIItem>("UIPanel/SelectChapterUI/Drop", icons.Length);
        foreach (var (index, cell) in cells.Index())
            cell.Show(
                icons[index],
                qualities.ElementAtOrDefault(index) ?? "1",
                int.TryParse(stars.ElementAtOrDefault(index), out int count) ? count : 0
            );
    }

    static string[] Split(string? list) => (list ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
}
