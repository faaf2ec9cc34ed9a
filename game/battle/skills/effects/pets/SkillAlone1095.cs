namespace Kilnheart;

/// <summary>
/// If there is a pet at the install: strikes on the target of the actor's weapon. Args: the bullet, interval.
/// </summary>
public class SkillAlone1095 : SkillAloneBase
{
    const float Heading = 1;

    int bulletId;

    protected override void OnInstall()
    {
        bulletId = IntArg(0);
        if (GameLogic.Entities.GetBaby())
            Every(IntervalArg(1), Strike);
    }

    void Strike()
    {
        if (m_Entity.m_Weapon?.GetTarget() is { } target && target.IsAlive())
            Shoot(bulletId, target.position with { Y = 0 }, Heading);
    }
}

// The same under other ids.
/// <summary>Pets' lightning.</summary>
public sealed class SkillAlone1096 : SkillAlone1095;

/// <summary>Pets' ice.</summary>
public sealed class SkillAlone1097 : SkillAlone1095;

/// <summary>A pet strikes all around its target.</summary>
public sealed class SkillAlone1098 : SkillAlone1095;

/// <summary>A pet silences its target.</summary>
public sealed class SkillAlone1101 : SkillAlone1095;
