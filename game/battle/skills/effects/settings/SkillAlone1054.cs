namespace Kilnheart;

/// <summary>Encore: wheels turn once more.</summary>
public sealed class SkillAlone1054 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_TurnTableCount(change);
}
