namespace Workshop;

/// <summary>
/// "fight 3001 5002": a strip for each creature as it fights the hero. --seconds 8, --moments 6, --elite yes,
/// --shoot yes: the hero shoots back, --hero 1002, --skills 1000001,1000002, --room ID, --chapter 2, --width 320, --columns 6.
/// </summary>
public sealed class Fights : Exhibit
{
    public const string Word = "fight";

    public override string Kind => "fights";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        int moments = int.Parse(arguments.Option("moments", "6"));
        float seconds = float.Parse(arguments.Option("seconds", "8"));
        using var film = new Film();
        foreach (int id in arguments.Words.Skip(1).DefaultIfEmpty("3001").Select(int.Parse))
        {
            using var arena = Open(arguments);
            arena.Spawn(id, elite: arguments.Option("elite") == "yes");
            for (int i = 0; i < moments; i++)
            {
                arena.Play(seconds / moments);
                film.Shoot();
            }
        }
        film.Save(
            file,
            int.Parse(arguments.Option("columns", $"{moments}")),
            int.Parse(arguments.Option("width", "320"))
        );
    }

    static Arena Open(Arguments arguments)
    {
        var usual = new ArenaSetup();
        var arena = new Arena(
            new ArenaSetup
            {
                Hero = int.Parse(arguments.Option("hero", $"{usual.Hero}")),
                Chapter = int.Parse(arguments.Option("chapter", $"{usual.Chapter}")),
                Room = arguments.Option("room", usual.Room),
            }
        );
        arena.HeroShoots = arguments.Option("shoot") == "yes";
        foreach (string skill in arguments.Option("skills", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
            arena.Hero.AddSkill(int.Parse(skill));
        return arena;
    }
}
