/*
 * Fills a room with tiles, creatures and bullets, draws 500 pictures of it and reports median time
 * and allocation, then the slowest picture after a stone is destroyed. Run opens the Film, Build
 * fills the World and the bodies list, and Pose moves those bodies by hand before each timed
 * picture, since Run never steps the Loop. One seeded Random serves all placing, so the order of
 * the draws decides the layout.
 */
using System.Numerics;
using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;

namespace Workshop;

/// <summary>
/// The fullest fight there may be: a room with 45 obstacles, a hero, 40 monsters that move, 300 bullets and their
/// shadows.
/// </summary>
public sealed class Crowd : Measurement
{
    /// <summary>
    /// Depths are counted in tiles and multiplied by this on their way to a position; Put scales
    /// the tiles by it too, so that they still meet.
    /// </summary>
    const float Deep = Qel.Util.Utils.DepthStretch;

    /// <summary>
    /// Row 0 is z = -8 and column 0 is x = -4, so the 17 rows of 9 characters cover z -8 to 8 and x
    /// -4 to 4.
    /// </summary>
    static readonly string[] plan =
    [
        "#.......#",
        "..#...#..",
        ".#.....#.",
        "#...#...#",
        "..#...#..",
        ".##...##.",
        "#...#...#",
        "..#...#..",
        "#.##.##.#",
        "...#.#...",
        ".#.....#.",
        ".##...##.",
        "....#....",
        "#.#...#.#",
        ".........",
        "#.......#",
        ".##...##.",
    ];

    const int BrokenStones = 20;

    readonly Random chance = new(11);
    readonly List<Body> bodies = [];

    public override void Run()
    {
        using var window = new Film();
        var camera = Build();
        Pose(0);
        Say("crowd-first-picture-ms", Stopwatches.Milliseconds(static () => Picture.Read()), "ms");
        var times = new List<double>();
        long garbage = 0;
        for (int i = 0; i < 500; i++)
        {
            camera.LocalPosition = new(0, 0, MathF.Sin(i * .02f) * 2);
            Pose(i / 60f);
            // Read after the posing, so that only the picture's own garbage counts. The first 100
            // pictures are warm-up, which leaves the 400 that the sum is divided by.
            long before = GC.GetAllocatedBytesForCurrentThread();
            double time = Stopwatches.Picture();
            if (i < 100)
                continue;
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
            times.Add(time);
        }
        Say("crowd-picture-ms", Median(times), "ms");
        Say("crowd-allocated-bytes", garbage / 400.0, "bytes");
        var stones = World.GetAll<Still>().Where(s => s.Model == "places/meadow/stone-1");
        // ToList settles which stones to take before Break destroys the first one; a lazy query
        // would still be reading the World while it changes.
        Say("crowd-stone-breaks-ms", stones.Take(BrokenStones).ToList().Max(Break), "ms");
        World.Clear();
    }

    /// <summary>The answer is how long the next picture takes.</summary>
    static double Break(Still stone)
    {
        stone.Node.DestroyNow();
        return Stopwatches.Picture();
    }

    Node Build()
    {
        for (int x = -6; x <= 6; x++)
        for (int z = -13; z <= 13; z++)
        {
            Put("places/meadow/floor-a", x, z, ((x + z) & 1) == 0 ? "#c9d99a" : "#bccf8c");
            bool wall = Math.Abs(x) > 4 || Math.Abs(z) > 9;
            // The tests before the lookup keep the index inside the plan: z = -9 gives row -1 and
            // z = 9 gives row 17, so both stay free of obstacles.
            bool stone = !wall && z + 8 is >= 0 and < 17 && plan[z + 8][x + 4] == '#';
            if (wall || stone)
                Put(chance.Next(3) == 0 ? "places/meadow/tree-1" : "places/meadow/stone-1", x, z, "#ffffff");
        }
        var kinds = Model.All.Where(name => name.StartsWith("creatures/")).ToArray();
        Add("heroes/1001", new(0, 0, -6 * Deep), 0, 1.3f);
        for (int i = 0; i < 40; i++)
            Add(kinds[i * 7 % kinds.Length], Somewhere(), 180 + chance.Next(-50, 50), 1);
        // Steps of 18 degrees close the circle after 20 bullets, so each of the 20 arrows points
        // another way.
        for (int i = 0; i < 300; i++)
        {
            var bullet = new Node("bullet")
            {
                LocalPosition = Somewhere() + new Vector3(0, .5f, 0),
                LocalAngles = new(0, i * 18, 0),
            };
            bullet.Add<SmallShadow>();
            bullet.Add<Stamp>(s =>
            {
                s.Model = i < 20 ? "bullets/arrow" : "bullets/orb-red";
                s.Headings = i < 20 ? 32 : 1;
            });
        }
        var camera = new Node("camera");
        camera.Add<Camera>(c => c.Size = 9.14f);
        return camera;
    }

    Vector3 Somewhere() => new(chance.NextSingle() * 9 - 4.5f, 0, (chance.NextSingle() * 17 - 8.5f) * Deep);

    /// <summary>
    /// Takes z in tiles and stretches it here, whereas Add expects a position that is stretched
    /// already.
    /// </summary>
    static void Put(string model, float x, float z, string colour) =>
        new Node(model) { LocalPosition = new(x, 0, z * Deep), LocalScale = new(1, 1, Deep) }.Add<Still>(s =>
        {
            s.Model = model;
            s.Colour = Colour.Parse(colour);
        });

    void Add(string model, Vector3 at, float heading, float size) =>
        bodies.Add(
            new Node(model)
            {
                LocalPosition = at,
                LocalAngles = new(0, heading, 0),
                LocalScale = new(size),
            }.Add<Body>(b => b.Model = model)
        );

    /// <summary>
    /// The node's Id shifts the phase, so that the creatures don't swing in step. At swing 1 a body
    /// is 1.1 high and .95 wide, and a bone that a model lacks is passed over.
    /// </summary>
    void Pose(float time)
    {
        foreach (var body in bodies)
        {
            float swing = MathF.Sin(time * 6 + body.Node.Id);
            body.Root!.LocalScale = new(1 - .05f * swing, 1 + .1f * swing, 1 - .05f * swing);
            foreach (var (bone, angle) in limbs)
                if (body.Bone(bone) is { } node)
                    node.LocalAngles = new(angle * swing, 0, 0);
        }
    }

    static readonly (string, float)[] limbs = [("ArmL", 30), ("ArmR", -30), ("LegL", -30), ("LegR", 30), ("Head", 5)];
}
