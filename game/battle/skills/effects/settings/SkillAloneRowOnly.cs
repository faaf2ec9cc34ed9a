namespace Kilnheart;

/// <summary>An effect that is nothing but the attributes and the visual of its row.</summary>
public abstract class SkillAloneRowOnly : SkillAloneBase;

public sealed class SkillAlone1017 : SkillAloneRowOnly;

public sealed class SkillAlone1018 : SkillAloneRowOnly;

public sealed class SkillAlone1019 : SkillAloneRowOnly;

public sealed class SkillAlone1049 : SkillAloneRowOnly;

public sealed class SkillAlone1068 : SkillAloneRowOnly;

public sealed class SkillAlone3004 : SkillAloneRowOnly;

public sealed class SkillAlone3005 : SkillAloneRowOnly;
