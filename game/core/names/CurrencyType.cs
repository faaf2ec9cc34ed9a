/*
 * Numbers the counted things, from gold to battle experience. Each value is written out, with gaps
 * between the groups, so a new entry can be added without shifting the numbers of the others.
 */
namespace Kilnheart;

/// <summary>Everything that is counted and not owned piece by piece.</summary>
public enum CurrencyType
{
    Gold = 1,
    Diamond = 2,
    Key = 3,
    Reborn = 4,
    Flower = 13,
    ChickenLeg = 14,
    Beer = 15,
    DiamondBoxNormal = 21,
    DiamondBoxLarge = 22,
    Equip_Random_Quality_1 = 101,
    Equip_Random_Quality_2 = 102,
    Equip_Random_Quality_3 = 103,
    Equip_Random_Quality_4 = 104,
    Equip_Random_Quality_5 = 105,
    Equip_Random_Quality_6 = 106,
    Equip_Random_Quality_7 = 107,
    Equip_Random_Quality_8 = 108,
    EquipExp_Random = 201,
    Free_Ad = 301,
    LevelExp = 1001,
    BattleGold = 1002,
    BattleDiamond = 1003,
}
