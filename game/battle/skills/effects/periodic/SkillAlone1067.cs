namespace Kilnheart;

/// <summary>Yawn: monsters have a debuff for as long as they are near. Args: range, the debuff.</summary>
public sealed class SkillAlone1067 : SkillAloneBase
{
    protected override void OnInstall()
    {
        float range = FloatArg(0);
        int debuffid = IntArg(1);
        EveryFrame(_ => SkillObjects.BuffAround(m_Entity, range, m_Entity, debuffid));
    }
}
