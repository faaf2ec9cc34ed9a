using Engine.Physics;

namespace Kilnheart;

/// <summary>A figure that stays, and opens its window whenever the hero comes back.</summary>
public sealed class EventNormalWindowCtrl : EventFigure
{
    protected override void TriggerLeft(Collider other)
    {
        if (IsHero(other))
            eMojiCtrl.Far();
    }
}
