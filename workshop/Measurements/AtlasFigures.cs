using System.Diagnostics;
using Engine.App;
using Engine.Assets;
using Engine.Interface;
using Engine.Platform;

namespace Workshop;

/// <summary>How long a page waits for the first picture of an atlas that was painted before.</summary>
public sealed class AtlasFigures : Measurement
{
    public override void Run()
    {
        if (!Display.Present || !Window.Show("atlases", 720, 1280))
            throw new Flaw("atlases", 0, App.NoDisplay);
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
                        var watch = Stopwatch.StartNew();
                        Kit.Find($"{name}/{First(name)}");
                        return watch.Elapsed.TotalMilliseconds;
                    })
            );
            Say($"atlas-{name}-{Kit.NamesIn(name)!.Count}-ms", took, "ms");
        }
        Window.Close();
    }

    static string First(string atlas) => Kit.NamesIn(atlas)!.First(n => n.Value == $"{atlas}/{n.Key}").Key;
}
