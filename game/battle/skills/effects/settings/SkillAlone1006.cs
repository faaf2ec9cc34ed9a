namespace Kilnheart;

/// <summary>Bad mood: attack grows as health falls. The row's Args: how much at no health.</summary>
public sealed class SkillAlone1006 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_HP2Attack(change * EffectArg(0));
}
