/*
 * Turns a list of drops into a reward request and, if asked, books the items in the local save.
 * GetItemPacket takes the amounts from the drop model and makes one entry for each equipment, gem
 * and camp drop. It sends nothing itself; the caller gets the packet either way.
 */
using GameProtocol;

namespace Kilnheart;

public static partial class NetManager
{
    /// <summary>
    /// Rewards as a request. addequipmust: the player gets the equipment, gems and camp goods at once; the currencies
    /// come with AddCurrency.
    /// </summary>
    public static CReqItemPacket GetItemPacket(List<Drop_DropModel.DropData>? list, bool addequipmust = false)
    {
        var save = LocalSave.Instance;
        var drops = LocalModelManager.Instance.Drop_Drop;
        var packet = new CReqItemPacket
        {
            m_nTransID = save.SaveExtra.GetTransID(),
            m_nCoinAmount = (uint)drops.GetDropGold(list),
            m_nDiamondAmount = (uint)drops.GetDropDiamond(list),
            m_nLife = (ushort)drops.GetDropKey(list),
            m_nExperince = (ushort)drops.GetDropExp(list),
            m_nRebornCount = (ushort)drops.GetDropReborn(list),
            m_nNormalDiamondItem = (ushort)drops.GetDropDiamondBoxNormal(list),
            m_nLargeDiamondItem = (ushort)drops.GetDropDiamondBoxLarge(list),
            arrayEquipItems = [.. drops.GetDropEquips(list).Select(drop => Equip(drop.id, drop.count))],
            arrayGemItems = [.. drops.GetDropGems(list).Select(drop => Gem(drop.id))],
            arrayCampgoodItems =
            [
                .. drops
                    .GetDropCamp(list)
                    .Select(drop => new CCampgoodItem
                    {
                        m_nCampgoodID = (uint)drop.id,
                        m_nFragment = (uint)drop.count,
                    }),
            ],
        };
        if (!addequipmust)
            return packet;

        // The arrays were filled while the packet was built, so these loops hand over the
        // request's own entries, with the same unique ids.
        foreach (var item in packet.arrayEquipItems)
        {
            int count = (int)item.m_nFragment,
                id = (int)item.m_nEquipID;
            if (count < 1)
                continue;
            save.AddProp(item);
            // An id without a table row counts as not stacking. For 3 pieces a stacking item takes
            // one AddProp call, any other three: the request's entry, then two new ones of 1
            // piece.
            bool stack = LocalModelManager.Instance.Equip_equip.GetBeanById(id) is { Overlying: not 0 };
            for (int copy = 1; copy < count && !stack; copy++)
                save.AddProp(Equip(id, 1));
        }
        // A gem entry carries no count, so it is read from the drops again. Zip pairs by position
        // and needs both lists in the same order.
        foreach (var (item, drop) in packet.arrayGemItems.Zip(drops.GetDropGems(list)))
            for (int copy = 0; copy < drop.count; copy++)
                save.AddGemProp(copy == 0 ? item : Gem(drop.id));
        foreach (var item in packet.arrayCampgoodItems)
            save.AddCampgoodProp(item);
        return packet;
    }

    /// <summary>
    /// A negative count becomes 0, which the caller's loop then skips.
    /// </summary>
    static CEquipmentItem Equip(int id, int count) =>
        new()
        {
            m_nUniqueID = Utils.GenerateUUID(),
            m_nEquipID = (uint)id,
            m_nLevel = 1,
            m_nFragment = (uint)Math.Max(0, count),
        };

    static CGemmentItem Gem(int id) => new() { m_nUniqueID = Utils.GenerateUUID(), m_nGemID = (uint)id };
}
