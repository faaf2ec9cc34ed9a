/*
 * Adds bombs to the survival rules of ChallengeMode102. On every fourth second OnUpdate plans a
 * round on the map's grid and drops one bomb for each planned cell. PlanRound picks cells at
 * random and uses BlastOf to keep at least one empty cell out of reach.
 */
namespace Kilnheart;

/// <summary>Stay alive in a rain of bombs that grows denser. Every round leaves a cell that no blast reaches.</summary>
public sealed class ChallengeMode105 : ChallengeMode102
{
    const int SecondsBetweenRounds = 4;
    const int BombBullet = 3034;
    const float DropHeight = 21;
    const float HealthShare = .35f;

    static readonly Vector2Int[] directions = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <summary>The cells of up to so many bombs. tiles: 0 for an empty cell; anything else stops a blast.</summary>
    public static List<Vector2Int> PlanRound(int[,] tiles, int count)
    {
        List<Vector2Int> candidates = [];
        for (int x = 0; x < tiles.GetLength(0); x++)
        for (int y = 0; y < tiles.GetLength(1); y++)
            if (tiles[x, y] == 0)
                candidates.Add(new(x, y));
        // empty stays whole, since blasts run through it, while safe shrinks with each bomb
        // accepted.
        HashSet<Vector2Int> empty = [.. candidates];
        HashSet<Vector2Int> safe = [.. candidates];

        List<Vector2Int> bombs = [];
        while (bombs.Count < count && candidates.Count > 0)
        {
            var cell = candidates[GameLogic.Random(0, candidates.Count)];
            // Each cell is tried once, so the loop ends even when fewer bombs fit than were asked
            // for.
            candidates.Remove(cell);
            var blast = BlastOf(cell, empty);
            // A bomb that would cover the last safe cells is dropped. On an open 2 by 2 grid the
            // first bomb leaves only the opposite corner, and every further one would reach it, so
            // the round has one bomb.
            if (safe.IsSubsetOf(blast))
                continue;
            safe.ExceptWith(blast);
            bombs.Add(cell);
        }
        return bombs;
    }

    protected override void OnUpdate()
    {
        int elapsed = alltime - currenttime;
        if (elapsed % SecondsBetweenRounds != 0)
            return;
        // Density climbs from 1 towards 4. At 20 of 60 seconds it is 2, which asks for about 10 to
        // 16 bombs.
        float density = elapsed / (float)alltime * 3 + 1;
        foreach (var cell in PlanRound(GameLogic.Map.GetRects(), (int)GameLogic.Random(5 * density, 8 * density)))
            DropBomb(GameLogic.Map.GetWorldPosition(cell));
    }

    static List<Vector2Int> BlastOf(Vector2Int bomb, HashSet<Vector2Int> empty)
    {
        // The bomb's own cell is added once for each direction; the set operations on the result
        // ignore such repeats.
        List<Vector2Int> reached = [];
        foreach (var way in directions)
            for (var cell = bomb; empty.Contains(cell); cell = new(cell.x + way.x, cell.y + way.y))
                reached.Add(cell);
        return reached;
    }

    static void DropBomb(Vector3 target)
    {
        var bullet = GameLogic.Release.Bullet.CreateBullet(entity: null, BombBullet, target with { Y = DropHeight }, 0);
        if (bullet is not BulletBombDodge bomb || GameLogic.Self is not { } hero)
            return;
        bomb.SetEndPos(target);
        bomb.SetTarget(null);
        // 35% of the hero's full health, rounded up: 1001 gives 351.
        bomb.mBulletTransmit.SetAttack((long)MathF.Ceiling(hero.m_EntityData.MaxHP * HealthShare));
    }
}
