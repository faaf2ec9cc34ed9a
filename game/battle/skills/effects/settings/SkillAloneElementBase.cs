namespace Kilnheart;

/// <summary>The actor's bullets look like an element. What they do to their victims is the skill's Debuffs.</summary>
public abstract class SkillAloneElementBase(EElementType element) : SkillAloneBase
{
    protected override void OnInstall() => Data.AddElement(element);

    protected override void OnUninstall() => Data.RemoveElement(element);
}

/// <summary>Chilli: fire.</summary>
public sealed class SkillAlone9001() : SkillAloneElementBase(EElementType.eFire);

/// <summary>Woolly socks: lightning.</summary>
public sealed class SkillAlone9002() : SkillAloneElementBase(EElementType.eThunder);

/// <summary>Ice cubes: ice.</summary>
public sealed class SkillAlone9003() : SkillAloneElementBase(EElementType.eIce);

/// <summary>Old cheese: poison.</summary>
public sealed class SkillAlone9004() : SkillAloneElementBase(EElementType.ePoison);
