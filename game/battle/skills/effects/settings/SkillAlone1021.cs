namespace Kilnheart;

/// <summary>
/// Needle's eye and Straight through: bullets pierce. Args: the share of damage that they keep; an install argument
/// overrules it.
/// </summary>
public sealed class SkillAlone1021 : SkillAloneBase
{
    float ratio = 1;

    protected override void OnInstall(object[] args)
    {
        if (args is [float given])
            Pierce(given);
        else
            OnInstall();
    }

    protected override void OnInstall() => Pierce(m_SkillData.Args.Length == 1 ? FloatArg(0) : 1);

    protected override void OnUninstall() => Data.Modify_ThroughEnemy(-1, -ratio);

    void Pierce(float kept)
    {
        ratio = kept;
        Data.Modify_ThroughEnemy(1, ratio);
    }
}
