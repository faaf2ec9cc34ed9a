namespace Kilnheart;

/// <summary>Close shave: a buff after each dodge. Args: the buff.</summary>
public sealed class SkillAlone1002 : SkillAloneBase
{
    int buffid;

    protected override void OnInstall()
    {
        buffid = IntArg(0);
        m_Entity.OnMiss += OnMiss;
    }

    protected override void OnUninstall() => m_Entity.OnMiss -= OnMiss;

    void OnMiss() => GameLogic.SendBuff(m_Entity, m_Entity, buffid);
}
