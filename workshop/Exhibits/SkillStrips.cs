/*
 * Films skills in action. Save builds a new arena for each command-line word after the first,
 * gives the hero the comma-separated skills in it, and has Perform run the same script, so that
 * the strips can be compared. Perform takes its pictures through Watch, which plays for a while
 * and then shoots once.
 */
using Engine.Input;
using Kilnheart;

namespace Workshop;

/// <summary>
/// "skill 1000019 1000040,1000055": a strip for each skill, or for several together, as the hero walks up, shoots, kills,
/// is hit and fires the super skill. --hero 1002, --width 320.
/// </summary>
public sealed class SkillStrips : Exhibit
{
    public const string Word = "skill";
    const int Victim = 3001;
    /// <summary>
    /// Equals the number of Watch calls in Perform. It is the sheet's column count, so a differing
    /// number would break the rule of one row for each set of skills.
    /// </summary>
    const int Moments = 5;

    public override string Kind => "skills";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var film = new Film();
        foreach (string skills in arguments.Words.Skip(1).DefaultIfEmpty("1000019"))
        {
            using var arena = new Arena(new ArenaSetup { Hero = arguments.Hero() });
            foreach (string skill in skills.Split(','))
                arena.Hero.AddSkill(int.Parse(skill));
            Perform(arena, film);
        }
        film.Save(file, Moments, arguments.Whole("width", 320));
    }

    static void Perform(Arena arena, Film film)
    {
        var attacker = arena.SpawnDummy(0, 5);
        arena.SpawnDummy(-2, 4);
        arena.SpawnDummy(2.5f, 2);
        arena.Monsters.ForEach(dummy => dummy.SetSuperArmor(false));
        Controls.PressKey(Keys.W);
        Watch(.7f);
        Controls.ReleaseKey(Keys.W);
        arena.HeroShoots = true;
        Watch(4.1f);
        // Four victims, at x = -3, -1, 1 and 3, each killed as soon as it is spawned.
        for (int x = -3; x <= 3; x += 2)
        {
            var victim = arena.Spawn(Victim, x, 3);
            victim.bCall = true; // it drops nothing, so no level-up interrupts
            arena.Kill(victim);
        }
        Watch(.3f);
        GameLogic.SendHit_Body(arena.Hero, attacker, -10);
        Watch(2.4f);
        Controls.TapKey(Keys.Space);
        Watch(.35f);

        void Watch(float seconds)
        {
            arena.Play(seconds);
            film.Shoot();
        }
    }
}
