namespace Kilnheart;

/// <summary>Guest of honour: shields that come back in each boss room.</summary>
public sealed class SkillAlone1051 : SkillAloneShieldCountBase
{
    protected override void OnInstall()
    {
        base.OnInstall();
        m_Entity.OnInBossRoom += ResetShieldCount;
    }

    protected override void OnUninstall()
    {
        base.OnUninstall();
        m_Entity.OnInBossRoom -= ResetShieldCount;
    }
}
