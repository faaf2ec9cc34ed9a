namespace Kilnheart;

/// Stands in for members of other subsystems until they are there; the real ones take over by themselves.
static class CoreSeam
{
    extension(Stage_Level_stagechapterModel chapters) { public string GetStyleString(int room) => "0101"; }
    extension(Shop_ShopModel shop) { public int get_buy_gold_diamond(int pack) => 10 * (pack + 1); }
}
