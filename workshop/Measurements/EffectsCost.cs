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

    public override void Run()
    {
        bool seen = Window.Show("Effects", 720, 1280);
        new Node("camera").Add<Camera>(c => c.Size = 11.5f);
        double empty = seen ? Draw(() => { }) : 0;
        var chance = new Random(3);
        Node At(string name) =>
            new(name) { Position = new(chance.NextSingle() * 12 - 6, 0, chance.NextSingle() * 26 - 13) };
        for (int i = 0; i < 100; i++)
            At("sprite")
                .Add<SpriteView>(s =>
                {
                    s.Sprite = EffectPictures.Get(i % 2 == 0 ? "ball" : "star");
                    s.Size = new(.4f);
                });
        var movers = Enumerable.Range(0, 20).Select(_ => At("trail")).ToList();
        foreach (var mover in movers)
            mover.Add<Trail>();
        var effects = Enumerable
            .Range(0, 45)
            .Select(i => At("effect").Add<Particles>(p => p.Effect = kinds[i % kinds.Length]))
            .ToList();
        long alive = 0;
        int frames = 0;

        var steps = new List<double>(capacity: 1000); // its growth would count as garbage
        void Step()
        {
            foreach (var mover in movers)
                mover.LocalPosition += new System.Numerics.Vector3(
                    MathF.Sin(frames * .05f) * .15f,
                    0,
                    .1f * MathF.Cos(frames * .05f)
                );
            foreach (var effect in effects)
            {
                if (effect.Ended)
                    effect.Play();
                alive += effect.Count;
            }
            frames++;
            steps.Add(Stopwatches.Milliseconds(static () => Loop.Step()));
        }
        Loop.Step();
        for (int i = 0; i < 200; i++)
            Step();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
            Step();
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        Say("effects-alive", alive / (double)frames, "particles");
        Say("effects-move-ms", Median(steps.Skip(200)), "ms");
        Say("effects-allocated-bytes", garbage / 200.0, "bytes");
        if (seen)
            Say("effects-draw-ms", Draw(Step) - empty, "ms");
        World.Clear();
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
