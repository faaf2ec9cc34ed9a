/*
 * Makes the merchant's three tables: when he may appear in a chapter, what each place of his five
 * carts can offer, and the black market of each chapter. The goods are equipment pieces from
 * Equipment.Families, in the quality that the "merchant" lists name for the chapter. Those lists
 * are indexed with chapter - 1, so quality, gold and diamonds need an entry for every chapter.
 */
using TableTool;

namespace Workshop.Derive;

/// <summary>The travelling merchant of a run: when he comes, and what lies on his cart.</summary>
public sealed class Merchants : Derivation
{
    const int Carts = 5;

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        // The added chance shrinks as the chapter grows, by whole division: 50 rooms give 200 and
        // 20 rooms give 500.
        foreach (var chapter in design.Chapters)
            yield return new Shop_MysticShopShow
            {
                ID = chapter.Number,
                ShowProb = 800,
                AddProb = 200 * 50 / chapter.Rooms,
                ShowRoom = [2, chapter.Rooms - 1],
                ShopTypeProb = [30, 25, 20, 15, 10],
            };
        foreach (var chapter in design.Chapters)
            for (int cart = 1; cart <= Carts; cart++)
            for (int place = 1; place <= Shop_MysticShopModel.GetSellCount(cart); place++)
                foreach (var offer in Offers(design, chapter.Number, cart, place))
                    yield return offer;
        foreach (var chapter in design.Chapters)
            yield return Black(design, chapter.Number);
    }

    // Every place of a cart has its own kind of goods, so that nothing lies there twice.
    static IEnumerable<Shop_MysticShop> Offers(Design design, int chapter, int cart, int place)
    {
        int quality = (int)design.List("merchant", "quality")[chapter - 1];
        int number = 0;
        // Steps of two around six positions: cart 1 takes positions 4, 6 and 2 for places 1 to 3,
        // and a fourth place would come back to 4. Fewer than three families at a position simply
        // make fewer offers.
        foreach (var family in Equipment.Families().Where(f => f.Position == (cart + place * 2) % 6 + 1).Take(3))
        {
            // Read before number is raised below, so the first and third offers cost gold and the
            // second diamonds.
            bool diamonds = number % 2 == 1;
            yield return new()
            {
                ID = chapter * 1000 + cart * 100 + place * 10 + ++number,
                Stage = [chapter],
                ShopType = cart,
                Position = [place],
                ProductType = 3,
                ProductId = family.Piece(quality),
                ProductNum = 1,
                PriceType = diamonds ? 2 : 1,
                Price = (int)design.List("merchant", diamonds ? "diamonds" : "gold")[chapter - 1],
                Weights = 10,
            };
        }
    }

    static BlackShop_BlackShop Black(Design design, int chapter)
    {
        int quality = (int)design.List("merchant", "quality")[chapter - 1];
        // Deals the families out by their index in the list: chapter 4 takes indices 1, 4, 7 and
        // so on. Weight, CostType and CostNum are built from goods entry by entry and must stay as
        // long as it.
        int[] goods = [.. Equipment.Families().Where((f, i) => i % 3 == chapter % 3).Select(f => f.Piece(quality))];
        return new()
        {
            Id = chapter,
            UnlockStage = chapter,
            EquipId = goods,
            Weight = [.. goods.Select(_ => 10)],
            CostType = [.. goods.Select((id, i) => i % 2 == 0 ? 1 : 2)],
            CostNum =
            [
                .. goods.Select((id, i) => (int)design.List("merchant", i % 2 == 0 ? "gold" : "diamonds")[chapter - 1]),
            ],
        };
    }
}
