/*
 * Works out and deals the single strike of a thunder buff. ExcuteFirstEffects calls Excute_Thunder
 * in place of its usual loop over ExcuteBuff. The numbers come from ReadThunder and go straight to
 * Hit, so neither OnValue nor the least amount of 1 applies to them.
 */
namespace Kilnheart;

// Thunder strikes once: its holder, and from there all monsters in range.
public partial class BuffAloneBase
{
    const int ThunderSound = 5000010;

    void Excute_Thunder()
    {
        var (selfHit, otherHit, range) = ReadThunder();
        if (selfHit != 0)
            Hit(m_Entity, m_Target, selfHit * Strength);
        if (range <= 0)
            return;
        var struck = GameLogic.Entities.GetRoundEntities(m_Entity, range, haveself: false);
        foreach (var other in struck)
        {
            Hit(other, m_Target, otherHit * Strength);
            GameLogic.EffectGet("Effect/Attributes/ThunderLine")?.Get<ThunderLineCtrl>()!.UpdateEntity(m_Entity, other);
        }
        if (struck.Count > 0)
            GameLogic.Sound?.PlayBattleSpecial(ThunderSound, m_Entity.position);
    }

    (float SelfHit, float OtherHit, float Range) ReadThunder()
    {
        // Null when the buff has no sender or the sender is gone; the cases that need its attack
        // are then passed over, while fixed damage and range still count.
        var source = m_Target?.m_EntityData;
        long attack = source?.GetAttackBase() ?? 0;
        (float SelfHit, float OtherHit, float Range) thunder = default;
        // A later entry replaces an earlier hit, but ranges add up: 2 and 1.5 make 3.5. With an
        // attack of 40, a SelfAttack% of -0.5 gives -20, which a Strength of 0.5 turns into -10.
        foreach (var (kind, value, _) in rule.FirstEffects)
            switch (kind)
            {
                case "SelfAttack%" when source != null:
                    thunder.SelfHit = value * attack;
                    break;
                case "OtherAttack%" when source != null:
                    thunder.OtherHit = value * attack;
                    break;
                case "SelfFixedDamage":
                    thunder.SelfHit = value;
                    break;
                case "OtherFixedDamage":
                    thunder.OtherHit = value;
                    break;
                case "Range":
                    thunder.Range += value;
                    break;
                case "Thunder_Damdge" when source != null:
                    // The rate is a bonus and so above 0, while damage is negative.
                    thunder.SelfHit = -source.attribute.Thunder_Damdge.Value * attack;
                    break;
            }
        return thunder;
    }
}
