namespace Kilnheart;

/// <summary>Hugs: bullets are larger and stronger near the actor.</summary>
public sealed class SkillAlone1058 : SkillAloneCounterBase
{
    protected override void Count(int change) => Data.Modify_BulletScale(change);
}
