namespace Kilnheart;

/// <summary>A pet flies to a cell within so many cells of its owner.</summary>
public sealed class AIMoveBabyMoveParent(EntityBase entity, EntityBase? parent, int range) : AIMoveBase(entity)
{
    const float Reach = .2f;

    /// <summary>A fast pet that turns slowly could circle its goal for ever.</summary>
    const float LongestSeconds = 4;

    Vector3 endpos;

    protected override void OnInitBase()
    {
        if (!parent.Exists())
        {
            End();
            return;
        }
        TimeLimit = LongestSeconds;
        Map.RandomFly(parent, range, out endpos.X, out endpos.Z);
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (DistanceTo(endpos) <= Reach)
        {
            End();
            return;
        }
        UpdateMoveData(HeadingTo(endpos));
        KeepMoving();
    }
}
