namespace Kilnheart;

/// <summary>Ram and Ladybird: a cross from the body, along the axes of the room.</summary>
public sealed class Weapon1100 : WeaponBase
{
    const float Radius = .5f;

    protected override void OnAttack()
    {
        for (int heading = 0; heading < 360; heading += 90)
            FireDirect(BulletID, m_Entity.position + (Utils.GetDirection(heading) + Vector3.UnitY) * Radius, heading);
    }
}
