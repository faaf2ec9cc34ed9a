/*
 * Ends by count and not by time: the eighth bullet, after about 2.4 seconds, calls End.
 */
namespace Kilnheart;

/// <summary>Stands, and lets bullets fall from high above onto random cells.</summary>
public sealed class AIMove1038(EntityBase entity) : AIMoveBase(entity)
{
    const int Bullet = 5039;
    const int Drops = 8;
    const float DropSeconds = .3f;
    const float DropHeight = 40;

    int dropped;

    protected override void OnInitBase()
    {
        // A second run needs a fresh count, as a count already past Drops would never equal it.
        dropped = 0;
        PlaySkill();
    }

    protected override void OnMoveUpdate()
    {
        if (!Every(DropSeconds))
            return;
        m_Entity.Shoot(Bullet, Map.RandomPosition().AtHeight(DropHeight), heading: 0);
        if (++dropped == Drops)
            End();
    }
}
