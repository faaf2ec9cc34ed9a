using Kilnheart;
using TableTool;

namespace Tests;

public sealed class ShopTests
{
    static LocalModelManager Tables => LocalModelManager.Instance;

    [Fact]
    public void A_diamond_buys_more_gold_the_further_the_player_got()
    {
        using var tables = new SmallTables(("Shop_Gold", "ID  Level  Price\n1  1  10\n2  5  20\n3  10  30"));
        var rows = Tables.Shop_Gold.GetAllBeans();
        Assert.Equal(
            [10, 10, 10, 20, 20, 30, 30],
            new[] { 0, 1, 4, 5, 9, 10, 99 }.Select(level => Tables.Shop_Gold.GetGold(rows, level, 0, 2))
        );
        Assert.Equal(0, Tables.Shop_Gold.GetGold([], 5, 0, -1));
    }

    const string Offers =
        "ID  Stage  ShopType  Position  Weights  ProductId\n1  1 | 2  2  1  5  100\n2  1  2  2  5  200\n3  1  2  1 | 2  0  300";

    [Fact]
    public void The_mystic_shop_grows_likelier_from_door_to_door_until_it_comes()
    {
        using var tables = new SmallTables(
            ("Shop_MysticShop", Offers),
            (
                "Shop_MysticShopShow",
                "ID  ShowProb  AddProb  ShowRoom  ShopTypeProb\n1  0  5000  2 | 8  0 | 5\n2  10000  1  2 | 8  1\n3  1  1  2  1"
            )
        );
        var shop = Tables.Shop_MysticShop;
        shop.Init();
        var chance = LocalSave.Instance.mSaveData.mMysticShopData;
        chance.Reset(9, 77);
        Assert.False(
            shop.RandomShop(1, 1, RoomType.eNormal)
                || shop.RandomShop(1, 9, RoomType.eNormal)
                || shop.RandomShop(1, 5, RoomType.eBoss)
        );
        Assert.Equal((9, 77), (chance.stage, chance.rate)); // these doors count for nothing
        Assert.False(shop.RandomShop(1, 2, RoomType.eNormal));
        Assert.Equal((1, 5000), (chance.stage, chance.rate));
        shop.AddRatio(1);
        Assert.True(shop.RandomShop(1, 2, RoomType.eNormal));
        Assert.Equal(0, chance.rate);
        Assert.True(shop.RandomShop(2, 2, RoomType.eNormal)); // another chapter begins with its own
        Assert.False(shop.RandomShop(3, 2, RoomType.eNormal) || shop.RandomShop(4, 2, RoomType.eNormal));
    }

    [Fact]
    public void Each_place_of_the_shelf_has_its_own_offers()
    {
        using var tables = new SmallTables(("Shop_MysticShop", Offers));
        Tables.Shop_MysticShop.Init();
        Assert.Equal([1, 2], Tables.Shop_MysticShop.GetListByStage(1, 2).Select(offer => offer.ID));
        // Nothing for the second place.
        Assert.Equal([1], Tables.Shop_MysticShop.GetListByStage(2, 2).Select(offer => offer.ID));
        Assert.Empty(Tables.Shop_MysticShop.GetListByStage(3, 2));
        Assert.Empty(Tables.Shop_MysticShop.GetListByStage(1, 9));
    }

    [Fact]
    public void The_black_shop_offers_different_pieces_and_no_more_than_it_has()
    {
        using var tables = new SmallTables(
            (
                "BlackShop_BlackShop",
                "Id  EquipId  Weight  UnlockStage  CostType  CostNum\n1  5 | 6 | 5 | 7  1 | 1 | 1 | 0  3  1 | 2 | 1 | 2  10 | 20 | 10 | 40"
            )
        );
        var row = Tables.BlackShop_BlackShopModel.GetBlackShopDataByStage(3)!;
        Assert.Equal(
            ["5:1:10", "6:2:20"],
            Tables
                .BlackShop_BlackShopModel.GetListEquipIds(row, 4)
                .OrderBy(offer => offer.Id)
                .Select(offer => $"{offer.Id}:{offer.CostType}:{offer.CostNum}")
        );
        Assert.Single(Tables.BlackShop_BlackShopModel.GetListEquipIds(row, 1));
    }
}
