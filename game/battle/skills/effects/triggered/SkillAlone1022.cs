namespace Kilnheart;

/// <summary>Spores where a monster dies.</summary>
public sealed class SkillAlone1022 : SkillAlone1003
{
    protected override int ArgCount => 1;
}
