namespace Kilnheart;

/// <summary>Appetite: each kill heals. The row's Args: ten-thousandths of base health.</summary>
public sealed class SkillAlone1010 : SkillAloneCounterBase
{
    protected override void Count(int change) =>
        Data.attribute.KillVampirePercent.UpdateValuePercent(change * (long)EffectArg(0));
}
