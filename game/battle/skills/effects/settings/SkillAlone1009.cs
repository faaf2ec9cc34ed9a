namespace Kilnheart;

/// <summary>Never mind the wall: the actor's bullets pass walls.</summary>
public sealed class SkillAlone1009 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_BulletThroughCount(change);
}
