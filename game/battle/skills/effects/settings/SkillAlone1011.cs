namespace Kilnheart;

/// <summary>A sip: each hit heals. The row's Args: ten-thousandths of base health.</summary>
public sealed class SkillAlone1011 : SkillAloneCounterBase
{
    protected override void Count(int change) =>
        Data.attribute.HitVampirePercent.UpdateValuePercent(change * (long)EffectArg(0));
}
