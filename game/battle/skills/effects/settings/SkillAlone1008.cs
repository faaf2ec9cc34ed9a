namespace Kilnheart;

/// <summary>Rubber boots: the actor crosses water.</summary>
public sealed class SkillAlone1008 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_FlyWater(change);
}
