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

public sealed class Weapon1088() : TurnedFanWeapon(Angles.Ring(8), largestSwing: 180);

public sealed class Weapon1101() : TurnedFanWeapon([-45, 0, 45], largestSwing: 20);

public sealed class Weapon5088() : TurnedFanWeapon([-60, -30, 0, 30, 60], largestSwing: 20);

/// <summary>A fan whose angles are headings of the room, wherever its owner looks.</summary>
public abstract class WorldFanWeapon(float[] headings) : TurnedFanWeapon(headings)
{
    protected override float DrawTurn() => -Facing;
}

public sealed class Weapon1040() : WorldFanWeapon([45, 135, 225, 315]);

public sealed class Weapon5038() : WorldFanWeapon(Angles.Ring(8));
