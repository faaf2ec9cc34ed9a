namespace Kilnheart;

/// <summary>
/// Chases the hero around obstacles, until something holds it up. Its time in milliseconds is drawn once for all runs;
/// with a minimum of 0 it has none.
/// </summary>
public sealed class AIMove1011(EntityBase entity, int min, int max) : PathMove(entity)
{
    readonly float seconds = min > 0 ? GameLogic.Random(min, Math.Max(min, max)) / 1000f : float.PositiveInfinity;
    float findDelay;

    protected override void OnInitBase()
    {
        TimeLimit = seconds;
        findDelay = GameLogic.Random(.5f, .7f);
        FindHero();
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (GetsNowhere)
        {
            GiveUp();
            return;
        }
        if (Every(findDelay))
            FindHero();
        FollowPathToHero();
        KeepMoving();
    }
}
