namespace Kilnheart;

/// <summary>Five pairs of bullets, side by side.</summary>
public abstract class PairWeapon(float halfGap) : WeaponBase
{
    protected override void OnAttack() => QueueBurst(5, interval: .12f, FirePair);

    void FirePair(int pair)
    {
        PlayVolleySound(VolleySounds.Puff);
        CreateBulletOverride(Vector3.UnitX * halfGap);
        CreateBulletOverride(Vector3.UnitX * -halfGap);
    }
}

/// <summary>Unused so far: five pairs of shots, far apart.</summary>
public sealed class Weapon5022() : PairWeapon(halfGap: 1);

/// <summary>The Winter King: five pairs of shots, close together.</summary>
public sealed class Weapon5067() : PairWeapon(halfGap: .5f);
