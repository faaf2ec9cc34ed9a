namespace Kilnheart;

public sealed class FreeGoldCoin()
    : FreeOffer(CurrencyType.Gold, amount: 3000, "免费金币", FREEGOLDCOIN_KEY, dayKey: "FreeByAD0")
{
    public const string FREEGOLDCOIN_KEY = "FreeGoldCoin";
}
