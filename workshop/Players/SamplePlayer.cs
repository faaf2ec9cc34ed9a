using Engine.Assets;
using Kilnheart;
using Qel.Util;
using TableTool;

namespace Workshop;

/// <summary>
/// A player to look at windows with, and to play runs with: "new", "mid", "rich" or "old".
/// "mid" has what a career has at the door of the fourth chapter,
/// "rich" what wins the seventh, and a full purse;
/// "old" has played for months: the longest names, the fullest lists, the largest numbers.
/// </summary>
/// <param name="Chapter">The highest chapter that is open.</param>
/// <param name="Quality">Of the equipment that is worn; 0 for none but the first weapons.</param>
public sealed record SamplePlayer(
    string Name,
    int Level,
    int Chapter,
    int Gold,
    int Diamonds,
    int Quality,
    int EquipLevel,
    int GemStage = 0,
    int CorpsLevel = 0,
    int CampRank = 0,
    int SkillLevel = 0
)
{
    public static readonly SamplePlayer New = new(
        "new",
        Level: 1,
        Chapter: 1,
        Gold: 100,
        Diamonds: 100,
        Quality: 0,
        EquipLevel: 1
    );
    public static readonly SamplePlayer Mid = new(
        "mid",
        Level: 42,
        Chapter: 4,
        Gold: 12840,
        Diamonds: 356,
        Quality: 4,
        EquipLevel: 24,
        GemStage: 3,
        CorpsLevel: 35,
        CampRank: 1,
        SkillLevel: 5
    );
    public static readonly SamplePlayer Rich = new(
        "rich",
        Level: 90,
        Chapter: 7,
        Gold: 9876543,
        Diamonds: 48250,
        Quality: 6,
        EquipLevel: 57,
        GemStage: 5,
        CorpsLevel: 75,
        CampRank: 3,
        SkillLevel: 9
    );

    public static readonly SamplePlayer Old = Rich with
    {
        Name = "old",
        Level = 100,
        Gold = 87654321,
        Diamonds = 1234567,
    };

    const string UsualName = "Clayton";

    /// <summary>The last step of the way to the first chest.</summary>
    const int FirstChestOpened = 2;

    static LocalSave Save => LocalSave.Instance;
    static LocalModelManager Tables => LocalModelManager.Instance;

    public static SamplePlayer Named(string name) =>
        Array.Find([New, Mid, Rich, Old], player => player.Name == name)
        ?? throw new WrongArgument("player", $"There is no player \"{name}\": take new, mid, rich or old.");

    /// <summary>Turns the fresh save of a game that has just started into this player's.</summary>
    public void Become(int hero = 1001, int? chapter = null)
    {
        Save.SetUserHaveRole(hero.ToString());
        Save.CurRole = hero;
        if (this != New)
            GrowUp();
        if (chapter is { } chosen)
        {
            OpenChapter(chosen);
            BattleModuleData.Level_CurrentStage = chosen;
            if (chosen > 1 && Save.GetUserName() == "")
                Save.SetUserName(UsualName); // the game asks for it before the first run
        }
        GameLogic.Hold.Guide.Init();
    }

    /// <summary>The next run begins in the first room of its chapter, as for somebody who has played before.</summary>
    public static void SkipTutorial()
    {
        Save.SaveExtra.SetGuideBattleProcess(2);
        GameLogic.Hold.Guide.Init();
    }

    void GrowUp()
    {
        Save.SetUserName(UsualName);
        Save.SetLevel(Level);
        Save.UserInfo_SetGold(Gold);
        Save.UserInfo_SetDiamond(Diamonds);
        OpenChapter(Chapter);
        foreach (int hero in (int[])[1002, 1003, 1004])
            Save.SetUserHaveRole(hero.ToString());
        FillBag(Quality);
        SetGems();
        AddSpares();
        ServeCamps();
        GameLogic.Hold.Guide.mEquip.process = GuideManager.GuideUIBase.Over;
        Save.mGuideData.mDiamondBox = FirstChestOpened;
        Save.SetMercenaryLevel(CorpsLevel);
        Save.SetMercenaryName("Mudlarks");
        if (this == Old)
            GrowOld();
    }

    void GrowOld()
    {
        const int Wealth = 123456;
        const int MonthSeconds = 30 * 86400;
        const string LongestName = "Wilhelmina Grommelmahm M";
        Save.SetUserName(LongestName);
        Save.SetMercenaryName(LongestName);
        foreach (int quality in (int[])[3, 4, 5, 6])
            FillBag(quality);
        NetManager.GetItemPacket(
            [.. Tables.Gem_gem.GetAllBeans().Select(gem => new Drop_DropModel.DropData(PropType.eGem, gem.Id, 2))],
            addequipmust: true
        );
        foreach (int goods in Camps.Goods.mList.Keys.ToList())
            Camps.Goods.AddNum(goods, Wealth);
        foreach (var treasure in Tables.Treasure_TreasureModel.GetAllBeans())
            Save.GetTreasureInfo().AddOne(treasure.skillId, treasure.level);
        foreach (var camp in Save.mCampData.mList.Values)
            camp.ContributionNum = Wealth;
        Save.SetNetTime(); // nothing grows before the sign-in
        Save.mHarvest.beforeexcutetime -= MonthSeconds;
        Save.mHarvest.startservertime -= MonthSeconds;
        for (int i = 1; i <= 30; i++)
            Save.Mail.AddMail(
                new()
                {
                    m_nMailID = i.ToString(),
                    m_strTitle = "MonthCard Reward",
                    m_strContent = "请领取你的奖励",
                    m_nMailType = (int)GameProtocol.CMailInfo.eMailType.EReimburseMailType,
                    m_i64PubTime = (ulong)Utils.CurrentTime,
                    m_nDiamond = 3600,
                }
            );
        for (int chapter = 1; chapter <= Chapter; chapter++)
        {
            InfoOfUser Entry(int rank) =>
                new()
                {
                    uid = $"{rank}",
                    nickname = LongestName,
                    roleLv = 100,
                    power = 1234567,
                    score = 1000 * rank,
                    rank = rank,
                };
            Save.RankUserInfos[chapter] = [.. Enumerable.Range(1, 50).Select(Entry)];
            Save.UserInfos[chapter] = Entry(12874);
        }
    }

    /// <summary>Leaves nothing to reach, to learn or to take.</summary>
    public static void FinishAll()
    {
        Chapters.Progress.InitMaxLevel(Chapters.Table.GetAllMaxLevel(Chapters.Count));
        for (int box = 0; box < ChapterBoxes.Count; box++)
            ChapterBoxes.MarkTaken(box);
        for (int chapter = 1; chapter <= Chapters.Count; chapter++)
        {
            for (int level = 0; level < HangUpManager.LevelsPerChapter; level++)
                HangUpManager.Instance.SetChallengeLevelState(chapter, level, ChallengeLevelState.Rewarded);
            HangUpManager.Instance.SetChallengeChapterState(chapter, ClaimState.Claimed);
        }
        foreach (var achievement in Tables.Achieve_Achieve.GetAllBeans())
        {
            Save.Achieve_AddProgress(achievement.ID, int.MaxValue / 2);
            Save.Achieve_MarkGot(achievement.ID);
        }

        var skills = Save.GetMercenarySkillInfo();
        foreach (var camp in Save.mCampData.mList.Values)
        {
            camp.ChangeRolePosition(camp.Poistion.Count);
            foreach (var lesson in camp.Skill)
            {
                camp.SkillLearn(lesson.goodType!);
                skills.AddOne(Column.Whole(lesson.value4), 1);
            }
        }
        foreach (var skill in skills.GetAllUnlockSkill())
            skills.SetOne(skill.skillId, skill.MaxLevel);
        foreach (var treasure in Save.GetTreasureInfo().GetAllTreasureData())
            Save.GetTreasureInfo().SetOne(treasure.skillId, treasure.maxLevel);
        Save.SetMercenaryLevel(Save.maxMercenaryLevel);
        foreach (var piece in Save.GetHaveEquips(haveWear: true))
            piece.Level = piece.CurrentMaxLevel;
        UseUpDay();
    }

    /// <summary>Takes all that a day gives for nothing.</summary>
    static void UseUpDay()
    {
        Save.CheckTime();
        foreach (var (type, chest) in Save.GetTimeBoxData()!.list)
        {
            Save.Modify_TimeBoxCount(type, -1, over: false);
            chest.extraAdCount = 0;
        }
        foreach (var gift in (DailyGift[])[DailyGift.Gold, DailyGift.Diamonds])
            gift.Take(gift.Left, updateui: false);
        foreach (int mission in Save.GetUserInfo().videoCount.Keys)
            Save.GetUserInfo().videoCount[mission] = 0;
        Save.GetUserInfo().CampGuardCount = 0;
        Save.diamondVideoCount = 0;
        Save.UserInfo_SetAdKeyCount(0);
        Save.BattleAd_Set(0);
    }

    public static void OpenChapter(int chapter)
    {
        if (Chapters.Progress.CurrentStage < chapter)
            Chapters.Progress.InitMaxLevel(Chapters.Table.GetAllMaxLevel(chapter - 1));
    }

    /// <summary>In every piece one of health, and by turns one of attack and one of resistance.</summary>
    void SetGems()
    {
        const int Attack = 7100;
        const int Health = 7200;
        const int Resistance = 7500;
        foreach (var (index, piece) in Save.mEquip.Worn(Save.CurRole).ToList().Index())
        {
            int[] families = [Health, index % 2 == 0 ? Attack : Resistance];
            foreach (var (socket, family) in families.Index())
            {
                Rewards.Grant([new(PropType.eGem, family + GemStage, 1)]);
                Smithy.Inlay(piece, socket, Save.GetHaveGems(havewear: false)[0]);
            }
        }
    }

    /// <summary>With the lessons of its rank learnt in every open camp, and with prestige and flowers.</summary>
    void ServeCamps()
    {
        const int PrestigePerLevel = 25;
        const int Flowers = 13;
        foreach (var camp in Save.mCampData.mList.Values.Where(camp => camp.isUnLock))
        {
            camp.ChangeRolePosition(CampRank);
            foreach (var lesson in camp.Skill.Take(CampRank + 1))
            {
                camp.SkillLearn(lesson.goodType!);
                int skill = Column.Whole(lesson.value4);
                int highest = Tables
                    .MercenarySkill_MercenarySkillModel.GetMercenarySkillByskillIdAndLevel(skill, 1)
                    .MaxLevel;
                Save.GetMercenarySkillInfo().AddOne(skill, Math.Min(SkillLevel, highest));
            }
        }
        Camps.Goods.AddNum(Camps.PrestigeId, Level * PrestigePerLevel);
        Camps.Goods.AddNum(Flowers, 3);
    }

    /// <summary>Takes along the treasure that heals, and the hero's own.</summary>
    public static void WearTreasures()
    {
        const int Healing = 1;
        MenuUnlocks.GiveFirstTreasures();
        Save.GetTreasureInfo().AddOne(Healing, 1);
        Save.SetUserTreasureLeft(Healing);
        Save.SetUserTreasureRight(Tables.Treasure_TreasureModel.GetCurRoleSkill(Save.CurRole, 1).skillId);
    }

    /// <summary>Enough of one hat and of one gem for a merge, other gems, and a few of the camps' goods.</summary>
    void AddSpares()
    {
        const int PlainHat = 1030201;
        const int Goods = 9;
        List<Drop_DropModel.DropData> spares =
        [
            new(PropType.eEquip, PlainHat + 1, 3),
            new(PropType.eGem, 7101, 3),
            new(PropType.eGem, 7200 + Quality, 1),
            new(PropType.eGem, 7500 + Quality, 1),
            new(PropType.eCamp, Goods, 4),
        ];
        NetManager.GetItemPacket(spares, addequipmust: true);
    }

    /// <summary>One piece of every family; the first of each position is worn, and of the weapons the hero's own kind.</summary>
    void FillBag(int quality)
    {
        var families = LocalModelManager
            .Instance.Equip_equip.GetAllBeans()
            .Where(row => row.Overlying == 0 && row.Quality == quality)
            .DistinctBy(row => row.Id / 100);
        var wornPositions = new HashSet<int>();
        int ownWeapons = Save.mEquip.Worn(Save.CurRole).First().EquipID / 100;
        foreach (var row in families)
        {
            var piece = new LocalSave.EquipOne
            {
                UniqueID = $"sample-{row.Id}",
                EquipID = row.Id,
                Count = 1,
                Level = Math.Min(EquipLevel, row.MaxLevel),
            };
            Save.mEquip.AddEquipInternal(piece);
            bool suitsHero = row.Position != 1 || row.Id / 100 == ownWeapons;
            if (suitsHero && wornPositions.Add(row.Position) && Save.Equip_GetCanWearIndex(piece, out int slot))
                Save.EquipWear(piece, slot);
        }
    }
}
