/*
 * Finds the shop row for a stage and draws different pieces of equipment from it by weight, each
 * with its price. EquipId, Weight, CostType and CostNum are parallel arrays: one index is one
 * offer.
 */
namespace TableTool;

public partial class BlackShop_BlackShopModel
{
    public BlackShop_BlackShop? GetBlackShopDataByStage(int id) => GetAllBeans().Find(row => row.UnlockStage == id);

    /// <summary>Different pieces, as many as asked for or as there are.</summary>
    public List<BlackShopEquipData> GetListEquipIds(BlackShop_BlackShop data, int num)
    {
        var random = new WeightRandom();
        for (int i = 0; i < data.Weight.Length; i++)
            random.Add(data.EquipId[i], data.Weight[i]);
        // Counts only different ids with a weight above 0, since repeats are drawn again below and
        // the loop could otherwise never end. Ids 5, 5, 7 with weights 10, 20, 0 and num 3 give 1.
        int left = Math.Min(
            num,
            data.EquipId.Zip(data.Weight)
                .Where(offer => offer.Second > 0)
                .Select(offer => offer.First)
                .Distinct()
                .Count()
        );
        var list = new List<BlackShopEquipData>();
        while (list.Count < left)
        {
            // The id, then the index of its offer, which picks the price.
            var drawn = random.GetRandomAndIndex();
            if (!list.Exists(offer => offer.Id == drawn[0]))
                list.Add(
                    new()
                    {
                        Id = drawn[0],
                        CostType = data.CostType[drawn[1]],
                        CostNum = data.CostNum[drawn[1]],
                    }
                );
        }
        return list;
    }
}
