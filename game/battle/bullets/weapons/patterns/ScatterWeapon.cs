namespace Kilnheart;

/// <summary>A burst whose shots stray to the left, to the right, and then ever wider to either side.</summary>
public abstract class ScatterWeapon(int shots, float interval) : WeaponBase
{
    static readonly (float From, float To)[] ranges = [(-30, 0), (0, 30), (-15, 15), (-20, 20), (-30, 30)];

    protected override void OnAttack() =>
        QueueBurst(shots, interval, shot => CreateBulletOverride(GameLogic.Random(ranges[shot].From, ranges[shot].To)));
}

/// <summary>Weepy onion: three shots that stray more and more.</summary>
public sealed class Weapon1071() : ScatterWeapon(shots: 3, interval: .33f);

/// <summary>Popping corn: three shots that stray more and more.</summary>
public sealed class Weapon1105() : ScatterWeapon(shots: 3, interval: .33f);

/// <summary>Huggy cactus and Yeti: five shots that stray more and more.</summary>
public sealed class Weapon1097() : ScatterWeapon(shots: 5, interval: .22f);

/// <summary>The Night Express: one true shot, then one that just misses.</summary>
public sealed class Weapon5028 : WeaponBase
{
    protected override void OnAttack() =>
        QueueBurst(
            2,
            interval: .2f,
            shot => CreateBulletOverride(shot == 0 ? 0 : GameLogic.Random(3f, 10f) * MathQel.RandomSymbol())
        );
}

/// <summary>Dame Rose: five ragged rings.</summary>
public sealed class Weapon5026 : WeaponBase
{
    static readonly float[] ring = Angles.Ring(8);

    protected override void OnAttack() => QueueBurst(5, interval: .15f, FireRound);

    void FireRound(int round)
    {
        PlayVolleySound(VolleySounds.Spray);
        foreach (float angle in ring)
            CreateBulletOverride(angle + Angles.Within(30));
    }
}
