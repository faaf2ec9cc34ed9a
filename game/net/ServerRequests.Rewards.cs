/*
 * Builds the reward request for NetManager and can book its items in the save at once.
 * GetItemPacket reads every kind of reward from the same drop list, and Equip and Gem make the
 * entries with fresh unique ids. When booking, equipment goes through GiveEquipment piece by
 * piece, gems are gathered for a single call, and camp goods are passed on as they are. The packet
 * is returned unsent.
 */
using GameProtocol;

namespace Kilnheart;

public static partial class ServerRequests
{
    extension(NetManager)
    {
        /// <summary>Rewards as a request.</summary>
        /// <param name="addequipmust">
        /// The player gets the equipment, gems and camp goods at once. The currencies come with
        /// <see cref="CReqItemPacket.AddCurrency"/>.
        /// </param>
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

            // The packet's arrays are already filled, so the save receives the very entries, and
            // ids, that the request names.
            foreach (var item in packet.arrayEquipItems)
                GiveEquipment(item);
            // The packet has one entry per gem drop, whatever its count. A drop of 3 gives the
            // packet's gem and two new ones with ids of their own; a drop of 0 gives none. The
            // pairing goes by position, so GetDropGems must keep its order between the two calls.
            List<CGemmentItem> gems = [];
            foreach (var (item, drop) in packet.arrayGemItems.Zip(drops.GetDropGems(list)))
                for (int copy = 0; copy < drop.count; copy++)
                    gems.Add(copy == 0 ? item : Gem(drop.id));
            save.AddGemProps(gems);
            foreach (var item in packet.arrayCampgoodItems)
                save.AddCampgoodProp(item);
            return packet;
        }
    }

    /// <summary>
    /// What stacks enters the bag as one entry. Of all else the first piece is the request's own entry, with its count,
    /// and every other one is new.
    /// </summary>
    static void GiveEquipment(CEquipmentItem item)
    {
        int id = (int)item.m_nEquipID;
        if (item.m_nFragment < 1)
            return;
        LocalSave.Instance.AddProp(item);
        // An id that the table doesn't know fails this pattern too and is handled as not stacking.
        if (LocalModelManager.Instance.Equip_equip.GetBeanById(id) is { Overlying: not 0 })
            return;
        // Starts at 1 because the first piece is already in. A count of 3 adds two more entries
        // here, a count of 1 none.
        for (int copy = 1; copy < item.m_nFragment; copy++)
            LocalSave.Instance.AddProp(Equip(id, count: 1));
    }

    /// <summary>
    /// Max keeps a negative count from wrapping to a huge uint; it becomes 0, and GiveEquipment
    /// gives nothing for it.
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
