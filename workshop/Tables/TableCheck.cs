using System.Globalization;
using System.Runtime.CompilerServices;
using Engine.Objects;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// What one group of tables must keep to, so that the game never meets a row it cannot play. Rows of tables that are
/// not written yet are not missed.
/// </summary>
[FoundByName]
public abstract class TableCheck
{
    protected Book Book { get; private set; } = null!;

    public void Look(Book book)
    {
        Book = book;
        Look();
    }

    protected abstract void Look();

    protected IEnumerable<T> All<T>()
        where T : LocalBean => Book.All<T>();

    protected T? Find<T>(object key)
        where T : LocalBean => Book.Find<T>(key);

    /// <summary>The column is taken from the way it is written: row.Price is the column "Price".</summary>
    protected bool Need(
        LocalBean row,
        bool good,
        object? column,
        string way,
        [CallerArgumentExpression(nameof(column))] string name = ""
    )
    {
        if (!good)
            Book.Wrong(row, Column(name), $"{Shown(column)}; {way}.");
        return good;
    }

    /// <summary>The id of a row of another table; 0 stands for none where that is allowed.</summary>
    protected void Row<T>(
        LocalBean row,
        int id,
        bool orNone = false,
        [CallerArgumentExpression(nameof(id))] string name = ""
    )
        where T : LocalBean
    {
        if (id == 0 && orNone || !Book.Has<T>() || Find<T>(id) != null)
            return;
        Book.Wrong(
            row,
            Column(name),
            $"{typeof(T).Name} has no row {id}; add it, or name another{(orNone ? ", or 0 for none" : "")}."
        );
    }

    protected void Rows<T>(LocalBean row, int[] ids, [CallerArgumentExpression(nameof(ids))] string name = "")
        where T : LocalBean
    {
        foreach (int id in ids)
            Row<T>(row, id, false, name);
    }

    /// <summary>Keys from, from + 1 ... without a gap, up to the last one wanted at least.</summary>
    protected void Gapless<T>(IEnumerable<int> keys, int from, int to)
        where T : LocalBean
    {
        if (!Book.Has<T>())
            return;
        var there = keys.ToHashSet();
        int last = Math.Max(to, there.Count == 0 ? to : there.Max());
        for (int key = from; key <= last; key++)
            if (!there.Contains(key))
                Book.Wrong<T>($"Row {key} is missing: {from} to {last} must all be there.");
    }

    protected void Fixed<T>(params int[] keys)
        where T : LocalBean
    {
        if (!Book.Has<T>())
            return;
        foreach (int key in keys)
            if (Find<T>(key) == null)
                Book.Wrong<T>($"Row {key} is missing; the game asks for it by this number.");
    }

    // ---- texts inside columns

    /// <summary>Whole numbers apart by a sign; none, and one trouble, where the text is another.</summary>
    protected int[]? Whole(
        LocalBean row,
        string text,
        char apart,
        int count,
        [CallerArgumentExpression(nameof(text))] string name = ""
    )
    {
        var parts = text.Split(apart);
        var numbers = new int[parts.Length];
        bool good = count == 0 || parts.Length == count;
        for (int i = 0; i < parts.Length; i++)
            good &= int.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        if (good)
            return numbers;
        Book.Wrong(
            row,
            Column(name),
            $"\"{text}\" must be {(count == 0 ? "" : count + " ")}whole numbers apart by \"{apart}\"."
        );
        return null;
    }

    /// <summary>"Attack% + 5": a name, a sign, a number, one blank apart.</summary>
    protected void Attributes(
        LocalBean row,
        IEnumerable<string> texts,
        [CallerArgumentExpression(nameof(texts))] string name = ""
    )
    {
        foreach (var text in texts)
            Attribute(row, text, name);
    }

    /// <summary>
    /// The same on what a hero has outside of runs. Into a run it brings what a set of attributes holds; all else would
    /// be bought in vain.
    /// </summary>
    /// <param name="bySkill">Skills of the corps may also change the whole run, or give something at each level.</param>
    protected void EarnedAttribute(
        LocalBean row,
        string text,
        bool bySkill = false,
        [CallerArgumentExpression(nameof(text))] string name = ""
    )
    {
        Attribute(row, text, name);
        string attribute = text.Split(' ')[0];
        bool reachesRun =
            attribute.StartsWith(ConstString.EquipBabyAttribute)
            || bySkill
                && (attribute.StartsWith(ConstString.LevelUpAttribute) || new SelfAttributeData().Excute(attribute, 0))
            || attribute != UnusedAttribute && EntityAttributeBase.Texts.Contains(attribute);
        if (!reachesRun)
            Book.Wrong(
                row,
                Column(name),
                $"\"{attribute}\" does nothing in a run when it is earned outside; name an attribute of EntityAttributeBase."
            );
    }

    /// <summary>Actors hold it, but nothing in a fight asks for it.</summary>
    const string UnusedAttribute = "HitBack%";

    protected void Attribute(LocalBean row, string text, [CallerArgumentExpression(nameof(text))] string name = "")
    {
        var parts = text.Split(' ');
        if (
            parts.Length != 3
            || parts[1] is not ("+" or "-")
            || !float.TryParse(parts[2], NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _)
        )
            Book.Wrong(
                row,
                Column(name),
                $"\"{text}\" must be a name, a sign and a number with one blank between them, such as \"Attack% + 5\"."
            );
        else if (!names.Contains(parts[0][(parts[0].LastIndexOf(':') + 1)..]))
            Book.Wrong(row, Column(name), $"No actor has \"{parts[0]}\"; the names stand in ConstString.GoodsType.");
    }

    static readonly HashSet<string> names =
    [
        .. typeof(ConstString.GoodsType).GetFields().Select(field => (string)field.GetValue(null)!),
    ];

    /// <summary>
    /// type, id and count. kinds: the kinds of reward that are given there; for currencies only gold, diamonds and keys
    /// have an icon.
    /// </summary>
    protected void Reward(
        LocalBean row,
        string text,
        char apart,
        int[] kinds,
        [CallerArgumentExpression(nameof(text))] string name = ""
    )
    {
        if (Whole(row, text, apart, 3, name) is not [var type, var id, var count])
            return;
        Thing(row, type, id, kinds, text, name);
        if (count < 1)
            Book.Wrong(row, Column(name), $"\"{text}\" gives nothing; its count must be 1 or more.");
    }

    protected void Thing(LocalBean row, int type, int id, int[] kinds, string text, string name)
    {
        string? trouble = !kinds.Contains(type)
            ? $"is of kind {type}, but here only {string.Join(", ", kinds)} are given"
            : type switch
            {
                1 when !currencies.Contains(id) => $"names the currency {id}, which there is not",
                3 when Book.Has<Equip_equip>() && Find<Equip_equip>(id) == null =>
                    $"names equipment {id}, which has no row",
                7 when Book.Has<Gem_gem>() && Find<Gem_gem>(id) == null => $"names gem {id}, which has no row",
                9
                    when Book.Has<TreasureCurrency_TreasureCurrency>()
                        && Find<TreasureCurrency_TreasureCurrency>(id) == null =>
                    $"names camp item {id}, which has no row",
                _ => null,
            };
        if (trouble != null)
            Book.Wrong(row, Column(name), $"\"{text}\" {trouble}.");
    }

    static readonly HashSet<int> currencies =
    [
        1,
        2,
        3,
        4,
        21,
        22,
        101,
        102,
        103,
        104,
        105,
        106,
        107,
        108,
        201,
        301,
        1001,
        1002,
        1003,
        2001,
    ];

    protected static string[] List(string text, char apart = ',') => text is "" or "empty" ? [] : text.Split(apart);

    protected static string Column(string expression) => expression[(expression.LastIndexOf('.') + 1)..].TrimEnd(')');

    static string Shown(object? value) =>
        value switch
        {
            null => "Nothing",
            string text => $"\"{text}\"",
            Array { Length: 0 } => "An empty list",
            Array list => string.Join(" | ", list.Cast<object>()),
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            _ => value.ToString()!,
        };
}
