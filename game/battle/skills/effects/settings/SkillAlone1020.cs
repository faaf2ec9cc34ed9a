namespace Kilnheart;

/// <summary>The actor takes up a bow, for good.</summary>
public sealed class SkillAlone1020 : SkillAloneBase
{
    protected override void OnInstall() => m_Entity.ChangeWeapon(8004);
}
