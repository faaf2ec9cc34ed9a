/*
 * Sorts what occupies a map cell into obstacle, trap, food or equipment. MapCreator makes a blank
 * record per cell, sets the goods id where something is placed, then calls Init on the cells it
 * covers.
 */
namespace Kilnheart;

public enum TMXGoodsType
{
    None = 0,
    Obstacle_Stone = 1,
    Obstacle_Fence = 2,
    Obstacle_Water = 101,
    Food_HP_OneGrid = 301,
    Food_Gold_1 = 303,
    Food_Exp_1 = 304,
    Food_Exp_10 = 305,
}

public enum TMXGoodsParentType
{
    None,
    Obstacle_GroundUp,
    Obstacle_GroundDown,
    Through_Trap,
    Food,
    Equip,
}

/// <summary>What kind of thing takes up a cell.</summary>
public sealed class TMXGoodsData
{
    public TMXGoodsData() { }

    public TMXGoodsData(int goodsId, int typeId)
    {
        SetGoodsId(goodsId);
        Init(typeId);
    }

    public int TypeId { get; private set; }
    public TMXGoodsType Type => (TMXGoodsType)TypeId;
    public TMXGoodsParentType ParentType { get; private set; }

    /// <summary>Of a thing that covers several cells, only the lower left one has it.</summary>
    public int GoodsID { get; private set; }

    /// <summary>
    /// Holds for traps, food and equipment too, and for a record that Init has not touched.
    /// </summary>
    public bool IsEmpty =>
        ParentType is not (TMXGoodsParentType.Obstacle_GroundUp or TMXGoodsParentType.Obstacle_GroundDown);

    public void SetGoodsId(int goodsId) => GoodsID = goodsId;

    public void Init(int typeId)
    {
        TypeId = typeId;
        // The first matching bound wins: 101 fails the first, passes < 200 and becomes
        // Obstacle_GroundDown. Type 0 counts as Obstacle_GroundUp and so blocks; from 900 the
        // earlier value stays.
        ParentType = typeId switch
        {
            < 100 => TMXGoodsParentType.Obstacle_GroundUp,
            < 200 => TMXGoodsParentType.Obstacle_GroundDown,
            < 300 => TMXGoodsParentType.Through_Trap,
            < 400 => TMXGoodsParentType.Food,
            < 900 => TMXGoodsParentType.Equip,
            _ => ParentType,
        };
    }
}
