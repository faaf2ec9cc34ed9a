namespace Kilnheart;

/// <summary>Three favours: shields that never come back.</summary>
public sealed class SkillAlone1005 : SkillAloneShieldCountBase;
