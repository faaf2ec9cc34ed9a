namespace Kilnheart;

/// <summary>What the player's progress opens on coming back to the battle page: tutorials, heroes, the harvest.</summary>
static class MenuUnlocks
{
    /// <summary>The warrior joins after this room of the first chapter.</summary>
    public const int WarriorsRoom = 10;
    const int MagesRoom = 50;
    const int HarvestsRoom = 20;
    const int FirstHarvestLevel = 5;

    static LocalSave Save => LocalSave.Instance;

    public static void Grant()
    {
        bool isLessonBegun = StartCorpsTutorials();
        if (
            !isLessonBegun
            && HasPassed(WarriorsRoom, orReachedChapter: 2)
            && Recruit(Heroes.Warrior)
            && Save.GetHaveRole().Count == 2
        )
            GameLogic.Hold.Guide.mEquip.LeadToSecondHero();
        if (HasPassed(MagesRoom, orReachedChapter: 3))
            Recruit(Heroes.Mage);
        if (Save.Card_GetHarvestLevel() == 0 && HasPassed(HarvestsRoom, orReachedChapter: 2))
            Save.SetCard_GetHarvestLevel(FirstHarvestLevel);
        GiveFirstTreasures();
    }

    static bool HasPassed(int room, int orReachedChapter) =>
        Save.mStage.GetCurrentMaxLevel() >= room || Save.ChapterReached >= orReachedChapter;

    /// <summary>True if one begins for the first time since the start: a new hero then waits for the next opening.</summary>
    static bool StartCorpsTutorials()
    {
        if (Save.GetLevel() < MainDownCtrl.CorpsLevel)
            return false;
        var guides = GameLogic.Hold.Guide;
        var user = Save.GetUserInfo();
        // Who ended the game between the founding and the first treasure is still to be led there.
        bool isTreasureDue =
            Save.mGuideData.mFirstTreasureDue || !LocalModelManager.Instance.Treasure_TreasureModel.AreAllKnown();
        bool isCorpsNew =
            user.MercenaryName == "" || user.MercenaryLevel == 1 && guides.bSkillNeedGuide && isTreasureDue;
        if (Save.GetMercenarySkillInfo().mList.Count == 0)
            return guides.mCamps.Restart();
        return isCorpsNew && guides.mMercenary.Restart();
    }

    /// <summary>False if the hero has joined before.</summary>
    static bool Recruit(int hero)
    {
        if (Save.GetHaveRole().Contains(hero))
            return false;
        Save.SetUserHaveRole(hero.ToString());
        Save.mGuideData.mHeroesToGreet.Add(hero);
        Save.mGuideData.Refresh();
        return true;
    }

    /// <summary>Welcomes the heroes who have joined since the last time.</summary>
    public static void Greet()
    {
        var heroes = Save.mGuideData.mHeroesToGreet;
        // Behind the curtain, or over the picture of a new chapter, nobody would read it.
        if (heroes.Count == 0 || WindowUI.IsOtherWindowOpened())
            return;
        foreach (int hero in heroes)
            TipsManager.Instance.Show(Say("恭喜获得", Say(hero == Heroes.Warrior ? "战士职业" : "法师职业")), "");
        heroes.Clear();
        Save.mGuideData.Refresh();
    }

    public static void GiveFirstTreasures()
    {
        var treasures = Save.GetTreasureInfo();
        foreach (int hero in Save.GetHaveRole())
            if (!treasures.isHaveRole(hero))
                treasures.AddOne(LocalModelManager.Instance.Treasure_TreasureModel.GetCurRoleSkill(hero, 1).skillId, 1);
    }
}
