/*
 * Passes each counter change on to the data's BabyResistBullet setting.
 */
namespace Kilnheart;

/// <summary>Pets stop bullets.</summary>
public sealed class SkillAlone1062 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_BabyResistBullet(change);
}
