/*
 * Starts seven bullets on an arc around the owner, centred on the heading to its target; without a
 * target it fires nothing.
 */
namespace Kilnheart;

/// <summary>Colonel Peacock: a half ring toward the target, wherever its owner looks.</summary>
public sealed class Weapon5085 : WeaponBase
{
    const float Radius = 2;
    const float Height = .5f;

    static readonly float[] angles = Angles.Fan(7, degrees: 180);

    protected override void OnAttack()
    {
        if (m_Entity.m_HatredTarget is not { } target)
            return;
        float aim = Utils.getAngle(target.position - m_Entity.position);
        // One angle sets both start point and heading, so each bullet flies straight outward.
        foreach (float angle in angles)
            FireDirect(
                BulletID,
                m_Entity.position.AtHeight(Height) + Utils.GetDirection(aim + angle) * Radius,
                aim + angle
            );
    }
}
