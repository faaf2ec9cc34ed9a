/*
 * Fires four rounds of three bullet pairs, and slows its owner's AttackEnd state while installed.
 */
namespace Kilnheart;

/// <summary>The Lobster Emperor: in each of three directions, two streams that weave through each other.</summary>
public sealed class Weapon5047 : WeaponBase
{
    const float FollowThroughSlowdown = .5f;

    /// <summary>
    /// This adds to the state's speed factor, so OnUnInstall must add the same amount back; a
    /// factor of 1 becomes 0.5, and AttackEnd lasts twice as long.
    /// </summary>
    protected override void OnInstall() =>
        m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.AttackEnd, -FollowThroughSlowdown);

    protected override void OnUnInstall() =>
        m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.AttackEnd, FollowThroughSlowdown);

    protected override void OnAttack() => QueueBurst(4, interval: .15f, FireRound);

    void FireRound(int round)
    {
        foreach (float angle in (ReadOnlySpan<float>)[0, 60, -60])
        {
            // Both bullets of a pair share one angle; only their curves part them.
            CreateBulletOverride(angle)?.SetArgs(Bullet5046.WeaveCurveId);
            CreateBulletOverride(angle)?.SetArgs(Bullet5046.MirroredWeaveCurveId);
        }
    }
}
