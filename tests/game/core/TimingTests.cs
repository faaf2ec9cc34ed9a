/*
 * Pins down in which frame, in which order and with which length the dispatcher, the clocks and
 * the action queue call back. Callbacks write words into one list, Step moves the loop by frames
 * of a chosen length, and the list is compared with the expected text. Two tests are driven by
 * tables, one for pauses and one for the action queue. The dispatcher, the clocks and the pause
 * are static, so the constructor starts from a reset clock without a pause, and Dispose takes down
 * what a test has registered.
 */
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;

namespace Tests;

/// <summary>
/// The dispatcher, its clocks and the action queue decide how the whole battle behaves, to the frame.
/// </summary>
public sealed class TimingTests : IDisposable
{
    readonly List<string> said = [];

    public TimingTests()
    {
        Clock.Reset();
        GameLogic.SilenceUpdater(false);
    }

    public void Dispose()
    {
        Updater.UpdaterDeinit();
        TimeClock.Clear();
        GameLogic.SilenceUpdater(false);
        World.Clear();
        Clock.Reset();
    }

    string Said() => said.TakeAll();

    /// <summary>
    /// The length is in seconds. The default frame is a sixtieth, which the callbacks below print
    /// as 0.017.
    /// </summary>
    static void Step(int frames = 1, float length = Clock.FrameLength)
    {
        for (int i = 0; i < frames; i++)
            Loop.Step(length);
    }

    void Always(float d) => said.Add($"always:{d:0.###}");

    void Game(float d) => said.Add($"game:{d:0.###}");

    void Ui(float d) => said.Add($"ui:{d:0.###}");

    void Late() => said.Add("late");

    void Physics() => said.Add("physics");

    /// <summary>
    /// Columns are the pause, the time scale and the calls of one frame of .1 s. A scale of 0 still
    /// calls the scaled lists, with a length of 0, but gives physics no time to run in. A pause
    /// drops physics and late updates too. "always" comes twice, as the same callback is in both
    /// unscaled lists.
    /// </summary>
    public static TheoryData<bool, float, string> Pauses =>
        new()
        {
            { false, 1, "physics always:0.1 game:0.1 ui:0.1 always:0.1 late" },
            { false, 0, "always:0.1 game:0 ui:0 always:0.1 late" },
            { true, 1, "always:0.1 always:0.1" },
        };

    [Theory, MemberData(nameof(Pauses))]
    public void A_pause_silences_all_but_the_unscaled_lists(bool paused, float scale, string expected)
    {
        // As long as the measured frame, so that physics runs once in it at full scale.
        Clock.PhysicsLength = .1f;
        Updater.AddFixedUpdate(Physics);
        Updater.AddLateUpdate(Late);
        Updater.AddUpdateUI(Ui);
        Updater.AddUpdateUI(Always, true);
        Updater.AddUpdate("game", Game);
        Updater.AddUpdate("always", Always, true);
        Clock.Scale = scale;
        Step();
        said.Clear();
        // The first frame is thrown away and the clock starts again. The scale is then set once
        // more, so that the measured frame has the row's own whatever the reset leaves.
        Clock.Reset();
        Clock.Scale = scale;
        GameLogic.SilenceUpdater(paused);
        Step(1, .1f);
        // Put back before the assertion, or a row that fails would leave its physics length to the
        // tests after it.
        Clock.PhysicsLength = Clock.FrameLength;
        Assert.Equal(expected, Said());
    }

    [Fact]
    public void A_pass_calls_the_list_as_it_stood_when_it_began()
    {
        void First(float d)
        {
            said.Add("first");
            // Both changes wait for the next pass: Second is still called in this frame, and Third
            // is not yet. All three share the name "", so it is the callback that tells them
            // apart.
            Updater.RemoveUpdate("", Second);
            Updater.AddUpdate("", Third);
        }
        void Second(float d) => said.Add("second");
        void Third(float d)
        {
            said.Add("third");
            GameLogic.SilenceUpdater(true);
        }
        Updater.AddUpdate("", First);
        Updater.AddUpdate("", Second);
        Updater.AddUpdateUI(Ui);
        Step();
        Assert.Equal("first second ui:0.017", Said());
        Updater.RemoveUpdate("", First);
        Step();
        Assert.Equal("third", Said()); // it pauses the game, and so silences the lists after its own
    }

    [Fact]
    public void A_callback_added_twice_runs_twice_and_the_end_of_a_run_drops_all()
    {
        Updater.AddUpdate("", Game);
        Updater.AddUpdate("", Game);
        Step();
        Assert.Equal("game:0.017 game:0.017", Said());
        // Takes away one of the two entries, not both.
        Updater.RemoveUpdate("", Game);
        Step();
        Assert.Equal("game:0.017", Said());
        Updater.UpdaterDeinit();
        Updater.RemoveUpdate("", Game);
        Step();
        Assert.Equal("", Said());
        Assert.Null(World.Find("updater")); // taking away never makes a dispatcher
        Updater.AddUpdate("", Game);
        World.Clear(); // nor where the last one ended with its scene
        Updater.RemoveUpdate("", Game);
        Assert.Null(World.Find("updater"));
    }

    [Fact]
    public void Clocks_keep_their_remainder_and_fire_once_a_frame()
    {
        Assert.Equal(1, TimeClock.Register("half a second", .5f, () => said.Add(Clock.Frame.ToString())));
        // The sums are .375, .75, .625 and .5, with .5 taken off at each call. Frames 2, 3 and 4
        // fire, the remainder is then 0, and the same four frames repeat.
        Step(8, .375f);
        Assert.Equal("2 3 4 6 7 8", Said());
        TimeClock.Clear();
        // Number 1 again: clearing also starts the numbering anew.
        Assert.Equal(1, TimeClock.Register("again", 1, () => { }));
        var now = new TimeRepeat("at once", 1, () => said.Add("now"), true);
        var later = new TimeRepeat("later", 1, () => said.Add("later"), false, .5f);
        Step(1, .25f);
        Assert.Equal("now", Said());
        // Brings the total to 1.5 s, which has room for the offset of .5 and the interval of 1.
        // Without the offset "later" would be due after 1 s.
        Step(5, .25f);
        Assert.Equal("now later", Said());
        now.UnRegister();
        later.UnRegister();
    }

    [Fact]
    public void A_second_has_sixty_frames_for_every_clock()
    {
        TimeClock.Register("second", 1, () => said.Add($"clock:{Clock.Frame}"));
        var wait = new ConditionTime { time = 1 };
        // Sixty float sums of a sixtieth need not make exactly 1, so this guards against a second
        // that ends a frame early or late. Both kinds of clock have to agree on frame 60.
        Step(59);
        Assert.False(wait.IsEnd());
        Step();
        Assert.True(wait.IsEnd());
        Step(60);
        Assert.Equal("clock:60 clock:120", Said());
    }

    /// <summary>
    /// Each row has the rule, a function that fills the queue, and the words expected as
    /// what@frame, in frames of .125 s. A wait begins in frame 1 and .25 s are two more frames, so
    /// it ends in frame 3 and "go" follows in frame 4. A wait of 0 ends in frame 1, so "go" comes
    /// in frame 2.
    /// </summary>
    public static TheoryData<string, Action<ActionBasic, Action<string>>, string> Queues =>
        new()
        {
            {
                "each step has a frame of its own",
                (q, say) =>
                {
                    for (int i = 1; i <= 3; i++)
                    {
                        // A copy for each round: the callbacks run after the loop is over, when a
                        // captured i would be 4 for all.
                        int n = i;
                        q.AddActionDelegate(() => say($"{n}"));
                    }
                },
                "1@1 2@2 3@3"
            },
            { "a wait of nothing takes one frame", (q, say) => q.AddActionWaitDelegate(0, () => say("go")), "go@2" },
            {
                "a wait ends in its frame, the next step starts in the one after",
                (q, say) => q.AddActionWaitDelegate(.25f, () => say("go")),
                "go@4"
            },
            {
                "a refused start ends the action before its first tick",
                (q, say) =>
                {
                    q.AddAction(new Spy(say) { ConditionBase = () => false });
                    q.AddActionDelegate(() => say("next"));
                },
                "init@1 end@1 next@2"
            },
            {
                "a held action blocks the queue",
                (q, say) =>
                {
                    q.AddAction(new Spy(say) { ConditionContinue = () => Clock.Frame > 3 });
                    q.AddActionDelegate(() => say("next"));
                },
                "init@1 tick@4 end@4 next@5"
            },
            {
                "an end condition comes before the tick",
                (q, say) => q.AddAction(new Spy(say) { ConditionUpdate = () => true }),
                "init@1 end@1"
            },
            {
                "children run side by side",
                (q, say) =>
                {
                    // The spy is done in frame 1, the wait in frame 3. The parallel action ends
                    // with its slowest child, so "next" comes in frame 4.
                    var both = new ActionBasic.ActionParallel();
                    both.Add(new Spy(say));
                    both.Add(new ActionBasic.ActionWait { waitTime = .25f });
                    q.AddAction(both);
                    q.AddActionDelegate(() => say("next"));
                },
                "init@1 tick@1 end@1 next@4"
            },
        };

    /// <summary>
    /// Reports each stage and ends itself at its first tick, so a tick that is missing or late
    /// shows in the words.
    /// </summary>
    sealed class Spy(Action<string> say) : ActionBasic.ActionBase
    {
        protected override void OnInit() => say("init");

        protected override void OnUpdate()
        {
            say("tick");
            End();
        }

        protected override void OnEnd() => say("end");
    }

    [Theory, MemberData(nameof(Queues))]
    public void The_queue_keeps_its_frames(string rule, Action<ActionBasic, Action<string>> fill, string expected)
    {
        var queue = new ActionUpdateCtrl();
        // From here on the loop drives the queue; the test never updates it itself.
        queue.Init();
        fill(queue, what => said.Add($"{what}@{Clock.Frame}"));
        Step(7, .125f);
        Assert.True(expected == string.Join(" ", said), $"{rule}: {string.Join(" ", said)}");
        Assert.Equal(0, queue.GetActionCount());
        queue.DeInit();
    }

    [Fact]
    public void Forcing_an_end_ends_every_child_once_and_an_ended_action_rests_two_frames()
    {
        var child = new Spy(said.Add);
        var both = new ActionBasic.ActionParallel();
        both.Add(child);
        // Neither action has been started. The child still reports its end, and the second call
        // adds nothing.
        both.ForceEnd();
        both.ForceEnd();
        Assert.Equal("end", Said());
        // Comes in the frame of the end, so it is ignored; after two frames the same call works.
        child.Init();
        Assert.Equal("", Said());
        Step(2);
        child.Init();
        Assert.Equal("init", Said());
        for (int again = 0; again < 2; again++) // as in a behaviour that goes round
        {
            Step(2);
            both.Reset();
            both.Init();
            both.Update();
            Assert.Equal(("init tick end", true), (Said(), both.IsEnd));
        }
    }
}
