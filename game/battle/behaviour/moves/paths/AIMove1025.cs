namespace Kilnheart;

/// <summary>Walks to a cell range cells away, and throws a bullet at the hero from every cell on the way.</summary>
public sealed class AIMove1025(EntityBase entity, int range) : AIMove1039(entity, range)
{
    const int Bullet = 5015;

    protected override void OnCellReached(Vector3 centre) =>
        m_Entity.Shoot(Bullet, centre.AtHeight(.4f), heading: 0)?.SetTarget(Hero);
}
