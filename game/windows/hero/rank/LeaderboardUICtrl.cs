using Engine.Interface;

namespace Kilnheart;

public sealed class LeaderboardUIMediator() : MediatorBase("leaderboardUIPanel");

/// <summary>The best times of the chosen chapter, as the save was told them, and the player's own row.</summary>
public sealed class LeaderboardUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public Label Text_Title = null!;
    public Node Rows = null!;
    public Node Empty = null!;
    public ChapterIsland Island = null!;
    public Label Text_Chapter = null!;
    public WorldRankItem selfInfo = null!;

    static LocalSave Save => LocalSave.Instance;
    static int Chapter => BattleModuleData.Level_CurrentStage;

    public override void OnInit() =>
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_WorldRank);

    public override void OnOpen()
    {
        Island.Show(Chapter);
        if (Save.UserInfos.GetValueOrDefault(Chapter) != null)
            Save.Modify_PassItemFresh(Chapter, isFresh: false);
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say($"{Chapter}Rank");
        Text_Chapter.Text = Chapters.Table.GetChapterFullName(Chapter);
        var entries = Save.RankUserInfos.GetValueOrDefault(Chapter) ?? [];
        Empty.Active = entries.Count == 0;
        foreach (var (index, row) in Rows.Fill<WorldRankItem>("UIPanel/WorldRank/Row", entries.Count).Index())
            row.Init(entries[index]);
        selfInfo.Init(
            Save.UserInfos.GetValueOrDefault(Chapter)
                ?? new InfoOfUser { power = Save.GetPowerByRoleId((RoleIds)Save.CurRole), score = -1 }
        );
    }
}
