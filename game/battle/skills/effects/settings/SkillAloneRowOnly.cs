namespace Kilnheart;

/// <summary>An effect that is nothing but the attributes and the visual of its row.</summary>
public abstract class SkillAloneRowOnly : SkillAloneBase;

/// <summary>A pat on the back: attack.</summary>
public sealed class SkillAlone1017 : SkillAloneRowOnly;

/// <summary>Second helping: health.</summary>
public sealed class SkillAlone1018 : SkillAloneRowOnly;

/// <summary>New laces: speed.</summary>
public sealed class SkillAlone1019 : SkillAloneRowOnly;

/// <summary>Don't look: attack, and a glow.</summary>
public sealed class SkillAlone1049 : SkillAloneRowOnly;

/// <summary>Pillow: less harm.</summary>
public sealed class SkillAlone1068 : SkillAloneRowOnly;

/// <summary>Nimble fingers: attack speed.</summary>
public sealed class SkillAlone3004 : SkillAloneRowOnly;

/// <summary>Lucky penny: luck.</summary>
public sealed class SkillAlone3005 : SkillAloneRowOnly;
