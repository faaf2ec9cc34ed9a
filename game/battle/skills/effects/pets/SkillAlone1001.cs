namespace Kilnheart;

/// <summary>Every pet learns a skill, for good. Args: the skill.</summary>
public sealed class SkillAlone1001 : SkillAloneBase
{
    protected override void OnInstall()
    {
        if (int.TryParse(m_SkillData.Args.FirstOrDefault(), out int skillid) && skillid > 0)
            Data.AddBabyLearnSkillId(skillid);
    }
}
