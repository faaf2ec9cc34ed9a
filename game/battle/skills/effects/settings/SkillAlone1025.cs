namespace Kilnheart;

/// <summary>The actor takes up knives, for good.</summary>
public sealed class SkillAlone1025 : SkillAloneBase
{
    protected override void OnInstall() => m_Entity.ChangeWeapon(8002);
}
