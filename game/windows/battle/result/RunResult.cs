using GameProtocol;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>What a run has earned, and its booking into the save.</summary>
public sealed class RunResult
{
    const string RunsSinceBestKey = "game_end_newbest";
    const int KillTask = 2;
    const int ChapterTask = 3;

    readonly List<DropData> mEquipDatas;
    readonly List<LocalSave.TreasureCurrencyOne> campGoods;

    /// <summary>Reads the run that has just ended. Nothing is granted yet.</summary>
    public RunResult()
    {
        var (goldFactor, itemFactor) = FactorsOf(Run.GetRewardType());
        Chapter = BattleModuleData.Level_CurrentStage;
        Room = Run.GetLayer();
        TotalRoom = Chapters.GetAllMaxLevel(Chapter - 1) + Room;
        Exp = Chapters.GetExp();
        Gold = (int)Run.GetEarnedGold() * goldFactor;
        mEquipDatas = [.. Run.GetEquips().SelectMany(one => Multiply(one, itemFactor))];
        campGoods = [.. Run.GetTreasures()];
        if (Gold > 0)
            Rewards.Add(new(PropType.eCurrency, (int)CurrencyType.Gold, Gold));
        Rewards.AddRange(mEquipDatas);
        Rewards.AddRange(campGoods.Select(good => new DropData(PropType.eCamp, good.Id, good.num)));
    }

    public int Chapter { get; }
    public int Room { get; }

    /// <summary>The room, counted through all chapters.</summary>
    public int TotalRoom { get; }
    public int Exp { get; }
    public int Gold { get; private set; }
    public bool IsNewBest { get; private set; }

    /// <summary>Gold, equipment and camp goods, in the order in which they are shown.</summary>
    public List<DropData> Rewards { get; } = [];

    static BattleModuleData Run => GameLogic.BattleData;
    static LocalSave Save => LocalSave.Instance;
    static Stage_Level_stagechapterModel Chapters => LocalModelManager.Instance.Stage_Level_stagechapter;

    /// <summary>The run went through the chapter's last room.</summary>
    public bool ClearedChapter => Run.isEnterSourceMain() && Room >= Chapters.GetCurrentMaxLevel(Chapter);

    /// <summary>Books everything but the experience, which the level bar grants as it fills.</summary>
    public void Settle()
    {
        Save.RefreshSkillCount();
        Save.BattleIn_DeInit();
        if (Run.isEnterSourceMain())
            BookProgress();
        Report();
        SendGameOver();
        CheckCampTask();
    }

    /// <summary>Books the rewards of a challenge, which brings no progress and no experience.</summary>
    public void SettleChallenge()
    {
        Save.BattleIn_DeInit();
        ReportEquipment();
        SendGameOver();
    }

    /// <summary>A prize on top of the run's gold, before it is booked.</summary>
    public void AddGold(int prize)
    {
        if (Gold > 0)
            Rewards.RemoveAt(0);
        Gold += prize;
        if (Gold > 0)
            Rewards.Insert(0, new(PropType.eCurrency, (int)CurrencyType.Gold, Gold));
    }

    /// <summary>Grants what the gold lacks to be so many times as much.</summary>
    public void MultiplyGold(int factor)
    {
        Save.Modify_Gold((long)Gold * (factor - 1), updateui: true);
        Gold *= factor;
        if (Run.isEnterSourceMain())
            Save.UserInfo_SetBestScore(Gold);
    }

    /// <summary>What a wheel's prize multiplies, such as "Gold x2"; empty for none.</summary>
    public static string BonusOf(TurnTableType prize) =>
        FactorsOf(prize) switch
        {
            (1, 1) => "",
            (var factor, 1) => Say("GameTurn_GoldTimes", factor),
            (1, var factor) => Say("GameTurn_ItemsTimes", factor),
            var (factor, _) => Say("GameTurn_AllTimes", factor),
        };

    /// <summary>The smallest prize that gives no less than either of two.</summary>
    public static TurnTableType Join(TurnTableType first, TurnTableType second)
    {
        var (gold, items) = FactorsOf(first);
        var (moreGold, moreItems) = FactorsOf(second);
        return Enum.GetValues<TurnTableType>()
            .First(prize =>
                FactorsOf(prize) is var factors
                && factors.Gold >= Math.Max(gold, moreGold)
                && factors.Items >= Math.Max(items, moreItems)
            );
    }

    internal static (int Gold, int Items) FactorsOf(TurnTableType prize) =>
        prize switch
        {
            TurnTableType.Reward_Gold2 => (2, 1),
            TurnTableType.Reward_Gold3 => (3, 1),
            TurnTableType.Reward_Item2 => (1, 2),
            TurnTableType.Reward_Item3 => (1, 3),
            TurnTableType.Reward_All2 => (2, 2),
            TurnTableType.Reward_All3 => (3, 3),
            _ => (1, 1),
        };

    static IEnumerable<DropData> Multiply(LocalSave.EquipOne one, int factor) =>
        one.Overlying
            ? [new(PropType.eEquip, one.EquipID, one.Count * factor)]
            : Enumerable.Range(0, factor).Select(_ => new DropData(PropType.eEquip, one.EquipID, one.Count));

    void BookProgress()
    {
        Save.UserInfo_SetBestScore(Gold);
        bool isHeroDifficulty = GameLauncher.Instance.curLevelModel == LevelModel.Hero;
        // Trials are fought in normal difficulty. One that took the place of a hero run has nothing to open there.
        if (Run.GetMode() == GameMode.eLevel || !isHeroDifficulty)
            BookRooms(isHeroDifficulty ? Save.mHardStage : Save.mStage);
        if (ClearedChapter)
            Save.Modify_PassItem(Chapter, Save.CurRole, RunClock.Seconds);
    }

    void BookRooms(LocalSave.Stage record)
    {
        Save.Stage_CheckUnlockNext(Room);
        record.UpdateMaxLevel(TotalRoom);
        IsNewBest = record.bNewBestLevel;
        record.bNewBestLevel = false;
    }

    void Report()
    {
        int runsSinceBest = IsNewBest ? 0 : PlayerPrefsEncrypt.GetInt(RunsSinceBestKey) + 1;
        PlayerPrefsEncrypt.SetInt(RunsSinceBestKey, runsSinceBest);
        int levelsGained = LocalModelManager.Instance.Character_Level.GetLevelUpCount(Exp);
        SdkManager.send_event_game_end(
            GameConfig.GetRebornCount() - Run.GetRebornCount(),
            BattleSource.eWorld,
            BattleEndType.EMAIN_GAMEOVER,
            Gold,
            mEquipDatas.Count,
            Chapter,
            TotalRoom,
            runsSinceBest,
            Exp,
            levelsGained,
            Save.GetLevel() + levelsGained
        );
        ReportEquipment();
    }

    void ReportEquipment()
    {
        foreach (var piece in mEquipDatas)
            SdkManager.send_event_equipment("GET", piece.id, piece.count, 1, EquipSource.EMain_battle, 0);
    }

    void SendGameOver()
    {
        if (mEquipDatas.Count > 0)
            Save.mGuideData.check_diamondbox_first_open();
        List<DropData> drops = [.. Rewards];
        if (Exp > 0)
            drops.Add(new(PropType.eCurrency, (int)CurrencyType.LevelExp, Exp));

        // Making the request puts the items into the save; gold and experience only travel in it.
        var request = NetManager.GetItemPacket(drops, addequipmust: true);
        request.m_nPacketType = (ushort)CReqItemPacket.eItemType.EBattleType;
        request.m_nExtraInfo = (ulong)TotalRoom;
        NetManager.SendInternal(request, SendType.eCache, static _ => { });
        Save.Modify_Gold(Gold, updateui: true);
    }

    void CheckCampTask()
    {
        foreach (var task in Save.GetCampTasks().Where(static task => !task.isComplete))
        {
            if (task.TaskIndex == KillTask && task.EnemyItem is { } target && target.Chapter == Chapter)
                target.KillCount += Run.GetKillMonsters();
            else if (task.TaskIndex == ChapterTask && task.passChapter == Chapter && ClearedChapter)
                task.isComplete = true;
            Save.mCampData.Refresh();
        }
    }
}
