using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// What everybody leaves who lives in a chapter's rooms, with all pieces into which they fall: a boss about as much as other
/// bosses, and everybody else, plain or elite, at least what their strength is worth.
/// </summary>
public sealed class SpoilsSweep : Sweep
{
    const int Deaths = 300;
    const int MostGenerations = 6;
    const float SecondsToStand = .5f;

    /// <summary>Of the spoils that are usual, in which nobody else's may differ.</summary>
    const double Least = .6;
    const double Most = 1.5;

    static readonly Derive.Design design = new();

    /// <summary>He has played long enough to find things, and wears nothing that brings luck.</summary>
    static readonly SamplePlayer plainPlayer = SamplePlayer.New with { Name = "plain", Chapter = 7 };

    /// <summary>What one death brings on average, without what a chapter adds to experience.</summary>
    readonly record struct Spoils(double Finds, double Hearts, double Experience)
    {
        public static Spoils operator +(Spoils one, Spoils other) =>
            new(one.Finds + other.Finds, one.Hearts + other.Hearts, one.Experience + other.Experience);

        public override string ToString() => $"{Finds:0.00} finds, {Hearts:0.00} hearts, {Experience:0} experience";
    }

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(one => one.Monster && one.Home > 0).Select(one => $"{one.Id}");

    protected override string Try(string row)
    {
        var creature = Derive.Creatures.Read().Find(one => one.Id == int.Parse(row))!;
        using var arena = new Arena(new ArenaSetup { Chapter = creature.Home, Player = plainPlayer });
        var plain = SpoilsOf(arena, creature.Id, elite: false);
        if (creature.Boss)
        {
            var usual = Derive.Creatures.BossSpoils;
            ExpectAbout(plain.Finds, usual.Finds, "finds");
            ExpectAbout(plain.Hearts, usual.Hearts, "hearts");
            ExpectAbout(plain.Experience, usual.Experience, "experience");
            return $"{plain}";
        }
        var elite = SpoilsOf(arena, creature.Id, elite: true);
        double worth = Derive.Creatures.ExperienceOf(creature, design);
        Expect(plain.Experience >= worth * Least, $"It leaves {plain}, and is worth {worth:0} experience.");
        Expect(elite.Experience >= worth * Least, $"An elite leaves {elite}, and is worth {worth:0} experience.");
        return $"{plain}; elite {elite}";
    }

    static void ExpectAbout(double left, double usual, string what) =>
        Expect(
            left >= usual * Least && left <= usual * Most,
            $"It leaves {left:0.00} {what}, where bosses leave {usual:0.0}."
        );

    static Spoils SpoilsOf(Arena arena, int id, bool elite)
    {
        arena.Spawn(id, elite: elite);
        Spoils all = default;
        for (int i = 0; i < MostGenerations && arena.Monsters.Count > 0; i++)
        {
            arena.Play(SecondsToStand);
            foreach (var monster in arena.Monsters.OfType<EntityMonsterBase>().ToList())
            {
                if (monster.m_Data.Divide == 0)
                    all += Average(monster);
                arena.Kill(monster);
            }
        }
        return all;
    }

    static Spoils Average(EntityMonsterBase monster)
    {
        int finds = 0;
        int hearts = 0;
        int experience = 0;
        for (int death = 0; death < Deaths; death++)
        {
            var drops = monster.OnGetGoodList();
            finds = drops.Count(drop => drop.type is FoodType.eEquip or FoodType.eCamp); // those of the deaths before are still there
            hearts += drops.Count(drop => drop.type == FoodType.eHP);
            experience += drops.Sum(drop =>
                drop.childtype == FoodOneType.eExp02 ? 10
                : drop.type == FoodType.eExp ? 1
                : 0
            );
        }
        double roomFactor = 1 + monster.m_EntityData.attribute.Monster_ExpPercent.Value;
        return new((double)finds / Deaths, (double)hearts / Deaths, experience / roomFactor / Deaths);
    }
}
