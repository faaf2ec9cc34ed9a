namespace Kilnheart;

/// <summary>Fires one bullet after the other, each at the next of its angles.</summary>
/// <param name="interval">Seconds from one bullet to the next.</param>
/// <param name="radius">How far out along its own direction each bullet starts.</param>
public abstract class SweepWeapon(float[] angles, float interval, float radius = 0) : WeaponBase
{
    protected override void OnAttack() =>
        QueueBurst(angles.Length, interval, shot => FireOutward(angles[shot], radius));
}

/// <summary>Old-school radish: four shots in turn, all around.</summary>
public sealed class Weapon1006() : SweepWeapon(Angles.Steps(4, step: -90), interval: .04f);

/// <summary>Praying mantis: eight shots in turn, all around.</summary>
public sealed class Weapon1012() : SweepWeapon(Angles.Steps(8, step: -45), interval: .037f);

/// <summary>Unused so far: eight shots in turn, all around.</summary>
public sealed class Weapon5063() : SweepWeapon(Angles.Steps(8, step: -45), interval: .037f);

/// <summary>The Cauldron: eight shots in turn, all around.</summary>
public sealed class Weapon5078() : SweepWeapon(Angles.Steps(8, step: -45), interval: .037f);

/// <summary>Comedy and Tragedy: eight shots in turn, all around.</summary>
public sealed class Weapon5079() : SweepWeapon(Angles.Steps(8, step: -45), interval: .037f, radius: 1);

/// <summary>The Dragon's Mother: eight shots that swing to and fro.</summary>
public sealed class Weapon5040() : SweepWeapon([-45, 0, 45, 90, 45, 0, -45, -90], interval: .1f);

/// <summary>Comedy and Tragedy: three shots in a quick sweep.</summary>
public sealed class Weapon5080() : SweepWeapon([-45, 0, 45], interval: Clock.FrameLength);

/// <summary>Comedy and Tragedy: four shots in a quick sweep.</summary>
public sealed class Weapon5081() : SweepWeapon([-60, -20, 20, 60], interval: Clock.FrameLength);

/// <summary>Grinning cat: three very quick cuts around the body.</summary>
public sealed class Weapon1054 : WeaponBase
{
    protected override void OnAttack()
    {
        QueueShot(Cut, -30);
        QueueWait(.05f);
        QueueShot(Cut, -180);
        QueueWait(.03f);
        QueueShot(Cut, 20);
    }

    void Cut(int angle) => FireOutward(angle, radius: 1);
}

/// <summary>The Maestro: a quick sweep, from the left or from the right.</summary>
public sealed class Weapon5112 : WeaponBase
{
    static readonly float[] angles = Angles.Fan(7, degrees: 150);

    protected override void OnAttack()
    {
        int side = MathQel.RandomSymbol();
        QueueBurst(angles.Length, interval: .07f, shot => FireOutward(angles[shot] * side, radius: 1));
    }
}

/// <summary>Four arms that turn a full circle.</summary>
public sealed class Weapon1030 : WeaponBase
{
    const int DegreesPerStep = 10;

    protected override void OnAttack() => QueueBurst(36, interval: .01f, step => FireRing(4, step * DegreesPerStep));
}
