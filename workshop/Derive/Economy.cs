/*
 * Makes the tables of gems, talents, items, treasures and corps levels from the entries of
 * economy.txt, sorted by their first word. Rows hands each entry to the method for its kind; some
 * make one row of it, others one for each stage or level. Prices depends on the talents as well as
 * on its own line, since their level limits together decide how many prices there are. Entries
 * come from Design's cache, so the keys asked for here count when Design.Finish looks for unused
 * ones.
 */
using System.Globalization;
using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop.Derive;

/// <summary>Gems, talents, treasures, camp items and the corps. From economy.txt.</summary>
public sealed class Economy : Derivation
{
    /// <summary>
    /// The top level of a treasure without a hero; its rows begin at level 0, so there are eleven.
    /// </summary>
    const int Levels = 10;

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var all = Design.Read("economy.txt");
        // Keeps the order of the file, and gives an empty sequence when no entry has that name.
        IEnumerable<Entry> Of(string name) => all.Where(e => e.Name == name);
        return
        [
            .. Of("gem").SelectMany(Gem),
            .. Of("talent").Select(Talent),
            .. Prices(Design.One("economy.txt", "talents"), Of("talent").Sum(e => e.WholeWord(5))),
            .. Of("item").Select(Item),
            .. Of("treasure").SelectMany(Treasure),
            .. Corps(Design.One("economy.txt", "corps")),
        ];
    }

    /// <summary>
    /// Word 3 lists one value per stage, parted by commas. The index starts at 0, so the third
    /// value of gem 2 becomes id 7203 with stage 3. More than 100 values would run into the ids of
    /// the next gem.
    /// </summary>
    static IEnumerable<Gem_gem> Gem(Entry e) =>
        e.Words[3]
            .Split(',')
            .Select(
                (value, stage) =>
                    new Gem_gem
                    {
                        Id = 7000 + e.WholeWord(1) * 100 + stage + 1,
                        GemIcon = 7000 + e.WholeWord(1) * 100 + stage + 1,
                        Name = $"Gem_Name{e.Words[1]}",
                        Stage = stage + 1,
                        Attribution = $"{e.Words[2]} + {value}",
                    }
            );

    /// <summary>
    /// LevelLimit comes from word 5, the same word that Rows sums up for Prices; a change to it
    /// also changes the number of prices.
    /// </summary>
    static Skill_slotout Talent(Entry e) =>
        new()
        {
            GroupID = e.WholeWord(1),
            Quality = e.Whole("quality"),
            BaseAttributes = [$"{e.Words[2]} + {e.Words[3]}"],
            AddAttributes = [(float)Design.Word(e, 4)],
            LevelLimit = e.WholeWord(5),
        };

    /// <summary>
    /// Gives one row more than there are talent levels: limits that sum to 50 make 51 rows. The
    /// price grows with the square of n - 1: first=100, more=50 and faster=4 give 100 + 150 + 36 =
    /// 286 at n = 4, which Tidy makes 290. NeedLevel divides whole numbers, so it is 1 for n of 1
    /// and 2, then rises at every third.
    /// </summary>
    static IEnumerable<Skill_slotoutcost> Prices(Entry e, int levels) =>
        Enumerable
            .Range(1, levels + 1)
            .Select(n => new Skill_slotoutcost
            {
                Id = n,
                UpperLimit = n,
                LowerLimit = n,
                CoinCost = Tidy(
                    e.Number("first") + e.Number("more") * (n - 1) + e.Number("faster") * (n - 1) * (n - 1)
                ),
                NeedLevel = 1 + n / 3,
            });

    /// <summary>
    /// SkillId adds two keys, so it equals either one only where the other is 0. An item with
    /// "gives" is a consumable, any other a material.
    /// </summary>
    static TreasureCurrency_TreasureCurrency Item(Entry e) =>
        new()
        {
            Id = e.WholeWord(1),
            Name = ItemName(e),
            Icon_Name = ItemName(e),
            TeamId = [1, 2, 3, 4, 5],
            SkillId = e.Whole("raises") + e.Whole("token"),
            ArticleType = e.Is("hidden") ? 0 : 1,
            Quality = e.Whole("quality"),
            Type = e.Has("gives") ? "Consumables" : "Material",
            UseGive = e.Text("gives", ""),
            Describ = $"物品描述{e.Words[1]}",
        };

    /// <summary>
    /// Text and picture of an item have one name; no "_" in it, since camps list their goods with that sign.
    /// </summary>
    static string ItemName(Entry e) => "Item" + e.Text("name");

    /// <summary>
    /// For code that knows only the number. The id is compared as text, so the entry must write it
    /// plainly, without leading zeros; an unknown id ends in a Flaw.
    /// </summary>
    public static string ItemName(int id) => ItemName(Design.One("economy.txt", "item", $"{id}"));

    /// <summary>
    /// A hero's treasure has a single row at level 1 and never asks for "strength". Others need two
    /// numbers there, start and step: levels 0 and 1 both have the start, so 5 and 2 give 5, 5, 7
    /// and at last 23 at level 10.
    /// </summary>
    static IEnumerable<Treasure_Treasure> Treasure(Entry e)
    {
        int skill = e.WholeWord(1);
        int hero = e.Whole("hero");
        if (hero > 0)
        {
            yield return Row(e, skill, 1, 1, 1);
            yield break;
        }
        float[] strength = e.Numbers("strength");
        for (int level = 0; level <= Levels; level++)
            yield return Row(e, skill, level, Levels, strength[0] + strength[1] * Math.Max(0, level - 1));
    }

    /// <summary>
    /// Level 0 needs an id too, hence the 1 added: skill 12 has 1201 for level 0 and 1211 for level
    /// 10.
    /// </summary>
    static Treasure_Treasure Row(Entry e, int skill, int level, int most, float strength) =>
        new()
        {
            id = skill * 100 + level + 1,
            skillId = skill,
            level = level,
            roleId = e.Whole("hero"),
            maxLevel = most,
            costEnery = e.Whole("energy"),
            icon_Name = $"Treasure_{skill}",
            name = $"Treasure_{skill}",
            skillType = e.Whole("type", 1),
            cdTime = e.Whole("rest"),
            stayTime = e.Number("stay"),
            proptyNum = (float)Math.Round(strength, 2),
            upCurrency = e.Whole("item"),
            costUpNum = 2 + level * level,
            teamId = e.Whole("camp"),
            describe = $"Treasure_Info{skill}",
            powerNum = 40 + 25 * level,
        };

    /// <summary>
    /// The entry's attributes are those of the highest level, and Part scales them down for the
    /// others.
    /// </summary>
    static IEnumerable<Mercenary_Mercenary> Corps(Entry e)
    {
        for (int level = 1; level <= LocalSave.HighestCorpsLevel; level++)
        {
            // The cast keeps the division from dropping its fraction. At half the highest level
            // the factor is 0.5 to the power 1.2, about 0.435, so 1000 becomes 435. Low levels
            // still get at least 1.
            string Part(string key) =>
                Math.Max(1, Math.Round(e.Number(key) * Math.Pow((double)level / LocalSave.HighestCorpsLevel, 1.2)))
                    .ToString(CultureInfo.InvariantCulture);
            // Whole-number division makes steps: levels 1 to 10 share rank 1 and level 11 begins
            // rank 2, while CostUpNum already rises to 2 at level 10. At level 20 CostBreakNum is
            // 3 + 400 / 70 = 8.
            yield return new()
            {
                id = level,
                Level = level,
                needExp = (int)(e.Number("first") + e.Number("more") * (level - 1)),
                LevelName = $"Corps_Rank{(level - 1) / 10 + 1}",
                ProptyAdds =
                    $"HPMax + {Part("health")};Max_MP + {Part("energy")};Attack + {Part("attack")};DamageResist% + {Part("resistance")}",
                CostUpType = 1,
                CostUpNum = 1 + level / 10,
                CostBreakType = 2,
                CostBreakNum = 3 + level * level / 70,
            };
        }
    }
}
