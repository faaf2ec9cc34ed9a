/*
 * Turns equipment.txt into table rows. Rows yields, in this order, one piece for each family and
 * quality, four materials, the extra lines under the same ids as the pieces, the suits in two
 * stages, and the gold price of each level from 1 to 59. Families reads the "family" entries and
 * also serves the merchants, who build their goods from the ids that a Family computes. Whatever
 * grows with quality goes through Step or Factor, which look it up in the "quality" entry by a
 * quality counted from 1.
 */
using System.Globalization;
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>Everything worn, with its materials, extra lines, suits and level prices. From equipment.txt.</summary>
public sealed class Equipment : Derivation
{
    /// <summary>
    /// Lists are indexed with quality - 1, so each one in the "quality" entry, and the stages of a
    /// family, need at least this many numbers.
    /// </summary>
    const int Qualities = 6;
    const int SuitStages = 2;
    const int FirstQualityWithSkills = 3;
    /// <summary>
    /// The last entry of suitNum; it stands against the suit's skill, which is the last entry of
    /// suitAttr.
    /// </summary>
    const string WholeSuit = "4";

    public sealed record Family(int Id, int Position, int[] StageOf, Entry Source)
    {
        /// <summary>
        /// Family 12 at quality 3 gives 1203. Pieces, their extra lines and the merchants' goods
        /// meet in this id.
        /// </summary>
        public int Piece(int quality) => Id * 100 + quality;

        /// <summary>
        /// Follows the stage and not the quality, so qualities of one stage share a picture: family
        /// 12 with stages 1,1,2,2,3,3 has icon 1202 at qualities 3 and 4.
        /// </summary>
        public int Icon(int quality) => Id * 100 + StageOf[quality - 1];
    }

    readonly List<Entry> entries = Design.Read("equipment.txt");

    /// <summary>
    /// A family without "stages" stays in stage 1 at all six qualities and so keeps one icon.
    /// </summary>
    public static List<Family> Families() =>
        [
            .. Design
                .Read("equipment.txt")
                .Where(e => e.Name == "family")
                .Select(e => new Family(
                    e.WholeWord(1),
                    e.Whole("position"),
                    e.Has("stages") ? Design.Whole(e, "stages") : [1, 1, 1, 1, 1, 1],
                    e
                )),
        ];

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var families = Families();
        foreach (var family in families)
            for (int quality = 1; quality <= Qualities; quality++)
                yield return Piece(family, quality);
        // Material takes the position from the id: 30101 gives 1 and 30104 gives 4.
        for (int id = 30101; id <= 30104; id++)
            yield return Material(id);
        foreach (var family in families)
            for (int quality = 1; quality <= Qualities; quality++)
                yield return Lines(family, quality);
        foreach (var suit in entries.Where(e => e.Name == "suit"))
            for (int stage = 1; stage <= SuitStages; stage++)
                yield return Suit(suit, stage);
        for (int level = 1; level < 60; level++)
            yield return Price(level);
    }

    /// <summary>
    /// A child entry holds an attribute's name, its base and its gain for a level; "worth" scales
    /// the base and "gain" the gain. The gains are written with the invariant culture, because a
    /// decimal comma would look like the comma between two of them.
    /// </summary>
    Equip_equip Piece(Family family, int quality)
    {
        var e = family.Source;
        // WearType counts from hero 1001, so 1003 gives 2; the test for 0 keeps a family without a
        // hero from getting -1001.
        int hero = e.Whole("hero");
        return new()
        {
            Id = family.Piece(quality),
            NeedLevel = Step("wear", quality),
            Position = family.Position,
            Type = e.Whole("type", family.Position * 100),
            EquipIcon = family.Icon(quality),
            Quality = quality,
            Stage = family.StageOf[quality - 1],
            BreakNeed = Step("copies", quality),
            MaxLevel = Step("levels", quality),
            WearType = hero == 0 ? 0 : hero - 1001,
            attributes = string.Join(
                ',',
                e.Children.Select(a => Plus(a.Name, Design.Word(a, 1) * Factor("worth", quality)))
            ),
            attributesUp = string.Join(
                ',',
                e.Children.Select(a =>
                    Math.Round(Design.Word(a, 2) * Factor("gain", quality), 1).ToString(CultureInfo.InvariantCulture)
                )
            ),
        };
    }

    /// <summary>Saves and the server know these four, but nothing gives or takes them: levels cost gold only.</summary>
    static Equip_equip Material(int id) =>
        new()
        {
            Id = id,
            PropType = 1,
            Overlying = 1,
            Position = id - 30100,
            EquipIcon = id,
            Quality = 2,
            Stage = 1,
            attributes = "empty",
            attributesUp = "empty",
            MaxLevel = 1,
            BreakNeed = 2,
            UpgradeNeed = id,
        };

    /// <summary>
    /// Splits the pool of the family's position: the line named by "own" goes into haveAttr, and
    /// the others, followed by the skills, into randomAttr.
    /// </summary>
    EquipAttr_equipattr Lines(Family family, int quality)
    {
        var own = family.Source.Text("own");
        var place = Design.One("equipment.txt", "lines", $"{family.Position}");
        var pool = place.Children;
        string[] skills = quality >= FirstQualityWithSkills ? place.Text("skills")!.Split(',') : [];
        // Quality 1 has no extra lines. Leaving here also keeps quality - 2 below from becoming
        // negative.
        if (quality == 1)
            return new()
            {
                Id = family.Piece(quality),
                randomAttr = "empty",
                haveAttr = "empty",
            };
        // A percentage grows by a fixed step from quality 2 on: base 5 and step 2 give 5 at
        // quality 2 and 9 at quality 4. Any other line is multiplied by "worth", as the attributes
        // of the piece are.
        string Line(Entry a) =>
            a.Name.EndsWith('%')
                ? Plus(a.Name, Design.Word(a, 1) + Design.Word(a, 2) * (quality - 2))
                : Plus(a.Name, Design.Word(a, 1) * Factor("worth", quality));
        return new()
        {
            Id = family.Piece(quality),
            RandomNum = Step("lines", quality),
            randomAttr = string.Join(',', pool.Where(a => a.Name != own).Select(Line).Concat(skills)),
            haveAttr = Line(
                pool.FirstOrDefault(a => a.Name == own)
                    ?? throw family.Source.Wrong($"The pool of position {family.Position} has no {own}.")
            ),
        };
    }

    /// <summary>
    /// Suit 7 at stage 2 gets id 207. suitNum and suitAttr run in parallel, so a child adds one
    /// entry to each, and the closing skill pairs with WholeSuit. The third number of a child is
    /// added once for each stage after the first.
    /// </summary>
    static Suit_suit Suit(Entry suit, int stage)
    {
        int number = suit.WholeWord(1);
        return new()
        {
            Id = stage * 100 + number,
            Stage = stage,
            Name = $"Suit_Name{number}",
            suitNum = string.Join(',', suit.Children.Select(c => c.Name).Append(WholeSuit)),
            suitAttr = string.Join(
                ',',
                suit.Children.Select(c => Plus(c.Words[1], Design.Word(c, 2) + Design.Word(c, 3) * (stage - 1)))
                    .Append(suit.Text("skill"))
            ),
        };
    }

    /// <summary>
    /// With gold 100 and power 1.5, level 4 comes to 800 before Tidy; level 1 comes to the plain
    /// gold.
    /// </summary>
    Equip_Upgrade Price(int level)
    {
        var e = Design.One("equipment.txt", "upgrade");
        return new() { LevelId = level, UpCoins = Tidy(e.Number("gold") * Math.Pow(level, e.Number("power"))) };
    }

    Entry Quality => Design.One("equipment.txt", "quality");

    /// <summary>
    /// The cast cuts off a fraction; Factor keeps it.
    /// </summary>
    int Step(string key, int quality) => (int)Quality.Numbers(key)[quality - 1];

    double Factor(string key, int quality) => Quality.Numbers(key)[quality - 1];
}
