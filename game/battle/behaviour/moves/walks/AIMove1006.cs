namespace Kilnheart;

/// <summary>
/// Heads straight for its target for min to max milliseconds, or until something holds it up. The next time it runs round
/// that.
/// </summary>
public class AIMove1006(EntityBase entity, int min, int max) : AIMoveBase(entity)
{
    protected override void OnInitBase()
    {
        TimeLimit = RandomSeconds(min, max);
        if (Target == null)
            End();
        else
            StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (Target is not { } target)
        {
            End();
            return;
        }
        if (IsHeldUp)
        {
            GiveUp();
            return;
        }
        UpdateMoveData(HeadingToOrAny(Obstacles.FindNextPoint(target.position)));
        KeepMoving();
    }
}

/// <summary>The straight run of the moth in furs.</summary>
public sealed class AIMove1017(EntityBase entity, int min, int max) : AIMove1006(entity, min, max);
