/*
 * Nests a turret object in the actor's effect mask and, at each interval, aims its child node at
 * the nearest opponent within range and fires from there.
 */
namespace Kilnheart;

/// <summary>Tea time: a turret rides on the actor, and shoots at the nearest opponent. Args: interval.</summary>
public sealed class SkillAlone1044 : SkillAloneBase
{
    const int TurretBullet = 3004;
    const float Range = 100;

    Node? good;
    Node child = null!;

    protected override void OnInstall()
    {
        float interval = IntervalArg(0);
        good = SkillObjects.Take($"{ClassID}");
        good.Nest(m_Entity.m_Body.EffectMask);
        child = good.Find("child")!;
        Every(interval, OnAttack);
    }

    protected override void OnUninstall() => GameLogic.EffectCache(ref good);

    void OnAttack()
    {
        if (NearestOpponent(Range) is not { } target)
            return;
        float heading = Utils.getAngle(target.position - child.Position);
        // The turret turns about the vertical axis only; the bullet itself is then pointed at the
        // target's position.
        child.Angles = new Vector3(0, heading, 0);
        ShootAlways(TurretBullet, child.Position, heading)?.Node.LookAt(target.position);
    }
}
