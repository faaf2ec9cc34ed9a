namespace Kilnheart;

/// <summary>The actor's bullets look like an element. What they do to their victims is the skill's Debuffs.</summary>
public abstract class SkillAloneElementBase(EElementType element) : SkillAloneBase
{
    protected override void OnInstall() => Data.AddElement(element);

    protected override void OnUninstall() => Data.RemoveElement(element);
}

public sealed class SkillAlone9001() : SkillAloneElementBase(EElementType.eFire);

public sealed class SkillAlone9002() : SkillAloneElementBase(EElementType.eThunder);

public sealed class SkillAlone9003() : SkillAloneElementBase(EElementType.eIce);

public sealed class SkillAlone9004() : SkillAloneElementBase(EElementType.ePoison);
