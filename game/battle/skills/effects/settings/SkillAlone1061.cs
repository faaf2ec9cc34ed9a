namespace Kilnheart;

/// <summary>Regular: after a boss a demon comes instead of the angel.</summary>
public sealed class SkillAlone1061 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_OnlyDemon(change);
}
