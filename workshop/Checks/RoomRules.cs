/*
 * Checks one layer of a room plan, the room itself or a wave that comes into it, and yields a flaw
 * for each rule that is broken. Flaws goes through the things of the layer, then runs Ground for a
 * room only and Reach for both. Things come from layer, but ways are measured on ground, so a wave
 * is judged by the room it enters. Row 0 is the door's end, and the floods spread from the hero's
 * end at Height - 1.
 */
using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// What every plan of a room must keep to. ground: the plan whose walls and water stand there; for a wave that of the
/// room it comes into.
/// </summary>
sealed class RoomRules(RoomPlan plan, RoomPlan.Layer layer, RoomPlan.Layer ground, Book book)
{
    // Who never acts would have to be killed all the same, or has no body of its own.
    static readonly HashSet<int> idlers = [3123, 3124, 3125, 3126, 3127, 3131, 5011, 5047, 5048];
    static readonly HashSet<int> towersThatCall = [3057, 3108, 3110];
    const int Middle = RoomPlan.Width / 2;
    const int Breath = 5;

    int Height => plan.Height;

    Flaw At(int y, string text) => new(plan.File, layer.Line + y, text);

    public IEnumerable<Flaw> Flaws(bool wave)
    {
        foreach (var (x, y, id) in layer.All())
        {
            if (Unknown(id) is { } text)
                yield return At(y, text);
            if (idlers.Contains(id))
                yield return At(y, $"{id} never acts; take somebody else.");
            if (!wave)
                continue;
            if (!IsActor(id))
                yield return At(y, $"{id} can't come with a wave: only monsters, bosses and towers can.");
            if (ground.Things[x, y] != 0)
                yield return At(y, $"{id} would arrive in what stands there from the start.");
        }
        if (!wave)
            foreach (var flaw in Ground())
                yield return flaw;
        foreach (var flaw in Reach(wave))
            yield return flaw;
    }

    /// <summary>
    /// The first arm that fits wins. 3000 to 5999 needs a row in both Character_Char and
    /// Soldier_soldier, and if both lack it only the first is named; 6000 to 8999 needs
    /// Character_Char alone. 9000 falls to Goods_goods.
    /// </summary>
    string? Unknown(int id) =>
        id switch
        {
            2002 or 2004 or 2006 or 2008 => null,
            >= 3000 and < 9000 when book.Find<Character_Char>(id) == null => $"Character_Char has no row {id}.",
            >= 3000 and < 6000 when book.Find<Soldier_soldier>(id) == null => $"Soldier_soldier has no row {id}.",
            < 3000 or >= 9000 when book.Find<Goods_goods>(id) == null => $"Goods_goods has no row {id}.",
            _ => null,
        };

    internal static bool IsActor(int id) => id is >= 3000 and < 9000;

    IEnumerable<Flaw> Ground()
    {
        // The door above, the hero below, and two places where the game itself puts events.
        foreach (int y in (int[])[0, 1, 7, Height - 1])
            if (layer.Things[Middle, y] is > 0 and < 3000 or > 9000)
                yield return At(y, $"The middle of row {y} stays free: doors, events and the hero come there.");
        for (int quarter = 0; quarter < 4; quarter++)
            if (FreeIn(quarter) == 0)
                yield return At(0, "A quarter of the room has no free cell, and somebody will look for one.");
            else if (layer.All().Any(thing => towersThatCall.Contains(thing.Id)) && FreeIn(quarter) < 8)
                yield return At(0, "Towers that call others need more room in each quarter.");
        int portals = Count(GoodsId.Portal);
        int buttons = Count(1101);
        int spitters = layer.All().Count(thing => thing.Id is >= 8002 and <= 8005);
        if (portals is not (0 or 2))
            yield return At(0, $"There are {portals} portals; they come in twos.");
        // Only a mismatch counts: three buttons with one spitter pass, a button alone doesn't.
        if (buttons > 0 != spitters > 0)
            yield return At(0, "A floor button needs something that it fires, and that needs a button.");
    }

    int Count(int id) => layer.All().Count(thing => thing.Id == id);

    /// <summary>
    /// The right half adds 1 and the lower half 2, so quarter 3 is the lower right. With an odd
    /// Height the middle row belongs to the lower half.
    /// </summary>
    int FreeIn(int quarter)
    {
        int count = 0;
        for (int y = 0; y < Height; y++)
        for (int x = 0; x < RoomPlan.Width; x++)
            if ((x >= Middle ? 1 : 0) + (y >= Height / 2 ? 2 : 0) == quarter && !GoodsId.Blocks(layer.Things[x, y]))
                count++;
        return count;
    }

    // On foot nobody crosses walls, water or traps; arrows cross water.
    IEnumerable<Flaw> Reach(bool wave)
    {
        // walked stops at ids 1001 to 1999, while shot also passes water. wide holds the corners
        // of two by two squares, not cells, so ask it through HasRoom.
        var walked = From(id => id is < 1001 or > 1999);
        var shot = From(id => !GoodsId.Blocks(id) || id == GoodsId.Water);
        var wide = Squares();
        bool HasRoom(int x, int y) => SquaresOver(x, y).Any(corner => wide[corner.X, corner.Y]);
        if (!wave && !walked[Middle, 0])
            yield return At(0, "There is no way from the entry to the door.");
        else if (!wave && !HasRoom(Middle, 0))
            yield return At(0, "The way to the door gets as narrow as one cell; leave two.");
        foreach (var (x, y, id) in layer.All())
        {
            // Width is asked only of those that shots can reach, so nobody gets both flaws.
            if (id is >= 3000 and < 6000 && !shot[x, y])
                yield return At(y, $"{id} is walled in; nobody can get at it.");
            else if (id is >= 5000 and < 6000 && !HasRoom(x, y))
                yield return At(y, $"{id} is too wide for its way to the hero; leave two cells all along.");
            if (id > 9000 && !walked[x, y])
                yield return At(y, $"{id} can't be reached.");
            // Steps are counted along rows and columns: one column aside and three rows up makes
            // 4, which is too near; 5 passes.
            if (!wave && id is >= 3000 and < 6000 && Math.Abs(x - Middle) + Height - 1 - y < Breath)
                yield return At(y, $"{id} stands where the hero comes in; leave {Breath} steps between them.");
        }
        if (wave)
            yield break;
        // Ends at the first empty cell that shots can't reach, or a closed pocket would give a
        // flaw for each of its cells.
        for (int y = 0; y < Height; y++)
        for (int x = 0; x < RoomPlan.Width; x++)
            if (layer.Things[x, y] == 0 && !shot[x, y])
            {
                yield return At(y, "Something is closed off here; leave a gap, or fill it.");
                yield break;
            }
    }

    // The upper left cells of the four squares of two by two that cover a cell.
    static IEnumerable<(int X, int Y)> SquaresOver(int x, int y) =>
        from left in Enumerable.Range(Math.Max(0, x - 1), x == 0 ? 1 : 2)
        from top in Enumerable.Range(Math.Max(0, y - 1), y == 0 ? 1 : 2)
        select (left, top);

    // The upper left cells of those that a boss, who needs so much room, reaches from the entry.
    bool[,] Squares()
    {
        // Only the far edges are tested, because the calls below go right and down from a corner.
        // They come before Things is read, which keeps it within the grid.
        bool Free(int x, int y) => x < RoomPlan.Width && y < Height && !GoodsId.Blocks(ground.Things[x, y]);
        return Spread(
            (x, y) => Free(x, y) && Free(x + 1, y) && Free(x, y + 1) && Free(x + 1, y + 1),
            (Middle - 1, Height - 2),
            (Middle, Height - 2)
        );
    }

    bool[,] From(Func<int, bool> open) => Spread((x, y) => open(ground.Things[x, y]), (Middle, Height - 1));

    bool[,] Spread(Func<int, int, bool> open, params (int X, int Y)[] from) =>
        Flood.Reach(RoomPlan.Width, Height, open, from);
}
