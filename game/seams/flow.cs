namespace Kilnheart;

// TODO: these belong to another owner, who deletes them here.

public sealed partial class EntityHero
{
    public void ShowRoleSkillEffect() { }

    public void ShowHpSkillEffect(long add) { }

    public void ShowMonestSkill() { }

    public void ShowLightSkillEffect() { }

    public void ShowIceSkillEffect() { }

    public void ShowFightSkillEffect() { }
}
