/*
 * Collects the meteorites a pet may call down and rolls for them at each of its attacks. A
 * successful roll drops one from the sky to a random position, with damage scaled from the base
 * attack.
 */
namespace Kilnheart;

public sealed partial class EntityData
{
    const int MeteoriteCells = 7;

    WeightRandom<AttackCallData>? mAttackMeteorite;

    /// <summary>A meteorite that a pet may call down with an attack; its weight is its chance in percent.</summary>
    public void AddAttackMeteorite(AttackCallData data)
    {
        // Only the first meteorite subscribes, so an attack rolls once however many are added.
        if (mAttackMeteorite == null)
            m_Entity.Event_OnAttack += OnAttackMeteorite;
        mAttackMeteorite ??= new();
        mAttackMeteorite.Add(data, data.weight);
    }

    void OnAttackMeteorite()
    {
        // The weights add up to the chance: 10 and 20 make 30 percent for any meteorite at all.
        int chance = mAttackMeteorite!.GetAllWeight();
        if (chance <= 0 || m_Entity.Type != EntityType.Baby || !GameLogic.Roll(chance / 100f))
            return;
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Skill, force: true);
        var meteorite = mAttackMeteorite.GetRandom();
        var start = m_Entity.position + SkillAlone1078.Sky;
        var end = GameLogic.Map.RandomPositionRange(m_Entity, MeteoriteCells);
        GameLogic
            .Release.Bullet.CreateSlopeBullet(m_Entity, meteorite.id, start, end)
            ?.mBulletTransmit.SetAttack(MathQel.CeilToInt(meteorite.hitratio * GetAttackBase()));
    }
}
