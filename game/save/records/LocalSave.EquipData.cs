using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>
    /// The bag, and what each hero wears: all that "localequip.txt" holds. Slot 0 is each hero's own; the others are
    /// shared.
    /// </summary>
    public sealed partial class EquipData : LocalSaveBase
    {
        const string Source = "LocalSave_Equip";
        const int Shared = -2;
        const int NotWorn = -1;
        const int LastQualityThatMerges = 5;

        /// <summary>What each hero begins with.</summary>
        static readonly int[] equipidd = [1010101, 1010401, 1010201, 1010301];

        /// <summary>By unique id, in the order in which they came.</summary>
        public OrderedDictionary<string, EquipOne> list = [];

        /// <summary>
        /// By hero: the unique ids in the slots 0 to 5, null for an empty one. A hero without a list has no slots yet.
        /// </summary>
        public Dictionary<int, List<string?>> wears = new()
        {
            [1001] = [],
            [1002] = [],
            [1003] = [],
            [1004] = [],
            [1005] = [],
        };

        /// <summary>The bag has changed since the equipment page last listed it.</summary>
        [JsonIgnore]
        public bool bRefresh;

        /// <summary>Called when a hero's equipment changes.</summary>
        [JsonIgnore]
        public Action? mUpdateAction;

        readonly List<string> invalids = [];
        readonly List<int> mEquipExpCanDropList = [];
        readonly Dictionary<int, int> mCombines = [];
        bool bInitWear;

        public override void OnRefresh()
        {
            bRefresh = true;
            Instance.DoThreadSave(EThreadWriteType.eEquip);
        }

        static void SendRed() => Send(NotifyConst.MainUI.EquipRedCountUpdate);

        void Changed()
        {
            combine_refresh();
            Refresh();
            mUpdateAction?.Invoke();
            SendRed();
        }

        public bool IsEmpty => list.Count == 0;

        public EquipOne? Get(string? uniqueid) =>
            string.IsNullOrEmpty(uniqueid) ? null : list.GetValueOrDefault(uniqueid);

        /// <summary>The first item with this id in the equipment table; for a material that is its stack.</summary>
        public EquipOne? GetPropByID(int equipid)
        {
            foreach (var one in list.Values)
                if (one.EquipID == equipid)
                    return one;
            return null;
        }

        /// <summary>A hero's slots; none where it has none yet.</summary>
        public List<string?> Slots(int hero) => wears.GetValueOrDefault(hero) ?? [];

        public bool wear_enable => Slots(Instance.CurRole).Count >= EquipCount;

        /// <summary>What a hero wears, slot by slot.</summary>
        public IEnumerable<EquipOne> Worn(int hero)
        {
            foreach (var id in Slots(hero))
                if (Get(id) is { } one)
                    yield return one;
        }

        // ---- start

        /// <summary>A new player's heroes get their first weapons.</summary>
        public void Init()
        {
            bRefresh = true;
            for (int i = 0; i < equipidd.Length; i++)
            {
                int hero = Heroes.All[i];
                if (Slots(hero).Count > 0)
                {
                    bInitWear = true;
                    continue;
                }
                var weapon = new EquipOne
                {
                    EquipID = equipidd[i],
                    Count = 1,
                    bNew = false,
                    UniqueID = Utils.GenerateUUID(),
                };
                list.Add(weapon.UniqueID, weapon);
                EquipWear(weapon, 0, hero);
            }
            Check();
            mUpdateAction?.Invoke();
            SendRed();
        }

        public void init_equipone_uniqueid()
        {
            foreach (var (id, one) in list)
                one.UniqueID = id;
        }

        void Check()
        {
            CheckWears();
            CheckEquip();
            combine_refresh();
            mEquipExpCanDropList.Clear();
            foreach (var one in list.Values)
                AddMaterial(one);
        }

        // Empties the slots whose item is gone or stands in an earlier slot.
        void CheckWears()
        {
            var slots = Slots(Instance.CurRole);
            for (int i = 0; i < slots.Count; i++)
            {
                if (slots[i] is not { } id)
                    continue;
                if (Get(id) is not { } one || slots.IndexOf(id) < i)
                    slots[i] = null;
                else
                    one.WearIndex = i;
            }
        }

        // Takes off what claims to be worn by a hero, but is in none of that hero's slots.
        void CheckEquip()
        {
            foreach (var (id, one) in list)
            {
                if (string.IsNullOrEmpty(one.UniqueID))
                    one.UniqueID = id;
                if (one.RenewLines())
                    Refresh();
                if (one.WearRole <= 0 || Slots(one.WearRole).Contains(id))
                    continue;
                one.WearIndex = NotWorn;
                one.WearRole = NotWorn;
                Refresh();
            }
        }

        // ---- the bag

        /// <summary>
        /// Adds an item. Every new one comes this way. A material joins its stack; a piece that is already owned under
        /// the same server row or unique id is updated.
        /// </summary>
        public void AddEquipInternal(EquipOne data)
        {
            if (string.IsNullOrEmpty(data.UniqueID))
            {
                SdkManager.Bugly_Report(
                    "AddEquipInternal",
                    Utils.FormatString("m_nRowID:{0} uuid is null", data.RowID)
                );
                data.UniqueID = Utils.GenerateUUID();
            }
            if (data.Overlying)
            {
                data.bNew = false;
                if (GetPropByID(data.EquipID) is { } stack)
                    stack.Count += data.Count;
                else
                    list.Add(data.UniqueID, data);
            }
            else if ((ByRow(data.RowID) ?? Get(data.UniqueID)) is { } known)
            {
                known.RowID = data.RowID;
                known.EquipID = data.EquipID;
                known.Level = data.Level;
                known.Count = data.Count;
            }
            else
                list.Add(data.UniqueID, data);

            if (!data.Overlying)
                OnNewPiece?.Invoke();
            AddMaterial(data);
            combine_refresh();
            SendRed();
            Refresh();
        }

        EquipOne? ByRow(ulong row)
        {
            if (row != 0)
                foreach (var one in list.Values)
                    if (one.RowID == row)
                        return one;
            return null;
        }

        /// <summary>Removes a piece. A stack stays, with a count of 0.</summary>
        public void RemoveEquip(string uniqueid)
        {
            if (Get(uniqueid) is not { } one)
                return;
            if (one.Overlying)
                one.Count = 0;
            else
            {
                EquipUnwear(uniqueid);
                list.Remove(uniqueid);
            }
            combine_refresh();
            Refresh();
        }

        public void EquipLevelUp(EquipOne data)
        {
            if (Get(data.UniqueID) is not { } one)
                return;
            one.Level++;
            Refresh();
            mUpdateAction?.Invoke();
        }

        /// <summary>Clears the mark of a new item, after the player has seen it.</summary>
        public void SetNew(string uniqueid)
        {
            if (Get(uniqueid) is not { } one)
                return;
            one.bNew = false;
            Refresh();
            SendRed();
        }

        public int GetNewCount() => list.Values.Count(one => one.bNew);

        // ---- wearing; hero 0 is the current one

        public void EquipWear(EquipOne data, int slot, int hero = 0)
        {
            if (hero == 0)
                hero = Instance.CurRole;
            if (!wears.TryGetValue(hero, out var slots))
                return;
            MakeSlots(slots);
            if (Get(data.UniqueID) is not { } one)
            {
                SdkManager.Bugly_Report(
                    Source,
                    Utils.FormatString("UniqueID:{0} EquipID:{1} don't int bags.", data.UniqueID, data.EquipID)
                );
                return;
            }
            if (slots[slot] is { Length: > 0 } before)
                EquipUnwear(before);
            one.WearIndex = slot;
            one.WearRole = slot == 0 ? hero : Shared;
            if (slot == 0)
                slots[0] = one.UniqueID;
            else
                foreach (var any in wears.Values)
                    if (any.Count > 0)
                        any[slot] = one.UniqueID;
                    else
                        MakeSlots(any);
            Changed();
        }

        static void MakeSlots(List<string?> slots)
        {
            if (slots.Count == 0)
                slots.AddRange(new string?[EquipCount]);
        }

        public void EquipUnwear(string uniqueid)
        {
            if (
                Get(uniqueid) is not { WearIndex: >= 0 } one
                || one.WearIndex == 0 && one.WearRole < 1
                || one.WearIndex >= Slots(Instance.CurRole).Count
            )
                return;
            if (one.WearIndex > 0)
            {
                foreach (var slots in wears.Values)
                    if (slots.Count > 0)
                        slots[one.WearIndex] = null;
            }
            else if (Slots(one.WearRole) is { Count: > 0 } own)
                own[0] = null;
            one.WearIndex = NotWorn;
            one.WearRole = NotWorn;
            Changed();
        }

        // ---- merging: enough of one kind make one of the next quality

        /// <summary>Counts what the forge takes: of worn pieces only one of a kind, which the others are merged into.</summary>
        public void combine_refresh()
        {
            mCombines.Clear();
            var worn = new HashSet<int>();
            foreach (var one in Instance.GetHaveEquips(haveWear: true))
                if (!one.Overlying && one.Quality <= LastQualityThatMerges && (!one.IsWear || worn.Add(one.EquipID)))
                    mCombines[one.EquipID] = mCombines.GetValueOrDefault(one.EquipID) + 1;
        }

        public bool combine_can(EquipOne one) =>
            mCombines.TryGetValue(one.EquipID, out int count) && count >= one.BreakNeed;

        public int combine_can_count() =>
            mCombines.Count(kind =>
                LocalModelManager.Instance.Equip_equip.GetBeanById(kind.Key) is { } row && kind.Value >= row.BreakNeed
            );

        // ---- materials drop only for what is owned

        void AddMaterial(EquipOne one)
        {
            if (one.NeedMatID > 0 && !mEquipExpCanDropList.Contains(one.NeedMatID))
                mEquipExpCanDropList.Add(one.NeedMatID);
        }

        public bool Get_EquipExp_CanDrop(int material) => mEquipExpCanDropList.Contains(material);

        public bool Get_EquipExp_CanDrop(EquipOne one) => one.NeedMatID > 0 && Get_EquipExp_CanDrop(one.NeedMatID);
    }
}
