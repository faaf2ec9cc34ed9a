namespace Kilnheart;

public partial class EntityBase
{
    const float ThunderChainRange = 6;
    const int ThunderChainSound = 5000010;

    /// <summary>Learned skills and those of its row: each at most once.</summary>
    readonly OrderedDictionary<int, SkillBase> skillsList = [];
    readonly OrderedDictionary<int, SkillBase> skillsAutoList = [];

    /// <summary>Skills that stack.</summary>
    readonly List<SkillBase> skillsOverlyingList = [];
    readonly List<SkillBase> skillsAttributeList = [];
    readonly List<int> skillidList = [];

    /// <summary>The debuffs that its hits inflict.</summary>
    public List<int> DebuffList { get; } = [];

    /// <summary>The learned skills, in the order of learning.</summary>
    public List<int> GetSkillList() => skillidList;

    /// <summary>Learns a skill. The hero's is written down, so that a resumed run has it too.</summary>
    public void AddSkill(int skillId, params object[] args)
    {
        AddSkillInternal(skillId, args);
        if (IsSelf)
            LocalSave.Instance.BattleIn_UpdateSkill(skillId);
    }

    public void AddSkillInternal(int skillId, params object[] args)
    {
        if (AddSkillOnce(skillsList, skillId, args))
            skillidList.Add(skillId);
    }

    /// <summary>Learns a skill of a resumed run, without writing it down again.</summary>
    public void BattleInInitSkill(int skillId) => AddSkillInternal(skillId);

    public void AddSkillAuto(int skillId, params object[] args) => AddSkillOnce(skillsAutoList, skillId, args);

    /// <summary>Answers the skill, so that whoever lends it can take it back with <see cref="RemoveSkillAttribute"/>.</summary>
    public SkillBase? AddSkillAttribute(int skillId, params object[] args) =>
        StackSkill(skillsAttributeList, skillId, args);

    public void RemoveSkillAttribute(SkillBase? skill)
    {
        if (skill != null && skillsAttributeList.Remove(skill))
            skill.Uninstall();
    }

    public void AddSkillOverLying(int skillId, params object[] args) => StackSkill(skillsOverlyingList, skillId, args);

    public void AddSkillBaby(int skillId, params object[] args) => AddSkillOverLying(skillId, args);

    /// <summary>For testers: stacks, and is listed as learned.</summary>
    public void AddSkillTest(int skillId)
    {
        if (StackSkill(skillsOverlyingList, skillId, []) != null)
            skillidList.Add(skillId);
    }

    /// <summary>Only learned skills can be removed one by one.</summary>
    public void RemoveSkill(int skillId)
    {
        if (!skillsList.Remove(skillId, out var skill))
            return;
        skill.Uninstall();
        skillidList.Remove(skillId);
    }

    public void UnInstallAllSkills()
    {
        SkillBase[] all =
        [
            .. skillsList.Values,
            .. skillsAutoList.Values,
            .. skillsOverlyingList,
            .. skillsAttributeList,
        ];
        skillsList.Clear();
        skillsAutoList.Clear();
        skillsOverlyingList.Clear();
        skillsAttributeList.Clear();
        skillidList.Clear();
        foreach (var skill in all)
            skill.Uninstall();
    }

    public void AddDebuff(int id) => DebuffList.Add(id);

    public void RemoveDebuff(int id) => DebuffList.Remove(id);

    public List<int> GetDebuffList() => DebuffList;

    /// <summary>Applies a good, and writes it down for a resumed run.</summary>
    public void GetGoods(int goodid)
    {
        GetGoodsInternal(goodid);
        LocalSave.Instance.BattleIn_UpdateGood(goodid);
    }

    public void BattleInGetGoods(int goodid) => GetGoodsInternal(goodid);

    public void GetGoodsInternal(int goodid) =>
        LocalModelManager.Instance.Goods_food.GetBeanById(goodid)?.GetGoods(this);

    public void AddThunder2Round(EntityBase target, int debuffid, float ratio) =>
        AddThunder2Round(target, debuffid, ThunderChainRange, ratio);

    /// <summary>Lightning jumps from the target to all monsters around it, and gives them a debuff.</summary>
    public void AddThunder2Round(EntityBase target, int debuffid, float range, float ratio)
    {
        var struck = GameLogic.Entities.GetRoundEntities(target, range, haveself: false);
        if (struck.Count == 0)
            return;
        float[] args = [ratio];
        foreach (var other in struck)
        {
            GameLogic.SendBuff(other, this, debuffid, args);
            GameLogic.EffectGet("Effect/Attributes/ThunderLine")?.Get<ThunderLineCtrl>()?.UpdateEntity(target, other);
        }
        GameLogic.Sound?.PlayBattleSpecial(ThunderChainSound, target.position);
    }

    void AddInitSkills()
    {
        foreach (int skillId in m_Data.Skills)
            AddSkillAuto(skillId);
    }

    bool AddSkillOnce(OrderedDictionary<int, SkillBase> skills, int skillId, object[] args) =>
        !skills.ContainsKey(skillId) && InstallSkill(skillId, args) is { } skill && skills.TryAdd(skillId, skill);

    SkillBase? StackSkill(List<SkillBase> skills, int skillId, object[] args)
    {
        var skill = InstallSkill(skillId, args);
        if (skill != null)
            skills.Add(skill);
        return skill;
    }

    SkillBase? InstallSkill(int skillId, object[] args)
    {
        if (LocalModelManager.Instance.Skill_skill.GetBeanById(skillId) is not { } row)
        {
            Log.Once($"Skill_skill has no row {skillId}.");
            return null;
        }
        var skill = new SkillBase();
        skill.Install(this, row, args);
        return skill;
    }
}
