namespace Kilnheart;

public sealed partial class EntityHero
{
    const int SkillsPerChoice = 9;
    const int LevelUpEffect = 3000012;

    /// <summary>By the type of the worn weapon, the skill that it has by itself and that is never offered.</summary>
    static readonly Dictionary<int, int> weaponSkills = new()
    {
        [101] = 1000036,
        [102] = 1000033,
        [103] = 1000032,
        [104] = 1000031,
    };

    /// <summary>The skills that can still be offered in this run.</summary>
    readonly List<Skill_slotin> mSkillList = [];
    readonly List<(string Name, long Value)> mLevelUps = [];
    int learnedCount;
    int extraLearnedCount;

    public SuperSkillBase? mSuperSkill { get; private set; }

    /// <summary>Skills that were chosen, without the extra ones at the start of a run.</summary>
    public int GetLearnSkillCount() => learnedCount;

    public void LearnSkill(int skillid)
    {
        if (
            GameLogic.BattleData.GetMode() == GameMode.eLevel
            && extraLearnedCount < m_EntityData.attribute.ExtraSkill.Value
        )
        {
            LearnExtraSkill(skillid);
            return;
        }
        learnedCount++;
        OnLearnSkill(skillid);
    }

    public void LearnExtraSkill(int skillid)
    {
        extraLearnedCount++;
        OnLearnSkill(skillid);
    }

    /// <summary>Nine different skills for a choice; fewer once the pool runs dry.</summary>
    public List<int> GetSkill9()
    {
        DropKnownSkills();
        return DrawSkills([.. mSkillList]).ConvertAll(row => row.SkillID);
    }

    /// <summary>The same for the first choice of a run, which has a pool of its own.</summary>
    public List<int> GetFirstSkill9()
    {
        var tables = LocalModelManager.Instance;
        var rows = tables.Skill_slotfirst.GetAllBeans().Select(first => tables.Skill_slotin.GetBeanById(first.SkillID));
        var drawn = DrawSkills([.. rows.OfType<Skill_slotin>()]);
        if (drawn.Count != SkillsPerChoice)
            SdkManager.Bugly_Report("EntityHero_Skill", "GetFirstSkill9 count = " + drawn.Count);
        return drawn.ConvertAll(row => row.SkillID);
    }

    /// <summary>Any skill of the pool; 0 when it is empty.</summary>
    public int GetRandomSkill()
    {
        DropKnownSkills();
        return mSkillList.Count > 0 ? mSkillList[GameLogic.Random(0, mSkillList.Count)].SkillID : 0;
    }

    /// <summary>From now on every level-up grants this attribute.</summary>
    public void ExcuteLevelUpAttributes(string name, long value) => mLevelUps.Add((name, value));

    /// <summary>Shows that a level was gained.</summary>
    public void LevelUp()
    {
        GameNode.CameraShake(CameraShakeType.Crit);
        PlayEffect(LevelUpEffect);
    }

    /// <summary>Puts the class "SuperSkill" + id on the double tap.</summary>
    public void InitSuperSkill(int skillid)
    {
        ScrollCircle.OnDoubleClick = OnDoubleClick;
        RemoveOldSuperSkill();
        if (LocalModelManager.Instance.Skill_super.GetBeanById(skillid) != null)
            mSuperSkill = Names.Make<SuperSkillBase>("SuperSkill" + skillid);
        if (mSuperSkill == null)
            Log.Once($"There is no super skill {skillid}.");
        mSuperSkill?.Init(this);
    }

    public void RemoveOldSuperSkill()
    {
        mSuperSkill?.DeInit();
        mSuperSkill = null;
    }

    public void DeInitSuperSkill()
    {
        ScrollCircle.OnDoubleClick = null;
        RemoveOldSuperSkill();
    }

    public void OnDoubleClick()
    {
        if (mSuperSkill is { CanUseSkill: true } && !GetIsDead())
            mSuperSkill.UseSkill();
    }

    /// <summary>What the hero has from elsewhere, such as the demon, would do nothing a second time.</summary>
    void DropKnownSkills() => mSkillList.RemoveAll(row => GetSkillList().Contains(row.SkillID));

    /// <summary>Takes up to nine rows out of a pool, each by its weight.</summary>
    static List<Skill_slotin> DrawSkills(List<Skill_slotin> pool)
    {
        List<Skill_slotin> drawn = [];
        int totalWeight = pool.Sum(row => row.Weight);
        while (drawn.Count < SkillsPerChoice && totalWeight > 0)
        {
            int roll = GameLogic.Random(0, totalWeight);
            int index = 0;
            while (roll >= pool[index].Weight)
                roll -= pool[index++].Weight;
            drawn.Add(pool[index]);
            totalWeight -= pool[index].Weight;
            pool.RemoveAt(index);
        }
        return drawn;
    }

    void InitSkillList(List<int> equipSkills)
    {
        var tables = LocalModelManager.Instance;
        int weaponType = tables.Equip_equip.GetBeanById(LocalSave.Instance.Equip_GetWeapon1())?.Type ?? 0;
        int weaponSkill = weaponSkills.GetValueOrDefault(weaponType);
        foreach (var row in tables.Skill_slotin.GetAllBeans())
        {
            bool owned = row.SkillID == weaponSkill || equipSkills.Contains(row.SkillID);
            if (!owned && row.Weight > 0 && row.UnlockStage <= BattleModuleData.Level_CurrentStage)
                mSkillList.Add(row);
        }
    }

    void OnLearnSkill(int skillid)
    {
        MatchDefenceTimeSocketCtrl.Instance?.Send(MatchMessageType.eLearnSkill, skillid);
        AddSkillInternal(skillid);
        int index = mSkillList.FindIndex(row => row.SkillID == skillid);
        if (index >= 0)
            mSkillList.RemoveAt(index);
    }

    void OnLevelUpEvent(int level)
    {
        foreach (var (name, value) in mLevelUps)
            m_EntityData.ExcuteAttributes(name, value);
    }
}
