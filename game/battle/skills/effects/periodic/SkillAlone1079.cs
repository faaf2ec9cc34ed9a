namespace Kilnheart;

/// <summary>Monday: every second a debuff for every monster of the room. Args: the debuff.</summary>
public sealed class SkillAlone1079 : SkillAloneBase
{
    protected override void OnInstall()
    {
        int debuffid = IntArg(0);
        Every(1, () => SkillObjects.BuffAround(m_Entity, float.MaxValue, m_Entity, debuffid));
    }
}
