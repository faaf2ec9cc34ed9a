/*
 * Fires by count: the first shot is due at once, the thirtieth at 2.9 seconds, and that one ends
 * the move.
 */
namespace Kilnheart;

/// <summary>Stands, and sprays bullets over the half circle toward its target.</summary>
public sealed class AIMove1041(EntityBase entity) : AIMoveBase(entity)
{
    const int Bullet = 5046;
    const int Shots = 30;
    const float ShotSeconds = .1f;

    int fired;

    protected override void OnInitBase()
    {
        fired = 0;
        UseClip(Continuous, "Recharging");
        m_Entity.m_AniCtrl.SendEvent(Continuous, force: true);
    }

    protected override void OnMoveUpdate()
    {
        m_Entity.m_AttackCtrl.RotateHero(Target);
        // At most one shot leaves per update, so after a long frame the following updates catch up
        // one by one.
        if (!HasPassed(fired * ShotSeconds))
            return;
        float aim = m_Entity.m_AttackCtrl.GetHeroRotate();
        m_Entity.Shoot(Bullet, m_Entity.Above(2), aim + GameLogic.Random(-90f, 90f));
        if (++fired == Shots)
            End();
    }
}
