/*
 * Sets sixty creatures running with the same clip and reports the median time of a whole Loop
 * step, with nothing drawn.
 */
using Engine.Animation;
using Engine.Clay;
using Engine.Objects;
using Engine.Steps;

namespace Workshop;

/// <summary>Sixty creatures on the move: what their clips take in a frame.</summary>
public sealed class Poses : Measurement
{
    public override void Run()
    {
        var model = Model.Get("heroes/1001");
        for (int i = 0; i < 60; i++)
            model
                .MakeBones(new Node("creature"))
                .Add<ClipPlayer>(p =>
                {
                    p.Set = "bodies/biped";
                    p.First = "Run";
                });
        // These 600 steps are not timed, so that work done only once, such as compiling the code,
        // stays out of the median.
        for (int i = 0; i < 600; i++)
            Loop.Step();
        var times = new List<double>();
        for (int i = 0; i < 600; i++)
        {
            times.Add(Stopwatches.Milliseconds(static () => Loop.Step()));
        }
        Say("poses-ms", Median(times), "ms");
        World.Clear();
    }
}
