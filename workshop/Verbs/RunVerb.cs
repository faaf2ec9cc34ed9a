using Engine.Assets;
using Engine.Steps;

namespace Workshop;

public sealed class RunVerb : Verb
{
    const int MomentsOnASheet = 18;

    public override string Help =>
        "[--chapter N] [--mode M] [--hero ID] [--player new|mid|rich (a mode: mid)] [--seed S] [--safe] "
        + "[--reflexes sharp|practised|clumsy] [--film FILE.png [--every 10] "
        + "[--from ROOM] [--sheets 4]]: a scripted player plays a run, from the menu back to the menu";

    public override int Run(Arguments arguments)
    {
        string? file = arguments.Option("film");
        using var film = file == null ? null : new Film();
        using var run = new ScriptedRun(SetupOf(arguments));
        if (film == null)
            run.Play();
        else
            Shoot(run, film, file!, arguments);
        if (run.IsStuck)
            Console.Error.WriteLine($"Nothing has moved on for two minutes. {ScriptedRun.Situation()}");
        Console.WriteLine(run.Summary);
        return run.IsStuck || run.Errors.Count > 0 ? 1 : 0;
    }

    static RunSetup SetupOf(Arguments arguments)
    {
        string? mode = arguments.Option("mode");
        var player = SamplePlayer.Named(arguments.Option("player", mode == null ? "new" : "mid"));
        if (mode != null && player == SamplePlayer.New)
            throw new WrongArgument(
                "--player",
                "A newcomer's first run is always a chapter: take mid or rich for a mode."
            );
        return new()
        {
            Chapter = arguments.Chapter(),
            Activity = mode == null ? 0 : ScriptedRun.ActivityOf(mode),
            Hero = arguments.Hero(),
            Player = player,
            Seed = arguments.Whole("seed", 1),
            Safe = arguments.Has("safe"),
            Reflexes = Reflexes.Named(arguments.Option("reflexes", "sharp")),
        };
    }

    /// <summary>A moment every few seconds, and the last one: FILE.png, FILE-2.png and so on.</summary>
    static void Shoot(ScriptedRun run, Film film, string file, Arguments arguments)
    {
        float every = arguments.Number("every", 10);
        int firstRoom = arguments.Whole("from", 0);
        int mostSheets = arguments.Whole("sheets", 4);
        run.Play(() => run.Player.Room >= firstRoom);
        for (int sheet = 1; sheet <= mostSheets && !run.Player.IsBackInMenu && !run.IsStuck; sheet++)
        {
            while (film.Count < MomentsOnASheet && !run.Player.IsBackInMenu && !run.IsStuck)
            {
                double due = Clock.UnscaledTime + every;
                run.Play(() => Clock.UnscaledTime >= due);
                film.Shoot();
            }
            film.Save(sheet == 1 ? file : $"{Path.ChangeExtension(file, null)}-{sheet}.png");
        }
        run.Play();
    }
}
