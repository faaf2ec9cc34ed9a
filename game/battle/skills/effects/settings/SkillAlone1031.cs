namespace Kilnheart;

/// <summary>Honey air: opponents' bullets slow down near the hero. Args: factor on their speed, range.</summary>
public sealed class SkillAlone1031 : SkillAloneBase
{
    protected override void OnInstall() => Data.Modify_BulletSpeedRatio(FloatArg(0), FloatArg(1));

    protected override void OnUninstall() => Data.Modify_BulletSpeedRatio(1, 0);
}
