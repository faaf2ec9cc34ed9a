/*
 * Parses a room's text into layers of thing ids. The constructor goes through the lines once: a
 * line whose first word is a single character defines a sign, and the others are rows, gathered
 * into bands of adjoining lines. Add cuts each band into its plans, turns characters into ids
 * through the signs known by then, and lets EndRails place the marks where rails turn back. Layers
 * are therefore ordered by band from the top, and from left to right within a band. Any mistake
 * throws with the line that it was found on.
 */
using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// A room as its author drew it: plans of one character a cell. Each is another layout of the same room, or another
/// wave. What the characters mean stands in content/rooms/README.md.
/// </summary>
public sealed class RoomPlan
{
    /// <summary>
    /// What stands in a cell, 0 for nothing, by column and row; and the line of the file where its upper row is.
    /// </summary>
    public sealed record Layer(int[,] Things, int Line)
    {
        public IEnumerable<(int X, int Y, int Id)> All()
        {
            for (int y = 0; y < Things.GetLength(1); y++)
            for (int x = 0; x < Things.GetLength(0); x++)
                if (Things[x, y] != 0)
                    yield return (x, y, Things[x, y]);
        }
    }

    /// <summary>A thing that runs along a rail, from its own sign to the next "|".</summary>
    readonly record struct Roller(char Sign, int Id, int Right, int Down)
    {
        /// <summary>
        /// Relies on the ids in GoodsId: a roller that starts as 2001 turns back at 2002.
        /// </summary>
        public int End => Id + 1;
    }

    public const int Width = 11;
    const char RailEnd = '|';

    static readonly Roller[] rollers =
    [
        new('↑', GoodsId.RollerUp, 0, -1),
        new('↓', GoodsId.RollerDown, 0, 1),
        new('←', GoodsId.RollerLeft, -1, 0),
        new('→', GoodsId.RollerRight, 1, 0),
    ];
    static readonly Dictionary<char, int> everywhere = new()
    {
        ['.'] = 0,
        ['o'] = GoodsId.Stone,
        ['+'] = 1002,
        ['!'] = 1003,
        ['^'] = 1004,
        ['*'] = 1005,
        ['~'] = GoodsId.Water,
        ['%'] = GoodsId.Grass,
        ['#'] = GoodsId.Fence,
        ['&'] = GoodsId.Wood,
        ['_'] = 1101,
        ['@'] = GoodsId.Portal,
        [RailEnd] = 0,
    };

    /// <summary>
    /// A copy for each room, so that what one file's letters mean does not reach the next.
    /// </summary>
    readonly Dictionary<char, int> signs = new(everywhere);

    public string File { get; }
    /// <summary>
    /// The first layer sets the height for all, so this can be asked only once a layer exists.
    /// </summary>
    public int Height => Layers[0].Things.GetLength(1);
    public List<Layer> Layers { get; } = [];

    /// <summary>The sign that a thing has in every room; none where it needs a letter.</summary>
    public static char? CommonSign(int id)
    {
        // Both ends of a rail are answered here, because the table below has no rollers and knows
        // the rail's end only as 0.
        foreach (var roller in rollers)
            if (id == roller.Id || id == roller.End)
                return id == roller.Id ? roller.Sign : RailEnd;
        // The cast to a nullable makes "not found" come out as null instead of the character '\0'.
        return everywhere.Where(sign => sign.Value == id).Select(sign => (char?)sign.Key).FirstOrDefault();
    }

    public static RoomPlan Read(string file) => new(System.IO.File.ReadAllText(file), file);

    public RoomPlan(string text, string file = "room")
    {
        File = file;
        // They go in before any line is read, so that a file cannot give an arrow another meaning.
        foreach (var roller in rollers)
            signs[roller.Sign] = roller.Id;
        var band = new List<Entry>();
        foreach (var line in Entry.Parse(text, file))
        {
            if (line.Children.Count > 0)
                throw line.Children[0].Wrong("Every line begins at the left edge.");
            if (line.Name.Length == 1)
            {
                Explain(line);
                continue;
            }
            if (band.Count > 0 && line.Line > band[^1].Line + 1)
            {
                Add(band);
                band.Clear();
            }
            band.Add(line);
        }
        // The last band has no row after it to close it.
        if (band.Count > 0)
            Add(band);
        if (Layers.Count == 0)
            throw new Flaw(file, 1, "There is no plan here.");
    }

    void Explain(Entry line)
    {
        if (line.Words.Count != 2 || !int.TryParse(line.Words[1], out int id))
            throw line.Wrong("Write a sign and what it stands for, such as \"a 3001\".");
        // TryAdd refuses the common signs and the arrows as well as letters that this file has
        // defined before.
        if (!signs.TryAdd(line.Name[0], id))
            throw line.Wrong($"\"{line.Name}\" has a meaning already.");
    }

    // Plans stand side by side, blanks between them.
    void Add(List<Entry> rows)
    {
        if (Layers.Count > 0 && rows.Count != Height)
            throw rows[^1].Wrong($"This plan has {rows.Count} rows, the first one has {Height}.");
        // The first row says how many plans stand side by side; every other row must have as many
        // words.
        int count = rows[0].Words.Count;
        for (int plan = 0; plan < count; plan++)
        {
            var things = new int[Width, rows.Count];
            for (int y = 0; y < rows.Count; y++)
            {
                var row = rows[y];
                if (row.Words.Count != count)
                    throw row.Wrong($"Here are {row.Words.Count} plans side by side, in the row above {count}.");
                if (row.Words[plan].Length != Width)
                    throw row.Wrong(
                        $"\"{row.Words[plan]}\" has {row.Words[plan].Length} cells; a room is {Width} wide."
                    );
                for (int x = 0; x < Width; x++)
                    things[x, y] = signs.TryGetValue(row.Words[plan][x], out int id)
                        ? id
                        : throw row.Wrong(
                            $"\"{row.Words[plan][x]}\" means nothing yet: say above what it is, such as \"{row.Words[plan][x]} 3001\"."
                        );
            }
            // Needs the whole grid filled, since a rail may run up or left as well as down or
            // right.
            EndRails(rows, plan, things);
            Layers.Add(new(things, rows[0].Line));
        }
    }

    static void EndRails(List<Entry> rows, int plan, int[,] things)
    {
        // Looks at the drawn text, because in the grid a "|" is 0, like an empty cell, until a
        // rail has reached it.
        bool IsEnd(int x, int y) => rows[y].Words[plan][x] == RailEnd;
        for (int y = 0; y < rows.Count; y++)
        for (int x = 0; x < Width; x++)
        {
            // Without a match Find returns the default struct, whose Id is 0. Marks that were
            // already placed do not match either, as they have the End ids.
            var roller = Array.Find(rollers, r => r.Id == things[x, y]);
            if (roller.Id == 0)
                continue;
            int endX = x + roller.Right;
            int endY = y + roller.Down;
            // Walks from the cell next to the roller to the first "|" or off the plan, passing
            // over whatever else stands between. With "→" in column 2 and "|" in column 6 it stops
            // at 6, and that cell becomes 2008.
            while (endX is >= 0 and < Width && endY >= 0 && endY < rows.Count && !IsEnd(endX, endY))
            {
                endX += roller.Right;
                endY += roller.Down;
            }
            if (endX is < 0 or >= Width || endY < 0 || endY >= rows.Count)
                throw rows[y]
                    .Wrong($"The rail of \"{roller.Sign}\" has no end: put a \"{RailEnd}\" where it turns back.");
            things[endX, endY] = roller.End;
        }
        // Only after all rails are laid does a "|" that is still 0 prove that none leads to it.
        for (int y = 0; y < rows.Count; y++)
        for (int x = 0; x < Width; x++)
            if (IsEnd(x, y) && things[x, y] == 0)
                throw rows[y].Wrong($"No rail leads to this \"{RailEnd}\".");
    }
}
