using System.Text.Json.Serialization;

namespace Kilnheart;

// The mercenary corps: its level, its skills, its treasures and the goods of the camps.
public sealed partial class LocalSave
{
    static MercenarySkill_MercenarySkill SkillRow(int skill, int level) =>
        LocalModelManager.Instance.MercenarySkill_MercenarySkillModel.GetMercenarySkillByskillIdAndLevel(skill, level);

    static Treasure_Treasure TreasureRow(int skill, int level) =>
        LocalModelManager.Instance.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(skill, level);

    /// <summary>Levels of the corps' skills, by skill.</summary>
    public sealed class MercenarySkillData : LocalSaveBase
    {
        public Dictionary<int, int> mList = [];

        public override void OnRefresh() => FileUtils.WriteXml("File_MercenarySkill", this);

        IEnumerable<MercenarySkill_MercenarySkill> Rows => mList.Select(skill => SkillRow(skill.Key, skill.Value));

        public void AddOne(int id, int level)
        {
            if (mList.TryAdd(id, level))
                Refresh();
        }

        public void SetOne(int id, int level)
        {
            if (!mList.ContainsKey(id))
                return;
            mList[id] = level;
            Refresh();
        }

        /// <summary>-1 for one that isn't learned.</summary>
        public int GetOneLevel(int id) => mList.TryGetValue(id, out int level) ? level : -1;

        public Dictionary<int, int> GetMercenarySkills() => mList;

        public bool isHaveSkillUnlock(int skillId) => mList.ContainsKey(skillId);

        public bool isHaveRole(int id) => Rows.Any(row => row.isRole == id);

        public int GetMDataLevelByRoleId(int id)
        {
            foreach (var (skill, level) in mList)
                if (SkillRow(skill, level).isRole == id)
                    return level;
            return -1;
        }

        public List<MercenarySkill_MercenarySkill> GetUnlockTeamSkillDatas(int id) =>
            [.. Rows.Where(row => row.teamId == id)];

        public List<MercenarySkill_MercenarySkill> GetAllUnlockSkill() => [.. Rows];

        public int GetAllSkillPower() => Rows.Sum(row => row.powerNum);

        /// <summary>Of the skill learned last.</summary>
        public bool SkillCanUp() => mList.Count > 0 && Instance.GetGold() >= Rows.Last().costNum;
    }

    /// <summary>Levels of the treasures, by skill; 0 for one that is known but not unlocked.</summary>
    public sealed class TreasureData : LocalSaveBase
    {
        public Dictionary<int, int> mList = [];

        public override void OnRefresh() => FileUtils.WriteXml("File_Treasure", this);

        IEnumerable<Treasure_Treasure> Rows => mList.Select(one => TreasureRow(one.Key, one.Value));

        /// <summary>Never lowers a level.</summary>
        public void AddOne(int id, int level)
        {
            if (id <= 0 || mList.TryGetValue(id, out int old) && old >= level)
                return;
            mList[id] = level;
            Refresh();
        }

        public void SetOne(int id, int level)
        {
            if (!mList.ContainsKey(id))
                return;
            mList[id] = level;
            Refresh();
        }

        public int GetLevel(int id) => mList.GetValueOrDefault(id, 1);

        public bool isLearn(int id) => mList.GetValueOrDefault(id) > 0;

        public bool isHaveRole(int id) => Rows.Any(row => row.roleId == id);

        public int GetMDataLevelByRoleId(int id)
        {
            foreach (var (skill, level) in mList)
                if (TreasureRow(skill, level).roleId == id)
                    return level;
            return -1;
        }

        /// <summary>Those of heroes, and those of everybody.</summary>
        public List<Treasure_Treasure> GetAllEquipRolesData() =>
            [
                .. mList
                    .Where(one => one.Value > 0)
                    .Select(one => TreasureRow(one.Key, one.Value))
                    .Where(row => row.roleId >= 1),
            ];

        public List<Treasure_Treasure> GetAllTreasureData() =>
            [
                .. mList
                    .Where(one => one.Key >= 1)
                    .Select(one => TreasureRow(one.Key, one.Value))
                    .Where(row => row.roleId == 0),
            ];

        /// <summary>An empty row for an empty slot.</summary>
        public Treasure_Treasure GetEquipTreasureLeftData() => Worn(Instance.userInfo.EquipTreasureLeft);

        public Treasure_Treasure GetEquipTreasureRightData() => Worn(Instance.userInfo.EquipTreasureRight);

        Treasure_Treasure Worn(int skill) =>
            mList.TryGetValue(skill, out int level) ? TreasureRow(skill, level) : new();

        public List<Treasure_Treasure> GetGameTreasureData() =>
            [GetEquipTreasureLeftData(), GetEquipTreasureRightData()];
    }

    /// <summary>Counts of the camps' goods, by id.</summary>
    public sealed class TreasureCurrencyData : LocalSaveBase
    {
        public Dictionary<int, int> mList = [];

        public override void OnRefresh() => FileUtils.WriteXml("File_TreasureCurrency", this);

        /// <summary>Whether there is anything to give to somebody in a camp.</summary>
        [JsonInclude]
        public bool ShowGift => GetCurrencyNum(13) > 0 || GetCurrencyNum(14) > 0 || GetCurrencyNum(15) > 0;

        public void Init()
        {
            if (mList.Count > 0)
                return;
            foreach (var row in LocalModelManager.Instance.TreasureCurrency_TreasureCurrencyModel.GetAllBeans())
                mList.TryAdd(row.Id, 0);
        }

        public void AddNum(int id, int num)
        {
            if (!mList.ContainsKey(id))
                return;
            mList[id] += num;
            Refresh();
        }

        public int GetCurrencyNum(int id) => mList.GetValueOrDefault(id);

        public List<TreasureCurrencyOne> GetHaveTreasure(bool isShow) =>
            [
                .. mList
                    .Where(one => one.Value > 0)
                    .Select(one => new TreasureCurrencyOne { Id = one.Key })
                    .Where(one => !isShow || one.isShow),
            ];
    }

    /// <summary>One kind of camp goods. num counts only in lists of what was found.</summary>
    public sealed class TreasureCurrencyOne
    {
        public int Id,
            num;
        TreasureCurrency_TreasureCurrency? _data;
        Drop_DropModel.DropData? _dropData;

        public TreasureCurrency_TreasureCurrency? data =>
            _data?.Id == Id
                ? _data
                : _data = LocalModelManager.Instance.TreasureCurrency_TreasureCurrencyModel.GetBeanById(Id);
        public int Count => Instance.GetTreasureCurrencyInfo().GetCurrencyNum(Id);
        public bool isShow => data?.ArticleType > 0;
        public int Quality => data?.Quality ?? 0;
        public int skillId => data?.SkillId ?? 0;
        public string Describ => data?.Describ ?? "";
        public string TypeString => data?.Type ?? "";
        public ItemType Type => Enum.TryParse<ItemType>(TypeString, out var type) ? type : default;
        public string Name => data == null ? "" : Texts.GetLanguageByTID(data.Name);
        public string QualityString => QualityName(Quality);
        public Engine.Drawing.Colour QualityColor => QualityColors.GetValueOrDefault(Quality, QualityColors[0]);
        public string InfoString => Texts.GetLanguageByTID(Utils.FormatString("宝石描述{0}", Id));
        public Engine.Drawing.Sprite? Icon => SpriteManager.GetCharUI(data?.Icon_Name);

        /// <summary>What using it gives.</summary>
        public Drop_DropModel.DropData? DropData => _dropData ??= Rewards(data?.UseGive).FirstOrDefault();
    }

    public MercenarySkillData GetMercenarySkillInfo() => mSaveData.mMercenarySkillData;

    public TreasureData GetTreasureInfo() => mSaveData.mTreasureData;

    public TreasureCurrencyData GetTreasureCurrencyInfo() => mSaveData.mTreasureCurrencyData;

    public void InitTreasureCurrencyData() => GetTreasureCurrencyInfo().Init();

    public void SaveMercenaryInfo() => GetMercenarySkillInfo().Refresh();

    public void SaveTreasureInfo() => GetTreasureInfo().Refresh();

    /// <summary>The best first.</summary>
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

    public int maxMercenaryLevel => 90;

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

    long NeedExp =>
        LocalModelManager.Instance.Mercenary_MercenaryModel.GetBeanById(userInfo.MercenaryLevel)?.needExp
        ?? long.MaxValue;
    string BreakKey => "NeedBreak" + userInfo.MercenaryLevel / 10;

    /// <summary>One level at most; every tenth waits for its break-through.</summary>
    public void AddUserMercenaryExp(long num)
    {
        userInfo.MercenaryExp += num;
        if (userInfo.MercenaryExp >= NeedExp && !CheckNeedBreak())
        {
            WindowUI.ShowWindow(WindowID.WindowID_MercenaryLevelUp);
            userInfo.MercenaryExp -= NeedExp;
            userInfo.MercenaryLevel++;
        }
        SaveUserInfo(updateui: true);
    }

    public bool CheckNeedBreak() =>
        userInfo.MercenaryLevel % 10 == 0
        && userInfo.MercenaryExp >= NeedExp
        && Engine.Files.Preferences.Get(BreakKey, 0) == 0;

    public void MercenaryBreak()
    {
        Engine.Files.Preferences.Set(BreakKey, 1);
        AddUserMercenaryExp(0);
    }

    // ---- treasures that are worn; 0 is an empty slot

    public void SetUserTreasureLeft(int num)
    {
        userInfo.EquipTreasureLeft = num;
        SaveUserInfo(updateui: true);
    }

    public void SetUserTreasureRight(int num)
    {
        userInfo.EquipTreasureRight = num;
        SaveUserInfo(updateui: true);
    }

    /// <summary>A treasure of another hero makes room for the new hero's own.</summary>
    public void ChangeTreasureSkill(int CurRole)
    {
        if (IsOthers(GetTreasureInfo().GetEquipTreasureLeftData()))
            SetUserTreasureLeft(Own());
        if (IsOthers(GetTreasureInfo().GetEquipTreasureRightData()))
            SetUserTreasureRight(Own());

        bool IsOthers(Treasure_Treasure row) =>
            row.roleId > 0 && row.roleId != CurRole && row.roleId != GetRoleTransfer(CurRole);
        int Own() => LocalModelManager.Instance.Treasure_TreasureModel.GetCurRoleSkill(CurRole, 1).skillId;
    }
}
