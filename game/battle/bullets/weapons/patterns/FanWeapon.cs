namespace Kilnheart;

/// <summary>Fires one bullet at each of its angles, in degrees from the owner's facing; once, or in several rounds.</summary>
/// <param name="interval">Seconds from one round to the next.</param>
/// <param name="sound">Played once for each round.</param>
public abstract class FanWeapon(float[] angles, int rounds = 1, float interval = 0, int sound = 0) : WeaponBase
{
    protected override void OnAttack()
    {
        if (rounds == 1)
            FireRound(0);
        else
            QueueBurst(rounds, interval, FireRound);
    }

    void FireRound(int round)
    {
        if (sound != 0)
            PlayVolleySound(sound);
        FireFan(angles);
    }
}

// ---- single fans

public sealed class Weapon1004() : FanWeapon([-45, 0, 45]);

public sealed class Weapon1058() : FanWeapon([-45, 0, 45]);

public sealed class Weapon1084() : FanWeapon([-45, 0, 45]);

public sealed class Weapon1085() : FanWeapon([-45, 0, 45]);

public sealed class Weapon1107() : FanWeapon([-45, 0, 45]);

public sealed class Weapon4006() : FanWeapon([-45, 0, 45]);

public sealed class Weapon5115() : FanWeapon([-45, 0, 45]);

public sealed class Weapon5117() : FanWeapon([-45, 0, 45]);

public sealed class Weapon5124() : FanWeapon([-45, 0, 45]);

public sealed class Weapon1036() : FanWeapon([45, 0, -45]);

public sealed class Weapon1010() : FanWeapon([-60, -30, 0, 30, 60]);

public sealed class Weapon1103() : FanWeapon([-60, -30, 0, 30, 60]);

public sealed class Weapon1108() : FanWeapon([-60, -30, 0, 30, 60]);

public sealed class Weapon1033() : FanWeapon([-30, 0, 30]);

public sealed class Weapon5050() : FanWeapon([-30, 0, 30]);

public sealed class Weapon1053() : FanWeapon([0, 180]);

public sealed class Weapon1059() : FanWeapon([-20, 0, 20]);

public sealed class Weapon1060() : FanWeapon(Angles.Fan(6, degrees: 125));

public sealed class Weapon1093() : FanWeapon([-25, 25]);

public sealed class Weapon1098() : FanWeapon([-45, -15, 15, 45]);

public sealed class Weapon5118() : FanWeapon([-45, -15, 15, 45]);

public sealed class Weapon5001() : FanWeapon([-30, 0, 30], sound: VolleySounds.Puff);

public sealed class Weapon5002() : FanWeapon([-60, -30, 0, 30, 60], sound: VolleySounds.Puff);

public sealed class Weapon5009() : FanWeapon(Angles.Fan(7, degrees: 180f * 6 / 7));

public sealed class Weapon5018() : FanWeapon(Angles.Fan(9, degrees: 150));

public sealed class Weapon5021() : FanWeapon([-30, -10, 10, 30, 50], sound: VolleySounds.Puff);

public sealed class Weapon5066() : FanWeapon([-30, -10, 10, 30, 50], sound: VolleySounds.Puff);

public sealed class Weapon5029() : FanWeapon([-25, 0, 25]);

public sealed class Weapon5071() : FanWeapon(Angles.Fan(5, degrees: 150));

public sealed class Weapon5083() : FanWeapon([-30, 30]);

public sealed class Weapon5091() : FanWeapon([-30, 30]);

public sealed class Weapon5101() : FanWeapon([-30, 30]);

public sealed class Weapon5094() : FanWeapon([-60, 60]);

public sealed class Weapon5104() : FanWeapon([-120, 0, 120]);

public sealed class Weapon5116() : FanWeapon(Angles.Fan(7, degrees: 180));

public sealed class Weapon5125() : FanWeapon(Angles.Fan(6, degrees: 180));

// ---- rings

public sealed class Weapon1005() : FanWeapon(Angles.Ring(4));

public sealed class Weapon1109() : FanWeapon(Angles.Ring(4));

public sealed class Weapon1051() : FanWeapon(Angles.Ring(6));

public sealed class Weapon1052() : FanWeapon(Angles.Ring(6));

public sealed class Weapon1011() : FanWeapon(Angles.Ring(8));

public sealed class Weapon1110() : FanWeapon(Angles.Ring(8));

public sealed class Weapon5010() : FanWeapon(Angles.Ring(8));

public sealed class Weapon5035() : FanWeapon(Angles.Ring(8));

public sealed class Weapon5123() : FanWeapon(Angles.Ring(8));

public sealed class Weapon3008() : FanWeapon(Angles.Ring(10));

public sealed class Weapon4008() : FanWeapon(Angles.Ring(10));

public sealed class Weapon1028() : FanWeapon(Angles.Ring(12));

public sealed class Weapon1010818() : FanWeapon(Angles.Ring(12));

// ---- several rounds

public sealed class Weapon5003() : FanWeapon([-45, 0, 45], rounds: 2, interval: .3f, sound: VolleySounds.Puff);

public sealed class Weapon5004() : FanWeapon([0], rounds: 5, interval: .2f, sound: VolleySounds.Puff);

public sealed class Weapon5006()
    : FanWeapon(Angles.Fan(7, degrees: 180), rounds: 3, interval: .2f, sound: VolleySounds.Spray);

public sealed class Weapon5027()
    : FanWeapon(Angles.Fan(7, degrees: 180), rounds: 3, interval: .2f, sound: VolleySounds.Spray);

public sealed class Weapon5023() : FanWeapon([-60, -30, 0, 30, 60], rounds: 2, interval: .3f, sound: VolleySounds.Puff);

public sealed class Weapon5068() : FanWeapon([-60, -30, 0, 30, 60], rounds: 2, interval: .3f, sound: VolleySounds.Puff);

public sealed class Weapon5024() : FanWeapon([-10, 10], rounds: 5, interval: .2f, sound: VolleySounds.Puff);

public sealed class Weapon5069() : FanWeapon([-10, 10], rounds: 5, interval: .2f, sound: VolleySounds.Puff);

public sealed class Weapon5052() : FanWeapon([0], rounds: 7, interval: .2f);

public sealed class Weapon5093() : FanWeapon([0], rounds: 2, interval: .4f);

public sealed class Weapon5103() : FanWeapon([0], rounds: 2, interval: .4f);
