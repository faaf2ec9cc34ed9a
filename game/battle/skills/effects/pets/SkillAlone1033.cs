namespace Kilnheart;

/// <summary>An ally that stays where the monster died.</summary>
public sealed class SkillAlone1033 : SkillAlonePartBase;
