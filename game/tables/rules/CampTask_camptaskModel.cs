/*
 * Draws tasks by camp and kind, and reads their Aims text for counting and for display. Aims has
 * two readings: GetContentById and GetEnemy take it as a single goal, such as a chapter and a
 * count, while GetEnemyItems and CheckKillAims take it as a comma-separated list. For the list,
 * Wanted cuts the text into number arrays and Enemy decides from their length and ranges what each
 * number means. Both list methods go through Enemy, so a new form has to be added there, and in
 * Piece for its wording.
 */
using Kilnheart;

namespace TableTool;

/// <summary>The tasks that camps offer: one of each kind at a time.</summary>
public sealed partial class CampTask_camptaskModel
{
    /// <summary>
    /// Built at the first draw and then kept, so rows changed later are not noticed.
    /// </summary>
    Dictionary<(int Camp, int Type), List<CampTask_camptask>>? dicCamptask;

    static string Chapter(int chapter) => Say(Utils.FormatString("ChapterName_{0}", chapter));

    /// <summary>Any task of this camp and kind; 0 where there is none.</summary>
    public int GetRandomTaskID(int campType, int taskIndex)
    {
        dicCamptask ??= GetAllBeans()
            .GroupBy(row => (row.CampID, row.Type))
            .ToDictionary(rows => rows.Key, rows => rows.ToList());
        // A group exists only if it has a row, so the index is valid; the upper bound of Random is
        // exclusive.
        return dicCamptask.TryGetValue((campType, taskIndex), out var tasks)
            ? tasks[GameLogic.Random(0, tasks.Count)].ID
            : 0;
    }

    public List<Drop_DropModel.DropData> DropData(CampTask_camptask campTask) => LocalSave.Rewards(campTask.Rewards);

    /// <summary>How many enemies a task wants, and in which chapter.</summary>
    public EnemyItem GetEnemy(CampTask_camptask camptask) =>
        Column.Numbers(camptask.Aims, '_') is [var chapter, var count, ..]
            ? new() { Chapter = chapter, Count = count }
            : new();

    /// <summary>What has to be done, as the player reads it.</summary>
    public string GetContentById(CampTask_camptask task)
    {
        // Used by HangUp and PassChapter only; a kill task reads Aims again through GetEnemy.
        int first = Column.Whole(task.Aims.Split(',')[0]);
        return (CampTaskType)task.Type switch
        {
            CampTaskType.HangUp => Say(task.Describtion, first),
            CampTaskType.KillEnmey => CheckKill(task),
            CampTaskType.PassChapter => Say("通过") + Chapter(first),
            _ => "",
        };
    }

    public string CheckKill(CampTask_camptask task)
    {
        var enemy = GetEnemy(task);
        return Chapter(enemy.Chapter) + Say("击杀任务", enemy.Count);
    }

    // ---- lists of enemies by kind: "who_count" or "who_which_count". 1 to 99 are types of actors, negative numbers ways of fighting,
    // all others monsters.

    public List<EnemyItem> GetEnemyItems(CampTask_camptask camptask) => [.. Wanted(camptask).Select(Enemy)];

    /// <summary>
    /// Empty entries are skipped, so a trailing comma adds no piece: "5_10,-2_3," gives [5, 10] and
    /// [-2, 3].
    /// </summary>
    static IEnumerable<int[]> Wanted(CampTask_camptask task) =>
        task.Aims.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(text => Column.Numbers(text, '_'));

    /// <summary>
    /// The last number is the count, and the first arm that fits wins, so the narrow ranges must
    /// stay above the open ones. "5_10" is ten of type 5, "-2_10" ten of kind -2, "3001_10" ten of
    /// monster 3001; "5_-2_10" joins type and kind, "5_3001_10" type and monster. Three numbers
    /// starting with 0 keep just the count, and any other length gives an empty item.
    /// </summary>
    static EnemyItem Enemy(int[] wanted) =>
        wanted switch
        {
            [>= 1 and <= 99 and var type, var count] => new() { enemyType = (EntityType)type, Count = count },
            [< 0 and var kind, var count] => new() { enemyKind = (EnemeyKind)kind, Count = count },
            [var monster, var count] => new() { enmeyId = monster, Count = count },
            [>= 1 and var type, < 0 and var kind, var count] => new()
            {
                enemyType = (EntityType)type,
                enemyKind = (EnemeyKind)kind,
                Count = count,
            },
            [>= 1 and var type, var monster, var count] => new()
            {
                enemyType = (EntityType)type,
                enmeyId = monster,
                Count = count,
            },
            [< 0 and var kind, var monster, var count] => new()
            {
                enemyKind = (EnemeyKind)kind,
                enmeyId = monster,
                Count = count,
            },
            [_, _, var count] => new() { Count = count },
            _ => new(),
        };

    /// <summary>
    /// Pieces of other lengths are left out here, while GetEnemyItems still returns an empty item
    /// for them.
    /// </summary>
    public string CheckKillAims(CampTask_camptask task) =>
        Say("击杀") + string.Join(',', Wanted(task).Where(wanted => wanted.Length is 2 or 3).Select(Piece)) + ".";

    static string Piece(int[] wanted)
    {
        var enemy = Enemy(wanted);
        string type = enemy.enemyType != 0 ? enemy.enemyType.ToString() : "",
            kind = enemy.enemyKind != 0 ? enemy.enemyKind.ToString() : "",
            monster = enemy.enmeyId != 0
                ? LocalModelManager.Instance.Soldier_soldier.GetBeanById(enemy.enmeyId)?.Name ?? ""
                : "";
        // Two numbers set at most one of the three names, so joining them yields that one as the
        // key for Say.
        if (wanted.Length == 2)
            return Utils.FormatString("{0}{1}", enemy.Count, Say(type + kind + monster));
        // Three numbers set at most two names. With a type, kind + monster is only one of them;
        // without, the kind comes first. A monster without a row has an empty name, which is not
        // passed to Say.
        var (first, second) = type != "" ? (type, kind + monster) : (kind, monster);
        return Say("{0}{1}{2}", enemy.Count, first == "" ? "" : Say(first), second == "" ? "" : Say(second));
    }
}
