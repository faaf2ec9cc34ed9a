namespace Kilnheart;

/// <summary>Fires a burst at random angles, and keeps its owner turned to the target until that burst is over.</summary>
public abstract class TurningWeapon(int shots, float shortestWait = 0, float longestWait = .1f) : WeaponBase
{
    const float HalfAngle = 45;

    bool turning;

    protected override void OnInstall() => turning = true;

    protected override void OnUpdate()
    {
        if (turning)
            TurnToTarget();
    }

    protected override void OnAttack()
    {
        for (int i = 0; i < shots; i++)
        {
            QueueShot(FireShot, i);
            QueueWait(GameLogic.Random(shortestWait, longestWait));
        }
    }

    void FireShot(int shot)
    {
        CreateBulletOverride(Angles.Within(HalfAngle));
        if (shot == shots - 1)
            turning = false;
    }
}

/// <summary>Poison frog: five stray shots while it turns to its target.</summary>
public sealed class Weapon1090() : TurningWeapon(shots: 5);

/// <summary>Polite cricket: eight stray shots while it turns to its target.</summary>
public sealed class Weapon1089() : TurningWeapon(shots: 8);

/// <summary>The Moon Hare: eight stray shots while it turns to its target.</summary>
public sealed class Weapon5127() : TurningWeapon(shots: 8);

/// <summary>Yokozuna: thirty stray shots while it turns to its target.</summary>
public sealed class Weapon5011() : TurningWeapon(shots: 30);

/// <summary>The Smith: seven stray shots while it turns to its target.</summary>
public sealed class Weapon5044() : TurningWeapon(shots: 7, shortestWait: .2f, longestWait: .2f);
