namespace Kilnheart;

// The vocabulary of attribute texts. A name that ends in "%" carries its value in fixed point.
public sealed partial class EntityAttributeBase
{
    const string RoomsOwn = "TrapHit%"; // the traps read it from the room's texts

    /// <summary>The place of the cell that each text changes.</summary>
    static readonly Dictionary<string, int> places = PlacesOfTexts();

    /// <summary>The names of all attribute texts that a set holds.</summary>
    public static IReadOnlyCollection<string> Texts => places.Keys;

    /// <summary>Applies one change; false for a name that is no attribute.</summary>
    public bool Excute(string? type, long value)
    {
        if (type == null || !places.TryGetValue(type, out int place))
            return type == RoomsOwn;
        long healthBefore = HPValue.Value;
        cells[place].Change(type, value);
        TellOfChange(type, value, healthBefore);
        return true;
    }

    public bool Excute(Goods_goods.GoodData data) => Excute(data.goodType, data.value);

    /// <summary>A text such as "Attack% + 5".</summary>
    public bool Excute(string text) => Excute(Goods_goods.GetGoodData(text));

    void TellOfChange(string type, long value, long healthBefore)
    {
        switch (type)
        {
            case "HPMax" or "HPMax%":
                OnHPUpdate?.Invoke(healthBefore);
                break;
            case "MoveSpeed" or "MoveSpeed%":
                OnMoveSpeedUpdate?.Invoke();
                break;
            case "Attack%":
                OnAttackUpdate?.Invoke(AttackValue.Value);
                break;
            case "AddShieldValue":
                Shield_ValueAction?.Invoke(value);
                break;
        }
    }

    static Dictionary<string, int> PlacesOfTexts()
    {
        var places = new Dictionary<string, int>();
        _ = new EntityAttributeBase(new CellList(places));
        return places;
    }
}
