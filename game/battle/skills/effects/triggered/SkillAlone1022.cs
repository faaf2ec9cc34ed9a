namespace Kilnheart;

/// <summary>Puffball: spores where a monster dies.</summary>
public sealed class SkillAlone1022 : SkillAlone1003
{
    protected override int ArgCount => 1;
}
