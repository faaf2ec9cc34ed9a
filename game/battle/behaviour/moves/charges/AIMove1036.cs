/*
 * Adds a shot in a random direction every .3 seconds to the dash of AIMove1008, whose update still
 * does all the moving.
 */
namespace Kilnheart;

/// <summary>The dash, scattering bullets as it goes.</summary>
public sealed class AIMove1036(EntityBase entity, float aimChance, int time, bool showEffect, int effectId)
    : AIMove1008(entity, aimChance, time, showEffect, effectId)
{
    const int Bullet = 5030;
    const float ShotSeconds = .3f;

    protected override void OnMoveUpdate()
    {
        if (Every(ShotSeconds))
            m_Entity.Shoot(Bullet, m_Entity.Above(), GameLogic.Random(0, 360));
        base.OnMoveUpdate();
    }
}
