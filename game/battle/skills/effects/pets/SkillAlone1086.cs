/*
 * On a repeating timer, finds the entities within range of the pet, plays an effect at each one
 * and sends it the debuff.
 */
namespace Kilnheart;

/// <summary>A pet debuffs the monsters around it. Args: interval, range, the debuff.</summary>
public sealed class SkillAlone1086 : SkillAloneBase
{
    float range;
    int debuffid;

    protected override void OnInstall()
    {
        range = FloatArg(1);
        debuffid = IntArg(2);
        Every(IntervalArg(0), OnUpdate);
    }

    void OnUpdate()
    {
        if (m_Entity.Type != EntityType.Baby)
            return;
        var monsters = GameLogic.Entities.GetRoundEntities(m_Entity, range, haveself: false);
        // The animation plays once per tick, however many were found, and not at all for none.
        if (monsters.Count > 0)
            m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Skill);
        foreach (var monster in monsters)
        {
            GameLogic.PlayEffect(SkillAlone1065.EffectPath, monster.position);
            GameLogic.SendBuff(monster, m_Entity, debuffid);
        }
    }
}
