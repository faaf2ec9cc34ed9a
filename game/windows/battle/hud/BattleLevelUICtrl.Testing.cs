namespace Kilnheart;

// For testers. Nothing in play leads here.
public partial class BattleLevelUICtrl
{
    const int FirstLevelUpSkill = 1000001;

    public int TestSkillId = FirstLevelUpSkill;

    /// <summary>The skills that are learnt or listed all at once.</summary>
    public int startSkillId = FirstLevelUpSkill;
    public int TestSkillCount = 45;

    IEnumerable<int> TestSkills =>
        Enumerable
            .Range(startSkillId, TestSkillCount)
            .Where(static id => LocalModelManager.Instance.Skill_skill.GetBeanById(id) != null);

    public static void MaxHp() => GameLogic.Self?.TestMaxHp();

    public void TestAddSkill()
    {
        GameLogic.Self?.LearnSkill(TestSkillId);
        LocalSave.Instance.BattleIn_UpdateLearnSkill(TestSkillId);
        Facade.Instance.SendNotification(NotifyConst.BATTLE_CHOOSESKILL_SKILL_CHOOSE, TestSkillId);
        Debugger.Log(Describe(TestSkillId));
    }

    public void AddAllSkill()
    {
        foreach (int skill in TestSkills)
        {
            TestSkillId = skill;
            TestAddSkill();
        }
    }

    public void ShowAllSkill() => Debugger.Log(string.Join(", ", TestSkills.Select(Describe)));

    static string Describe(int skill) => $"{skill} {Texts.GetSkillName(skill)}";
}
