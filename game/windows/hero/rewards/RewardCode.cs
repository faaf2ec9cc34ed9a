using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>Three numbers joined by "_": a reward ("1_2_100"), a step of progress ("2_5_2") or the log's switch ("4_1_0").</summary>
public static class RewardCode
{
    /// <summary>The highest chapter that a code of the game's own gifts may open.</summary>
    public const int GiftChapterCap = 6;

    const int ProgressKind = 2;
    const int LogKind = 4;
    const int ChapterProgress = 1;
    const int LevelProgress = 2;

    static LocalSave Save => LocalSave.Instance;

    /// <summary>Does at once what the code says, or tells the player why it can't.</summary>
    /// <returns>The reward that was granted, for the caller to show; empty for every other outcome.</returns>
    public static List<DropData> Redeem(string code, int chapterCap)
    {
        switch (Rewards.Numbers(code))
        {
            case null:
                Tell(Say("兑换码格式有误"));
                break;
            case (ProgressKind, var level, LevelProgress):
                RaiseLevel(level);
                break;
            case (ProgressKind, var chapter, ChapterProgress):
                if (chapter <= chapterCap && chapter > Save.ChapterReached)
                    OpenChapter(chapter);
                break;
            case (ProgressKind, _, _):
                break;
            case (LogKind, var value, _):
                Debugger.enable = Log.Notes = value == 1;
                Tell(Say(Debugger.enable ? "Log已开启" : "Log已关闭"));
                break;
            default:
                return Grant(code);
        }
        return [];
    }

    static List<DropData> Grant(string code)
    {
        if (Rewards.Parse(code) is not { } reward)
        {
            Tell(Say("物品类型不存在"));
            return [];
        }
        Rewards.Grant([reward]);
        Facade.Instance.SendNotification(NotifyConst.ShopUI.GiftChange);
        return [reward];
    }

    static void RaiseLevel(int level)
    {
        if (LocalModelManager.Instance.Character_Level.GetBeanById(level) == null)
            Tell(Say("兑换码格式有误"));
        else if (Save.GetLevel() < level)
        {
            Save.SetLevel(level);
            Tell(Say("等级达到") + level);
        }
    }

    static void OpenChapter(int chapter)
    {
        Save.mStage.UpdateMaxLevel(Chapters.Table.GetAllMaxLevel(chapter - 1));
        BattleModuleData.Level_CurrentStage = chapter;
        Tell($"{Say("已解锁")} {Say($"第{chapter}章")}");
        Facade.Instance.SendNotification(NotifyConst.MainUI.LayerUpdate);
    }

    static void Tell(string text) => TipsUIManager.Instance.Show(text);
}
