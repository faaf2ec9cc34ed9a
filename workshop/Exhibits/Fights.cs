/*
 * Films creatures in battle with the hero, each in an arena of its own. Save opens the arena,
 * spawns the creature and takes turns between playing a stretch and shooting a picture; Play
 * steers the hero if he dodges. With --wither the creature also loses health after each picture,
 * and ShootDeath adds its end. All shots go into one film, which is saved last.
 */
using Kilnheart;

namespace Workshop;

/// <summary>
/// "fight 3001 5002": a strip for each creature as it fights the hero. --seconds 8, --moments 6, --elite yes,
/// --shoot yes: the hero shoots back, --dodge yes, --hero 1002, --skills 1000001,1000002, --room ID, --chapter 2, --width 320, --columns 6,
/// --wither yes: the creature loses its health over these seconds, which shows all its phases, and then its death.
/// </summary>
public sealed class Fights : Exhibit
{
    public const string Word = "fight";

    /// <summary>
    /// Each pause follows the one before, so the pictures come .15, .5 and 1.1 seconds after the
    /// kill.
    /// </summary>
    static readonly float[] secondsBetweenDeathMoments = [.15f, .35f, .6f];

    public override string Kind => "fights";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        int moments = arguments.Whole("moments", 6);
        float seconds = arguments.Number("seconds", 8);
        bool withers = arguments.Option("wither") == "yes";
        using var film = new Film();
        foreach (int id in arguments.Ids.DefaultIfEmpty(3001))
        {
            using var arena = Open(arguments);
            var creature = arena.Spawn(id, elite: arguments.Option("elite") == "yes");
            var pilot = arguments.Option("dodge") == "yes" ? new Pilot { Visits = false } : null;
            // By default 8 seconds over 6 moments, so about 1.33 seconds pass before each picture.
            for (int i = 0; i < moments; i++)
            {
                Play(arena, pilot, seconds / moments);
                film.Shoot();
                // Dividing by one more than the moments leaves it about a seventh of its health
                // after six losses, so withering alone does not kill it before ShootDeath does.
                // The loss follows the shot, and the first picture comes before any of it.
                if (withers)
                    creature.ChangeHP(arena.Hero, -creature.m_EntityData.MaxHP / (moments + 1));
            }
            if (withers)
                ShootDeath(arena, creature, film);
        }
        film.Save(file, arguments.Whole("columns", moments), arguments.Whole("width", 320));
    }

    static void Play(Arena arena, Pilot? pilot, float seconds)
    {
        const float SecondsBetweenGlances = .1f;
        // Plays in short slices so that the pilot can steer anew before each; the last slice is
        // only what is left, such as .03 of 1.33 seconds. Letting go at the end stops the steering
        // before the picture is taken.
        for (float left = seconds; left > 0; left -= SecondsBetweenGlances)
        {
            pilot?.Steer(arena.Hero);
            arena.Play(Math.Min(left, SecondsBetweenGlances));
        }
        pilot?.LetGo();
    }

    static void ShootDeath(Arena arena, EntityBase creature, Film film)
    {
        arena.Kill(creature);
        foreach (float seconds in secondsBetweenDeathMoments)
        {
            arena.Play(seconds);
            film.Shoot();
        }
    }

    /// <summary>
    /// Options that are not given fall back to the values of a plain ArenaSetup.
    /// </summary>
    static Arena Open(Arguments arguments)
    {
        var usual = new ArenaSetup();
        var arena = new Arena(
            new ArenaSetup
            {
                Hero = arguments.Hero(usual.Hero),
                Chapter = arguments.Chapter(usual.Chapter),
                Room = arguments.Option("room", usual.Room),
            }
        );
        arena.HeroShoots = arguments.Option("shoot") == "yes";
        // Empty parts are dropped, so no --skills means no skills; a part that is no whole number
        // throws.
        foreach (string skill in arguments.Option("skills", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
            arena.Hero.AddSkill(int.Parse(skill));
        return arena;
    }
}
