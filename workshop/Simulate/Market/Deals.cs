using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>
/// Every exchange of goods in a running game, read from its own rules, and what the camps' goods are spent on. Shops
/// follow the chapter that is open. Typed codes are missing: only a tester's build takes them.
/// </summary>
public static class Deals
{
    /// <summary>The wheel of rewards multiplies a run's gold and finds, and the video the gold again.</summary>
    static readonly int bestWheel = Enum.GetValues<TurnTableType>().Max(prize => RunResult.FactorsOf(prize).Gold);
    static readonly int bestVideo = Enumerable.Range(0, 100).Max(GameOverLevelCtrl.MultipleOf);

    /// <summary>More than any run's monsters leave of each kind of find.</summary>
    const int FindsARun = 10;

    /// <summary>A hero with a lucky skill spins a wheel again.</summary>
    const int Spins = 2;

    /// <summary>Where the wheel of the picture show stands at all, it takes turns with another event.</summary>
    const double ShowsARun = .5;

    static LocalModelManager Tables => LocalModelManager.Instance;
    static int Chapter => LocalSave.Instance.mStage.CurrentStage;

    public static List<Deal> All() =>
        [.. Shop(), .. Chests(), Run(), .. Merchants(), .. Forge(), .. Gems(), .. Items(), .. Camp(), .. Corps()];

    static IEnumerable<Deal> Shop()
    {
        foreach (var pack in (GoldPack[])[new(0), new(1), new(2)])
            yield return new("a pack of gold", pack.Price * Good.Diamond, [pack.Gold * Good.Gold]);
        yield return new(
            "a refill of keys",
            GameConfig.GetKeyBuyDiamond() * Good.Diamond,
            [GameConfig.GetMaxKeyCount() * Good.Key]
        );
        yield return new(
            "a fast pack",
            HangUpFastUICtrl.KeyPrice * Good.Key,
            [
                .. Amount.Of(IdleSettings.Instance.FastRewardCodes.SelectMany(Rewards.ReadList)),
                .. HangUpFastUICtrl.Draws.SelectMany(draw => Amount.Drawn(draw.Drop, draw.Times)),
            ]
        );
    }

    static IEnumerable<Deal> Chests()
    {
        foreach (var chest in (DiamondChest[])[DiamondChest.Normal, DiamondChest.Large])
        {
            Amount[] content = [.. Amount.Drawn(chest.SingleDrop)];
            double cheapest = Math.Min(chest.Prices.Min(), (double)chest.Ten.Prices.Min() / chest.Ten.CreditCost);
            var key = Good.Currency(chest.IsLarge ? CurrencyType.DiamondBoxLarge : CurrencyType.DiamondBoxNormal);
            yield return new("a chest", cheapest * Good.Diamond, content);
            yield return new("a chest for its key", 1 * key, content);
        }
    }

    /// <summary>A run at its very best, with the golden wheel. The wheel for a video spins five times a day only.</summary>
    static Deal Run()
    {
        var design = new Derive.Design();
        var rules = Tables.Stage_Level_stagechapter.GetBeanByChapter(Chapter)!;
        double gold = Derive.Chapters.RunExperience(design, design.Chapters[Chapter - 1]) * rules.IntegralRate;
        var finds = Tables.Drop_FakeDrop.GetAllBeans().Where(step => step.ID / 100 == rules.EquipDropID / 100);
        return new(
            "a run",
            GameConfig.GetModeLevelKey() * Good.Key,
            [
                bestWheel * bestVideo * gold * Good.Gold,
                .. finds.SelectMany(step => Amount.Drawn(step.DropID, bestWheel * FindsARun)),
                .. Spun(rules.GoldTurn, Spins),
                .. Spun(rules.AdTurn, ShowsARun),
            ]
        );
    }

    static IEnumerable<Amount> Spun(string[] wheel, double spins) =>
        wheel
            .Select(slot => Array.ConvertAll(slot.Split(','), Column.Whole))
            .Select(slot => spins / wheel.Length * slot[1] * Good.Currency((CurrencyType)slot[0]));

    static IEnumerable<Deal> Merchants()
    {
        foreach (var row in Tables.Shop_MysticShop.GetAllBeans().Where(row => row.Stage.Contains(Chapter)))
            yield return new(
                "the merchant's cart",
                row.Price * Good.Currency((CurrencyType)row.PriceType),
                [row.ProductNum * new Good((PropType)row.ProductType, row.ProductId)]
            );
        var black = Tables.BlackShop_BlackShopModel.GetBeanById(Chapter)!;
        foreach (var (piece, currency, price) in black.EquipId.Zip(black.CostType, black.CostNum))
            yield return new(
                "the black market",
                price * Good.Currency((CurrencyType)currency),
                [1 * Good.Piece(piece)]
            );
    }

    static IEnumerable<Deal> Forge()
    {
        foreach (var row in Tables.Equip_equip.GetAllBeans().Where(row => row.Overlying == 0))
        {
            var piece = new LocalSave.EquipOne { EquipID = row.Id, Level = 1 };
            yield return new("selling", 1 * Good.Piece(row.Id), [piece.SoldCoin * Good.Gold]);
            if (piece.QualityCanUp)
                yield return new("merging", piece.BreakNeed * Good.Piece(row.Id), [1 * Good.Piece(row.Id + 1)]);
            foreach (var refund in Refunds(piece))
                yield return refund;
        }
    }

    /// <summary>All levels are bought, and then the piece is sold or merged into another.</summary>
    static Deal[] Refunds(LocalSave.EquipOne piece)
    {
        int plainPrice = piece.SoldCoin;
        double spent = 0;
        for (; piece.Level < piece.data!.MaxLevel; piece.Level++)
            spent += piece.NeedGold;
        List<Drop_DropModel.DropData> returned = [];
        piece.CombineReturn(returned);
        return
        [
            new("levels, sold", spent * Good.Gold, [(piece.SoldCoin - plainPrice) * Good.Gold]),
            new("levels, merged away", spent * Good.Gold, [.. Amount.Of(returned)]),
        ];
    }

    static IEnumerable<Deal> Gems() =>
        from row in Tables.Gem_gem.GetAllBeans()
        let gem = (BagEntry)new LocalSave.GemOne { GemID = row.Id }
        where gem.CanRise
        select new Deal("merging gems", gem.MergeCount * Good.Gem(row.Id), [1 * Good.Gem(row.Id + 1)]);

    static IEnumerable<Deal> Items() =>
        from row in Tables.TreasureCurrency_TreasureCurrencyModel.GetAllBeans()
        let item = new LocalSave.TreasureCurrencyOne { Id = row.Id }
        where item is { isShow: true, Type: ItemType.Consumables }
        select new Deal("using an item", 1 * Good.Camp(row.Id), [Amount.Of(item.DropData!)]);

    static IEnumerable<Deal> Camp() =>
        LocalSave
            .Instance.mCampData.mList.Values.SelectMany(camp =>
                camp.ExChange.Select(Exchange).Concat(Donations(camp)).Concat(Camps.PeopleOf(camp).SelectMany(Gifts))
            )
            .Select(deal => deal with { IsLimited = true });

    /// <summary>A token is no good: it becomes its treasure at once.</summary>
    static Deal Exchange(Goods_goods.NormalGood good)
    {
        var item = new LocalSave.TreasureCurrencyOne { Id = Column.Whole(good.value4) };
        Amount[] gets =
            good.goodType!.Split(':') is [_, var drop] ? [.. Amount.Drawn(Column.Whole(drop))]
            : item is { isShow: false, skillId: > 0 } ? []
            : [1 * Good.Camp(item.Id)];
        return new("a camp's exchange", Column.Whole(good.value2) * Good.Prestige, gets);
    }

    static IEnumerable<Deal> Donations(LocalSave.CampOne camp) =>
        camp.DonateLst.Zip(
            [Good.Gold, Good.Diamond],
            (terms, paid) =>
                new Deal("a donation", Column.Whole(terms.value1) * paid, [Column.Whole(terms.value2) * Good.Prestige])
        );

    static IEnumerable<Deal> Gifts(LocalSave.CampRoleOne person)
    {
        var thanks = Rewards.ReadList(person.data!.Gift);
        Amount[] gets = [.. Amount.Of(thanks).Select(one => one.Count / thanks.Count * one.Good)];
        return CampFavour.Gifts.Select(gift => new Deal("a gift", 1 * Good.Camp(gift), gets));
    }

    static IEnumerable<Deal> Corps()
    {
        foreach (var row in Tables.Mercenary_MercenaryModel.GetAllBeans())
        {
            yield return new("a drill", row.CostUpNum * Good.Camp(row.CostUpType), []);
            yield return new("a rank of the corps", row.CostBreakNum * Good.Camp(row.CostBreakType), []);
        }
        foreach (var row in Tables.Treasure_TreasureModel.GetAllBeans())
            yield return new("a treasure's level", row.costUpNum * Good.Camp(row.upCurrency), []);
    }
}
