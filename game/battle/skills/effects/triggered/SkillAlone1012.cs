namespace Kilnheart;

/// <summary>Lighthouse: a whirling beam where a monster dies.</summary>
public sealed class SkillAlone1012 : SkillAlone1003
{
    protected override int ArgCount => 3;
}
