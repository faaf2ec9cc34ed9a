/*
 * Wraps an id and a count, or a drop, in one Transfer and hands it to the abstract Init, so a
 * subclass handles every kind in a single method.
 */
using static Kilnheart.PropOneEquip;

namespace Kilnheart;

/// <summary>A cell that can be filled with a reward of any kind.</summary>
public abstract class PropOneBase : CellBase
{
    public abstract void Init(Transfer reward);

    public void InitCurrency(int id, long count) => Init(new Transfer(PropType.eCurrency, id, count));

    public void InitEquip(int id, int count) => Init(new Transfer(PropType.eEquip, id, count));

    public void InitGem(int id, int count) => Init(new Transfer(PropType.eGem, id, count));

    public void InitCamp(int id, int count) => Init(new Transfer(PropType.eCamp, id, count));

    public void InitProp(Drop_DropModel.DropData drop) => Init(new Transfer(drop.type, drop.id, drop.count));
}
