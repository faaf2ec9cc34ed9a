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

/// <summary>Chilli in boots: three shots, 45 degrees apart.</summary>
public sealed class Weapon1004() : FanWeapon([-45, 0, 45]);

/// <summary>Pepper mill: three shots, 45 degrees apart.</summary>
public sealed class Weapon1058() : FanWeapon([-45, 0, 45]);

/// <summary>Bulldog: three shots, 45 degrees apart.</summary>
public sealed class Weapon1084() : FanWeapon([-45, 0, 45]);

/// <summary>Racing dragonfly: three shots, 45 degrees apart.</summary>
public sealed class Weapon1085() : FanWeapon([-45, 0, 45]);

/// <summary>Unused so far: three shots, 45 degrees apart.</summary>
public sealed class Weapon1107() : FanWeapon([-45, 0, 45]);

/// <summary>Bulldog: three shots, 45 degrees apart.</summary>
public sealed class Weapon4006() : FanWeapon([-45, 0, 45]);

/// <summary>Her Buzziness: three shots, 45 degrees apart.</summary>
public sealed class Weapon5115() : FanWeapon([-45, 0, 45]);

/// <summary>Unused so far: three shots, 45 degrees apart.</summary>
public sealed class Weapon5117() : FanWeapon([-45, 0, 45]);

/// <summary>The Moon Hare: three shots, 45 degrees apart.</summary>
public sealed class Weapon5124() : FanWeapon([-45, 0, 45]);

/// <summary>Well-read book: three shots, 45 degrees apart.</summary>
public sealed class Weapon1036() : FanWeapon([45, 0, -45]);

/// <summary>Unused so far: five shots, 30 degrees apart.</summary>
public sealed class Weapon1010() : FanWeapon([-60, -30, 0, 30, 60]);

/// <summary>Pie tortoise: five shots, 30 degrees apart.</summary>
public sealed class Weapon1103() : FanWeapon([-60, -30, 0, 30, 60]);

/// <summary>Paper crane: five shots, 30 degrees apart.</summary>
public sealed class Weapon1108() : FanWeapon([-60, -30, 0, 30, 60]);

/// <summary>Palace habanero and Garden-bed carrot: three shots, 30 degrees apart.</summary>
public sealed class Weapon1033() : FanWeapon([-30, 0, 30]);

/// <summary>The Maharani: three shots, 30 degrees apart.</summary>
public sealed class Weapon5050() : FanWeapon([-30, 0, 30]);

/// <summary>Waving crab: one shot ahead, one behind.</summary>
public sealed class Weapon1053() : FanWeapon([0, 180]);

/// <summary>Ladybird and Boxing aubergine: three shots, 20 degrees apart.</summary>
public sealed class Weapon1059() : FanWeapon([-20, 0, 20]);

/// <summary>Land shark: six shots over 125 degrees.</summary>
public sealed class Weapon1060() : FanWeapon(Angles.Fan(6, degrees: 125));

/// <summary>Paper crane: two shots, 50 degrees apart.</summary>
public sealed class Weapon1093() : FanWeapon([-25, 25]);

/// <summary>Garden-bed carrot: four shots, 30 degrees apart.</summary>
public sealed class Weapon1098() : FanWeapon([-45, -15, 15, 45]);

/// <summary>Unused so far: four shots, 30 degrees apart.</summary>
public sealed class Weapon5118() : FanWeapon([-45, -15, 15, 45]);

/// <summary>The Head Scarecrow and Ironhide: three shots, 30 degrees apart.</summary>
public sealed class Weapon5001() : FanWeapon([-30, 0, 30], sound: VolleySounds.Puff);

/// <summary>The Head Scarecrow and Ironhide: five shots, 30 degrees apart.</summary>
public sealed class Weapon5002() : FanWeapon([-60, -30, 0, 30, 60], sound: VolleySounds.Puff);

/// <summary>Paprika the Great: seven shots over 154 degrees.</summary>
public sealed class Weapon5009() : FanWeapon(Angles.Fan(7, degrees: 180f * 6 / 7));

/// <summary>Field Marshal Carrot: nine shots over 150 degrees.</summary>
public sealed class Weapon5018() : FanWeapon(Angles.Fan(9, degrees: 150));

/// <summary>Unused so far: five shots, 20 degrees apart.</summary>
public sealed class Weapon5021() : FanWeapon([-30, -10, 10, 30, 50], sound: VolleySounds.Puff);

/// <summary>The Winter King: five shots, 20 degrees apart.</summary>
public sealed class Weapon5066() : FanWeapon([-30, -10, 10, 30, 50], sound: VolleySounds.Puff);

/// <summary>The Night Express: three shots, 25 degrees apart.</summary>
public sealed class Weapon5029() : FanWeapon([-25, 0, 25]);

/// <summary>The Borer: five shots over 150 degrees.</summary>
public sealed class Weapon5071() : FanWeapon(Angles.Fan(5, degrees: 150));

/// <summary>Colonel Peacock: two shots, 60 degrees apart.</summary>
public sealed class Weapon5083() : FanWeapon([-30, 30]);

/// <summary>The Lighthouse: two shots, 60 degrees apart.</summary>
public sealed class Weapon5091() : FanWeapon([-30, 30]);

/// <summary>Lady Vane's Mirror: two shots, 60 degrees apart.</summary>
public sealed class Weapon5101() : FanWeapon([-30, 30]);

/// <summary>The Lighthouse: two shots, 120 degrees apart.</summary>
public sealed class Weapon5094() : FanWeapon([-60, 60]);

/// <summary>Lady Vane's Mirror: three shots to all sides.</summary>
public sealed class Weapon5104() : FanWeapon([-120, 0, 120]);

/// <summary>Her Buzziness: seven shots over 180 degrees.</summary>
public sealed class Weapon5116() : FanWeapon(Angles.Fan(7, degrees: 180));

/// <summary>The Hat: six shots over 180 degrees.</summary>
public sealed class Weapon5125() : FanWeapon(Angles.Fan(6, degrees: 180));

// ---- rings

/// <summary>Poison frog: a ring of four.</summary>
public sealed class Weapon1005() : FanWeapon(Angles.Ring(4));

/// <summary>Unused so far: a ring of four.</summary>
public sealed class Weapon1109() : FanWeapon(Angles.Ring(4));

/// <summary>Apple worm: a ring of six.</summary>
public sealed class Weapon1051() : FanWeapon(Angles.Ring(6));

/// <summary>Unused so far: a ring of six.</summary>
public sealed class Weapon1052() : FanWeapon(Angles.Ring(6));

/// <summary>Polite cricket and Bruised beetroot: a ring of eight.</summary>
public sealed class Weapon1011() : FanWeapon(Angles.Ring(8));

/// <summary>Frog prince: a ring of eight.</summary>
public sealed class Weapon1110() : FanWeapon(Angles.Ring(8));

/// <summary>Yokozuna: a ring of eight.</summary>
public sealed class Weapon5010() : FanWeapon(Angles.Ring(8));

/// <summary>The Hat: a ring of eight.</summary>
public sealed class Weapon5035() : FanWeapon(Angles.Ring(8));

/// <summary>The Moon Hare: a ring of eight.</summary>
public sealed class Weapon5123() : FanWeapon(Angles.Ring(8));

/// <summary>Fat bumblebee: a ring of ten.</summary>
public sealed class Weapon3008() : FanWeapon(Angles.Ring(10));

/// <summary>Birthday cake: a ring of ten.</summary>
public sealed class Weapon4008() : FanWeapon(Angles.Ring(10));

/// <summary>Strolling hippo: a ring of twelve.</summary>
public sealed class Weapon1028() : FanWeapon(Angles.Ring(12));

/// <summary>The flying acorn: a ring of twelve.</summary>
public sealed class Weapon1010818() : FanWeapon(Angles.Ring(12));

// ---- several rounds

/// <summary>The Head Scarecrow and Ironhide: three shots, 45 degrees apart, twice.</summary>
public sealed class Weapon5003() : FanWeapon([-45, 0, 45], rounds: 2, interval: .3f, sound: VolleySounds.Puff);

/// <summary>The Head Scarecrow and Ironhide: five shots one after another.</summary>
public sealed class Weapon5004() : FanWeapon([0], rounds: 5, interval: .2f, sound: VolleySounds.Puff);

/// <summary>The Old Stump: seven shots over 180 degrees, three times.</summary>
public sealed class Weapon5006()
    : FanWeapon(Angles.Fan(7, degrees: 180), rounds: 3, interval: .2f, sound: VolleySounds.Spray);

/// <summary>Dame Rose: seven shots over 180 degrees, three times.</summary>
public sealed class Weapon5027()
    : FanWeapon(Angles.Fan(7, degrees: 180), rounds: 3, interval: .2f, sound: VolleySounds.Spray);

/// <summary>Unused so far: five shots, 30 degrees apart, twice.</summary>
public sealed class Weapon5023() : FanWeapon([-60, -30, 0, 30, 60], rounds: 2, interval: .3f, sound: VolleySounds.Puff);

/// <summary>The Winter King: five shots, 30 degrees apart, twice.</summary>
public sealed class Weapon5068() : FanWeapon([-60, -30, 0, 30, 60], rounds: 2, interval: .3f, sound: VolleySounds.Puff);

/// <summary>Unused so far: two shots, 20 degrees apart, five times.</summary>
public sealed class Weapon5024() : FanWeapon([-10, 10], rounds: 5, interval: .2f, sound: VolleySounds.Puff);

/// <summary>The Winter King: two shots, 20 degrees apart, five times.</summary>
public sealed class Weapon5069() : FanWeapon([-10, 10], rounds: 5, interval: .2f, sound: VolleySounds.Puff);

/// <summary>The Maharani: seven shots one after another.</summary>
public sealed class Weapon5052() : FanWeapon([0], rounds: 7, interval: .2f);

/// <summary>The Lighthouse: two shots one after another.</summary>
public sealed class Weapon5093() : FanWeapon([0], rounds: 2, interval: .4f);

/// <summary>Lady Vane's Mirror: two shots one after another.</summary>
public sealed class Weapon5103() : FanWeapon([0], rounds: 2, interval: .4f);
