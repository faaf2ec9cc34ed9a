namespace Kilnheart;

public sealed class FreeGoldCoin() : FreeOffer(DailyGift.Gold, "免费金币");
