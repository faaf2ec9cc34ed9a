namespace Workshop;

/// <summary>
/// "shots 1004 5060": a strip for each weapon as it fires once. --times .2,.6: seconds after the shot; the first
/// picture shows the wind-up. --columns 12, --width 240, --skills 1000001,1000002.
/// </summary>
public sealed class Shots : Exhibit
{
    public const string Word = "shots";
    const float WindUpSeconds = .25f;

    public override string Kind => "shots";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        float[] times = [.. arguments.Option("times", ".15,.5,1.1").Split(',').Select(float.Parse)];
        using var film = new Film();
        foreach (int id in arguments.Words.Skip(1).DefaultIfEmpty("1004").Select(int.Parse))
        {
            using var arena = new Arena();
            foreach (string skill in arguments.Option("skills", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
                arena.Hero.AddSkill(int.Parse(skill));
            var shooter = new Shooter(arena, id);
            shooter.Attack();
            arena.PlayUntil(() => Shooter.Bullets.Count > 0, WindUpSeconds);
            film.Shoot();
            shooter.AwaitShot();
            foreach (var (from, to) in times.Prepend(0).Zip(times))
            {
                arena.Play(to - from);
                film.Shoot();
            }
        }
        film.Save(
            file,
            int.Parse(arguments.Option("columns", $"{times.Length + 1}")),
            int.Parse(arguments.Option("width", "240"))
        );
    }
}
