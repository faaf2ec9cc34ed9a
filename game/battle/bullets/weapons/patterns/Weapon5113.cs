namespace Kilnheart;

/// <summary>Bullets fly from the edge of the room toward the owner.</summary>
public sealed class Weapon5113 : WeaponBase
{
    const int Count = 7;

    protected override void OnAttack()
    {
        foreach (var spot in GameLogic.Map.RandomOutPositions(Count))
            FireDirect(BulletID, spot.AtHeight(Ballistics.FlightHeight), Utils.getAngle(m_Entity.position - spot));
    }
}
