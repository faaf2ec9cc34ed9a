using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Moves bodies out of each other and out of walls, along the ground only: heights belong to the game.
/// </summary>
static class Depenetration
{
    /// <summary>Pairs this close are looked at again while others push.</summary>
    public const float Reach = .5f;
    const int Passes = 4;
    const float Slack = 1e-4f;

    /// <summary>
    /// Others move a body no farther than this before the walls push it back. Whoever is landed on beside a thin wall would
    /// otherwise come out behind it.
    /// </summary>
    const float LongestCrowding = .25f;

    readonly record struct Pair(Collider Mover, Collider Other);

    static readonly List<Pair> bodies = [];
    static readonly List<Pair> walls = [];
    static readonly List<PhysicalBody> pushed = [];

    public static void Clear()
    {
        bodies.Clear();
        walls.Clear();
    }

    public static void Consider(Collider a, Collider b)
    {
        if (Moves(a) && b.Body != null)
            bodies.Add(new(a, b));
        else if (Moves(b) && a.Body != null)
            bodies.Add(new(b, a));
        else if (Moves(a))
            walls.Add(new(a, b));
        else if (Moves(b))
            walls.Add(new(b, a));
    }

    /// <summary>Walls come last, so that no crowd ever leaves anybody inside of one.</summary>
    public static void Run()
    {
        for (int pass = 0; pass < Passes; pass++)
        {
            bool moved = PushBodies();
            for (int turn = 0; turn < Passes && PushOutOfWalls(); turn++)
                moved = true;
            if (!moved)
                break;
        }
        foreach (var body in pushed)
        {
            if (body.Pushed != default)
                body.Node.Position += body.Pushed;
            body.Pushed = default;
            body.Crowded = default;
        }
        pushed.Clear();
    }

    static bool PushBodies()
    {
        bool moved = false;
        foreach (var body in pushed)
            body.Crowded = default;
        foreach (var (mover, other) in bodies)
        {
            if (!Overlap(mover, other, out var way, out _))
                continue;
            moved = true;
            if (!Moves(other))
            {
                Crowd(mover.Body!, way);
                continue;
            }
            Crowd(mover.Body!, way / 2);
            Crowd(other.Body!, way / -2);
        }
        return moved;
    }

    static void Crowd(PhysicalBody body, Vector3 way)
    {
        var all = body.Crowded + way;
        float length = all.Length();
        if (length > LongestCrowding)
            all *= LongestCrowding / length;
        Push(body, all - body.Crowded);
        body.Crowded = all;
    }

    /// <summary>
    /// Of all walls a body stands in, the one it is deepest in goes first. The seam between two walls in a row then
    /// holds nobody up.
    /// </summary>
    static bool PushOutOfWalls()
    {
        bool moved = false;
        foreach (var (mover, wall) in walls)
        {
            if (!Overlap(mover, wall, out var way, out float depth) || depth <= mover.Body!.Depth)
                continue;
            mover.Body.WayOut = way;
            mover.Body.Depth = depth;
            moved = true;
        }
        if (!moved)
            return false;
        foreach (var (mover, _) in walls)
        {
            if (mover.Body!.Depth <= 0)
                continue;
            Push(mover.Body, mover.Body.WayOut);
            mover.Body.Depth = 0;
        }
        return true;
    }

    /// <summary>
    /// Whether they overlap is asked in full space, the way out is flat: who lands on the rim of a stone isn't thrown
    /// up.
    /// </summary>
    static bool Overlap(Collider mover, Collider other, out Vector3 way, out float depth)
    {
        way = default;
        depth = 0;
        Vector3 shift = Shift(mover) - Shift(other);
        Vector3 apart = mover.Form.Centre - other.Form.Centre + shift;
        // Once pushed, a body keeps clear of everything: between two corners it comes to rest instead of trembling.
        float rim = shift == default ? 0 : Space.Clearance - Slack;
        var reach = mover.Form.Reach + other.Form.Reach + new Vector3(rim);
        if (Vector3.Max(Vector3.Abs(apart), reach) != reach)
            return false;
        if (!new MinkowskiSum(other.Form, mover.Form, rim).Holds(apart))
            return false;
        depth = MinkowskiSum.Flat(other.Form, mover.Form, Space.Clearance).Depth(apart with { Y = 0 }, out var normal);
        way = normal * depth;
        return depth > Slack;
    }

    static void Push(PhysicalBody body, Vector3 way)
    {
        if (body.Pushed == default)
            pushed.Add(body);
        body.Pushed += way;
    }

    static Vector3 Shift(Collider collider) => collider.Body?.Pushed ?? default;

    static bool Moves(Collider collider) => collider.Body is { Frozen: false };
}
