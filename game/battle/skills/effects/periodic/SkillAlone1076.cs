/*
 * Periodically picks a random attackable opponent and fires at it with up to 10 degrees of scatter
 * either way.
 */
namespace Kilnheart;

/// <summary>Eeny, meeny: shots at any opponent in view. Args: the bullet, interval, hit ratio.</summary>
public sealed class SkillAlone1076 : SkillAloneBase
{
    const float ScatterDegrees = 10;

    int bulletid;
    float hitratio;

    protected override void OnInstall()
    {
        bulletid = IntArg(0);
        hitratio = FloatArg(2);
        Every(IntervalArg(1), OnAttack);
        Debugger.Log("1076 create");
    }

    void OnAttack()
    {
        if (GameLogic.Entities.FindCanAttackRandom(m_Entity) is not { } target)
            return;
        var way = target.position - m_Entity.position;
        float heading = Utils.getAngle(way) + GameLogic.Random(-ScatterDegrees, ScatterDegrees);
        // Measured back from the target, so the scattered line still leads to it. At distance 5
        // the start lies 4 before the target, which without scatter is 1 from the actor.
        var start = target.position - Utils.GetDirection(heading) * (way.Length() - 1);
        Shoot(bulletid, start with { Y = 1 }, heading)?.mBulletTransmit.SetAttack(ShareOfAttack(hitratio));
    }
}
