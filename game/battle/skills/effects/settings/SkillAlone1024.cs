namespace Kilnheart;

/// <summary>The actor takes up a blade that returns, for good.</summary>
public sealed class SkillAlone1024 : SkillAloneBase
{
    protected override void OnInstall() => m_Entity.ChangeWeapon(8001);
}
