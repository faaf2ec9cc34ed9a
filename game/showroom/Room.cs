/*
 * Turns a plan of letters into floor, walls, plants and colliders. Build goes through the plan
 * cell by cell: Planned picks the letter for the mood's arrangement, Thing names its model, and
 * Block makes walls, stones and trees solid. On the way it gathers the open cells from which
 * FreeSpot later draws places for creatures. These are shared and belong to the room built last,
 * so Build must run before FreeSpot.
 */
using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// <summary>The room as a plan: # wall, G gate, o stone, T tree, * bush, f flower, , pebble.</summary>
static class Room
{
    /// <summary>
    /// A little less than the 13 columns of the plan; the Showroom fits its camera to it.
    /// </summary>
    public const float Width = 12.9f,
        Depth = Utils.DepthStretch;
    /// <summary>
    /// The order counts: the Showroom's dwellers and the chapter names go by the same index.
    /// </summary>
    public static readonly string[] Styles = ["meadow", "ruins", "desert", "snow", "toyroom", "nightwood", "kiln"];

    /// <summary>Who goes through the gate finds the next style behind it.</summary>
    public static readonly Vector3 GateAt = new(0, 0, 7 * Depth),
        Entry = new(0, 0, -6 * Depth);

    static readonly string[] plan =
    [
        "T*T.T*T*T.T*T",
        "*T*T*...*T*T*",
        "T*T*T.f.T*T*T",
        "#####.G.#####",
        "#.....f.....#",
        "#.oo.....oo.#",
        "#.....,.....#",
        "#..f.....T..#",
        "#...o...o...#",
        "#.*...f.....#",
        "#........,..#",
        "#.o..T....o.#",
        "#....f......#",
        "#........f..#",
        "#.,.....oo..#",
        "#.oo........#",
        "#...........#",
        "#..T....f...#",
        "#.....,.....#",
        "#############",
        "*T.T*T*T*T*T.",
        "T*T*.T*T*T.T*",
        ".T*T*T.T*T*T*",
    ];

    static readonly List<Vector3> free = [];

    /// <summary>
    /// Two calls may draw the same cell; the small shift makes it unlikely that they agree exactly.
    /// </summary>
    public static Vector3 FreeSpot() =>
        free[Chance.Whole(0, free.Count)] + new Vector3(Chance.Number(-.2f, .2f), 0, Chance.Number(-.2f, .2f));

    /// <summary>Each mood has an arrangement of its own; a boss has the floor to itself.</summary>
    public static Node Build(Node parent, int mood, bool empty = false)
    {
        free.Clear();
        // The Showroom passes its uncapped place as mood. Styles repeat after 7 and arrangements
        // after 4, so the same room returns after 28.
        var style = Styles[mood % Styles.Length];
        var room = new Node("Room", parent) { LocalScale = new(1, 1, Depth) };
        int wide = plan[0].Length,
            deep = plan.Length;
        // In a tall window the wood goes on above and below.
        int beyond = (int)MathF.Ceiling(Math.Max(0, Picture.Layout.Y / SpriteView.LayoutPerUnit - deep) / 2);
        for (int line = -beyond; line < deep + beyond; line++)
        for (int column = 0; column < wide; column++)
        {
            // Lines outside repeat the three rows of wood at that end: -1, -2, -3 take rows 1, 2,
            // 0, and 23, 24, 25 take rows 21, 20, 22.
            int row =
                line < 0 ? -line % 3
                : line >= deep ? deep - 1 - (line - deep + 1) % 3
                : line;
            var at = new Vector3(column - wide / 2, 0, deep / 2 - line);
            Put("floor-" + ((column + line) % 2 == 0 ? "a" : "b"), 0);
            char what = Planned(row, column, mood);
            // Flowers and pebbles may stay, since nothing bumps into them.
            if (empty && row is > 3 and < 19 && what is 'o' or 'T' or '*')
                what = '.';
            // Rows 6 to 13 keep creatures away from the walls and at least four rows from the
            // entry. Depth is multiplied in because creatures do not stand under the stretched
            // room node.
            if (what == '.' && row is > 5 and < 14 && column is > 1 and < 11 && IsOpen(row, column, mood))
                free.Add(at with { Z = at.Z * Depth });
            if (Thing(what, row, column) is not { } model)
                continue;
            // Plants and pebbles get a turn that looks random but is the same at each build.
            var thing = Put(model, what is 'T' or '*' or 'f' or ',' ? column * 77 + row * 31 : 0);
            if (what is '#' or 'o' or 'T')
                Block(thing, what == '#' ? "MapOutWall" : "Stone");

            Node Put(string name, float heading)
            {
                var node = new Node(name, room) { LocalPosition = at, LocalAngles = new(0, heading, 0) };
                node.Add<Still>(s => s.Model = $"places/{style}/{name}");
                return node;
            }
        }
        // The gate's model has no collider, so one block three cells wide closes the gap in the
        // wall. It stays when the gate opens; the hero only has to reach GateAt before it.
        Block(
            new("Gate", room) { LocalPosition = GateAt with { Z = GateAt.Z / Depth + 1 }, LocalScale = new(3, 1, 1) },
            "MapOutWall"
        );
        return room;
    }

    // Mirrored, turned upside down, or both: four arrangements of one plan.
    static char Planned(int row, int column, int mood)
    {
        // Only rows 5 to 17 trade places, 5 with 17 and so on around 11, so the gate and the wood
        // stay where they are.
        if (mood % 4 > 1 && row is > 4 and < 18)
            row = 22 - row;
        return plan[row][mood % 2 == 1 ? 12 - column : column];
    }

    // Room enough for whoever begins here.
    static bool IsOpen(int row, int column, int mood) =>
        Planned(row, column - 1, mood) != 'o'
        && Planned(row, column + 1, mood) != 'o'
        && Planned(row - 1, column, mood) is not ('o' or 'T')
        && Planned(row + 1, column, mood) is not ('o' or 'T');

    /// <summary>The gate swings open, and light falls out of it until the room goes.</summary>
    public static void OpenGate(Node room)
    {
        if (room.Find("gate")?.Get<Still>() is not { } gate)
            return;
        // To be called once for each room, as a second call would append the ending again.
        gate.Model += "-open";
        Effects.Play("magic/light", GateAt);
        Effects.Play("ground/gate", default, parent: gate.Node);
    }

    /// <summary>
    /// Row and column give each cell a number of its own, which picks the variant, so a wall looks
    /// the same at each build: row 3, column 1 is 40, leaves 5 when divided by 7, and becomes
    /// "wall-top-3". Corners are the side walls that end above or below.
    /// </summary>
    static string? Thing(char what, int row, int column) =>
        (what, row * 13 + column) switch
        {
            ('#', _)
                when column is 0 or 12 && plan[row - 1][column] != '#'
                    || column is 0 or 12 && plan[row + 1][column] != '#' => "wall-corner",
            ('#', var n) => (row == 3 ? "wall-top" : "wall")
                + (n % 7) switch
                {
                    2 => "-2",
                    5 => "-3",
                    _ => "",
                },
            ('G', _) => "gate",
            ('*', _) => "bush",
            (',', _) => "pebble",
            ('o', var n) => "stone-" + (n % 2 + 1),
            ('T', var n) => "tree-" + (n % 2 + 1),
            ('f', var n) => "flower-" + (n % 2 + 1),
            _ => null,
        };

    static void Block(Node node, string layer)
    {
        // The Showroom's Walls mask names both layers passed here, so these blocks also hide
        // creatures from Nearest.
        node.Layer = Layers.Number(layer);
        node.Add<BoxCollider>(b =>
        {
            b.Size = new(1, 4, 1);
        });
    }
}
