namespace Kilnheart;

/// <summary>
/// Nose to nose: more damage from close by. Args: unused, bonus, distance of no bonus, distance of the full one.
/// </summary>
public sealed class SkillAlone1093 : SkillAloneBase
{
    protected override void OnInstall() =>
        GameLogic.SetMeleeDamageFixed(far: IntArg(2), near: IntArg(3), bonus: FloatArg(1));

    protected override void OnUninstall() => GameLogic.SetMeleeDamageFixed(0, 0, 0);
}
