namespace Kilnheart;

public sealed class FreeDiamond()
    : FreeOffer(CurrencyType.Diamond, amount: 15, "Free_Diamond", FREEDIAMOND_KEY, dayKey: "FreeByAD1")
{
    public const string FREEDIAMOND_KEY = "FreeDiamond";
}
