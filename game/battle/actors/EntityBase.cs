namespace Kilnheart;

/// <summary>The component of every actor in a battle.</summary>
public partial class EntityBase : Component
{
    public EntityData m_EntityData { get; protected set; } = new();

    /// <summary>For testers. One without a row does nothing.</summary>
    public virtual void AddSkillTest(int skillId) { }

    /// <summary>entity: who did it, or none.</summary>
    public virtual void ChangeHPMust(EntityBase? entity, long HP) { }

    /// <summary>As AddSkill and GetGoods, for a run that goes on: neither is written down again.</summary>
    public virtual void BattleInInitSkill(int skillId) { }

    public virtual void BattleInGetGoods(int goodid) { }
}

public sealed partial class EntityHero : EntityBase
{
    public void LearnSkill(int skillid) { }
}

/// <summary>What a battle does to an actor.</summary>
public partial class EntityData
{
    public long MaxHP { get; protected set; }
    public int MaxLevel { get; protected set; }

    public virtual void ExcuteAttributes(Goods_goods.GoodData data) { }

    public void ExcuteAttributes(string text) => ExcuteAttributes(Goods_goods.GetGoodData(text));

    public virtual void SetCurrentExpLevel(float exp, int level) { }
}

/// <summary>The ring on the ground beneath some monsters.</summary>
public partial class Entity3097BaseCtrl : Component;
