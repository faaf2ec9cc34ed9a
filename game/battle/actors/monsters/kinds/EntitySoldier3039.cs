/*
 * Weakens hits from the front while it moves, by changing the HittedData it is given.
 */
namespace Kilnheart;

/// <summary>The lid and pot: carries a shield in front while it walks.</summary>
public sealed class EntitySoldier3039 : EntityMonsterBase
{
    const int SparkEffect = 1300001;
    const float BlockedDamage = .4f;
    const float BlockedPush = .7f;

    protected override HittedData OnHittedData(HittedData data, bool bulletthrough, float bulletangle)
    {
        if (bulletthrough || !IsHitFromFront(bulletangle) || !m_MoveCtrl.GetMoving())
            return data;
        PlayEffect(SparkEffect, m_Body.SpecialHitMask.Position);
        data.type = EHittedType.eDefence;
        // Replaces the ratio instead of multiplying it: a bullet's -100 enters the damage formula
        // as -40.
        data.hitratio = BlockedDamage;
        data.backtatio = BlockedPush;
        return data;
    }
}
