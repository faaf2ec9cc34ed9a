namespace Kilnheart;

/// <summary>Puts its bullets on the ground around the target, within the room. Without a target it makes none.</summary>
public abstract class StrikeWeapon : WeaponBase
{
    protected void StrikeNearTarget(Vector3 offset)
    {
        if (Target.Exists())
            FireAt(GameLogic.Map.KeepInRoom(Target.position.AtHeight(0) + offset));
    }
}

/// <summary>Flying pig: strikes the ground at the target.</summary>
public sealed class Weapon1021 : StrikeWeapon
{
    protected override void OnAttack() => StrikeNearTarget(default);
}

/// <summary>Small thundercloud: three strikes somewhere around the target.</summary>
public sealed class Weapon1037 : StrikeWeapon
{
    protected override void OnAttack() => QueueBurst(3, interval: .2f, _ => StrikeNearTarget(Ballistics.Scatter(3)));
}

/// <summary>The Hat: strikes the target and four spots around it.</summary>
public sealed class Weapon5126 : StrikeWeapon
{
    static readonly Vector3[] offsets = [default, new(-3, 0, 3), new(-3, 0, -3), new(3, 0, 3), new(3, 0, -3)];

    protected override void OnAttack()
    {
        foreach (var offset in offsets)
            StrikeNearTarget(offset);
    }
}
