/*
 * Tunes the charge of AIMove1009: one second of back-step, then at most one of sprint, straight at
 * the target with no way round and no scatter.
 */
namespace Kilnheart;

/// <summary>An ally's slow, true ram. Only during the sprint does it touch anybody.</summary>
public sealed class AIMove1005(EntityBase entity) : AIMove1009(entity)
{
    bool colliderRequested;

    protected override float BackSeconds => 1;
    protected override float TotalSeconds => 2;
    protected override float BackSpeedFactor => .3f;
    protected override float moveRatio => 2;

    protected override Vector3 Aim(EntityBase target) => HeadingTo(target.position);

    protected override void OnBackEvent()
    {
        colliderRequested = true;
        m_Entity.SetCollider(true);
    }

    protected override void OnMoveEnd()
    {
        // A move that ended during the back-step has switched nothing on.
        if (colliderRequested)
            m_Entity.SetCollider(false);
        colliderRequested = false;
    }
}
