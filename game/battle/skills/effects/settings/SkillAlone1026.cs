namespace Kilnheart;

/// <summary>The actor takes up a flying sword, for good.</summary>
public sealed class SkillAlone1026 : SkillAloneBase
{
    protected override void OnInstall() => m_Entity.ChangeWeapon(8003);
}
