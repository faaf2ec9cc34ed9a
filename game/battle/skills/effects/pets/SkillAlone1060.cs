namespace Kilnheart;

/// <summary>Twins: every pet gets a twin, for good.</summary>
public sealed class SkillAlone1060 : SkillAloneBase
{
    protected override void OnInstall() => m_Entity.BabiesClone();
}
