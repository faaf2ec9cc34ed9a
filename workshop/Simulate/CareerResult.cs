using Kilnheart;

namespace Workshop.Simulate;

/// <summary>What a <see cref="Career"/> has come to.</summary>
/// <param name="HeroDays">The days on which chapters were won in hero difficulty.</param>
/// <param name="Piles">What is left, by name.</param>
public sealed record CareerResult(
    int RunsADay,
    int Runs,
    int HeroRuns,
    List<Milestone> Victories,
    List<int> HeroDays,
    Dictionary<string, long> Piles,
    Dictionary<string, Ledger.Gain> Sources
)
{
    public static CareerResult Of(Career career)
    {
        var save = LocalSave.Instance;
        var piles = new Dictionary<string, long>
        {
            ["gold"] = save.GetGold(),
            ["diamonds"] = save.GetDiamond(),
            ["contribution"] = save.GetUserInfo().MercenaryContribution,
            ["gems"] = save.GetHaveGems(havewear: false).Count,
        };
        foreach (var good in Camps.Goods.GetHaveTreasure(isShow: false))
            piles[good.data!.Name] = good.Count;
        return new(
            career.RunsADay,
            career.Runs,
            career.HeroRuns,
            career.Victories,
            career.HeroVictoryDays,
            piles,
            career.Ledger.Sources
        );
    }
}
