namespace Kilnheart;

/// <summary>Wind-up racer: an ally that sets out from where the monster died.</summary>
public sealed class SkillAlone1035 : SkillAlonePartBase;
