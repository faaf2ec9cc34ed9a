namespace Kilnheart;

public sealed class FreeDiamond() : FreeOffer(DailyGift.Diamonds, "Free_Diamond");
