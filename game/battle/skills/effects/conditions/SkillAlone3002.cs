namespace Kilnheart;

/// <summary>Quicker attacks while health is low. Args: up to which share, ten-thousandths of speed.</summary>
public sealed class SkillAlone3002 : SkillAloneConditionBase
{
    float percent;

    protected override void OnInstall()
    {
        percent = FloatArg(0);
        Bonus = new() { goodType = "AttackSpeed%", value = LongArg(1) };
        m_Entity.OnChangeHPAction += OnChangeHP;
    }

    protected override void OnUninstall()
    {
        m_Entity.OnChangeHPAction -= OnChangeHP;
        base.OnUninstall();
    }

    void OnChangeHP(long health, long maximum, float share, long change) => Hold(share <= percent);
}
