namespace Kilnheart;

/// <summary>The Smith: takes aim for a moment, then sends a line of strikes straight ahead, up to the wall.</summary>
public class Weapon5045 : WeaponBase
{
    const float AimSeconds = .5f;
    const float StrikeSpacing = 3.5f;

    protected override void OnUpdate()
    {
        if (Age < AimSeconds)
            TurnToTarget();
    }

    protected override void OnAttack()
    {
        var step = Utils.GetDirection(Facing) * StrikeSpacing;
        QueueBurst(5, interval: .07f, strike => Strike(m_Entity.position + step * (strike + 1)));
    }

    void Strike(Vector3 place)
    {
        if (GameLogic.Map.IsInRoom(place))
            FireAt(place);
    }
}

/// <summary>The Borer: the same line of strikes.</summary>
public sealed class Weapon5072 : Weapon5045;
