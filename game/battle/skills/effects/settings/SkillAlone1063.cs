namespace Kilnheart;

/// <summary>Thick skull: bullets from the front hurt less.</summary>
public sealed class SkillAlone1063 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_FrontShield(change);
}
