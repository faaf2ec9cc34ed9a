namespace Kilnheart;

/// <summary>An ally hovers at its place beside its owner until there is an enemy.</summary>
public sealed class AIMove1003(EntityCallBase entity) : AIMoveBase(entity)
{
    readonly EntityCallBase ally = entity;

    protected override void OnInitBase() => StartMoving();

    protected override void OnMoveUpdate()
    {
        if (Target != null || ally.GetParent() is not { } owner)
        {
            End();
            return;
        }
        UpdateMoveData(HeadingTo(owner.GetRotateFollowPosition(ally)));
        KeepMoving();
    }
}
