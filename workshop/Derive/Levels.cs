using TableTool;

namespace Workshop.Derive;

/// <summary>The player's own level, and the hero's level within a run.</summary>
public sealed class Levels : Derivation
{
    const int RunLevels = 20;

    public override IEnumerable<LocalBean> Rows(Design design) => [.. Account(design), .. Run(design)];

    static IEnumerable<Character_Level> Account(Design design)
    {
        double next = design.Setting("account", "first");
        double more = design.Setting("account", "more");
        for (int level = 1; level <= design.Setting("account", "levels"); level++)
        {
            string[] rewards = [$"1,1,{Tidy(100 * level)}", $"1,2,{(level % 10 == 0 ? 60 : 15)}"];
            yield return new()
            {
                ID = level,
                Exp = Tidy(next),
                Rewards = level % 5 == 0 ? [.. rewards, "1,3,5"] : rewards,
            };
            next += more;
            more *= design.Setting("account", "faster");
        }
    }

    // The first level of a run comes in its second room, the others ever slower; all of them together take what one run holds.
    static IEnumerable<Exp_exp> Run(Design design)
    {
        static double Share(int level) => Math.Pow(level + .2, 1.2);
        int levels = (int)design.Setting("run", "levels");
        double unit = Chapters.RunExperience(design, design.Chapters[0]) * .9 / Enumerable.Range(1, levels).Sum(Share);
        for (int level = 1; level <= RunLevels; level++)
            yield return new() { LevelID = level, Exp = Tidy(unit * Share(level)) };
    }
}
