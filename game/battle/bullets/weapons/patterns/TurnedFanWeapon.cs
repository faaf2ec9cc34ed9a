namespace Kilnheart;

/// <summary>A fan that is turned as a whole, anew for each attack.</summary>
public abstract class TurnedFanWeapon(float[] angles, float largestSwing = 0) : WeaponBase
{
    protected virtual float DrawTurn() => Angles.Within(largestSwing);

    protected override void OnAttack()
    {
        float turn = DrawTurn();
        foreach (float angle in angles)
            CreateBulletOverride(turn + angle);
    }
}

/// <summary>Jack without a box: a ring of eight, turned by chance.</summary>
public sealed class Weapon1088() : TurnedFanWeapon(Angles.Ring(8), largestSwing: 180);

/// <summary>Pie tortoise: three shots, a little off by chance.</summary>
public sealed class Weapon1101() : TurnedFanWeapon([-45, 0, 45], largestSwing: 20);

/// <summary>Baron Watering-Can: five shots, a little off by chance.</summary>
public sealed class Weapon5088() : TurnedFanWeapon([-60, -30, 0, 30, 60], largestSwing: 20);

/// <summary>A fan whose angles are headings of the room, wherever its owner looks.</summary>
public abstract class WorldFanWeapon(float[] headings) : TurnedFanWeapon(headings)
{
    protected override float DrawTurn() => -Facing;
}

/// <summary>Smallest doll: four shots into the corners of the room.</summary>
public sealed class Weapon1040() : WorldFanWeapon([45, 135, 225, 315]);

/// <summary>Nesting doll and Matryona the Great: a ring of eight, wherever its owner looks.</summary>
public sealed class Weapon5038() : WorldFanWeapon(Angles.Ring(8));
