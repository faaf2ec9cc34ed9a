/*
 * Follows a player's account from the first day by arithmetic on the game's tables, without
 * playing a fight. Day is the way in: it alternates Run, which turns the present Attack into rooms
 * reached and loot, with Spend, which turns bag and gold into worn pieces, levels and talents. So
 * a run is played with what the earlier ones have paid for. Loot and money come in through Take
 * and Pay, and the rest works on the fields they fill.
 */
using System.Globalization;
using Engine.Steps;
using TableTool;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>
/// Somebody who starts today: plays, finds things, wears the best of them and spends gold on them. All by the game's
/// own tables.
/// </summary>
public sealed class Newcomer(Design design)
{
    const int Places = 6,
        Archer = 0,
        OwnAttack = 200,
        FreeChest = 1,
        FreeLargeChest = 3,
        StarterBow = 1010101;
    static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>
    /// Counts by equipment id. What is worn stays counted here, so merging can use it up; ids are
    /// never removed and may stand at 0.
    /// </summary>
    readonly Dictionary<int, int> bag = new() { [StarterBow] = 1 };
    /// <summary>
    /// Both are indexed by place from 1 to Places. A level belongs to the place, so a better piece
    /// takes over the level of the one it replaces.
    /// </summary>
    readonly int[] worn = new int[Places + 1],
        levels = [1, 1, 1, 1, 1, 1, 1];
    readonly Dictionary<int, int> talents = [];
    /// <summary>
    /// By the first step of a chain: the step it has come to and the draws already made from that
    /// step.
    /// </summary>
    readonly Dictionary<int, (int Step, int Draws)> scripts = [];
    int experience,
        farthest;
    long earned;
    double luck;

    public int Level { get; private set; } = 1;
    public int Chapter { get; private set; } = 1;
    public long Gold { get; private set; }
    public long Earned => earned;
    public long Diamonds { get; private set; }
    public int Found { get; private set; }
    public int Talents => talents.Values.Sum();
    public int WeaponLevel => levels[1];
    /// <summary>
    /// Max throws on an empty sequence, so something must be worn already, which happens in Spend
    /// at the earliest.
    /// </summary>
    public int BestQuality => worn.Where(id => id > 0).Max(id => Tables.Equip_equip.GetBeanById(id)!.Quality);

    /// <summary>2.5: halfway through the second chapter.</summary>
    public double Progress => Chapter + Math.Min(.99, (double)farthest / design.Chapters[Chapter - 1].Rooms);
    /// <summary>
    /// The first run of all is made with 200 alone, as nothing is worn or learnt before the first
    /// Spend.
    /// </summary>
    public double Attack => OwnAttack + Total("Attack");

    public void Day(int day, int runs)
    {
        for (int i = 0; i < runs; i++)
        {
            Run();
            Spend();
        }
        Pay((int)(Tables.Drop_harvest.GetBeanById(Chapter)!.GoldDrop * 60 * 10), 0);
        // Any day modulo 1 is 0, so this chest opens daily, and the larger one on days 3, 6, 9.
        if (day % FreeChest == 0)
            Take(Tables.Drop_Drop.GetDropList(Tables.Box_SilverNormalBox.GetBeanById(Chapter)!.SingleDrop));
        if (day % FreeLargeChest == 0)
            Take(Tables.Drop_Drop.GetDropList(Tables.Box_SilverBox.GetBeanById(Chapter)!.SingleDrop));
        // Each chest is paid before it is opened, and diamonds found in it count towards the next.
        // The price must be above zero for the loop to end.
        while (Tables.Box_SilverBox.GetBeanById(Chapter) is { } chest && Diamonds >= chest.Price1[0])
        {
            Diamonds -= chest.Price1[0];
            Take(Tables.Drop_Drop.GetDropList(chest.SingleDrop));
        }
        Spend();
    }

    // How far one comes depends on how the hero compares with those who live there, and on the day.
    void Run()
    {
        var chapter = design.Chapters[Chapter - 1];
        double need = design.At("attack", Chapter),
            next = design.At("attack", Chapter + 1);
        // Logarithms make equal factors of attack equal steps. Attack as needed here gives .2 plus
        // up to .3 by chance; attack as needed in the next chapter gives .95 plus the same. With
        // 50 rooms, a share of .35 is 17.5 and so 17 rooms.
        double share = .2 + .75 * Math.Log(Attack / need) / Math.Log(next / need) + .3 * Chance.Number(0f, 1f);
        int reached = (int)Math.Clamp(share * chapter.Rooms, 2, chapter.Rooms);
        var rules = Tables.Stage_Level_stagechapter.GetBeanById(100 + Chapter)!;
        Pay((int)(Chapters.RunExperience(design, chapter) * reached / chapter.Rooms * rules.IntegralRate), 0);
        for (int kill = 0; kill < reached * chapter.Crowd; kill++)
            Kill(rules);
        // Whole-number division: one boss passed gives 2 draws, two give 5, three give 7.
        for (int draws = chapter.Bosses.Count(room => room <= reached) * 5 / 2; draws > 0; draws--)
            Take(Script(rules.EquipDropID));
        Learn(rules.ExpBase + reached * rules.ExpAdd);
        // Boxes reads Chapter and farthest, so it has to run before a victory changes both.
        Boxes(chapter, reached);
        if (reached >= chapter.Rooms && Chapter < design.Chapters.Count)
        {
            Chapter = Chapter + 1;
            farthest = 0;
        }
    }

    void Kill(Stage_Level_stagechapter rules)
    {
        // The chance grows with each kill until something drops. If EquipProb is 10000, a kill
        // adds .01, and the tenth kill in a row without a find stands at .10.
        luck += rules.EquipProb / 1e6;
        if (Chance.Number(0f, 1f) < luck)
        {
            luck = 0;
            Take(Script(rules.EquipDropID));
        }
        if (Chance.Number(0f, 1f) < .08f)
            Take([new(PropType.eEquip, 30101 + Chance.Whole(0, 4), 1)]);
    }

    /// <summary>
    /// Draws from the present step, then moves on. With RandNum 3, the third draw still uses this
    /// step's DropID, and the fourth comes from JumpDrop. Kills and bosses of a chapter share one
    /// chain, as they pass the same first step.
    /// </summary>
    List<Drop_DropModel.DropData> Script(int first)
    {
        var (id, draws) = scripts.GetValueOrDefault(first, (first, 0));
        var step = Tables.Drop_FakeDrop.GetBeanById(id)!;
        scripts[first] = ++draws >= step.RandNum ? (step.JumpDrop, 0) : (id, draws);
        return Tables.Drop_Drop.GetDropList(step.DropID);
    }

    void Boxes(Design.Chapter chapter, int reached)
    {
        // Boxes are numbered by rooms counted through all chapters. With 50 rooms before this
        // chapter, farthest 10 and reached 15, those from 61 to 65 open; a run that gets no
        // farther opens none.
        int before = design.Chapters.Take(Chapter - 1).Sum(c => c.Rooms);
        foreach (
            var box in Tables
                .Box_ChapterBox.GetAllBeans()
                .Where(b => b.Chapter > before + farthest && b.Chapter <= before + reached)
        )
            Take(Drop_DropModel.GetDropDatas(box.Reward));
        farthest = Math.Max(farthest, reached);
    }

    /// <summary>
    /// One amount can bring several levels. If levels 1 and 2 ask 100 and 120, then 250 leads to
    /// level 3 with 30 left over. Past the last row, experience only piles up.
    /// </summary>
    void Learn(int amount)
    {
        for (
            experience += amount;
            Tables.Character_Level.GetBeanById(Level) is { } row && experience >= row.Exp;
            Level++
        )
        {
            experience -= row.Exp;
            Take(Drop_DropModel.GetDropDatas(row.Rewards));
        }
    }

    void Pay(long gold, long diamonds)
    {
        Gold += gold;
        earned += gold;
        Diamonds += diamonds;
    }

    void Take(List<Drop_DropModel.DropData> things)
    {
        foreach (var thing in things)
        {
            if (thing.type == PropType.eCurrency)
            {
                // Only currencies 1 and 2 are kept, as gold and diamonds; others pay nothing.
                Pay(thing.id == 1 ? thing.count : 0, thing.id == 2 ? thing.count : 0);
                continue;
            }
            if (thing.type != PropType.eEquip)
                continue;
            bag[thing.id] = bag.GetValueOrDefault(thing.id) + thing.count;
            if (Tables.Equip_equip.GetBeanById(thing.id)!.Overlying == 0)
                Found++;
        }
    }

    // ---- spending: merge what can be merged, wear the best, raise the lowest level, and now and then a lesson

    void Spend()
    {
        // An id merges at most once a call, however many copies there are.
        foreach (var (id, count) in bag.OrderBy(piece => piece.Key).ToList())
            if (Tables.Equip_equip.GetBeanById(id) is { Overlying: 0, Quality: < 6 } row && count >= row.BreakNeed)
            {
                bag[id] = count - row.BreakNeed;
                bag[id + 1] = bag.GetValueOrDefault(id + 1) + 1;
            }
        // Comes after merging, so that a worn piece that was used up gets replaced. Wear must not
        // add ids to the bag while this goes through it.
        foreach (int id in bag.Where(piece => piece.Value > 0).Select(piece => piece.Key))
            Wear(id);
        // A lesson is tried only when Raise refuses; the loop ends when both do.
        while (Raise() || Lesson()) { }
    }

    void Wear(int id)
    {
        var row = Tables.Equip_equip.GetBeanById(id)!;
        if (row.Overlying != 0 || row.NeedLevel > Level || row.Position == 1 && row.WearType != Archer)
            return;
        // Equal quality keeps the old piece. One whose count has fallen to 0 gives way even to a
        // weaker one.
        if (
            worn[row.Position] == 0
            || Tables.Equip_equip.GetBeanById(worn[row.Position])!.Quality < row.Quality
            || bag[worn[row.Position]] == 0
        )
            worn[row.Position] = id;
    }

    bool Raise()
    {
        // The weapon counts as three levels lower and wins ties, so at 4 against 1 it still goes
        // first, and at 5 the others do. Only the chosen place is tried.
        int place = Enumerable
            .Range(1, Places)
            .Where(p => worn[p] > 0)
            .OrderBy(p => levels[p] - (p == 1 ? 3 : 0))
            .First();
        var row = Tables.Equip_equip.GetBeanById(worn[place])!;
        if (levels[place] >= row.MaxLevel || Tables.Equip_Upgrade.GetBeanById(levels[place]) is not { } price)
            return false;
        if (Gold < price.UpCoins || bag.GetValueOrDefault(row.UpgradeNeed) < price.UpMaterials)
            return false;
        Gold = Gold - price.UpCoins;
        bag[row.UpgradeNeed] = bag[row.UpgradeNeed] - price.UpMaterials;
        levels[place]++;
        return true;
    }

    bool Lesson()
    {
        // Asks for twice the price, so at least one more price remains: a lesson for 500 needs
        // 1000 gold.
        if (
            Tables.Skill_slotoutcost.GetBeanById(Talents + 1) is not { } price
            || Gold < price.CoinCost * 2
            || Level < price.NeedLevel
        )
            return false;
        var open = Tables
            .Skill_slotout.GetAllBeans()
            .Where(card => talents.GetValueOrDefault(card.GroupID) < card.LevelLimit)
            .ToList();
        if (open.Count == 0)
            return false;
        int card = open[Chance.Whole(0, open.Count)].GroupID;
        talents[card] = talents.GetValueOrDefault(card) + 1;
        Gold -= price.CoinCost;
        return true;
    }

    double Total(string attribute)
    {
        double sum = 0;
        for (int place = 1; place <= Places; place++)
            if (worn[place] > 0 && Tables.Equip_equip.GetBeanById(worn[place]) is { } row)
                sum += Value(
                    row.attributes.Split(','),
                    [.. row.attributesUp.Split(',').Select(Number)],
                    levels[place],
                    attribute
                );
        foreach (var (id, level) in talents)
            if (Tables.Skill_slotout.GetBeanById(id) is { } card)
                sum += Value(card.BaseAttributes, [.. card.AddAttributes.Select(a => (double)a)], level, attribute);
        return sum;
    }

    /// <summary>
    /// Takes texts of exactly three words, name first and value last. Growth is matched by index
    /// and starts at level 2: 50 with 5 a level is 65 at level 4.
    /// </summary>
    static double Value(string[] texts, double[] more, int level, string attribute)
    {
        double sum = 0;
        for (int i = 0; i < texts.Length; i++)
            if (texts[i].Split(' ') is [var name, _, var value] && name == attribute)
                sum += Number(value) + more[i] * (level - 1);
        return sum;
    }

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
