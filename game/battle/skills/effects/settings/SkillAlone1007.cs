namespace Kilnheart;

/// <summary>Stilts: the actor crosses stones.</summary>
public sealed class SkillAlone1007 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_FlyStone(change);
}
