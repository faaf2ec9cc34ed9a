namespace Kilnheart;

/// <summary>The Maestro: bullets appear over free cells and fly up the room.</summary>
public sealed class Weapon5111 : WeaponBase
{
    const int Count = 10;

    protected override void OnAttack()
    {
        for (int i = 0; i < Count; i++)
            FireDirect(BulletID, GameLogic.Map.RandomPosition().AtHeight(Ballistics.FlightHeight), 0);
    }
}
