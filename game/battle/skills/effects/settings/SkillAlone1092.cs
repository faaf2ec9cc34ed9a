namespace Kilnheart;

/// <summary>
/// Long arm: more damage from afar. Args: unused, bonus, distance of the full bonus, distance of none.
/// </summary>
public sealed class SkillAlone1092 : SkillAloneBase
{
    protected override void OnInstall() =>
        GameLogic.SetDamageFixed(far: IntArg(2), near: IntArg(3), bonus: FloatArg(1));

    protected override void OnUninstall() => GameLogic.SetDamageFixed(0, 0, 0);
}
