namespace Kilnheart;

// What monsters leave behind. Equipment and goods are the run's as they drop, and only their flight is shown. Gold,
// experience and hearts count when they reach the hero.
public sealed partial class BattleModuleData
{
    readonly List<BattleDropData> pickups = [];

    /// <summary>What lay around a hero who had fallen when the program was closed. A revive plays that room anew.</summary>
    float goldBesideFallen;

    // The finds of one room. Played again after a restart, it gives nothing a second time.
    int findsRoom;
    int findsBooked;
    int findsDropped;

    /// <summary>What the run has earned, with the gold that is still on its way.</summary>
    public float GetEarnedGold() => gold + goldBesideFallen + pickups.Sum(GoldOf);

    /// <summary>Books what is about to be scattered, and answers what of it is to be seen.</summary>
    public List<BattleDropData> Drop(List<BattleDropData> drops)
    {
        List<BattleDropData> shown = [];
        foreach (var drop in drops)
        {
            if (drop.type is not (FoodType.eEquip or FoodType.eCamp))
                pickups.Add(drop);
            else if (IsNewFind())
                BookFind(drop.data);
            else
                continue;
            shown.Add(drop);
        }
        RecordPickups();
        return shown;
    }

    /// <summary>Gold, experience and hearts that the hero does not have yet.</summary>
    public IReadOnlyList<BattleDropData> Pickups => pickups;

    /// <summary>A pickup has reached the hero: gold is booked. False if the hero has it already.</summary>
    public bool Take(BattleDropData drop)
    {
        if (!pickups.Remove(drop))
            return false;
        RecordPickups();
        if (IsCoin(drop))
            AddGold(GoldOf(drop));
        return true;
    }

    /// <summary>The room is cleared, or the hero has fallen: what the run has now outlasts a restart.</summary>
    public void RecordRoom()
    {
        RecordPickups();
        RecordKills();
    }

    /// <summary>The pickups of a saved run reach its hero when it has landed.</summary>
    public void RestorePickups(List<int> foods, List<int> coins, float besideFallen, int room, int finds)
    {
        pickups.AddRange(foods.Select(static food => new BattleDropData(KindOf(food), (FoodOneType)food, 0)));
        pickups.AddRange(coins.Select(static worth => new BattleDropData(FoodType.eGold, worth)));
        goldBesideFallen = besideFallen;
        findsRoom = room;
        findsBooked = finds;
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

    static bool IsCoin(BattleDropData drop) => drop.type == FoodType.eGold;

    static FoodType KindOf(int food) => food == (int)FoodOneType.eHP0020 ? FoodType.eHP : FoodType.eExp;

    public static Goods_food? FoodOf(BattleDropData drop) =>
        LocalModelManager.Instance.Goods_food.GetBeanById((int)drop.childtype);

    bool IsNewFind()
    {
        int room = Room ?? 0;
        if (room != findsRoom)
        {
            findsRoom = room;
            findsBooked = 0;
            findsDropped = 0;
        }
        if (++findsDropped <= findsBooked)
            return false;
        findsBooked = findsDropped;
        LocalSave.Instance.BattleIn_UpdateFinds(findsRoom, findsBooked);
        return true;
    }

    /// <summary>A copy: the pickup keeps its own count when the run adds it to a stack.</summary>
    void BookFind(object? find)
    {
        if (find is LocalSave.EquipOne piece)
            AddEquip(LocalSave.BattleInBase.CopyOf(piece));
        else if (find is LocalSave.TreasureCurrencyOne good)
            AddTreasureOne(LocalSave.BattleInBase.CopyOf(good));
    }

    /// <summary>
    /// After a restart the hero has those of a room that was cleared. Any other room is played again: its gold only counts
    /// if the run ends there.
    /// </summary>
    void RecordPickups()
    {
        var save = LocalSave.Instance;
        if (IsRoomCleared())
            save.BattleIn_UpdatePickups(
                [.. pickups.Where(static drop => !IsCoin(drop)).Select(static drop => (int)drop.childtype)],
                [.. pickups.Where(IsCoin).Select(static coin => (int)coin.data!)],
                goldBesideFallen: 0
            );
        else
            save.BattleIn_UpdatePickups([], [], GetEarnedGold() - gold);
    }
}
