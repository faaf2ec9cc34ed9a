namespace Kilnheart;

public sealed partial class EntityHero
{
    /// <summary>The least time between two effects or sounds for one kind of pickup.</summary>
    const float PickupEffectSeconds = .3f;
    const int ExpEffect = 1200001;
    const int HealEffect = 1200002;
    const int ItemEffect = 1200003;
    const int GoldEffect = 1200004;

    /// <summary>All equipment and treasure count as one kind.</summary>
    const int ItemKind = 9999;

    /// <summary>The magnet that draws pickups.</summary>
    public Node? Coin_Absorb;

    readonly Dictionary<int, float> mAbsorbTimes = [];
    int mAbsorb = 1;

    /// <summary>Counts requests: the magnet works while there are no more against than for it.</summary>
    public void SetAbsorb(bool enable)
    {
        mAbsorb += enable ? 1 : -1;
        Coin_Absorb?.Active = GetAbsorbEnable();
    }

    public bool GetAbsorbEnable() => mAbsorb > 0;

    public void AbsorbEquips(EquipBase good)
    {
        GameLogic.EffectGet("Effect/AbsorbExp")?.Nest(m_Body.EffectMask);
        good.GetGoods(this);
        PlayPickupSound(good.m_Data.SoundID);
    }

    public void AbsorbFoods(FoodBase good)
    {
        switch (good)
        {
            case FoodEquipBase item:
                Battle.AddEquip(item.EquipOne);
                ShowPickup(ItemKind, sound: 0);
                break;
            case FoodCampBase treasure:
                Battle.AddTreasureOne(treasure.TreasureOne);
                ShowPickup(ItemKind, sound: 0);
                break;
            default:
                good.GetGoods(this);
                ShowPickup(good.m_Data.GoodID, good.m_Data.SoundID);
                break;
        }
    }

    static int PickupEffect(int kind) =>
        kind switch
        {
            ItemKind => ItemEffect,
            (int)FoodOneType.eHP0020 => HealEffect,
            >= (int)FoodOneType.eGold01 and <= (int)FoodOneType.eGold04 => GoldEffect,
            _ => ExpEffect,
        };

    void ShowPickup(int kind, int sound)
    {
        if (mAbsorbTimes.TryGetValue(kind, out float last) && Updater.AliveTime - last <= PickupEffectSeconds)
            return;
        mAbsorbTimes[kind] = Updater.AliveTime;
        PlayPickupSound(sound);
        PlayEffect(PickupEffect(kind));
    }

    void PlayPickupSound(int sound)
    {
        if (sound != 0)
            Sounds?.PlayGetGoods(sound, position);
    }
}
