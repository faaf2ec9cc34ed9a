using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>
/// What a sensible player does between two runs: merges, wears the best, sets gems, serves the camps, and
/// then buys whichever level is cheapest. It works on the real save.
/// </summary>
public static class Spending
{
    const int Sockets = EquipMosaicGemCtrl.SocketCount;
    const int OffersOfMerchant = 2;

    /// <summary>The treasure that every hero is glad of.</summary>
    const int Healing = 1;

    /// <summary>A level of the weapon is worth so many others.</summary>
    const int WeaponWorth = 2;

    static LocalSave Save => LocalSave.Instance;
    static LocalModelManager Tables => LocalModelManager.Instance;
    static List<LocalSave.EquipOne> Worn => [.. Save.mEquip.Worn(Save.CurRole)];

    /// <summary>Answers the gold that has gone into levels for good: what merges and sales gave back is taken off.</summary>
    public static long SpendAll()
    {
        long before = Save.GetGold();
        OpenParcels();
        MergePieces();
        WearTheBest();
        SetGems();
        RiseInCamps();
        TendTreasures();
        DrillCorps();
        while (BuyCheapestLevel()) { }
        BuyFromMerchant();
        return before - Save.GetGold();
    }

    /// <summary>The day's donations of gold and diamonds, for prestige. Answers the gold that they cost.</summary>
    public static long Donate()
    {
        long before = Save.GetGold();
        if (Save.mCampData.mList[0] is { isUnLock: true, DonateLst: [var gold, var diamonds] })
        {
            Donate(gold, Save.GetGold(), Save.Modify_Gold);
            Donate(diamonds, Save.GetDiamond(), Save.Modify_Diamond);
        }
        return before - Save.GetGold();
    }

    static void Donate(Goods_goods.NormalGood terms, long owned, Action<long, bool> change)
    {
        int times = Column.Whole(terms.value3);
        long price = Column.Whole(terms.value1) * times;
        if (owned < price)
            return;
        change(-price, true);
        Camps.AddPrestige(Column.Whole(terms.value2) * times);
    }

    public static void OpenChests()
    {
        foreach (var chest in (DiamondChest[])[DiamondChest.Normal, DiamondChest.Large])
            while (chest.HasCredits)
            {
                Save.Modify_DiamondExtraCount(chest.Type, -1);
                Rewards.Grant(chest.Roll());
            }
        var large = DiamondChest.Large;
        while (Save.GetDiamond() >= large.Prices[0])
        {
            Save.Modify_Diamond(-large.Prices[0], updateui: true);
            Rewards.Grant(large.Roll());
        }
    }

    // Contribution pays for lessons instead.
    static void OpenParcels()
    {
        var goods = Camps.Goods;
        foreach (var row in Tables.TreasureCurrency_TreasureCurrencyModel.GetAllBeans())
        {
            var item = new LocalSave.TreasureCurrencyOne { Id = row.Id };
            int held = item.Count;
            if (held <= 0 || item.DropData is not { } gives || item.Id == GameOverChallengeCtrl.ContributionGood)
                continue;
            goods.AddNum(item.Id, -held);
            Rewards.Grant([new(gives.type, gives.id, gives.count * held)]);
        }
    }

    static void MergePieces()
    {
        while (
            Save.GetHaveEquips(haveWear: true)
                .Where(piece => piece.QualityCanUp && (!piece.IsWear || Worn.Contains(piece)))
                .GroupBy(piece => piece.EquipID)
                .FirstOrDefault(alike => alike.Count() >= alike.First().BreakNeed)
                is { } pieces
        )
        {
            var used = pieces.OrderByDescending(piece => piece.IsWear).Take(pieces.First().BreakNeed);
            Smithy.Fuse([.. used.Select(piece => (BagEntry)piece)]);
        }
    }

    static void WearTheBest()
    {
        int ownWeapons = Worn.Find(piece => piece.IsWeapon)!.WearType;
        var wearable = Save.GetHaveEquips(haveWear: false)
            .Where(piece => piece.NeedRoleLv <= Save.GetLevel())
            .Where(piece => !piece.IsWeapon || piece.WearType == ownWeapons);
        foreach (var place in wearable.GroupBy(piece => piece.Position))
        {
            var best = place.MaxBy(piece => piece.Quality)!;
            var old = Worn.Find(piece => piece.Position == place.Key);
            if (best.Quality <= old?.Quality || !Save.Equip_GetCanWearIndex(best, out int slot))
                continue;
            Save.EquipWear(best, slot);
            if (old is { Level: > 1 })
                Smithy.Sell([old]);
        }
    }

    /// <summary>Gems are merged as long as enough stay for every socket.</summary>
    static void SetGems()
    {
        var worn = Worn;
        worn.ForEach(piece => piece.GemReturn());
        while (
            Save.mGem.list.Count > worn.Count * Sockets + 1
            && Save.GetHaveGems(havewear: false).FindLast(gem => gem.CanCombine) is { } gem
        )
        {
            var alike = Save.GetHaveGems(havewear: false).Where(other => other.GemID == gem.GemID);
            Smithy.Fuse([.. alike.Take(((BagEntry)gem).MergeCount).Select(one => (BagEntry)one)]);
        }
        foreach (var (index, gem) in Save.GetHaveGems(havewear: false).Take(worn.Count * Sockets).Index())
            Smithy.Inlay(worn[index / Sockets], index % Sockets, gem);
    }

    static void RiseInCamps()
    {
        var open = Save.mCampData.mList.Values.Where(camp => camp.isUnLock).ToList();
        var next = open.Where(camp => camp.NowPoisition < camp.Poistion.Count).MinBy(RankPrice);
        if (next != null && Camps.Prestige >= RankPrice(next))
        {
            Camps.AddPrestige(-RankPrice(next));
            next.ChangeRolePosition(next.NowPoisition + 1);
        }
        foreach (var lesson in open.SelectMany(camp => camp.Skill.Take(camp.NowPoisition + 1)))
            Save.GetMercenarySkillInfo().AddOne(Column.Whole(lesson.value4), 1);

        static int RankPrice(LocalSave.CampOne camp) => Column.Whole(camp.Poistion[camp.NowPoisition].value1);
    }

    /// <summary>One is bought with prestige while the next rank is dearer. Goods raise them, and the two strongest are worn.</summary>
    static void TendTreasures()
    {
        Tables.Treasure_TreasureModel.SetAllTreasures();
        MenuUnlocks.GiveFirstTreasures();
        var treasures = Save.GetTreasureInfo();
        foreach (var treasure in treasures.GetAllTreasureData())
        {
            if (treasure.level == 0)
                BuyTreasure(treasure.skillId);
            for (int level = treasures.GetLevel(treasure.skillId); level > 0 && level < treasure.maxLevel; level++)
            {
                var row = Tables.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(treasure.skillId, level);
                if (!PayGoods(row.upCurrency, row.costUpNum))
                    break;
                treasures.SetOne(treasure.skillId, level + 1);
            }
        }
        RaiseHerosOwn();
        Save.SetUserTreasureLeft(treasures.isLearn(Healing) ? Healing : 0);
        Save.SetUserTreasureRight(Tables.Treasure_TreasureModel.GetCurRoleSkill(Save.CurRole, 1).skillId);
    }

    /// <summary>The hero's treasure grows with the skill that a camp teaches for it.</summary>
    static void RaiseHerosOwn()
    {
        var skills = Save.GetMercenarySkillInfo();
        var table = Tables.MercenarySkill_MercenarySkillModel;
        int goods = Tables.Treasure_TreasureModel.GetCurRoleSkill(Save.CurRole, 1).upCurrency;
        while (
            table.GetCurRoleSkill(Save.CurRole, skills.GetMDataLevelByRoleId(Save.CurRole)) is var skill
            && skill.Level < skill.MaxLevel
            && PayGoods(goods, skill.costNum)
        )
            skills.SetOne(skill.skillId, skill.Level + 1);
    }

    static void BuyTreasure(int treasure)
    {
        var offer = Save
            .mCampData.mList.Values.Where(camp => camp.isUnLock)
            .SelectMany(camp => camp.ExChange)
            .FirstOrDefault(good =>
                new LocalSave.TreasureCurrencyOne { Id = Column.Whole(good.value4) } is { isShow: false } token
                && token.skillId == treasure
            );
        if (offer == null || Camps.Prestige < Column.Whole(offer.value2))
            return;
        Camps.AddPrestige(-Column.Whole(offer.value2));
        Save.GetTreasureInfo().AddOne(treasure, 1);
    }

    static void DrillCorps()
    {
        var user = Save.GetUserInfo();
        while (Save.GetLevel() >= MainDownCtrl.CorpsLevel && user.MercenaryLevel < Save.maxMercenaryLevel)
        {
            var row = Tables.Mercenary_MercenaryModel.GetBeanById(user.MercenaryLevel)!;
            if (user.MercenaryExp < row.needExp)
            {
                if (!PayGoods(row.CostUpType, row.CostUpNum))
                    return;
                user.MercenaryExp += CorpsOverview.ExpPerUpgrade;
                continue;
            }
            if (user.MercenaryLevel % CorpsLevels.LevelsPerRank == 0 && !PayGoods(row.CostBreakType, row.CostBreakNum))
                return;
            user.MercenaryExp -= row.needExp;
            user.MercenaryLevel++;
        }
    }

    static bool PayGoods(int item, int count)
    {
        if (Camps.Goods.GetCurrencyNum(item) < count)
            return false;
        Camps.Goods.AddNum(item, -count);
        return true;
    }

    static bool BuyCheapestLevel()
    {
        var (piece, skill) = (CheapestPiece, CheapestSkill);
        if (piece != null && (skill == null || Dearness(piece) < skill.costNum))
            return piece.GoldEnough && Smithy.LevelUp(piece);
        if (skill == null || skill.costType == 0 && Save.GetGold() < skill.costNum)
            return false;
        if (skill.costType == 0)
            Save.Modify_Gold(-skill.costNum, updateui: true);
        else
            Save.AddContribution(-skill.costNum);
        Save.GetMercenarySkillInfo().SetOne(skill.skillId, skill.Level + 1);
        return true;
    }

    static LocalSave.EquipOne? CheapestPiece => Worn.Where(one => !one.IsMax).MinBy(Dearness);

    static MercenarySkill_MercenarySkill? CheapestSkill =>
        Save.GetMercenarySkillInfo()
            .GetAllUnlockSkill()
            .Where(row => row.Level < row.MaxLevel)
            .MinBy(row => row.costNum);

    static int Dearness(LocalSave.EquipOne one) => one.NeedGold / (one.IsWeapon ? WeaponWorth : 1);

    /// <summary>Most runs meet him. Whoever can still buy levels has no gold for his pieces.</summary>
    static void BuyFromMerchant()
    {
        if (CheapestPiece != null || CheapestSkill != null)
            return;
        var shop = Tables.BlackShop_BlackShopModel;
        var stock = shop.GetBlackShopDataByStage(Save.mStage.CurrentStage)!;
        foreach (var offer in shop.GetListEquipIds(stock, OffersOfMerchant))
        {
            if (offer.CostType != (int)CurrencyType.Gold || Save.GetGold() < offer.CostNum)
                continue;
            Save.Modify_Gold(-offer.CostNum, updateui: true);
            Rewards.Grant([new(PropType.eEquip, offer.Id, 1)]);
        }
    }
}
