namespace Workshop.Simulate;

/// <summary>Every kind of deal, with the most that can come back of its price.</summary>
public sealed class LoopsSimulation : Simulation
{
    public override string Options => "";

    public override void Run(Arguments arguments)
    {
        using var game = new ScriptedRun(new());
        var market = Market.OfAllChapters();
        foreach (var kind in market.Returns().GroupBy(one => one.Deal.Name))
        {
            var (deal, share) = kind.MaxBy(one => one.Share);
            Console.WriteLine($"{share, 6:0.0%} {deal.Name}, for {deal.Price.Count:0} {deal.Price.Good}");
        }
        var limited = market.Deals.Where(deal => deal.IsLimited).Select(deal => deal.Name).Distinct();
        Console.WriteLine($"With a daily limit: {string.Join(", ", limited)}.");
    }
}
