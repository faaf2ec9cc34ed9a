namespace Kilnheart;

/// <summary>Warranty: a shield that is whole again after each angel and wishing pool.</summary>
public sealed class SkillAlone1050 : SkillAloneShieldValueBase
{
    protected override void OnInstall()
    {
        base.OnInstall();
        m_Entity.OnMissAngel += ResetShieldHitValue;
    }

    protected override void OnUninstall()
    {
        base.OnUninstall();
        m_Entity.OnMissAngel -= ResetShieldHitValue;
    }
}
