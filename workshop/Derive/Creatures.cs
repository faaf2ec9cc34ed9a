/*
 * Reads creatures.tsv into Creature records and makes body, spoils and baby rows from them. The id
 * decides nearly everything: its range tells heroes, helpers, pets, monsters and bosses apart, and
 * so which tables a creature enters. Read checks each line and reports a bad one with its number,
 * so that the methods after it can rely on known sounds and parsed numbers. Body and Spoils then
 * scale a creature's own factors by the curves and settings of Design. Pieces of a split boss get
 * their spoils from ShareBossSpoils, which overwrites part of what Spoils has filled in.
 */
using System.Globalization;
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>
/// Everybody who acts: their bodies and strength, and what monsters leave behind. From creatures.tsv.
/// </summary>
public sealed class Creatures : Derivation
{
    /// <summary>
    /// Tough and Touch are factors, not points: Body multiplies them by the curves at the first
    /// door. Home is the number of a chapter, counted from 1. PiecesOfBoss is 0 for whoever is no
    /// last piece of a boss.
    /// </summary>
    public sealed record Creature(
        int Id,
        int Home,
        string Stuff,
        double Tough,
        double Touch,
        int Speed,
        int Weapon,
        bool Near,
        float Size,
        int[] Skills,
        bool Splits,
        int PiecesOfBoss
    )
    {
        /// <summary>
        /// Bosses are monsters as well: 5000 to 5999 answers yes to both questions, 3000 to 4999
        /// only to Monster.
        /// </summary>
        public bool Boss => Id is >= 5000 and < 6000;
        public bool Monster => Id is >= 3000 and < 6000;
    }

    /// <summary>What a boss leaves on average, alone or as the last of its pieces.</summary>
    public static readonly (double Finds, double Hearts, double Experience) BossSpoils = (2.5, 1.9, 60);

    // Hit effects and hit sounds share their numbers.
    static readonly Dictionary<string, (int Hit, int Death)> Sounds = new()
    {
        ["clay"] = (4100002, 4200001),
        ["wood"] = (4100003, 4200007),
        ["stone"] = (4100004, 4200006),
        ["metal"] = (4100005, 4200010),
        ["jelly"] = (4100006, 4200005),
        ["ghost"] = (4100007, 4200008),
        ["plant"] = (4100002, 4200007),
        ["flyer"] = (4100002, 4200009),
        ["hero"] = (4100008, 0),
        ["ally"] = (4100002, 4200001),
        ["pet"] = (4100002, 0),
    };

    /// <summary>
    /// Parses the file anew at each call and keeps the order of its lines, which becomes the order
    /// of the rows.
    /// </summary>
    public static List<Creature> Read()
    {
        var file = Path.Combine(Design.Folder, "creatures.tsv");
        var all = new List<Creature>();
        int number = 0;
        foreach (var line in File.ReadLines(file))
        {
            // Counted before anything is skipped, so that a Flaw names the line as an editor shows
            // it.
            number++;
            if (line.Length == 0 || line.StartsWith("//") || line.StartsWith("id\t"))
                continue;
            var cells = line.Split('\t');
            if (cells.Length < 9)
                throw new Flaw(file, number, "A creature needs nine cells at least, from its id to its size.");
            // Body looks the stuff up without asking whether it is there, so an unknown one has to
            // stop here.
            if (!Sounds.ContainsKey(cells[2]))
                throw new Flaw(
                    file,
                    number,
                    $"Nobody knows how \"{cells[2]}\" sounds. stuff is one of {string.Join(", ", Sounds.Keys)}."
                );
            // The parsers know neither file nor line; a cell that is no number gets both here.
            try
            {
                all.Add(Read(cells));
            }
            catch (FormatException e)
            {
                throw new Flaw(file, number, e.Message);
            }
        }
        return all;
    }

    /// <summary>
    /// Cells 0 to 8 must be there, which the caller has checked. Skills, the mark for splitting and
    /// the number of pieces may be missing or empty and then mean none, no and 0.
    /// </summary>
    static Creature Read(string[] cells)
    {
        // The invariant culture keeps "1.5" the same number on every machine.
        double Number(int i) => double.Parse(cells[i], NumberStyles.Float, CultureInfo.InvariantCulture);
        int Whole(int i) => int.Parse(cells[i], CultureInfo.InvariantCulture);
        int[] skills = cells.ElementAtOrDefault(9) is { Length: > 0 } ids ? [.. ids.Split(',').Select(int.Parse)] : [];
        return new(
            Whole(0),
            Whole(1),
            cells[2],
            Number(3),
            Number(4),
            Whole(5),
            Whole(6),
            cells[7] == "near",
            (float)Number(8),
            skills,
            cells.ElementAtOrDefault(10) == "1",
            cells.ElementAtOrDefault(11) is { Length: > 0 } pieces ? int.Parse(pieces) : 0
        );
    }

    /// <summary>
    /// The list is built at once, so a Flaw in the file surfaces in this call. Each creature gets a
    /// body, 3000 to 5999 also get spoils, and 2001 to 2999 a baby row. The three kinds of rows are
    /// separate tables, so only the order within a kind matters.
    /// </summary>
    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var all = Read();
        return
        [
            .. all.Select(c => Body(c, design)),
            .. all.Where(c => c.Monster).Select(c => Spoils(c, design)),
            .. all.Where(c => c.Id is > 2000 and < 3000).Select(c => new Character_Baby { BabyID = $"{c.Id}" }),
        ];
    }

    /// <summary>
    /// Health is rounded to tens: 0.8 times an attack of 100 and 4 shots is 320. Heroes get 0 here.
    /// </summary>
    static Character_Char Body(Creature c, Design design)
    {
        var (hit, death) = Sounds[c.Stuff];
        // The order of the cases for the death sound matters. A boss has its own whatever it is
        // made of; only stuff with sound 4200001 changes with toughness, so clay at 1.2 gives
        // 4200002 and at 1.6 gives 4200003. The larger limit has to be asked first.
        return new()
        {
            CharID = c.Id,
            TypeID = Type(c),
            ModelID = Model(c.Id),
            BodyScale = c.Size,
            WeaponID = c.Weapon,
            Attackrangetype = c.Near ? 1 : 2,
            Speed = c.Speed,
            RotateSpeed = c.Monster ? 540 : 1440,
            Skills = c.Skills,
            BackRatio = c.Boss || c.Speed == 0 || c.Tough > 1.6 ? 0 : .5f,
            HP = Life(c, design),
            BodyAttack = (int)Math.Round(c.Touch * design.At("health", 1) * design.Setting("monster", "touch")),
            Divide = c.Splits ? 1 : 0,
            ActionSpeed = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1],
            HittedEffectID = hit,
            DeadSoundID =
                c.Boss ? 4200004
                : death == 4200001 && c.Tough > 1.5 ? 4200003
                : death == 4200001 && c.Tough > 1 ? 4200002
                : death,
        };
    }

    // A hero's health comes with the hero; pets and helpers never lose theirs, but nobody lives with none.
    static int Life(Creature c, Design design) =>
        c.Id < 1800 ? 0
        : c.Tough == 0 ? 100
        : (int)Math.Round(c.Tough * design.At("attack", 1) * design.Setting("monster", "shots") / 10) * 10;

    /// <summary>
    /// The first case that fits wins, so each limit only closes the range that the one before it
    /// left open: 1900 is 32, 2500 is 31, 5200 is 21, and 6000 or more is 33.
    /// </summary>
    static int Type(Creature c) =>
        c.Id switch
        {
            < 1800 => 1,
            < 2000 => 32,
            < 3000 => 31,
            < 5000 => 11,
            < 6000 => 21,
            _ => 33,
        };

    static string Model(int id) => id < 1800 ? $"{id}_01" : $"{id}";

    /// <summary>In the first room of all, where no chapter adds to it.</summary>
    public static double ExperienceOf(Creature c, Design design) =>
        c.Boss ? BossSpoils.Experience : design.Setting("monster", "experience") * Math.Pow(c.Tough, .7);

    /// <summary>
    /// Only called for monsters, bosses among them. Values for a boss are fixed; those of others
    /// follow toughness, with finds capped at 1.5 and experience never below 1, even at toughness
    /// 0.
    /// </summary>
    static Soldier_soldier Spoils(Creature c, Design design)
    {
        var row = new Soldier_soldier
        {
            CharID = c.Id,
            Name = $"monstername{c.Id}",
            GoldDropLevel = c.Boss ? 2 : 1,
            GoldDropGold1 = c.Boss ? 3 : 2,
            GoldDropGold2 = c.Boss ? 3 : 1,
            EquipRate = c.Boss ? 5 : (float)Math.Round(Math.Min(1.5, c.Tough), 1),
            Exp = Math.Max(1, (int)Math.Round(ExperienceOf(c, design))),
            DropRadius = c.Boss ? 3 : 1,
            HPDrop1 = c.Boss ? 100 : 4,
            HPDrop2 = c.Boss ? 60 : 0,
            HPDrop3 = c.Boss ? 30 : 0,
            BodyHitSoundID = 4100001,
        };
        // Must come after the row is filled, since it replaces EquipRate, HPDrop1 and Exp and
        // leaves the other drops alone.
        if (c.PiecesOfBoss > 0)
            ShareBossSpoils(row, c, design);
        return row;
    }

    /// <summary>A body that splits leaves nothing, so the last pieces leave what their boss owes.</summary>
    static void ShareBossSpoils(Soldier_soldier row, Creature piece, Design design)
    {
        // With 5 pieces and 2.5 finds owed, every second piece should leave one: 5 / 2.5 = 2 kills
        // for a find.
        double killsForOneFind = piece.PiecesOfBoss / BossSpoils.Finds;
        // Chapters is a list from 0 while Home counts from 1. The rate is a multiple of this
        // chapter's usual chance, hence the division below, where the cast to double keeps the
        // fraction until it is rounded.
        int usual = ChapterRules.FindChance(design, design.Chapters[piece.Home - 1]);
        row.EquipRate = (float)Math.Round((double)ChapterRules.FindChance(killsForOneFind) / usual);
        // A chance in percent: 1.9 hearts over 5 pieces make 38 for each.
        row.HPDrop1 = (int)Math.Round(100 * BossSpoils.Hearts / piece.PiecesOfBoss);
        // 60 over 5 pieces is 12, so killing them all pays as much as a whole boss, but for
        // rounding.
        row.Exp = (int)Math.Round(BossSpoils.Experience / piece.PiecesOfBoss);
    }
}
