/*
 * Holds the figures of design files and tables to the promises in promises.txt. For each promise,
 * Broken collects the figures through FiguresOf, one list for each row, and tests them with
 * Outside, Leaps or OddsOutside, depending on which keys the promise has. RowsOf brings both kinds
 * of file into the same Row shape and keeps them. Broken also notes the rows it has met in
 * promised, and Forgotten reports the curves and settings that are missing there, so its filter
 * must not run before the last promise is done.
 */
using System.Globalization;
using System.IO.Enumeration;
using Engine.Assets;
using Workshop.Derive;

namespace Workshop;

/// <summary>
/// Figures rise, fall and stay within bounds as content/design/promises.txt says. How a promise is written stands there.
/// </summary>
public sealed class PromiseCheck : Check
{
    const string PromiseFile = "promises.txt";

    /// <summary>A line of a design file, or a row of a table: its only word is its first cell.</summary>
    sealed record Row(string File, int Line, string[] Words, IReadOnlyDictionary<string, string> Cells);

    sealed record Figure(Row Row, double Value);

    /// <summary>
    /// Besides sparing a second read, this keeps each row a single object. Rows compare their word
    /// arrays by reference, so a row that was read again would not be found in promised.
    /// </summary>
    readonly Dictionary<string, List<Row>> files = [];
    readonly HashSet<Row> promised = [];

    public override IEnumerable<string> Troubles()
    {
        var promises = Entry.Read(Path.Combine(Design.Folder, PromiseFile));
        // Concat reaches the filter in Forgotten only after SelectMany has gone through the last
        // promise. Listing Forgotten earlier would report rows whose promise hasn't been read yet.
        return promises.SelectMany(Broken).Concat(Forgotten()).Select(flaw => flaw.Message);
    }

    /// <summary>Curves and settings tune the whole game: a slip in one must not pass because nothing is promised of it.</summary>
    IEnumerable<Flaw> Forgotten() =>
        from row in RowsOf("curves.txt").Where(row => row.Words[0] == "curve").Concat(RowsOf("Config_config"))
        where !promised.Contains(row)
        select new Flaw(
            row.File,
            row.Line,
            $"Nothing is promised of \"{string.Join(' ', row.Words.Take(2))}\"; write into design/{PromiseFile} within which bounds it makes sense."
        );

    List<Flaw> Broken(Entry promise)
    {
        var lines = FiguresOf(promise);
        if (lines.Count == 0)
            return [promise.Wrong("There is no such figure; name a line or a column that exists.")];
        // FiguresOf drops rows without numbers, so each line has a first figure.
        promised.UnionWith(lines.Select(line => line[0].Row));

        string? group = promise.Text("by");
        bool isAlongLines = lines.Exists(line => line.Count > 1);
        // If any row has several figures, each row is a series of its own and "by" plays no part.
        // Otherwise the single figures are read down the rows: 10, 20 and 30 in three rows are one
        // series, or one for each value of the column that "by" names, which each of these rows
        // must have.
        IEnumerable<IEnumerable<Figure>> series = isAlongLines
            ? lines
            : lines.SelectMany(line => line).GroupBy(figure => group == null ? "" : figure.Row.Cells[group]);
        var broken = new List<Flaw>();
        if (promise.Has("within"))
            broken.AddRange(lines.SelectMany(line => line).SelectMany(figure => Outside(figure, promise)));
        if (promise.Has("rises"))
            broken.AddRange(
                series.SelectMany(figures => Leaps(figures, promise, rises: true, promise.Number("rises")))
            );
        if (promise.Has("falls"))
            broken.AddRange(
                series.SelectMany(figures => Leaps(figures, promise, rises: false, promise.Number("falls")))
            );
        if (promise.Has("odds"))
            broken.AddRange(OddsOutside(lines, promise));
        promise.Finish(plainWords: promise.Words.Count);
        return broken;
    }

    /// <summary>
    /// The figure is narrowed to float for the comparison. As a double, 0.1 lies just below the
    /// float 0.1, and a lower bound of 0.1 would turn it away.
    /// </summary>
    static IEnumerable<Flaw> Outside(Figure figure, Entry promise)
    {
        var bounds = promise.Pair("within");
        if ((float)figure.Value < bounds.X || (float)figure.Value > bounds.Y)
            yield return Breaks(promise, figure, $"lies outside of {Text(bounds.X)} to {Text(bounds.Y)}");
    }

    /// <summary>
    /// Tests each figure against the one before it; equal neighbours pass. "most" limits how many
    /// times the smaller one goes into the larger: with 1.5, a rise from 10 to 15 passes and one
    /// from 10 to 16 is reported. From zero or below there is no sensible ratio, so only the
    /// direction is tested.
    /// </summary>
    static IEnumerable<Flaw> Leaps(IEnumerable<Figure> series, Entry promise, bool rises, double most)
    {
        string direction = rises ? "rises" : "falls";
        foreach (var (before, figure) in series.Zip(series.Skip(1)))
        {
            var (less, more) = rises ? (before, figure) : (figure, before);
            string step = $"comes after {Text(before.Value)}, but this {direction}";
            if (more.Value < less.Value)
                yield return Breaks(promise, figure, step);
            else if (less.Value > 0 && more.Value / less.Value > most)
                yield return Breaks(promise, figure, $"{step} by {Text(most)} times at most");
        }
    }

    /// <summary>Odds of the qualities 1, 2, 3 and so on: what is found gets better from line to line.</summary>
    static IEnumerable<Flaw> OddsOutside(List<List<Figure>> lines, Entry promise)
    {
        foreach (var odds in lines.Where(odds => odds.Sum(figure => figure.Value) != 100))
            yield return Breaks(promise, odds[0], "and the odds behind it must be 100 together");
        // The average quality of a line: odds of 70, 20 and 10 give (1*70 + 2*20 + 3*10) / 100 =
        // 1.4. Leaps then wants this to rise from line to line, by the factor behind "odds" at
        // most.
        var averages = lines.Select(odds => new Figure(
            odds[0].Row,
            odds.Index().Sum(odd => (odd.Index + 1) * odd.Item.Value) / 100
        ));
        foreach (var flaw in Leaps(averages, promise, rises: true, promise.Number("odds")))
            yield return flaw;
    }

    static Flaw Breaks(Entry promise, Figure figure, string how)
    {
        string file = figure.Row.File;
        // A derived table is written anew from content/design, so the message must send the reader
        // there.
        bool isDerived = File.ReadLines(file).First().StartsWith("// Derived");
        return new(
            file,
            figure.Row.Line,
            $"{string.Join(' ', promise.Words.Skip(1))}: {Text(figure.Value)} {how}. Change it {(isDerived ? "in content/design" : "here")}, or the promise in line {promise.Line} of design/{PromiseFile}."
        );
    }

    // ---- finding figures

    /// <summary>The figures of each line that the promise names. Its last word may be a column.</summary>
    List<List<Figure>> FiguresOf(Entry promise)
    {
        string[] words = [.. promise.Words.Skip(1)];
        var rows = RowsOf(promise.Name);
        string? behind = promise.Text("behind");
        // The last word is a column if a row that fits the words before it has such a cell.
        // Otherwise all words pick rows, and the figures come from the words that follow them in
        // the row.
        bool isColumn =
            words.Length > 0 && rows.Exists(row => Begins(row, words[..^1]) && row.Cells.ContainsKey(words[^1]));
        var found = isColumn
            ? rows.Where(row => Begins(row, words[..^1]) && row.Cells.ContainsKey(words[^1]))
                .Select(row => (Row: row, Text: row.Cells[words[^1]]))
            : rows.Where(row => Begins(row, words))
                .Select(row => (Row: row, Text: string.Join(' ', row.Words.Skip(words.Length))));
        return
        [
            .. found
                .Select(cell => NumbersIn(cell.Text, behind).Select(value => new Figure(cell.Row, value)).ToList())
                .Where(line => line.Count > 0),
        ];
    }

    /// <summary>
    /// Words may hold wildcards such as *, and no words at all fit each row. The length is tested
    /// first because Zip stops at the shorter side and would let a row pass that is too short.
    /// </summary>
    static bool Begins(Row row, string[] words) =>
        words.Length <= row.Words.Length
        && words
            .Zip(row.Words)
            .All(pair => FileSystemName.MatchesSimpleExpression(pair.First, pair.Second, ignoreCase: false));

    /// <summary>All numbers of a cell, or only those right behind a text such as "Attack% + ".</summary>
    static IEnumerable<double> NumbersIn(string text, string? behind)
    {
        // With "Attack% + " as the text, "Attack% + 15, Attack% + 20" gives 15 and 20: Skip drops
        // what stands before the first one. Pieces that are no numbers are left out silently.
        foreach (string part in behind == null ? text.Split(' ', ',') : text.Split(behind).Skip(1))
            if (
                double.TryParse(
                    part.Split(' ', ',', ';')[0],
                    NumberStyles.Float,
                    CultureInfo.InvariantCulture,
                    out double number
                )
            )
                yield return number;
    }

    List<Row> RowsOf(string name)
    {
        if (files.TryGetValue(name, out var rows))
            return rows;
        // A dot in the name marks a design file; a name without one is a table. A file that
        // doesn't exist gives no rows, which Broken reports as a figure that doesn't exist.
        string file = name.Contains('.')
            ? Path.Combine(Design.Folder, name)
            : Path.Combine(Content.Folder, "tables", name + ".tsv");
        rows =
            !File.Exists(file) ? []
            : file.EndsWith(".txt") ? ReadDesign(file)
            : ReadTable(file);
        files.Add(name, rows);
        return rows;
    }

    /// <summary>A line that stands beneath another one begins with that one's name.</summary>
    static List<Row> ReadDesign(string file)
    {
        var rows = new List<Row>();
        foreach (var entry in Entry.Read(file))
        {
            rows.Add(new(entry.File, entry.Line, [.. entry.Words], entry.Values));
            foreach (var child in entry.Children)
                rows.Add(new(child.File, child.Line, [entry.Name, .. child.Words], child.Values));
        }
        return rows;
    }

    /// <summary>
    /// The first line that is neither empty nor a comment names the columns. Skipped lines still
    /// count in the index, so the reported line is the one an editor shows.
    /// </summary>
    static List<Row> ReadTable(string file)
    {
        var rows = new List<Row>();
        string[]? columns = null;
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            string[] cells = line.Split('\t');
            if (line == "" || line.StartsWith("//"))
                continue;
            if (columns == null)
                columns = cells;
            else
                rows.Add(
                    new(
                        file,
                        index + 1,
                        [cells[0]],
                        columns.Zip(cells).ToDictionary(pair => pair.First, pair => pair.Second)
                    )
                );
        }
        return rows;
    }

    static string Text(double value) => value.ToString("0.###", CultureInfo.InvariantCulture);
}
