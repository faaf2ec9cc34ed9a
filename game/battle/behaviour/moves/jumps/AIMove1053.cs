namespace Kilnheart;

/// <summary>Leaps along its row or column by rangemin to rangemax cells, and lands with four diagonal bullets.</summary>
public sealed class AIMove1053(EntityBase entity, int rangemin, int rangemax) : JumpMove(entity)
{
    const int Bullet = 5077;

    protected override void OnInitBase()
    {
        bool alongRow = MathQel.RandomBool();
        if ((SpotOnLine(alongRow) ?? SpotOnLine(!alongRow)) is not { } spot)
        {
            End();
            return;
        }
        Jump(spot, height: 0, crouch: .15f, flight: .3f, rest: .7f);
        CrossesObstacles = true;
        TurnTo(spot);
        PlaySkill();
    }

    protected override void OnLanded() => m_Entity.ShootRing(Bullet, m_Entity.Above(), count: 4, firstHeading: 45);

    Vector3? SpotOnLine(bool row) =>
        Map.RandomItemLine(m_Entity, row, rangemin, rangemax, out float x, out float z) ? new(x, 0, z) : null;
}
