namespace Kilnheart;

/// <summary>Stalks the hero for min to max milliseconds, and changes its heading only now and then. It gives up where something holds it.</summary>
public sealed class AIMove1018(EntityBase entity, int min, int max) : PathMove(entity)
{
    const float FindSeconds = .4f;

    protected override void OnInitBase()
    {
        if (min > 0)
            TimeLimit = RandomSeconds(min, max == 0 ? min : max);
        FindHero();
        StartMoving();
        FollowPathToHero();
    }

    protected override void OnMoveUpdate()
    {
        if (GetsNowhere)
        {
            GiveUp();
            return;
        }
        if (Every(FindSeconds))
        {
            FindHero();
            FollowPath(reach: 0);
        }
        KeepMoving();
    }
}
