namespace Kilnheart;

/// <summary>Throws many bullets at once over the half circle ahead, from scattered starts.</summary>
/// <param name="posoffset">How far a start may lie from the muzzle along each axis.</param>
public abstract class SprayWeapon(
    int bulletcount,
    float posoffset,
    float halfAngle = 90,
    int sound = VolleySounds.Spray
) : WeaponBase
{
    protected override void OnAttack()
    {
        if (sound != 0)
            PlayVolleySound(sound);
        for (int i = 0; i < bulletcount; i++)
            CreateBulletOverride(Ballistics.Scatter(posoffset), Angles.Within(halfAngle));
    }
}

/// <summary>Mortar camel: three shots at once, nearly straight ahead.</summary>
public sealed class Weapon1047() : SprayWeapon(bulletcount: 3, posoffset: .5f, halfAngle: 15, sound: 0);

/// <summary>The Old Stump: twenty shots at once over the half circle ahead.</summary>
public sealed class Weapon5005() : SprayWeapon(bulletcount: 20, posoffset: 1);

/// <summary>Dame Rose: twenty shots at once over the half circle ahead.</summary>
public sealed class Weapon5025() : SprayWeapon(bulletcount: 20, posoffset: 1);

/// <summary>Baron Watering-Can: twenty shots at once over the half circle ahead.</summary>
public sealed class Weapon5087() : SprayWeapon(bulletcount: 20, posoffset: 1);

/// <summary>The Underground: fifteen shots at once over the half circle ahead.</summary>
public sealed class Weapon5120() : SprayWeapon(bulletcount: 15, posoffset: .5f);
