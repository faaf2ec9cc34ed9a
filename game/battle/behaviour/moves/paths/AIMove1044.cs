namespace Kilnheart;

/// <summary>Wanders until it has a clear row or column to the hero, and then sprints along it.</summary>
public sealed class AIMove1044(EntityBase entity) : PathMove(entity)
{
    const float SprintSpeedFactor = 3;
    const float SprintSeconds = 1;

    /// <summary>While it sprints: the step toward the hero, with y up the screen.</summary>
    Vector2Int? sprintStep;

    protected override void OnInitBase()
    {
        sprintStep = null;
        Wander();
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (Hero is not { } hero)
            return;
        var own = Map.GetRoomXY(Position);
        if (sprintStep is { } sprint)
            Sprint(new Vector2Int(own.x + sprint.x, own.y - sprint.y));
        else if (Map.ExcuteRelativeDirection(own, Map.GetRoomXY(hero.position), out var step, m_Entity.GetFlying()))
            StartSprint(step);
        else if (FollowPath(reach: .2f) && !IsHeldUp)
            KeepMoving();
        else
            Wander();
    }

    /// <summary>Whoever is held up gets time for the new way, before that is given up as well.</summary>
    void Wander()
    {
        Find(Map.RandomPosition());
        Obstacles.Reset();
    }

    void StartSprint(Vector2Int step)
    {
        sprintStep = step;
        TimeLimit = Elapsed + SprintSeconds;
        m_Entity.m_AniCtrl.SendEvent(Continuous);
        UpdateMoveData(new Vector3(step.x, 0, step.y), SprintSpeedFactor);
    }

    void Sprint(Vector2Int ahead)
    {
        KeepMoving();
        if (!(m_Entity.GetFlying() ? Map.IsValid(ahead) : Map.IsEmpty(ahead)))
            End();
    }
}
