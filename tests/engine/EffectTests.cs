/*
 * Checks particle effects from their files to their memory use. Particles are moved on by hand
 * with Advance, which takes seconds, or through Loop.Step and Effects.Run as in the game. The
 * nodes live in a shared World, so a test clears it at its end, and the constructor refreshes
 * Resources to begin without leftover sparks.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;

namespace Tests;

public class EffectTests
{
    /// <summary>Sparks of another test would be a crowd, which leaves no room for more.</summary>
    public EffectTests() => Resources.Refresh();

    [Fact]
    public void Every_effect_file_reads_and_ends_unless_it_loops()
    {
        var paths = Resources.Paths<ParticleEffect>().ToList();
        Assert.NotEmpty(paths);
        foreach (var path in paths)
        {
            var effect = (ParticleEffect)Resources.Need(typeof(ParticleEffect), path);
            var particles = new Node(path).Add<Particles>(p => p.Effect = path);
            // The highest count of the first four steps is kept, as short-lived particles may be
            // gone again by the last one. An effect that shows nothing by then passes only if a
            // layer has a rate. The path is the assertion's message and names the failing file.
            int most = 0;
            for (int i = 0; i < 4; i++)
            {
                particles.Advance(.05f);
                most = Math.Max(most, particles.Count);
            }
            Assert.True(most > 0 || effect.Layers.Any(l => l.Rate > 0), path);
            // Eight more seconds must finish an effect without looping layers, while a single
            // looping layer keeps it from ending.
            particles.Advance(8);
            Assert.Equal(!effect.Layers.Any(l => l.Loops), particles.Ended);
        }
        World.Clear();
    }

    [Fact]
    public void Particles_follow_the_game_clock_and_leave_its_dice_alone()
    {
        Clock.Scale = 1;
        // The first number after seed 5 is noted, then the seed is set again. If the effect drew
        // from Chance, the number drawn at the end would differ from it.
        Chance.Seed = 5;
        int first = Chance.Whole(0, 1000000);
        Chance.Seed = 5;
        var node = new Node("effect");
        var particles = node.Add<Particles>(p => p.Effect = "hit/spark");
        Loop.Step();
        int burst = particles.Count;
        // With the scale at 0 the loop still steps 120 times, but no game time passes.
        Clock.Scale = 0;
        for (int i = 0; i < 120; i++)
            Loop.Step();
        Assert.True(burst > 0);
        Assert.Equal(burst, particles.Count); // nothing ages while the game stands still
        particles.Advance(2);
        Assert.True(particles.Ended); // but by hand it does
        Clock.Scale = 1;
        node.Active = false;
        node.Active = true;
        Loop.Step();
        Assert.Equal(burst > 0, particles.Count > 0); // and it starts anew when it is shown again
        Assert.Equal(first, Chance.Whole(0, 1000000));
        World.Clear();
    }

    [Fact]
    public void Moving_them_makes_no_garbage()
    {
        Clock.Scale = 1;
        string[] kinds = ["hit/spark", "life/death", "hit/wall", "goods/coins", "magic/fire"];
        var all = kinds.Select(kind => new Node(kind).Add<Particles>(p => p.Effect = kind)).ToArray();
        var mover = new Node("mover");
        mover.Add<Trail>();
        Loop.Step();
        // The first 300 rounds let buffers grow and one-time allocations happen before the
        // measuring starts.
        for (int i = 0; i < 300; i++)
            Step();
        // This counter covers the current thread alone, so allocations of other threads do not
        // disturb it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 300; i++)
            Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // The fire must still be burning, or the zero could come from having nothing to move.
        Assert.True(all[4].Count > 0);
        World.Clear();

        void Step()
        {
            mover.LocalPosition += Vector3.UnitX;
            // Ended effects are played again, so that the measured rounds include starts as well
            // as movement.
            foreach (var one in all)
                if (one.Ended)
                    one.Play();
            Effects.Run();
        }
    }

    [Fact]
    public void A_burst_can_be_limited_while_running()
    {
        var particles = new Node("effect").Add<Particles>(p => p.Effect = "life/death");
        foreach (var cloud in particles.Clouds)
            cloud.MostPerBurst = 2;
        particles.Advance(.05f);
        // The lower bound of 1 makes sure that the limit thins a burst out and does not suppress
        // it.
        Assert.All(particles.Clouds, c => Assert.InRange(c.Count, 1, 2));
        World.Clear();
    }
}
