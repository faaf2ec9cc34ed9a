using Engine.Interface;

namespace Workshop;

/// <summary>How long the first look into an atlas takes. Its pixels are read later, page by page: see FirstOpenings.</summary>
public sealed class AtlasFigures : Measurement
{
    public override void Run()
    {
        using var window = new Film();
        foreach (var name in new[] { "skillicon", "equips", "charui", "gems" })
        {
            Kit.Find($"{name}/{First(name)}"); // painted now, if ever
            double took = Median(
                Enumerable
                    .Range(0, 7)
                    .Select(_ =>
                    {
                        Kit.Refresh();
                        Kit.Find("UI/coin");
                        return Stopwatches.Milliseconds(() => Kit.Find($"{name}/{First(name)}"));
                    })
            );
            Say($"atlas-{name}-{Kit.NamesIn(name)!.Count}-ms", took, "ms");
        }
    }

    static string First(string atlas) => Kit.NamesIn(atlas)!.First(n => n.Value == $"{atlas}/{n.Key}").Key;
}
