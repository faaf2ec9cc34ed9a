namespace Kilnheart;

public sealed class FreeDiamond() : FreeOffer(DailyGift.Diamonds, "Free_Diamond")
{
    public const string FREEDIAMOND_KEY = "FreeDiamond";
}
