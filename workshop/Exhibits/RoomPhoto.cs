/*
 * Turns a grid of ids into a picture of clay models seen by one camera. Of is the way in: it
 * builds the room, renders it and destroys its nodes. Build visits each cell and a ring of walls
 * around them, and Cell chooses by id what stands there. Whatever is chosen ends in Add, which
 * places a model below the room's node and hands its mesh to the renderer.
 */
using System.Numerics;
using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;
using Model = Engine.Clay.Model;
using View = Engine.Drawing.View;

namespace Workshop;

/// <summary>One plan of a room in clay, with walls, gate and everybody in their places.</summary>
sealed class RoomPhoto
{
    const float Depth = Qel.Util.Utils.DepthStretch;
    const float Margin = 1.2f;

    /// <summary>
    /// Several parts of one entry are put into the same cell, such as the spikes on their plate.
    /// </summary>
    static readonly Dictionary<int, string[]> models = new()
    {
        [1002] = ["goods/zone"],
        [1003] = ["goods/grate"],
        [1004] = ["goods/spikes-plate", "goods/spikes"],
        [1005] = ["goods/mill"],
        [1101] = ["goods/button-base", "goods/button"],
        [1151] = ["goods/portal"],
        [9002] = ["events/wheel"],
        [9003] = ["events/cups"],
        [9004] = ["events/shop"],
        [9005] = ["events/shop"],
        [9006] = ["events/wheel"],
        [9007] = ["events/gold-wheel"],
        [9009] = ["goods/chest-large"],
        [9030] = ["events/pool"],
    };

    readonly int[,] things;
    readonly string style;
    readonly ClayRenderer photo;
    /// <summary>
    /// Stretches everything below it in depth; Add can undo this for a single model.
    /// </summary>
    readonly Node room = new("room") { LocalScale = new(1, 1, Depth) };

    int Wide => things.GetLength(0);
    int High => things.GetLength(1);

    RoomPhoto(int[,] things, string style, int scale)
    {
        this.things = things;
        this.style = style;
        var (width, height) = Size(things, scale);
        // The view takes half the picture's height measured in cells: 590 pixels at scale 36 give
        // about 8.2.
        photo = new(new View(new(0, 0, .3f), height / 2f / scale, width, height), 2);
    }

    /// <summary>
    /// The margin lies on both sides, and one more cell is added to the height. A plan of 11 by 13
    /// cells at scale 36 becomes 482 by 590 pixels, with fractions cut off.
    /// </summary>
    public static (int Width, int Height) Size(int[,] things, int scale) =>
        ((int)((things.GetLength(0) + 2 * Margin) * scale), (int)((things.GetLength(1) + 2 * Margin + 1) * scale));

    /// <summary>Premultiplied rgba. scale: pixels a cell.</summary>
    public static byte[] Of(int[,] things, string style, int scale)
    {
        var made = new RoomPhoto(things, style, scale);
        try
        {
            made.Build();
            return made.photo.Render(ground: new Colour(.42f, .55f, .4f));
        }
        finally
        {
            // Runs even when building or rendering throws, so that no half-built room is left
            // behind.
            made.room.DestroyNow();
        }
    }

    void Build()
    {
        // Both loops begin at -1 and end one past the last cell, which gives the ring for the
        // walls.
        for (int y = -1; y <= High; y++)
        for (int x = -1; x <= Wide; x++)
            if (x >= 0 && x < Wide && y >= 0 && y < High)
                Cell(x, y, things[x, y]);
            else
                Wall(x, y);
        Place("gate", Wide / 2, -1);
    }

    void Wall(int x, int y)
    {
        // Leaves three places free for the gate: in a room 11 wide these are x 4, 5 and 6, with
        // the gate at 5.
        if (y == -1 && Math.Abs(x - Wide / 2) <= 1)
            return;
        bool corner = (x == -1 || x == Wide) && (y == -1 || y == High);
        // The variant depends on the place alone, so a room looks the same each time. At x 1, y -1
        // the remainder is 2, which gives wall-top-2; negative remainders, as at x -1, y 0, take
        // the plain wall.
        Place(
            corner
                ? "wall-corner"
                : (y == -1 ? "wall-top" : "wall")
                    + ((x * 5 + y * 3) % 7) switch
                    {
                        2 => "-2",
                        5 => "-3",
                        _ => "",
                    },
            x,
            y
        );
    }

    void Cell(int x, int y, int id)
    {
        // Water takes the place of the floor; everything else stands on a tile.
        if (id == 1006)
        {
            Water(x, y);
            return;
        }
        Place((x + y) % 2 == 0 ? "floor-a" : "floor-b", x, y);
        if (Obstacle(id, x + y) is { } name)
            Place(name, x, y);
        else if (models.TryGetValue(id, out var parts))
            foreach (var part in parts)
                Add(part, x, y, id > 9000 ? 180 : 0);
        else if (id is 2001 or 2003 or 2005 or 2007)
            Rail(x, y, id);
        else if (id is >= 3000 and < 9000)
            Add($"creatures/{id}", x, y, id < 8000 ? 180 : 0, 1 / Depth);
    }

    static string? Obstacle(int id, int turn) =>
        id switch
        {
            1001 => turn % 2 == 0 ? "stone-1" : "stone-2",
            1007 => "grass",
            1008 => "fence",
            1009 => "wood",
            _ => null,
        };

    void Water(int x, int y)
    {
        Place("water", x, y);
        // Beyond the edge of the plan counts as dry, so water there gets a bank too.
        bool Dry(int dx, int dy) =>
            x + dx < 0 || x + dx >= Wide || y + dy < 0 || y + dy >= High || things[x + dx, y + dy] != 1006;
        (int X, int Y)[] sides = [(0, -1), (1, 0), (0, 1), (-1, 0)];
        // The sides go around in order, and each turns the bank by another 90 degrees. A corner is
        // added where the following side is dry as well, so a lone cell of water gets four banks
        // and four corners.
        for (int i = 0; i < 4; i++)
        {
            var (side, next) = (sides[i], sides[(i + 1) % 4]);
            if (!Dry(side.X, side.Y))
                continue;
            Place("bank", x, y, i * 90);
            if (Dry(next.X, next.Y))
                Place("bank-corner", x, y, i * 90);
        }
    }

    /// <summary>
    /// The start's id gives the direction, and the id one higher marks the end: 2007 runs to the
    /// right until it meets 2008. That mark must lie on the line, as nothing else ends the loop but
    /// an index outside the plan.
    /// </summary>
    void Rail(int x, int y, int start)
    {
        var (right, down) = start switch
        {
            2001 => (0, -1),
            2003 => (0, 1),
            2005 => (-1, 0),
            _ => (1, 0),
        };
        Add("goods/roller", x, y, down == 0 ? 0 : 90);
        for (int u = x, v = y; ; u += right, v += down)
        {
            Add("goods/rail", u, v, down == 0 ? 0 : 90);
            if (things[u, v] == start + 1)
                return;
        }
    }

    void Place(string piece, int x, int y, float heading = 0) => Add($"places/{style}/{piece}", x, y, heading);

    // What was not made for a stretched room is pressed back into shape.
    void Add(string name, int x, int y, float heading, float press = 1)
    {
        // The middle column lies at 0, and row 0 is the farthest up: with 13 rows it is at 6 and
        // the last at -6.
        var at = new Node(name, room)
        {
            LocalPosition = new(x - Wide / 2, 0, (High - 1) / 2f - y),
            LocalScale = new(1, 1, press),
        };
        var model = Model.Get(name);
        var bones = new Matrix4x4[model.Bones.Count];
        // The heading sits on a node inside the pressed one, so a model is turned first and
        // pressed afterwards. All bones get the same matrix, so it moves as one stiff body.
        Array.Fill(bones, new Node(name, at) { LocalAngles = new(0, heading, 0) }.ToWorld);
        photo.Add(model.Mesh(Detail.Battle), bones);
    }
}
