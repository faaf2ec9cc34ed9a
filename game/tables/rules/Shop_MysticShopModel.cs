/*
 * Decides whether the mystic shop appears at a door, which type it has and what it sells. Init
 * turns the offer rows and the Shop_MysticShopShow rows into weighted draws, which
 * GetRandomShopType and GetListByStage need filled beforehand. RandomShop rolls against a rate
 * kept in the player's save, so the odds carry on from door to door. Missing table rows are mostly
 * reported and answered with false, 0 or an empty list.
 */
using Kilnheart;

namespace TableTool;

/// <summary>
/// The mystic shop may stand at the door of a chapter's rooms. Each door without it makes the next one likelier.
/// </summary>
public partial class Shop_MysticShopModel
{
    const string Source = "Shop_MysticShopModel_Extra";
    /// <summary>
    /// Shelf places by shop type; GetListByStage draws for the places 1 up to this number.
    /// </summary>
    static readonly Dictionary<int, int> mSellCounts = new()
    {
        [1] = 1,
        [2] = 2,
        [3] = 2,
        [4] = 3,
        [5] = 3,
    };

    // By chapter, then by the place on the shelf and the type of the shop.
    readonly Dictionary<int, Dictionary<(int Place, int Type), WeightRandom>> mEquipList = [];
    readonly Dictionary<int, WeightRandom> mCountList = [];

    static MysticShopData Chance => LocalSave.Instance.mSaveData.mMysticShopData;

    static Shop_MysticShopShow? Show(int stage) => LocalModelManager.Instance.Shop_MysticShopShow.GetBeanById(stage);

    public override void Init()
    {
        // Emptied first, because a second Init would otherwise add each offer to the existing
        // draws again.
        mEquipList.Clear();
        mCountList.Clear();
        foreach (var row in GetAllBeans())
        foreach (int stage in row.Stage)
        {
            if (!mEquipList.TryGetValue(stage, out var shelves))
                mEquipList.Add(stage, shelves = []);
            foreach (int place in row.Position)
            {
                if (!shelves.TryGetValue((place, row.ShopType), out var offers))
                    shelves.Add((place, row.ShopType), offers = new());
                // A row that lists several chapters or places enters the draw of each of them,
                // with the same weight.
                offers.Add(row.ID, row.Weights);
            }
        }
        foreach (var row in LocalModelManager.Instance.Shop_MysticShopShow.GetAllBeans())
        {
            var types = mCountList[row.ID] = new();
            // Types count from 1 while the array counts from 0: the weight at index 2 belongs to
            // type 3.
            for (int i = 0; i < row.ShopTypeProb.Length; i++)
                types.Add(i + 1, row.ShopTypeProb[i]);
        }
    }

    /// <summary>Whether the shop stands at the door of this room.</summary>
    public bool RandomShop(int stage, int roomid, RoomType roomtype)
    {
        // A boss room returns before the rate is touched, so it neither uses up nor raises the
        // odds.
        if (roomtype == RoomType.eBoss)
            return false;
        if (Show(stage) is not { } row)
        {
            SdkManager.Bugly_Report(
                Source,
                Utils.FormatString("RandomShop stage:[{0}] is not in Shop_MysticShopShow.xls", stage)
            );
            return false;
        }
        if (row.ShowRoom is not [var first, var last])
        {
            SdkManager.Bugly_Report(
                Source,
                Utils.FormatString("RandomShop stage:[{0}].ShowRoom.Length[{1}] != 2", stage, row.ShowRoom.Length)
            );
            return false;
        }
        // ShowRoom holds the first and last room, both included; doors outside it leave the rate
        // as it is.
        if (roomid == 0 || roomid < first || roomid > last)
            return false;
        // The saved rate belongs to one chapter, so entering another starts again from that
        // chapter's ShowProb.
        if (Chance.stage != stage)
            Chance.Reset(stage, row.ShowProb);
        // The rate is in ten-thousandths: at 2500 the shop comes about once in four rolls.
        bool comes = GameLogic.Random(0, 10000) < Chance.rate;
        if (comes)
            Chance.ResetRate(row.ShowProb);
        else
            Chance.AddRate(row.AddProb);
        return comes;
    }

    /// <summary>A door after the shop has come.</summary>
    public void AddRatio(int stage)
    {
        if (Show(stage) is { } row)
            Chance.AddRate(row.AddProb);
    }

    /// <summary>0 where the chapter has none.</summary>
    public int GetRandomShopType()
    {
        // Takes the chapter being played, unlike the other methods, which are given theirs.
        int stage = BattleModuleData.Level_CurrentStage;
        if (mCountList.TryGetValue(stage, out var types) && types.GetAllWeight() > 0)
            return types.GetRandom();
        SdkManager.Bugly_Report(Source, Utils.FormatString("stage \uFFFD\uFFFD{0} is not in mCountList!", stage));
        return 0;
    }

    /// <summary>One offer for each place of the shelf.</summary>
    public List<Shop_MysticShop> GetListByStage(int stage, int shoptype)
    {
        // Each place draws by weight on its own. A place without offers is skipped, so the list
        // can be shorter than GetSellCount says.
        var list = new List<Shop_MysticShop>();
        if (!mEquipList.TryGetValue(stage, out var shelves))
        {
            SdkManager.Bugly_Report(Source, Utils.FormatString("GetListByStage[{0}] is not in mList.", stage));
            return list;
        }
        for (int place = 1, places = GetSellCount(shoptype); place <= places; place++)
            if (
                shelves.TryGetValue((place, shoptype), out var offers)
                && offers.GetAllWeight() > 0
                && GetBeanById(offers.GetRandom()) is { } offer
            )
                list.Add(offer);
        return list;
    }

    public static int GetSellCount(int shoptype)
    {
        if (mSellCounts.TryGetValue(shoptype, out int count))
            return count;
        SdkManager.Bugly_Report(Source, Utils.FormatString("the shoptype:{0} is not in mSellCounts!", shoptype));
        return 0;
    }
}
