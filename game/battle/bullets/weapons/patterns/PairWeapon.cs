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

public sealed class Weapon5022() : PairWeapon(halfGap: 1);

public sealed class Weapon5067() : PairWeapon(halfGap: .5f);
