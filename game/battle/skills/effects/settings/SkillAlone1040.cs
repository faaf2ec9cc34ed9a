namespace Kilnheart;

/// <summary>Washing line: a line joins each bullet to the one before.</summary>
public sealed class SkillAlone1040 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_BulletLineCount(change);
}
