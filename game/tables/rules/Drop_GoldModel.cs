/*
 * Rolls the gold pieces for a drop id. The first request turns the row's GoldDropLevel texts,
 * "count,weight,min,max", into weighted piles that mList keeps; each call then draws one pile and
 * rolls its pieces anew.
 */
using Kilnheart;

namespace TableTool;

/// <summary>Gold that monsters drop, in pieces.</summary>
public sealed partial class Drop_GoldModel
{
    public sealed class DropGold
    {
        public int Gold;
    }

    /// <summary>
    /// From "3,10,5,8" come three pieces of 5 to 8 gold each, both ends included; a negative count
    /// gives none. The weight lives in WeightRandom, hence the 0 for the base.
    /// </summary>
    sealed class Pile(int count, int min, int max) : WeightRandomDataBase(0)
    {
        public List<DropGold> Make() =>
            [
                .. Enumerable
                    .Range(0, Math.Max(0, count))
                    .Select(_ => new DropGold { Gold = GameLogic.Random(min, max + 1) }),
            ];
    }

    readonly Dictionary<int, WeightRandom<Pile>> mList = [];

    public List<DropGold> GetDropList(int dropid)
    {
        if (!mList.TryGetValue(dropid, out var piles))
            mList.Add(dropid, piles = Piles(dropid));
        // A missing row or one without readable piles has no weight to draw from, and gives an
        // empty list.
        return piles.GetAllWeight() > 0 ? piles.GetRandom().Make() : [];
    }

    WeightRandom<Pile> Piles(int dropid)
    {
        var piles = new WeightRandom<Pile>();
        foreach (var text in GetBeanById(dropid)?.GoldDropLevel ?? [])
            if (Column.Numbers(text) is [var count, var weight, var min, var max])
                piles.Add(new(count, min, max), weight);
            else
                SdkManager.Bugly_Report(
                    "Drop_GoldModel",
                    Utils.FormatString("gold drop {0}: \"{1}\" is no pile", dropid, text)
                );
        return piles;
    }
}
