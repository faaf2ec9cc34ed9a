namespace Kilnheart;

/// <summary>Goes straight to a spot that is chosen at the start.</summary>
public abstract class SpotMove(EntityBase entity) : AIMoveBase(entity)
{
    const float ArrivalDistance = .2f;

    /// <summary>
    /// Who turns too slowly to meet the spot gives up after this many times what the way should take, and a second.
    /// </summary>
    const float Patience = 2;

    Vector3 endpos;

    protected abstract Vector3 ChooseSpot();

    /// <summary>A cell within so many cells of an actor, which may lie over water.</summary>
    protected static Vector3 SpotInAir(EntityBase actor, int cells)
    {
        Map.RandomFly(actor, cells, out float x, out float z);
        return new(x, 0, z);
    }

    protected override void OnInitBase()
    {
        endpos = FindRoomAt(ChooseSpot());
        float speed = m_Entity.m_EntityData.GetSpeed();
        TimeLimit = speed > 0 ? 1 + Patience * DistanceTo(endpos) / speed : 0;
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (DistanceTo(endpos) <= ArrivalDistance || IsHeldUp)
        {
            End();
            return;
        }
        UpdateMoveData(HeadingTo(endpos));
        KeepMoving();
    }
}

/// <summary>Walks to a free cell within range cells.</summary>
public sealed class AIMove1029(EntityBase entity, int range) : SpotMove(entity)
{
    protected override Vector3 ChooseSpot() => SpotNear(m_Entity, range);
}

/// <summary>Walks to a free cell exactly range cells away.</summary>
public sealed class AIMove1030(EntityBase entity, int range) : SpotMove(entity)
{
    protected override Vector3 ChooseSpot() => SpotOnRing(m_Entity, range);
}

/// <summary>Flies to a cell within range cells, which may lie over water.</summary>
public sealed class AIMove1052(EntityBase entity, int range) : SpotMove(entity)
{
    protected override Vector3 ChooseSpot() => SpotInAir(m_Entity, range);
}
