namespace Kilnheart;

/// <summary>Don't look: hides the actor's health bar.</summary>
public sealed class SkillAlone2001 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_MissHP(change > 0);
}
