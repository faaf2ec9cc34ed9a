namespace Kilnheart;

/// The component of every actor in a battle.
public partial class EntityBase : Component { public EntityData m_EntityData { get; protected set; } = new(); }
public sealed partial class EntityHero : EntityBase;

/// What a battle does to an actor.
public partial class EntityData
{
    public long MaxHP { get; protected set; }
    public int MaxLevel { get; protected set; }
    public virtual void ExcuteAttributes(Goods_goods.GoodData data) { }
}
