namespace Kilnheart;

/// <summary>Attack grows as health falls. The row's Args: how much at no health.</summary>
public sealed class SkillAlone1006 : SkillAloneBase
{
    protected override void OnInstall() => Data.Modify_HP2Attack(EffectArg(0));

    protected override void OnUninstall() => Data.Modify_HP2Attack(-EffectArg(0));
}
