using Kilnheart;

namespace Workshop.Simulate;

/// <summary>Where a player's gold, gear and gems come from.</summary>
public sealed class Ledger
{
    /// <summary>Three of a kind make one of the next quality, so worth counts the plainest ones that it would take.</summary>
    const double Alike = 3;
    const int PouchWithGem = 9;

    /// <param name="Gear">In pieces of quality 1.</param>
    /// <param name="Gems">In gems of stage 1.</param>
    public readonly record struct Gain(double Gold, double Gear, double Gems)
    {
        public static Gain operator +(Gain a, Gain b) => new(a.Gold + b.Gold, a.Gear + b.Gear, a.Gems + b.Gems);

        public static Gain operator -(Gain a, Gain b) => new(a.Gold - b.Gold, a.Gear - b.Gear, a.Gems - b.Gems);
    }

    public Dictionary<string, Gain> Sources { get; } = [];

    static LocalSave Save => LocalSave.Instance;

    static Gain Owned =>
        new(
            Save.GetGold(),
            Save.GetHaveEquips(haveWear: true).Sum(piece => Math.Pow(Alike, piece.Quality - 1)),
            Save.mGem.list.Values.Sum(gem => Math.Pow(Alike, gem.Stage - 1)) + Camps.Goods.GetCurrencyNum(PouchWithGem)
        );

    public void Book(string source, Action income)
    {
        var before = Owned;
        income();
        Sources[source] = Sources.GetValueOrDefault(source) + (Owned - before);
    }
}
