using Engine.App;
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// The longest picture while a window or a page of the menu opens for the first time. The game is started as a player
/// starts it, in a process that has done nothing else: once for the menu, once for the idle page and once for a run.
/// --only EquipPage,Pause: each in a process of its own; Mail+MailInfo: one after the other.
/// --language JP. --player new|mid|rich. --full-bag. --empty-cache: no clay, picture or sound has been made yet.
/// </summary>
public sealed class FirstOpenings : Measurement
{
    const double LimitMilliseconds = 33;
    const int WorstNamed = 5;

    public override void Run()
    {
        if (Arguments.Option("data") is { } folder)
        {
            if (Arguments.Has("empty-cache"))
                Content.BuiltFolder = Path.Combine(folder, "built");
            Visit(folder, Arguments.Option("only", "").Split('+'));
            return;
        }
        var visits =
            Arguments.Option("only")?.Split(',').AsEnumerable()
            ?? Opening.All.GroupBy(one => one.Place, one => one.Name).Select(names => string.Join('+', names));
        var times = visits
            .SelectMany(names => Rounds.Fastest(() => VisitAnew(names), one => one.Milliseconds))
            .OrderByDescending(one => one.Milliseconds)
            .ToList();
        foreach (var (rank, one) in times.Index())
            if (rank < WorstNamed || one.Milliseconds > LimitMilliseconds)
                Say($"first-open-{one.Name}-ms", one.Milliseconds, "ms");
        Say("first-open-median-ms", Median(times.Select(one => one.Milliseconds)), "ms");
        Say("first-openings-over-33-ms", times.Count(one => one.Milliseconds > LimitMilliseconds), $"of {times.Count}");
    }

    List<(string Name, double Milliseconds)> VisitAnew(string names)
    {
        string folder = Directory.CreateTempSubdirectory("openings").FullName;
        try
        {
            SavePlayer(folder);
            string[] cache = Arguments.Has("empty-cache") ? ["--empty-cache"] : [];
            Program.Anew(["bench", nameof(FirstOpenings), "--data", folder, "--only", names, .. cache]);
            return [.. names.Split('+').Zip(File.ReadLines(TimesFile(folder)).Select(double.Parse))];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    void SavePlayer(string folder)
    {
        using var game = App.Headless(Game.MakeScene, new() { Data = folder, Date = DateTimeOffset.Now });
        game.Step();
        SamplePlayer.Named(Arguments.Option("player", "rich")).Become();
        if (Arguments.Has("full-bag"))
            BagCost.FillBag();
        GameLogic.Hold.Language.ChangeLanguage(Arguments.Option("language", "EN"));
        game.Close();
    }

    static void Visit(string folder, string[] names)
    {
        var visitor = new Visitor { Openings = [.. names.Select(Opening.Named)] };
        MainThread.Post(() => new Node(nameof(Visitor)).Add(visitor));
        using var watchdog = new WindowWatchdog();
        Game.Start(["--data", folder, "--size", "720x1280"]);
        watchdog.ThrowAfterFault();
        File.WriteAllLines(TimesFile(folder), visitor.LongestPictures.Select(ms => $"{ms:0.0}"));
    }

    static string TimesFile(string folder) => Path.Combine(folder, "times.txt");
}
