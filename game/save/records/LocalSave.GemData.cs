/*
 * Keeps the player's gems in a dictionary by unique id, and beside it a count of free gems per
 * GemID that decides what can merge. That count is derived and not kept up gem by gem:
 * combine_refresh rebuilds it from the list, so it must run after a gem is added, removed, set
 * into a piece or taken out. Changed does this along with the save and the message for the red
 * count. Code that alters a gem from outside, as EquipOne.Free does with mosaicIndex, has to call
 * Refresh and combine_refresh itself.
 */
using System.Text.Json.Serialization;
using GameProtocol;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>All gems: what "localgem.txt" holds. Three free ones of a kind make one of the next stage.</summary>
    public sealed class GemData : LocalSaveBase
    {
        public const int ForOneMore = 3;
        /// <summary>
        /// Gems of stage 5 still merge; those of stage 6 and up are left out of mCombine, so
        /// combine_can is false for them however many there are.
        /// </summary>
        const int LastThatMerges = 5;

        /// <summary>By unique id.</summary>
        public Dictionary<string, GemOne> list = [];

        [JsonIgnore]
        public bool bRefresh;

        [JsonIgnore]
        public Action? mUpdateAction;
        readonly Dictionary<int, int> mCombine = [];

        public override void OnRefresh()
        {
            bRefresh = true;
            Instance.DoThreadSave(EThreadWriteType.eGem);
        }

        void Changed()
        {
            Refresh();
            combine_refresh();
            Send(NotifyConst.MainUI.EquipRedCountUpdate);
        }

        public void Init()
        {
            bRefresh = true;
            UpdateCallBack();
            combine_refresh();
            Send(NotifyConst.MainUI.EquipRedCountUpdate);
        }

        /// <summary>
        /// Copies the dictionary key into each gem, because lookups from a gem, such as
        /// EquipOne.Free, go by its UniqueID.
        /// </summary>
        public void init_gemone_uniqueid()
        {
            foreach (var (id, gem) in list)
                gem.UniqueID = id;
        }

        public void UpdateCallBack() => mUpdateAction?.Invoke();

        /// <summary>Adds and updates gems by a server's list.</summary>
        public void Init(List<CGemmentItem> gems)
        {
            // Owned gems that the list lacks stay. A new gem whose id has no row in the gem table
            // is skipped.
            foreach (var item in gems)
                if (get_by_row_id(item.m_nRowID) is { } known)
                    known.GemID = (int)item.m_nGemID;
                else if (LocalModelManager.Instance.Gem_gem.GetBeanById((int)item.m_nGemID) != null)
                {
                    var gem = new GemOne
                    {
                        UniqueID = Utils.GenerateUUID(),
                        RowID = item.m_nRowID,
                        GemID = (int)item.m_nGemID,
                        bNew = false,
                    };
                    list.Add(gem.UniqueID, gem);
                }
            Changed();
        }

        public void AddGemInternal(GemOne data) => AddGems([data]);

        /// <summary>All count as one change: whatever counts the bag anew does so once.</summary>
        public void AddGems(List<GemOne> gems)
        {
            if (gems.Count == 0)
                return;
            gems.ForEach(AddOrUpdate);
            Changed();
        }

        /// <summary>Adds a gem, or updates the owned one with the same row or unique id.</summary>
        void AddOrUpdate(GemOne data)
        {
            if (string.IsNullOrEmpty(data.UniqueID))
                data.UniqueID = Utils.GenerateUUID();
            // Row 0 is not searched for, since it would match the first gem that has no row id. On
            // a match the owned object stays in the list with its own key and bNew, and the one
            // passed in is not stored.
            if (((data.RowID == 0 ? null : get_by_row_id(data.RowID)) ?? GetGemByUniqueID(data.UniqueID)) is { } known)
            {
                known.RowID = data.RowID;
                known.GemID = data.GemID;
            }
            else
                list.Add(data.UniqueID, data);
        }

        public GemOne? get_by_row_id(ulong rowid)
        {
            foreach (var gem in list.Values)
                if (gem.RowID == rowid)
                    return gem;
            return null;
        }

        public GemOne? GetGemByUniqueID(string? uniqueid) =>
            string.IsNullOrEmpty(uniqueid) ? null : list.GetValueOrDefault(uniqueid);

        /// <summary>
        /// Builds a new list, so a caller can remove gems while walking it.
        /// </summary>
        public List<GemOne> GetHaveGems(bool havewear) => [.. list.Values.Where(gem => havewear || !gem.isMosaic)];

        public void RemoveGem(string uniqueid)
        {
            if (!list.Remove(uniqueid))
                return;
            Refresh();
            combine_refresh();
        }

        public void SetNew(string uniqueid)
        {
            if (GetGemByUniqueID(uniqueid) is not { } gem)
                return;
            gem.bNew = false;
            Refresh();
            Send(NotifyConst.MainUI.EquipRedCountUpdate);
        }

        public int GetNewCount() => list.Values.Count(gem => gem.bNew);

        public void combine_refresh()
        {
            mCombine.Clear();
            foreach (var gem in list.Values)
                if (gem.Stage <= LastThatMerges)
                    mCombine[gem.GemID] = mCombine.GetValueOrDefault(gem.GemID) + (gem.isMosaic ? 0 : 1);
        }

        public bool combine_can(GemOne gem) => mCombine.GetValueOrDefault(gem.GemID) >= ForOneMore;

        /// <summary>
        /// Counts kinds, not merges: six free gems of one GemID and two of another give 1.
        /// </summary>
        public int combine_can_count() => mCombine.Values.Count(count => count >= ForOneMore);
    }
}
