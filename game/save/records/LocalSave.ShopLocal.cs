using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The shop's own memory: whether its page has to be built anew, and what its gold packs hold.</summary>
    public sealed class ShopLocal : LocalSaveBase
    {
        /// <summary>Hours of harvest that each gold pack is worth, and half as much again.</summary>
        static readonly int[] mTimes = [8, 24, 72];

        [JsonIgnore]
        public bool bRefresh = true;

        public void Init() => bRefresh = true;

        public override void OnRefresh() => bRefresh = true;

        /// <summary>0 for a pack that doesn't exist.</summary>
        public int get_buy_golds(int index) => (int)(Instance.Card_GetHarvestGold() * get_gold_time(index) * 60 * 1.5f);

        public int get_gold_time(int index) => index >= 0 && index < mTimes.Length ? mTimes[index] : 0;
    }
}
