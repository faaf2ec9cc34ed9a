/*
 * Plays a staged fight and reports the time of steps and pictures, the garbage of the steps, full
 * collections and the memory of the process. Crowd sets up the arena once; Step then tops up the
 * bullets and advances the game, first for 1800 warm-up frames and then for 1200 measured ones.
 * Only the measured frames draw each picture.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>The yardstick: 40 monsters with their scripts, 300 bullets and a hero with ten skills, at 720 x 1280.</summary>
public sealed class FightFigures : Measurement
{
    const int Monsters = 40;
    const int Bullets = 300;
    const int FillerBullet = 1004;
    const int WarmFrames = 1800;
    const int Frames = 1200;
    const double SlowMilliseconds = 20;

    static readonly int[] kinds = [3001, 3002, 3003, 3004, 3013, 3014, 3015, 3018, 3022, 3031];
    static readonly int[] skills =
    [
        1000001,
        1000002,
        1000003,
        1000005,
        1000008,
        1000021,
        1000022,
        1000023,
        1000024,
        1000026,
    ];

    public override void Run()
    {
        using var window = new Film();
        using var arena = Crowd();
        for (int i = 0; i < WarmFrames; i++)
        {
            Step();
            // One picture in ten is enough to have the drawing warmed up, at 180 pictures instead
            // of 1800.
            if (i % 10 == 0)
                Stopwatches.Picture();
        }
        var steps = new double[Frames];
        var pictures = new double[Frames];
        int collections = GC.CollectionCount(2);
        long bytes = 0;
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            // The time and the bytes of a step include refilling the bullets; the picture is timed
            // apart and its garbage isn't counted.
            steps[i] = Stopwatches.Milliseconds(Step);
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            pictures[i] = Stopwatches.Picture();
        }
        Say("fight-picture-ms", Median(pictures), "ms");
        Say("fight-slow-pictures-percent", 100.0 * pictures.Count(ms => ms > SlowMilliseconds) / Frames, "%");
        Say("fight-step-ms", Median(steps), "ms");
        Say("fight-step-allocated-bytes", bytes / Frames, "bytes");
        Say("fight-full-collections", GC.CollectionCount(2) - collections, "collections");
        using var process = Process.GetCurrentProcess();
        Say("memory-mb", process.WorkingSet64 / 1048576.0, "MB");
    }

    /// <summary>
    /// Monsters stand in rows of eight: number 0 at x -4.2, z 0 and number 39 at x 4.2, z 6. With
    /// ten kinds, each comes four times.
    /// </summary>
    static Arena Crowd()
    {
        const int Columns = 8;
        var arena = new Arena { HeroShoots = true };
        foreach (int skill in skills)
            arena.Hero.AddSkill(skill);
        for (int i = 0; i < Monsters; i++)
            Arena.Toughen(arena.Spawn(kinds[i % kinds.Length], i % Columns * 1.2f - 4.2f, i / Columns * 1.5f));
        return arena;
    }

    /// <summary>The monsters alone shoot far less than a boss and its helpers would; the rest is filled up.</summary>
    static void Step()
    {
        var bullets = GameLogic.Release.Bullet;
        var monsters = GameLogic.Entities.GetEntities();
        // The gap is worked out once, before the loop: with 280 bullets in use, 20 are made, each
        // from a random monster in a random direction.
        for (int missing = Bullets - bullets.InUse.Count; missing > 0; missing--)
        {
            var shooter = monsters[GameLogic.Random(0, monsters.Count)];
            bullets.CreateBullet(
                shooter,
                FillerBullet,
                shooter.position + Vector3.UnitY / 2,
                GameLogic.Random(0f, 360f)
            );
        }
        Loop.Step();
    }
}
