namespace Kilnheart;

public sealed class FreeDiamond()
    : FreeOffer(CurrencyType.Diamond, amount: 15, "Free_Diamond", FREEDIAMOND_KEY, kind: 1)
{
    public const string FREEDIAMOND_KEY = "FreeDiamond";
}
