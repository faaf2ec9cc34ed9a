/*
 * Draws the rank list of the current chapter from what the save holds. OnOpen shows the island and
 * then either redraws through GetRankData, which calls back before it returns, or just clears the
 * chapter's fresh mark. OnLanguageChange does the drawing of titles, rows and the player's own
 * row. PingNetAddress stands apart and uses none of the window's state.
 */
using System.Net.NetworkInformation;
using Engine.Interface;

namespace Kilnheart;

public sealed class LeaderboardUIMediator() : MediatorBase("leaderboardUIPanel");

/// <summary>The best times of the chosen chapter, as the save was told them, and the player's own row.</summary>
public sealed class LeaderboardUICtrl : MediatorCtrlBase
{
    const string RANK_TYPE = "Chapter_Rank";
    const int PingMilliseconds = 3000;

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
        // Without an own entry for the chapter the page is drawn here, with one it is marked as
        // seen.
        if (Save.UserInfos.GetValueOrDefault(Chapter) == null)
            GetRankData(OnLanguageChange);
        else
            Save.Modify_PassItemFresh(Chapter, isFresh: false);
    }

    /// <summary>Whether a host answers. It may block for three seconds.</summary>
    public static bool PingNetAddress(string address)
    {
        // A name that can't be resolved, an invalid address and a platform without ping count as
        // "no answer". Other exceptions reach the caller.
        try
        {
            using var ping = new Ping();
            bool answers = ping.Send(address, PingMilliseconds).Status == IPStatus.Success;
            if (answers)
                Debugger.Log("网络连接信号正常");
            else
                Debugger.LogError($"网络连接无信号: {address} does not answer.");
            return answers;
        }
        catch (Exception error) when (error is PingException or ArgumentException or PlatformNotSupportedException)
        {
            Debugger.LogError($"网络连接信号异常{error.Message} ({address})");
            return false;
        }
    }

    /// <summary>No service keeps the ranks, so the rows that the save holds are all there is, and they are there at once.</summary>
    static void GetRankData(Action callback)
    {
        Debugger.Log(RANK_TYPE + Chapter);
        callback();
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say($"{Chapter}Rank");
        Text_Chapter.Text = Chapters.Table.GetChapterFullName(Chapter);
        // A chapter without a list becomes an empty one, so Empty shows and no rows are filled.
        var entries = Save.RankUserInfos.GetValueOrDefault(Chapter) ?? [];
        Empty.Active = entries.Count == 0;
        foreach (var (index, row) in Rows.Fill<WorldRankItem>("UIPanel/WorldRank/Row", entries.Count).Index())
            row.Init(entries[index]);
        // With no entry of the player's own, a new one takes the power from the save. Its score of
        // -1 is below 1, which WorldRankItem reads as "no time yet" on the player's own row.
        selfInfo.Init(Save.UserInfos.GetValueOrDefault(Chapter) ?? new InfoOfUser { power = Save.Power, score = -1 });
    }
}
