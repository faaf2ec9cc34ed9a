/*
 * Checks the timers and the keyed priority queue by stepping the game's loop by hand. The timer
 * tests register callbacks that write into one list, move time with Loop.Step and compare the
 * words in their order. Clock, world and the in-game switch are static, so the constructor and
 * Dispose put them back around a test. The queue test needs no clock and compares the queue with a
 * plain dictionary.
 */
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Collections;
using Qel.Util;
using Timer = Qel.Util.Timer;

namespace Tests;

public sealed class TimerTests : IDisposable
{
    readonly List<string> said = [];

    public TimerTests() => Clock.Reset();

    public void Dispose()
    {
        World.Clear();
        GameLogic.SetInGame(false);
        Clock.Reset();
    }

    /// <summary>
    /// Joins the words with spaces and empties the list, so an assertion sees only what was said
    /// since the one before.
    /// </summary>
    string Said() => said.TakeAll();

    [Fact]
    public void Timers_fire_in_time_order_and_catch_up_what_a_long_frame_missed()
    {
        // Due at 0, 2, 4 and 6, so a single step to 7 finds the calls 7, 5, 3 and 1 late. With
        // times: 0 it repeats until it is unregistered.
        TimerUI.Register(0f, 2, late => said.Add($"{late}"), times: 0);
        Loop.Step(7);
        Assert.Equal("7 5 3 1", Said());
        TimerUI.Unregister();
        foreach (var name in (string[])["A", "B", "C"])
            TimerUI.Register(1f, 0, () => said.Add(name));
        Loop.Step(2);
        Assert.Equal("A C B", Said()); // the last one takes the root when the first has gone
        TimerUI.Register(0f, 2, () => said.Add("x"), times: 3);
        for (int i = 0; i < 8; i++)
        {
            Loop.Step(1);
            said.Add("|");
        }
        Assert.Equal("x | x | | x | | | | |", Said()); // a late first one shifts nothing
        TimerUI.Register(0f, 0, () => said.Add("once"), times: 0); // no interval: it would fire for ever
        Loop.Step(1);
        Loop.Step(1);
        Assert.Equal(("once", 0), (Said(), TimerUI.GetTimers()));
    }

    [Fact]
    public void A_key_has_one_timer_and_a_fault_in_one_stops_no_other()
    {
        TimerUI.Register("k", 1f, () => said.Add("first"), () => said.Add("called off"));
        // Taking the key again calls off the first timer and runs its last callback. Unregister
        // below runs none, so "wrong" is never said.
        TimerUI.Register("k", 5f, () => said.Add("second"), () => said.Add("wrong"));
        Assert.Equal(("called off", 1), (Said(), TimerUI.GetTimers()));
        TimerUI.Register(1f, () => throw new InvalidOperationException("broken"));
        TimerUI.Register(1.5f, () => said.Add("next"));
        Loop.Step(2);
        Assert.Equal("next", Said());
        Assert.True(TimerUI.Unregister("k"));
        Assert.False(TimerUI.Unregister("k"));
        Loop.Step(9);
        Assert.Equal("", Said());
    }

    [Fact]
    public void Timers_of_a_run_rest_outside_of_it_and_end_with_it()
    {
        Timer.Register(1f, 1, () => said.Add("tick"), times: 0);
        Loop.Step(3);
        Assert.Equal("", Said());
        GameLogic.SetInGame(true);
        // The clock went on while the timer rested: at second 4 the ticks due at 1, 2, 3 and 4
        // come together.
        Loop.Step(1);
        Assert.Equal("tick tick tick tick", Said());
        Timer.Register(
            1f,
            () =>
            {
                said.Add("end");
                Timer.Unregister();
            }
        );
        Loop.Step(5);
        Assert.StartsWith("tick end", Said() + " ");
        Loop.Step(5);
        Assert.Equal("", Said());
    }

    [Fact]
    public void The_queue_keeps_its_order_whatever_is_taken_out()
    {
        var random = new Random(5);
        var queue = new KeyedPriorityQueue<int, int, double>();
        var left = new Dictionary<int, double>();
        for (int i = 0; i < 400; i++)
        {
            // 400 entries share 90 priorities, so many are equal, and the order among equals is
            // left open.
            double p = random.Next(90);
            queue.Enqueue(i, i, p);
            left[i] = p;
        }
        for (int i = 0; i < 400; i += 3)
            Assert.True(queue.RemoveFromQueue(i) && left.Remove(i));
        // Key 1 is still queued, as only multiples of 3 were taken out, and a second entry under
        // it is refused.
        Assert.Throws<ArgumentException>(() => queue.Enqueue(1, 0, 0));
        double last = 0;
        while (queue.Count > 0)
        {
            int key = queue.Dequeue(out _, out double priority);
            Assert.True(priority >= last && left.Remove(key, out double own) && own == priority);
            last = priority;
        }
        Assert.Empty(left);
        Assert.Equal("Empty Queue", Assert.Throws<InvalidOperationException>(() => queue.Peek()).Message);
    }
}
