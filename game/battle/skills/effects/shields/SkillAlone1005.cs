namespace Kilnheart;

/// <summary>Shields that never come back.</summary>
public sealed class SkillAlone1005 : SkillAloneShieldCountBase;
