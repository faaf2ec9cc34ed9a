namespace Kilnheart;

/// <summary>The actor gets a buff again and again. Args: interval, the buff.</summary>
public sealed class SkillAlone1082 : SkillAloneBase
{
    protected override void OnInstall()
    {
        ExpectArgs(2);
        float time = IntervalArg(0);
        int buffid = IntArg(1);
        Every(time, () => GameLogic.SendBuff(m_Entity, null, buffid));
    }
}
