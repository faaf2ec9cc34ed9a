/*
 * Keeps how many of each camp good the player owns, by table id. Init has to run before AddNum,
 * which ignores ids without an entry; reading such an id gives 0.
 */
using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>Counts of the camps' goods, by id.</summary>
    public sealed class TreasureCurrencyData : LocalSaveBase
    {
        public Dictionary<int, int> mList = [];

        /// <summary>Whether there is anything to give to somebody in a camp.</summary>
        [JsonInclude]
        public bool ShowGift => GetCurrencyNum(13) > 0 || GetCurrencyNum(14) > 0 || GetCurrencyNum(15) > 0;

        public void Init()
        {
            // TryAdd leaves loaded counts alone, so only ids new to the table start at 0.
            foreach (var row in LocalModelManager.Instance.TreasureCurrency_TreasureCurrencyModel.GetAllBeans())
                mList.TryAdd(row.Id, 0);
        }

        public void AddNum(int id, int num)
        {
            if (!mList.ContainsKey(id))
                return;
            // Added as long, so a huge gain stops at int.MaxValue instead of wrapping; taking 8
            // from 5 leaves 0.
            mList[id] = (int)Math.Clamp((long)mList[id] + num, 0, int.MaxValue);
            Refresh();
        }

        public int GetCurrencyNum(int id) => mList.GetValueOrDefault(id);

        public List<TreasureCurrencyOne> GetHaveTreasure(bool isShow) =>
            [
                .. mList
                    .Where(one => one.Value > 0)
                    .Select(one => new TreasureCurrencyOne { Id = one.Key })
                    .Where(one => !isShow || one.isShow),
            ];
    }
}
