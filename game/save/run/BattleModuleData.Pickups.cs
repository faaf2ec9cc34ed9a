namespace Kilnheart;

// What monsters leave behind. Equipment and goods are the run's as they drop, and only their flight is shown. Gold and
// experience count once: when their room is cleared, or when the run ends in it. After a restart any other room is played
// again.
public sealed partial class BattleModuleData
{
    readonly List<BattleDropData> pickups = [];

    /// <summary>The monsters of the room that have died since it was entered, by their ids.</summary>
    readonly Dictionary<int, int> looted = [];

    /// <summary>Hearts that the hero ate in the room before a restart. He keeps their health.</summary>
    int heartsEatenBefore;

    /// <summary>The room, or the waves that are beaten where the run has no rooms.</summary>
    int PlaceOfHearts => mMode == GameMode.eChallenge103 ? LocalSave.Instance.BattleIn_GetWaveId() : Room ?? 0;

    /// <summary>What the run has earned, with the gold that is still on its way.</summary>
    public float GetEarnedGold() => gold + pickups.Sum(GoldOf);

    /// <summary>
    /// Draws the finds of a monster, and the coins beside them. In a room that is played again it has left its finds before,
    /// and only the coins lie there anew.
    /// </summary>
    public List<BattleDropData> Loot(int monster, Func<List<BattleDropData>> draw)
    {
        if (LocalSave.Instance.BattleIn is not { } run)
            return draw();
        var coins = run.CoinsOf(monster, Room ?? 0);
        int deaths = looted.GetValueOrDefault(monster);
        Count(looted, monster, 1);
        if (deaths < coins.Count)
            return coins[deaths] > 0 ? [new(FoodType.eGold, coins[deaths])] : [];
        var drops = draw();
        drops.RemoveAll(drop => IsFind(drop) && run.findscount > 0 && run.findscount-- > 0);
        coins.Add(drops.Where(IsCoin).Sum(static coin => (int)coin.data!));
        run.Refresh();
        return drops;
    }

    /// <summary>For a new room or wave.</summary>
    public void RecallHearts() => heartsEatenBefore = LocalSave.Instance.BattleIn_GetHearts(PlaceOfHearts);

    /// <summary>Whether a heart that is due has been eaten before, so that none lies there anew.</summary>
    public bool IsHeartEaten() => heartsEatenBefore > 0 && heartsEatenBefore-- > 0;

    /// <summary>Books what is about to be scattered.</summary>
    public void Drop(List<BattleDropData> drops)
    {
        foreach (var drop in drops)
            if (IsFind(drop))
                BookFind(drop.data);
            else
                pickups.Add(drop);
        RecordRoom();
    }

    /// <summary>Gold, experience and hearts that the hero does not have yet.</summary>
    public IReadOnlyList<BattleDropData> Pickups => pickups;

    /// <summary>A pickup has reached the hero: gold is booked. False if the hero has it already.</summary>
    public bool Take(BattleDropData drop)
    {
        if (!pickups.Remove(drop))
            return false;
        RecordRoom();
        if (drop.type == FoodType.eHP && !IsRoomCleared())
            LocalSave.Instance.BattleIn_AddHeart(PlaceOfHearts);
        if (IsCoin(drop))
            AddGold(GoldOf(drop));
        return true;
    }

    /// <summary>Writes down what the room has given, as soon as it counts.</summary>
    public void RecordRoom()
    {
        var save = LocalSave.Instance;
        bool isCleared = IsRoomCleared();
        if (isCleared)
        {
            save.BattleIn_UpdatePickups(
                [.. pickups.Where(static drop => !IsCoin(drop)).Select(static drop => (int)drop.childtype)],
                [.. pickups.Where(IsCoin).Select(static coin => (int)coin.data!)]
            );
            save.BattleIn_UpdateKills(killmonsters, killboss);
        }
        if (IsHeroDead())
            save.BattleIn_UpdateFallenRoom(isCleared ? 0 : pickups.Sum(GoldOf), killmonsters, killboss);
    }

    /// <summary>Energy for treasures. What they use is gone at once, also in a room that is played again.</summary>
    public void RecordEnergy(long energy)
    {
        var save = LocalSave.Instance;
        save.BattleIn_UpdateEnergy(IsRoomCleared() ? energy : Math.Min(energy, save.BattleIn_GetEnergy()));
    }

    /// <summary>The run ends where its hero has fallen. After a restart only the record knows what lay there.</summary>
    public void EndInRoom()
    {
        if (!LocalSave.Instance.BattleIn_GetIn() || LocalSave.Instance.BattleIn is not { } run)
            return;
        gold += run.goldbesidefallen;
        RestoreKills(0, run.monstersbesidefallen, run.bossesbesidefallen);
    }

    /// <summary>The pickups of a saved run reach its hero when it has landed.</summary>
    public void RestorePickups(List<int> foods, List<int> coins)
    {
        pickups.AddRange(foods.Select(static food => new BattleDropData(KindOf(food), (FoodOneType)food, 0)));
        pickups.AddRange(coins.Select(static worth => new BattleDropData(FoodType.eGold, worth)));
    }

    /// <summary>The gold that comes with experience.</summary>
    public float GoldOfExp(long exp)
    {
        float amount = exp * (1 + GameLogic.SelfAttribute.InGameExp.Value);
        return mMode == GameMode.eLevel
            ? amount * LocalModelManager.Instance.Stage_Level_stagechapter.GetScoreRate()
            : amount;
    }

    /// <summary>The bonus of the corps comes on top of gold.</summary>
    float GoldOf(BattleDropData drop) =>
        IsCoin(drop)
            ? (int)drop.data! * (1 + GameLogic.SelfAttribute.InGameGold.Value)
            : GoldOfExp(
                (FoodOf(drop)?.Values ?? [])
                    .Select(static text => Goods_goods.GetGoodData(text))
                    .Where(static gift => gift.goodType == "Exp")
                    .Sum(static gift => gift.value)
            );

    static bool IsFind(BattleDropData drop) => drop.type is FoodType.eEquip or FoodType.eCamp;

    static bool IsCoin(BattleDropData drop) => drop.type == FoodType.eGold;

    static FoodType KindOf(int food) => food == (int)FoodOneType.eHP0020 ? FoodType.eHP : FoodType.eExp;

    public static Goods_food? FoodOf(BattleDropData drop) =>
        LocalModelManager.Instance.Goods_food.GetBeanById((int)drop.childtype);

    /// <summary>A copy: the pickup keeps its own count when the run adds it to a stack.</summary>
    void BookFind(object? find)
    {
        if (find is LocalSave.EquipOne piece)
            AddEquip(LocalSave.BattleInBase.CopyOf(piece));
        else if (find is LocalSave.TreasureCurrencyOne good)
            AddTreasureOne(LocalSave.BattleInBase.CopyOf(good));
    }
}
