namespace Kilnheart;

public sealed partial class EntityHero
{
    /// <summary>The least seconds between two effects or sounds for one kind of pickup.</summary>
    const float mAbsorbInterval = .3f;
    const int ExpEffect = 1200001;
    const int HealEffect = 1200002;
    const int ItemEffect = 1200003;
    const int GoldEffect = 1200004;

    /// <summary>The magnet that draws pickups.</summary>
    public Node? Coin_Absorb;

    readonly Dictionary<int, double> mAbsorbTimes = [];
    int mAbsorb = 1;

    /// <summary>Counts requests: the magnet works while there are no more against than for it.</summary>
    public void SetAbsorb(bool enable)
    {
        mAbsorb += enable ? 1 : -1;
        Coin_Absorb?.Active = GetAbsorbEnable();
    }

    public bool GetAbsorbEnable() => mAbsorb > 0;

    /// <summary>Takes a pickup that has reached it.</summary>
    public void AbsorbFoods(FoodBase good)
    {
        good.GetGoods(this);
        ShowAbsorbed(good.FoodID, good.m_Data?.GetSound ?? 0);
    }

    public void AbsorbEquips(EquipBase good)
    {
        GameLogic.PlayEffect("Effect/AbsorbExp", m_Body.EffectMask);
        good.GetGoods(this);
        if (good.m_Data is { GetSound: not 0 } row)
            GameLogic.Sound?.PlayGetGoods(row.GetSound, position);
    }

    /// <summary>Shows that a pickup was taken. Equipment and treasure have the id 0.</summary>
    void ShowAbsorbed(int foodId, int sound)
    {
        if (mAbsorbTimes.TryGetValue(foodId, out double last) && Clock.Since(last) <= mAbsorbInterval)
            return;
        mAbsorbTimes[foodId] = Updater.AliveTime;
        PlayEffect(PickupEffect(foodId));
        if (sound != 0)
            GameLogic.Sound?.PlayGetGoods(sound, position);
    }

    static int PickupEffect(int kind) =>
        kind switch
        {
            0 => ItemEffect,
            (int)FoodOneType.eHP0020 => HealEffect,
            >= (int)FoodOneType.eGold01 and <= (int)FoodOneType.eGold04 => GoldEffect,
            _ => ExpEffect,
        };
}
