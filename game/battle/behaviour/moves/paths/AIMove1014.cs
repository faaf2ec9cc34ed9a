namespace Kilnheart;

/// <summary>A dash of time milliseconds along the first step of the path to the hero.</summary>
public class AIMove1014(EntityBase entity, int time) : PathMove(entity)
{
    const float SpeedFactor = 5;
    const int DashSound = 5100001;

    protected override void OnInitBase()
    {
        TimeLimit = time / 1000f;
        FindHero();
        FollowPathToHero(speedFactor: SpeedFactor);
        PlaySound(DashSound);
        StartMoving(Skill);
    }

    protected override void OnMoveUpdate() => KeepMoving();
}

/// <summary>The butt of the polished beetle.</summary>
public sealed class AIMove1021(EntityBase entity, int time) : AIMove1014(entity, time);
