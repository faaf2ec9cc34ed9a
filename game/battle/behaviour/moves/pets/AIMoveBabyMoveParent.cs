namespace Kilnheart;

/// <summary>A pet flies to a cell within so many cells of its owner.</summary>
public sealed class AIMoveBabyMoveParent(EntityBase entity, EntityBase? parent, int range) : SpotMove(entity)
{
    /// <summary>A fast pet that turns slowly could circle its goal for ever.</summary>
    const float LongestSeconds = 4;

    protected override void OnInitBase()
    {
        if (!parent.Exists())
        {
            End();
            return;
        }
        base.OnInitBase();
        TimeLimit = LongestSeconds;
    }

    protected override Vector3 ChooseSpot() => SpotInAir(parent!, range);
}
