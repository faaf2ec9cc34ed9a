/*
 * Measures particles, sprites and trails in two ways: the time and garbage of a Loop step, and, if
 * a window could be shown, the extra time of a picture. Run times the empty picture before Build
 * fills the World, because that figure is later subtracted. Step is shared by both measurements
 * and adds to alive, frames and steps, so the figures taken from these are reported before Draw
 * runs it again.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;

namespace Workshop;

/// <summary>
/// What 500 particles, 100 sprites and 20 trails cost: moving them, and drawing them where there is a display.
/// </summary>
public sealed class EffectsCost : Measurement
{
    static readonly string[] kinds = ["hit/spark", "life/death", "hit/wall", "goods/coins", "magic/fire"];

    const int Sprites = 100;
    const int Trails = 20;
    const int Effects = 45;
    const int Steps = 200;

    readonly Random chance = new(3);
    readonly List<Node> movers = [];
    readonly List<Particles> effects = [];
    readonly List<double> steps = new(capacity: 1000); // its growth would count as garbage
    long alive;
    int frames;

    public override void Run()
    {
        bool seen = Window.Show("Effects", 720, 1280);
        new Node("camera").Add<Camera>(c => c.Size = 11.5f);
        double empty = seen ? Draw(() => { }) : 0;
        Build();
        Loop.Step();
        StepOften();
        long before = GC.GetAllocatedBytesForCurrentThread();
        StepOften();
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        Say("effects-alive", alive / (double)frames, "particles");
        // The first round of StepOften is warm-up; skipping its 200 entries leaves the second
        // round, the same one whose garbage was counted.
        Say("effects-move-ms", Median(steps.Skip(Steps)), "ms");
        Say("effects-allocated-bytes", garbage / (double)Steps, "bytes");
        if (seen)
            Say("effects-draw-ms", Draw(Step) - empty, "ms");
        World.Clear();
    }

    void Build()
    {
        for (int i = 0; i < Sprites; i++)
            At("sprite")
                .Add<SpriteView>(s =>
                {
                    s.Sprite = EffectPictures.Get(i % 2 == 0 ? "ball" : "star");
                    s.Size = new(.4f);
                });
        for (int i = 0; i < Trails; i++)
            movers.Add(At("trail"));
        foreach (var mover in movers)
            mover.Add<Trail>();
        for (int i = 0; i < Effects; i++)
            effects.Add(At("effect").Add<Particles>(p => p.Effect = kinds[i % kinds.Length]));
    }

    Node At(string name) =>
        new(name) { Position = new(chance.NextSingle() * 12 - 6, 0, chance.NextSingle() * 26 - 13) };

    void StepOften()
    {
        for (int i = 0; i < Steps; i++)
            Step();
    }

    void Step()
    {
        // These moves add up to an ellipse with half axes of about 3 (.15 / .05) and 2 (.1 / .05),
        // closed after some 126 frames, so the trails keep being drawn out without leaving for
        // good.
        var (sin, cos) = MathF.SinCos(frames * .05f);
        foreach (var mover in movers)
            mover.LocalPosition += new Vector3(sin * .15f, 0, cos * .1f);
        foreach (var effect in effects)
        {
            // Started again at once, so that the load doesn't fade as effects run out.
            if (effect.Ended)
                effect.Play();
            alive += effect.Count;
        }
        frames++;
        // Only the Loop is timed; moving the nodes and counting the particles above stay outside.
        steps.Add(Stopwatches.Milliseconds(static () => Loop.Step()));
    }

    static double Draw(Action step)
    {
        var times = new List<double>();
        for (int i = 0; i < 300; i++)
        {
            step();
            times.Add(Stopwatches.Picture());
        }
        return Median(times.Skip(100));
    }
}
