namespace Kilnheart;

// The mercenary corps: its level, its skills, its treasures and the goods of the camps.
public sealed partial class LocalSave
{
    public MercenarySkillData GetMercenarySkillInfo() => mSaveData.mMercenarySkillData;

    public TreasureData GetTreasureInfo() => mSaveData.mTreasureData;

    public TreasureCurrencyData GetTreasureCurrencyInfo() => mSaveData.mTreasureCurrencyData;

    public void InitTreasureCurrencyData() => GetTreasureCurrencyInfo().Init();

    public void SaveMercenaryInfo() => GetMercenarySkillInfo().Refresh();

    public void SaveTreasureInfo() => GetTreasureInfo().Refresh();

    /// <summary>Owned goods, the best quality first.</summary>
    public List<TreasureCurrencyOne> GetHaveTreasure(bool isShow) =>
        [
            .. GetTreasureCurrencyInfo()
                .GetHaveTreasure(isShow)
                .OrderByDescending(one => one.Quality)
                .ThenBy(one => one.Id),
        ];

    public void AddCampgoodProp(GameProtocol.CCampgoodItem item) =>
        GetTreasureCurrencyInfo().AddNum((int)item.m_nCampgoodID, (int)item.m_nFragment);

    // ---- the corps itself

    internal const int HighestCorpsLevel = 90;
    public int maxMercenaryLevel => HighestCorpsLevel;

    public void SetMercenaryName(string name)
    {
        userInfo.MercenaryName = name;
        SaveUserInfo(updateui: false);
    }

    public void SetMercenaryIcon(string name)
    {
        userInfo.MercenaryIcon = name;
        SaveUserInfo(updateui: false);
    }

    public void SetMercenaryLevel(int num)
    {
        userInfo.MercenaryLevel = num;
        SaveUserInfo(updateui: false);
    }

    public void AddContribution(long num)
    {
        userInfo.MercenaryContribution += num;
        SaveUserInfo(updateui: true);
    }

    public void AddMercenaryScore(long num)
    {
        userInfo.MercenaryScore += num;
        SaveUserInfo(updateui: true);
    }

    public void AddMercenaryBadge(long num)
    {
        userInfo.MercenaryBadge += num;
        SaveUserInfo(updateui: true);
    }

    public void AddMercenarySpecial(long num)
    {
        userInfo.MercenarySpecial += num;
        SaveUserInfo(updateui: true);
    }

    // ---- treasures that are worn; 0 is an empty slot

    public void SetUserTreasureLeft(int num)
    {
        userInfo.EquipTreasureLeft = num;
        mGuideData.SetFirstTreasureDue(false);
        SaveUserInfo(updateui: true);
    }

    public void SetUserTreasureRight(int num)
    {
        userInfo.EquipTreasureRight = num;
        SaveUserInfo(updateui: true);
    }

    /// <summary>Whether a treasure belongs to a hero, and that is neither this one nor what it has turned into.</summary>
    public bool IsOfAnotherHero(Treasure_Treasure treasure, int hero) =>
        treasure.roleId > 0 && treasure.roleId != hero && treasure.roleId != GetRoleTransfer(hero);

    /// <summary>Replaces worn treasures that belong to another hero by the new hero's own.</summary>
    public void ChangeTreasureSkill(int CurRole)
    {
        if (IsOfAnotherHero(GetTreasureInfo().GetEquipTreasureLeftData(), CurRole))
            SetUserTreasureLeft(Own());
        if (IsOfAnotherHero(GetTreasureInfo().GetEquipTreasureRightData(), CurRole))
            SetUserTreasureRight(Own());

        int Own() => LocalModelManager.Instance.Treasure_TreasureModel.GetCurRoleSkill(CurRole, 1).skillId;
    }
}
