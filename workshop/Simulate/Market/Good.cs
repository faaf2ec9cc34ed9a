using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>A kind of thing that a player can own.</summary>
public readonly record struct Good(PropType Kind, int Id)
{
    public static readonly Good Gold = Currency(CurrencyType.Gold);
    public static readonly Good Diamond = Currency(CurrencyType.Diamond);
    public static readonly Good Key = Currency(CurrencyType.Key);
    public static readonly Good Prestige = Camp(Camps.PrestigeId);

    public static Good Currency(CurrencyType currency) => new(PropType.eCurrency, (int)currency);

    public static Good Piece(int id) => new(PropType.eEquip, id);

    public static Good Gem(int id) => new(PropType.eGem, id);

    public static Good Camp(int id) => new(PropType.eCamp, id);

    /// <summary>Coins that fall in a run end as gold.</summary>
    public static Good Of(PropType kind, int id) =>
        kind == PropType.eCurrency && id == Drop_DropModel.RunGold ? Gold : new(kind, id);

    public static Amount operator *(double count, Good good) => new(good, count);

    public override string ToString() => Kind == PropType.eCurrency ? $"{(CurrencyType)Id}" : $"{Kind} {Id}";
}
