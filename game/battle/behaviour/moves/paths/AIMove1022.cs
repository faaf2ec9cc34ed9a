using Engine.Physics;

namespace Kilnheart;

/// <summary>Chases the hero faster and faster, until it is nearer than nearpos with nothing in between, or is held up.</summary>
public sealed class AIMove1022(EntityBase entity, float nearpos) : PathMove(entity)
{
    const float SpeedGainPerSecond = .3f;
    const float TopSpeedFactor = 2;
    const float PauseSeconds = .2f;
    const float CellReach = .5f;

    float findDelay;
    bool arrived;

    protected override void OnInitBase()
    {
        arrived = false;
        findDelay = GameLogic.Random(.5f, .7f);
        FindHero();
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (arrived)
            return;
        if (IsNear() || IsHeldUp)
        {
            arrived = true;
            TimeLimit = Elapsed + PauseSeconds;
            StopMoving();
            return;
        }
        if (Every(findDelay))
            FindHero();
        FollowPathToHero(CellReach, Math.Min(1 + SpeedGainPerSecond * Elapsed, TopSpeedFactor));
        m_MoveData._moveDirection = m_MoveData.direction;
        KeepMoving();
    }

    bool IsNear() =>
        Hero is { position: var hero }
        && DistanceTo(hero) < nearpos
        && !Space.Ray(Position, HeadingTo(hero), DistanceTo(hero), LayerManager.Move_Ground, out _);
}
