namespace Kilnheart;

/// <summary>A bonus while health is low. Args: below which percent, the attribute.</summary>
public sealed class SkillAlone1081 : SkillAloneConditionBase
{
    float hppercent;

    protected override void OnInstall()
    {
        ExpectArgs(2);
        hppercent = FloatArg(0) / 100;
        Bonus = AttributeArg(1);
        m_Entity.OnChangeHPAction += OnChangeHP;
    }

    protected override void OnUninstall()
    {
        m_Entity.OnChangeHPAction -= OnChangeHP;
        base.OnUninstall();
    }

    void OnChangeHP(long health, long maximum, float share, long change) => Hold(share < hppercent);
}
