namespace Kilnheart;

/// <summary>Belly flop: hits splash onto those behind.</summary>
public sealed class SkillAlone1041 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_ButtetSputter(change);
}
