/*
 * Replaces a played run by two steps: Reach decides the room where it ends, and Book writes the
 * outcome of such a run into the player's save. Both prefer samples with the same hero, chapter
 * and difficulty, and each draws its own. Without one, Reach uses up lives by the average of
 * Falls, and Book has Spoils draw the drops room by room.
 */
using Engine.Steps;
using Kilnheart;
using TableTool;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>
/// Stands in for a run where there is no time to play it. How far the hero comes is that of one of its samples, and
/// without any it is fitted to real runs ("model" in curves.txt). What the monsters leave is drawn by the game's rules.
/// </summary>
public sealed class RunModel(Design design, IReadOnlyList<Sample> samples)
{
    const int CommonMonster = 3003;

    static LocalSave Save => LocalSave.Instance;
    static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>The room of the last fall; one beyond the last room for a victory.</summary>
    public int Reach(Design.Chapter chapter, Strength hero)
    {
        double lives = 1 + GameConfig.GetRebornCount();
        if (DrawSample(chapter) is { } sample)
            return sample.Reach((int)lives, hero, design.Setting("model", "power"));
        // One draw for the whole run, even in both directions: a setting of 2 gives a factor from
        // .5 to 2.
        double luck = Math.Pow(design.Setting("model", "luck"), Chance.Number(-1f, 1f));
        for (int room = 1; room <= chapter.Rooms; room++)
        {
            // Takes off fractions of a life. With 4 lives and .5 falls a room, eight rooms leave
            // exactly 0, and the run ends in the ninth.
            lives -= luck * Falls(chapter, room, hero, Kilnheart.Chapters.IsHeroDifficulty);
            if (lives < 0)
                return room;
        }
        return chapter.Rooms + 1;
    }

    /// <summary>How often a hero falls in a room, on average.</summary>
    public double Falls(Design.Chapter chapter, int room, Strength hero, bool withElites)
    {
        var needed = Strength.NeededAt(design, design.Place(chapter, room));
        double weakness = needed.Worth / hero.Worth;
        double elites = withElites ? design.Setting("model", "elites") : 1;
        // A hero just as strong as needed in every room gets the "falls" setting spread evenly
        // over the chapter. At half the worth needed and a power of 2, it is four times as much.
        return elites
            * design.Setting("model", "falls")
            / chapter.Rooms
            * Math.Pow(weakness, design.Setting("model", "power"));
    }

    /// <summary>Books a run that ended in this room, and answers its gold.</summary>
    public int Book(Design.Chapter chapter, int reach)
    {
        // The room of the last fall is not cleared. A victory comes as one beyond the last room,
        // so all rooms count and part is 1.
        int cleared = reach - 1;
        var rules = Tables.Stage_Level_stagechapter.GetBeanByChapter(chapter.Number)!;
        var sample = DrawSample(chapter);
        GameLogic.BattleData.SetMode(GameMode.eLevel, BattleSource.eWorld);
        // Has to come before GoldPerSpark, which reads the bonus from these attributes.
        GameLogic.SelfAttribute.Init();
        double part = (double)cleared / chapter.Rooms;
        Rewards.Grant(sample == null ? Spoils(chapter, cleared) : PartOf(sample.Finds, part));
        Income.Learn(rules.ExpBase + cleared * rules.ExpAdd);
        Kilnheart.Chapters.Progress.UpdateMaxLevel(
            Tables.Stage_Level_stagechapter.GetAllMaxLevel(chapter.Number - 1) + cleared
        );
        Save.SaveExtra.Init();
        double sparks = sample?.Sparks ?? Derive.Chapters.RunExperience(design, chapter);
        int gold = (int)(sparks * part * GoldPerSpark(chapter.Number));
        Save.Modify_Gold(gold, updateui: true);
        return gold;
    }

    public static double GoldPerSpark(int chapter)
    {
        var rules = Tables.Stage_Level_stagechapter.GetBeanByChapter(chapter)!;
        return rules.IntegralRate * (1 + GameLogic.SelfAttribute.InGameExp.Value);
    }

    /// <summary>
    /// Null if no sample is alike, which sends the callers to the fitted way.
    /// </summary>
    Sample? DrawSample(Design.Chapter chapter)
    {
        bool isHeroDifficulty = Kilnheart.Chapters.IsHeroDifficulty;
        var alike = samples.Where(one =>
            one.Hero == Save.CurRole && one.Chapter == chapter.Number && one.IsHeroDifficulty == isHeroDifficulty
        );
        return alike.ToList() is { Count: > 0 } runs ? runs[GameLogic.Random(0, runs.Count)] : null;
    }

    /// <summary>
    /// Unrolls the counts, so each single item is kept or lost on its own: of 4 alike, a part of .5
    /// leaves 2 on average.
    /// </summary>
    static List<Drop_DropModel.DropData> PartOf(List<Find> finds, double part) =>
        [
            .. finds
                .SelectMany(find => Enumerable.Repeat(find, find.Count))
                .Where(_ => Chance.Number(0f, 1f) < part)
                .Select(find => new Drop_DropModel.DropData(find.Type, find.Id, 1)),
        ];

    static List<Drop_DropModel.DropData> Spoils(Design.Chapter chapter, int cleared)
    {
        var lottery = new DropManager();
        lottery.Reset();
        List<BattleDropData> drops = [];
        // Rooms with events leave nothing, and no cleared room means no drops.
        foreach (int room in Enumerable.Range(1, cleared).Except(chapter.Events))
        {
            // Bosses and Lords run in parallel: the index of the room in one finds the monster in
            // the other. A boss room gives that one drop source, any other room a whole crowd.
            int boss = Array.IndexOf(chapter.Bosses, room);
            var monsters = boss >= 0 ? [chapter.Lords[boss]] : Enumerable.Repeat(CommonMonster, chapter.Crowd);
            foreach (int monster in monsters)
                lottery.GetRandomLevel(drops, Tables.Soldier_soldier.GetBeanById(monster)!);
        }
        // A kind of drop not listed here throws, rather than being lost from the rewards
        // unnoticed.
        return drops.ConvertAll<Drop_DropModel.DropData>(drop =>
            drop.data switch
            {
                LocalSave.EquipOne piece => new(PropType.eEquip, piece.EquipID, piece.Count),
                LocalSave.TreasureCurrencyOne good => new(PropType.eCamp, good.Id, good.num),
                int gold => new(PropType.eCurrency, (int)CurrencyType.Gold, gold),
                _ => throw new InvalidOperationException($"A monster has left {drop.data}."),
            }
        );
    }
}
