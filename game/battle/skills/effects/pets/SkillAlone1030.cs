namespace Kilnheart;

/// <summary>Treats: attributes for every pet. Args: their texts.</summary>
public sealed class SkillAlone1030 : SkillAloneBase
{
    protected override void OnInstall() => Array.ForEach(m_SkillData.Args, Data.AddBabyAttribute);

    protected override void OnUninstall() => Array.ForEach(m_SkillData.Args, Data.RemoveBabyAttribute);
}
