/*
 * Applies a skill row to one actor by adding its attributes, building its effect objects and
 * giving it the row's buffs and debuffs. Install keeps the actor, the row and the effects it
 * built, and Uninstall works from these, so it must come after Install. Call it once for each
 * Install, as every call subtracts the attributes.
 */
namespace Kilnheart;

/// <summary>One row of Skill_skill, installed on an actor: its attributes, effects, buffs and debuffs.</summary>
public sealed class SkillBase
{
    readonly List<SkillAloneBase> effects = [];
    EntityBase m_Entity = null!;
    Skill_skill m_Data = null!;

    /// <param name="args">Handed to every effect, such as the piece of equipment that brings a pet.</param>
    public void Install(EntityBase entity, Skill_skill row, params object[] args)
    {
        m_Entity = entity;
        m_Data = row;
        InstallEffects(args);
    }

    public void Uninstall()
    {
        UpdateAttributes(-1);
        for (int i = effects.Count - 1; i >= 0; i--)
            effects[i].Uninstall();
        foreach (int debuffId in m_Data.Debuffs)
            m_Entity.RemoveDebuff(debuffId);
        foreach (int buffId in m_Data.Buffs)
            m_Entity.Buffs?.RemoveBuff(buffId);
        effects.Clear();
    }

    void InstallEffects(object[] args)
    {
        // Attributes go first, so an effect that reads the actor's data while it installs finds
        // them applied.
        UpdateAttributes(1);
        foreach (int effectId in m_Data.Effects)
            InstallEffect(effectId, args);
        foreach (int buffId in m_Data.Buffs)
            GameLogic.SendBuff(m_Entity, null, buffId);
        foreach (int debuffId in m_Data.Debuffs)
            m_Entity.AddDebuff(debuffId);
        m_Entity.PlayEffect(m_Data.LearnEffectID);
    }

    void InstallEffect(int effectId, object[] args)
    {
        var row = LocalModelManager.Instance.Skill_alone.GetBeanById(effectId);
        if (row == null || Names.Make<SkillAloneBase>("SkillAlone" + effectId) is not { } effect)
        {
            Log.Once($"Skill {m_Data.SkillID} names the effect {effectId}, which lacks its row or its class.");
            return;
        }
        effect.Install(m_Entity, m_Data, row, args);
        // Kept even if its install ended on a bad number: its own attributes and visual are in
        // place by then, and Uninstall has to take them back.
        effects.Add(effect);
    }

    void UpdateAttributes(int sign)
    {
        foreach (string text in m_Data.Attributes)
            m_Entity.m_EntityData.ExcuteAttributes(Goods_goods.GetGoodData(text), sign);
    }
}
