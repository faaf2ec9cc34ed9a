namespace Kilnheart;

/// <summary>Walks toward the hero, slower and slower, and halts at a fixed line. It never ends by itself.</summary>
public sealed class AIMove1001(EntityBase entity) : AIMoveBase(entity)
{
    const float HaltX = -1;

    Vector3 heading;
    float startDistance;

    float DistanceToLine => Math.Max(0, m_Entity.Node.LocalPosition.X - HaltX);

    protected override void OnInitBase()
    {
        heading = Hero is { } hero ? HeadingTo(hero.position) : -Vector3.UnitX;
        startDistance = DistanceToLine;
        UpdateMoveData(heading);
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        UpdateMoveData(heading, startDistance > 0 ? DistanceToLine / startDistance : 0);
        KeepMoving();
    }
}
