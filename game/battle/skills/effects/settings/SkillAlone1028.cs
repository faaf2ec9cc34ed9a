namespace Kilnheart;

/// <summary>Splinters: each hit sends two shots to the sides. Args: their share of the damage.</summary>
public sealed class SkillAlone1028 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_HitCreate2(change, FloatArg(0));
}
