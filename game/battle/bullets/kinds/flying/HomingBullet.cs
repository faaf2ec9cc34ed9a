namespace Kilnheart;

/// <summary>Flies straight, may hang in the air, and then steers toward its shooter's target.</summary>
/// <param name="straightSeconds">The age until which it flies straight.</param>
/// <param name="hangsUntil">The age until which it then stands still.</param>
/// <param name="mostDegrees">How far it turns in all.</param>
public abstract class HomingBullet(
    float straightSeconds,
    float hangsUntil = 0,
    float mostDegrees = float.PositiveInfinity
) : BulletBase
{
    const float DegreesPerFrame = 2;

    float turned;

    protected virtual EntityBase? Quarry => m_Entity.Exists() ? m_Entity.m_HatredTarget : null;

    protected override void OnInit() => turned = 0;

    protected override void OnUpdate()
    {
        if (Age >= straightSeconds)
        {
            if (Age < hangsUntil)
                return;
            if (turned < mostDegrees && Quarry is { } quarry && quarry.IsAlive())
                turned += SteerToward(quarry.position, DegreesPerFrame * FramesPassed);
        }
        FlyStretched(FrameDistance);
    }
}

/// <summary>Drifting jellyfish: hangs in the air for a second, then comes.</summary>
public class Bullet1032() : HomingBullet(straightSeconds: .3f, hangsUntil: 1.3f, mostDegrees: 80);

/// <summary>Well-read book: hangs in the air for a second, then comes.</summary>
public sealed class Bullet1036 : Bullet1032;

/// <summary>The Hat: hangs in the air for a second, then comes.</summary>
public sealed class Bullet5035 : Bullet1032;

/// <summary>The raindrop: arrows that steer toward their target.</summary>
public sealed class Bullet1010806() : HomingBullet(straightSeconds: .1f, mostDegrees: 80);

/// <summary>Never gives up, and ends on the one whom it was aimed at.</summary>
public sealed class Bullet1010815() : HomingBullet(straightSeconds: .1f)
{
    protected override void TriggerExtra(EntityBase entity)
    {
        base.TriggerExtra(entity);
        if (entity == Target)
            DeInit();
    }
}

/// <summary>Picks the nearest enemy once; only a bounce gives it another.</summary>
public sealed class Bullet1010701() : HomingBullet(straightSeconds: .6f)
{
    EntityBase? mTarget;
    bool bFind;

    protected override EntityBase? Quarry
    {
        get
        {
            if (!bFind)
                OnArrowEject(GameLogic.Entities.GetNearEntity(this, sameteam: false));
            return mTarget;
        }
    }

    protected override void OnInit()
    {
        base.OnInit();
        bFind = false;
    }

    protected override void OnArrowEject(EntityBase? next)
    {
        mTarget = next;
        bFind = true;
    }
}
