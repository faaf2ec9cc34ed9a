/*
 * Checks when routines and delayed calls of a component go on, and what ends them. The tests move
 * time themselves with Frames, and the routines made by Steps note a number in the shared list
 * each time they go on. Said hands out these notes and empties the list, so each assertion sees
 * only what happened since the last one.
 */
using Engine.Objects;
using Engine.Steps;

namespace Tests;

public class RoutineTests : IDisposable
{
    public class Worker : Component;

    readonly Worker worker = new Node("worker").Add<Worker>();
    readonly List<string> said = [];

    /// <summary>
    /// The clock is static: a test that fails during its pause would otherwise leave it standing
    /// for the next one.
    /// </summary>
    public void Dispose()
    {
        Clock.Scale = 1;
        World.Clear();
    }

    string Said() => said.TakeAll();

    /// <summary>
    /// A step without an argument is a sixtieth of a second here, which is why half a second takes
    /// 30 of them.
    /// </summary>
    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Loop.Step();
    }

    /// <summary>
    /// Says one number more than there are waits: two waits give 0, 1 and 2. Without waits it says
    /// 0 and ends without yielding.
    /// </summary>
    IEnumerator<Wait> Steps(params Wait[] waits)
    {
        for (int i = 0; i <= waits.Length; i++)
        {
            said.Add($"{i}");
            if (i < waits.Length)
                yield return waits[i];
        }
    }

    // how many frames each wait takes, counted from the call
    public static TheoryData<string, int> Lengths =>
        new()
        {
            { "frame", 1 },
            { "half a second", 30 },
            { "half a real second", 30 },
            { "end", 1 },
            { "nothing", 1 },
            { "condition", 4 },
        };

    [Theory, MemberData(nameof(Lengths))]
    public void A_wait_takes_its_time(string kind, int frames)
    {
        long start = Clock.Frame;
        worker.Run(
            Steps(
                kind switch
                {
                    "frame" => Wait.Frame,
                    "half a second" => Wait.Seconds(.5f),
                    "half a real second" => Wait.RealSeconds(.5f),
                    "end" => Wait.EndOfFrame,
                    "nothing" => Wait.Seconds(0),
                    _ => Wait.Until(() => Clock.Frame >= start + 4),
                }
            )
        );
        Assert.Equal("0", Said()); // up to the first wait inside the call
        // One frame short of the end nothing may have been said, and one frame later it must be.
        // So a wait that is too short fails as well as one that is too long.
        Frames(frames - 1);
        Assert.Equal("", Said());
        Frames(1);
        Assert.Equal("1", Said());
    }

    [Fact]
    public void A_pause_stops_game_seconds_and_delayed_calls_but_neither_frames_nor_real_seconds()
    {
        worker.Run(Steps(Wait.Seconds(.1f)));
        worker.After(.1f, () => said.Add("call"));
        Clock.Scale = 0;
        worker.Run(Steps(Wait.Frame, Wait.RealSeconds(.1f)));
        // Twenty frames are far more than the six that a tenth of a second needs. The second
        // routine gets through both its waits, while the first and the delayed call stand still
        // and need their full six frames afterwards.
        Frames(20);
        Assert.Equal("0 0 1 2", Said());
        Clock.Scale = 1;
        Frames(6);
        Assert.Equal("1 call", Said());
    }

    [Fact]
    public void A_routine_goes_on_in_the_moment_the_one_it_waits_for_ends()
    {
        IEnumerator<Wait> Outer()
        {
            said.Add("outer");
            // The second frame ends the inner routine, and "back" follows in that same frame.
            // Steps() has already ended when it is waited for, so it costs no frame either and
            // "end" comes at once.
            yield return worker.Run(Steps(Wait.Frame, Wait.Frame));
            said.Add("back");
            yield return worker.Run(Steps());
            said.Add("end");
        }
        var routine = worker.Run(Outer());
        Assert.Equal("outer 0", Said());
        Frames(2);
        Assert.Equal("1 2 back 0 end", Said());
        Assert.True(routine.Ended);
    }

    [Fact]
    public void Routines_end_with_activity_and_delayed_calls_only_with_the_component()
    {
        worker.Run(Steps(Wait.Frame));
        worker.After(.05f, () => said.Add("call"));
        worker.After(.05f, () => said.Add("never")).Cancel();
        worker.On = false; // its own switch ends nothing
        Frames(1);
        Assert.Equal("0 1", Said());
        worker.Run(Steps(Wait.Seconds(.05f)));
        // Switching the node off ends the routine, so its "1" never comes. The delayed call still
        // arrives, though the node is off when it falls due.
        worker.Node.Active = false;
        worker.Node.Active = true;
        worker.Node.Active = false;
        Frames(3);
        Assert.Equal("0 call", Said());
        worker.Node.Active = true;
        worker.Run(Steps(Wait.Seconds(.05f)));
        worker.Node.Active = false;
        worker.Node.Active = true; // taken from a pool again, it must not go on where it was
        // Five frames are more than the three the wait would have taken, so a routine that had
        // lived on would show.
        Frames(5);
        Assert.Equal("0", Said());
        worker.After(.05f, () => said.Add("call"));
        worker.Node.DestroyNow();
        Frames(5);
        Assert.Equal("", Said());
    }

    [Fact]
    public void Stopping_runs_what_must_be_tidied_up_and_a_fault_ends_only_its_own_routine()
    {
        IEnumerator<Wait> Tidy(bool fails)
        {
            try
            {
                yield return Wait.Frame;
                if (fails)
                    throw new InvalidOperationException("dropped");
                yield return Wait.Frame;
            }
            finally
            {
                said.Add("tidy");
            }
        }
        var stopped = worker.Run(Tidy(false));
        // Stopped while it waits inside the try, so the finally block runs right here. The second
        // Stop must not run it again.
        stopped.Stop();
        stopped.Stop();
        Assert.Equal("tidy", Said());
        worker.Run(Tidy(true));
        worker.Run(Steps(Wait.Frame));
        // The first routine throws in this frame. Its finally block still runs, the exception
        // doesn't come out of the step, and the routine after it goes on in the same frame.
        Frames(1);
        Assert.Equal("0 tidy 1", Said());
    }
}
