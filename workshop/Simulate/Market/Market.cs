using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>What can be made of a set of deals: loops that pay, and goods that lead nowhere.</summary>
public sealed class Market(List<Deal> deals)
{
    /// <summary>More deals than any way from a good back to itself takes.</summary>
    const int LongestWay = 16;

    readonly ILookup<Good, Deal> dealsFor = deals.ToLookup(deal => deal.Price.Good);

    public List<Deal> Deals => deals;

    /// <summary>The deals of all chapters at once, since a player can go back. It opens them in the running game.</summary>
    public static Market OfAllChapters()
    {
        List<Deal> all = [];
        for (int chapter = 1; chapter <= Chapters.Count; chapter++)
        {
            SamplePlayer.OpenChapter(chapter);
            all.AddRange(Simulate.Deals.All());
        }
        return new(all);
    }

    /// <summary>
    /// For every deal without a daily limit: how much of its price can come back through such deals, if all that it gives
    /// is traded on in the best way. Above 1 a loop pays for itself.
    /// </summary>
    public IEnumerable<(Deal Deal, double Share)> Returns()
    {
        var unlimited = deals.FindAll(deal => !deal.IsLimited);
        return unlimited
            .GroupBy(deal => deal.Price.Good)
            .SelectMany(paid =>
            {
                var worth = WorthIn(paid.Key, unlimited);
                return paid.Select(deal => (deal, Yield(deal, worth)));
            });
    }

    /// <summary>What some deal or windfall gives, although it can neither be worn nor be paid with.</summary>
    public IEnumerable<string> Useless(IEnumerable<(string Source, Good Good)> windfalls) =>
        deals
            .SelectMany(deal => deal.Gets.Select(amount => (Source: deal.Name, amount.Good)))
            .Concat(windfalls)
            .Distinct()
            .Where(gain => !HasUse(gain.Good))
            .Select(gain => $"{gain.Good} from {gain.Source}");

    /// <summary>How many of the measure one of each other good can become.</summary>
    static Dictionary<Good, double> WorthIn(Good measure, List<Deal> deals)
    {
        var worth = new Dictionary<Good, double> { [measure] = 1 };
        bool hasRisen = true;
        for (int round = 0; round < LongestWay && hasRisen; round++)
        {
            hasRisen = false;
            foreach (var deal in deals.Where(deal => deal.Price.Good != measure))
            {
                double yield = Yield(deal, worth);
                if (yield <= worth.GetValueOrDefault(deal.Price.Good))
                    continue;
                worth[deal.Price.Good] = yield;
                hasRisen = true;
            }
        }
        return worth;
    }

    static double Yield(Deal deal, Dictionary<Good, double> worth) =>
        deal.Gets.Sum(amount => amount.Count * worth.GetValueOrDefault(amount.Good)) / deal.Price.Count;

    // Selling is no use. Talent cards stand in a drop that only their own page rolls, and no tab shows it.
    bool HasUse(Good good) =>
        good.Kind switch
        {
            PropType.eEquip => LocalModelManager.Instance.Equip_equip.GetBeanById(good.Id) is { Overlying: 0 } piece
                && piece.NeedLevel <= LocalModelManager.Instance.Character_Level.GetMaxLevel(),
            PropType.eGem => LocalModelManager.Instance.Gem_gem.GetBeanById(good.Id) != null,
            PropType.eGift => true,
            _ => dealsFor.Contains(good),
        };
}
