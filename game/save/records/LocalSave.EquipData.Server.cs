/*
 * Brings equipment that a server sends into the local bag, matching items by the server's row id.
 * Init takes a complete list: Take updates or adds each entry, then whatever the list lacks is
 * noted in invalids, which check_invalid removes at once or in a later call. SetEquips takes a
 * partial list and only adds or updates pieces.
 */
using GameProtocol;

namespace Kilnheart;

// Changes of the bag that come from a server.
public sealed partial class LocalSave
{
    public sealed partial class EquipData
    {
        static Equip_equip? RowOf(CEquipmentItem item) =>
            LocalModelManager.Instance.Equip_equip.GetBeanById((int)item.m_nEquipID);

        internal static EquipOne Made(CEquipmentItem item, string uniqueid) =>
            new()
            {
                UniqueID = uniqueid,
                RowID = item.m_nRowID,
                EquipID = (int)item.m_nEquipID,
                Level = (int)item.m_nLevel,
                Count = (int)item.m_nFragment,
            };

        /// <summary>
        /// Replaces the bag by the server's list. Items that the list lacks are removed, unless a request that
        /// reports them may still be waiting.
        /// </summary>
        public void Init(List<CEquipmentItem>? items)
        {
            // Null leaves the bag as it is, whereas an empty list marks everything in it as
            // invalid.
            if (items == null)
                return;
            invalids.Clear();
            bRefresh = true;
            // This must finish before the comparison below: a local stack without a row gets its
            // row id in Take, and would otherwise count as lacking.
            foreach (var item in items)
                Take(item);

            // Only ids are noted here, because RemoveEquip changes the list that is being
            // enumerated.
            EquipOne? last = null;
            foreach (var one in list.Values)
                if (items.Exists(item => item.m_nRowID == one.RowID))
                    last = one;
                else
                    invalids.Add(one.UniqueID);

            var slots = Slots(Instance.CurRole);
            MakeSlots(slots);
            // Read before anything is removed, since removing the worn weapon empties slot 0. A
            // hero who was armed can then be given the single item that is left.
            bool armed = !string.IsNullOrEmpty(slots[0]);
            if (Instance.Requests.IsEmpty)
                check_invalid(force: true);
            if (items.Count == 1)
            {
                check_invalid(force: true);
                if (armed && last != null && Instance.Equip_GetCanWearIndex(last, out int slot))
                    EquipWear(last, slot);
            }
            if (!bInitWear)
                bInitWear = true;
            Check();
            Refresh();
            SendRed();
        }

        void Take(CEquipmentItem item)
        {
            // A known piece is changed in place and keeps its unique id, so the slots that name it
            // stay valid.
            if (ByRow(item.m_nRowID) is { } known)
            {
                known.EquipID = (int)item.m_nEquipID;
                known.Count = (int)item.m_nFragment;
                known.Level = (int)item.m_nLevel;
            }
            else if (RowOf(item) is not { } row)
                return;
            else if (row.Overlying != 0 && GetPropByID(row.Id) is { } stack)
            {
                // The server's count replaces the stack's own: 30 owned and 45 sent make 45, not
                // 75.
                stack.RowID = item.m_nRowID;
                stack.Count = (int)item.m_nFragment;
            }
            else
            {
                var made = Made(item, Utils.GenerateUUID());
                made.bNew = false;
                list.Add(made.UniqueID, made);
            }
        }

        /// <summary>Removes the items that the server's last list lacked.</summary>
        /// <param name="force">Also those that an earlier list held.</param>
        public void check_invalid(bool force = false)
        {
            // Without force, only items that never got a server row go; those with one stay in the
            // bag, though their mark is cleared below.
            foreach (var id in invalids)
                if (Get(id) is { } one && (force || one.RowID == 0))
                    RemoveEquip(id);
            invalids.Clear();
            CheckWears();
            combine_refresh();
        }

        /// <summary>Adds the pieces that a reply brings.</summary>
        public void SetEquips(CEquipmentItem[] items)
        {
            // Materials and ids missing from the table are skipped. The server's unique id is
            // kept, so AddEquipInternal can recognise a piece that is already owned.
            foreach (var item in items)
                if (RowOf(item) is { Overlying: 0 })
                    AddEquipInternal(Made(item, item.m_nUniqueID));
            SendRed();
            combine_refresh();
            Refresh();
        }
    }
}
