/*
 * Warns, waits and shoots once, on a timetable made of the two constructor times. With redshowtime
 * 1 and delaytime .5 the line starts at .2, the turning stops at 1, the shot leaves at 1.5 and the
 * move ends at 1.9.
 */
namespace Kilnheart;

/// <summary>Follows its target with an aim line for redshowtime seconds, holds still for delaytime, and fires.</summary>
public sealed class AIMove1051(EntityBase entity, float redshowtime, float delaytime) : AIMoveBase(entity)
{
    const int Bullet = 1074;
    const float LineAfterSeconds = .2f;
    const float RecoverSeconds = .4f;

    readonly RedLineCtrl mLineCtrl = new();
    readonly string glowPath = Utils.FormatString("Game/WeaponHand/WeaponHand{0}Effect", entity.m_Data.WeaponID);
    Node? glow;

    protected override void OnInitBase()
    {
        if (Target == null)
        {
            End();
            return;
        }
        TimeLimit = redshowtime + delaytime + RecoverSeconds;
        glow = GameLogic.PlayEffect(glowPath, m_Entity.m_Body.LeftWeapon);
    }

    protected override void OnMoveUpdate()
    {
        if (!HasPassed(redshowtime))
        {
            m_Entity.m_AttackCtrl.RotateHero(Target);
            if (Reached(LineAfterSeconds))
                mLineCtrl.Init(m_Entity, throughwall: true, ReboundCount: 0, offsetangle: 0);
            mLineCtrl.Update();
        }
        if (!Reached(redshowtime + delaytime))
            return;
        RemoveWarning();
        m_Entity.Shoot(Bullet, m_Entity.m_Body.LeftBullet.Position, Facing);
    }

    protected override void OnMoveEnd() => RemoveWarning();

    /// <summary>
    /// Runs at the shot and again at the end, also for a move that ended before the line was set
    /// up.
    /// </summary>
    void RemoveWarning()
    {
        mLineCtrl.DeInit();
        GameLogic.EffectCache(ref glow);
    }
}
