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

    /// <param name="greet">Gets the words that welcome a hero who has just joined.</param>
    public static void Grant(Action<string> greet)
    {
        bool isLessonBegun = StartCorpsTutorials();
        if (
            !isLessonBegun
            && HasPassed(WarriorsRoom, orReachedChapter: 2)
            && Recruit(Heroes.Warrior, "战士职业", greet)
            && Save.GetHaveRole().Count == 2
        )
            GameLogic.Hold.Guide.mEquip.LeadToSecondHero();
        if (HasPassed(MagesRoom, orReachedChapter: 3))
            Recruit(Heroes.Mage, "法师职业", greet);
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
        // Who ended the game right after the founding has not been shown the treasures.
        bool isCorpsNew = user.MercenaryName == "" || user.MercenaryLevel == 1 && guides.bSkillNeedGuide;
        if (Save.GetMercenarySkillInfo().mList.Count == 0)
            return guides.mCamps.Restart();
        return isCorpsNew && guides.mMercenary.Restart();
    }

    /// <summary>False if the hero has joined before.</summary>
    static bool Recruit(int hero, string nameId, Action<string> greet)
    {
        if (Save.GetHaveRole().Contains(hero))
            return false;
        Save.SetUserHaveRole(hero.ToString());
        greet(Say("恭喜获得", Say(nameId)));
        return true;
    }

    public static void GiveFirstTreasures()
    {
        var treasures = Save.GetTreasureInfo();
        foreach (int hero in Save.GetHaveRole())
            if (!treasures.isHaveRole(hero))
                treasures.AddOne(LocalModelManager.Instance.Treasure_TreasureModel.GetCurRoleSkill(hero, 1).skillId, 1);
    }
}
