namespace Kilnheart;

/// <summary>
/// Opponents' bullets slow down after a hit. The row's Args: change of the factor on their speed, seconds.
/// </summary>
public sealed class SkillAlone1059 : SkillAloneCounterBase
{
    protected override void Count(int change) =>
        Data.Modify_BulletSpeedHitted(change, change * EffectArg(0), change * EffectArg(1));
}
