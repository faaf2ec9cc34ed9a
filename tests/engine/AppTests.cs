/*
 * Checks the engine's shell: repeatable headless runs, messages and life-cycle events, spare-time
 * chores, the right of way between the game and background work, and how arguments, window size,
 * language and web addresses are read. Tests that need a game start one with App.Headless and
 * dispose of it at the end, often with Walker as a probe. Several touch static state or other
 * threads, so they undo their subscriptions and release their threads before they finish.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.App;
using Engine.Files;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;

namespace Tests;

public class AppTests
{
    public class Walker : Component
    {
        public readonly List<string> Heard = [];
        public bool Falls;

        protected internal override void Frame()
        {
            if (Falls)
                throw new InvalidOperationException("fell");
            // Sideways steps come from chance and upward ones from the mouse, so the position
            // shows the effect of both seed and input.
            Node.LocalPosition += new Vector3(Chance.Number(-1, 1), Controls.Mouse.Held ? 1 : 0, 0);
        }

        public void Tell(string text) => Heard.Add(text);

        public void Ring() => Heard.Add("ring");
    }

    static (Vector3, DateTime, string) Walk(int seed)
    {
        using var run = App.Headless(() => new Node("walker").Add<Walker>(), new() { Seed = seed, Height = 1440 });
        Controls.Drag(new(1, 1), new(9, 9), 50);
        run.Play(10);
        Preferences.Set("steps", 600);
        run.Close();
        // Read after Close, which leaves the preferences written, but before the run is disposed
        // of on return.
        return (World.Find("walker")!.Position, Clock.Now, DataFolder.ReadText("preferences.txt")!);
    }

    [Fact]
    public void Equal_conditions_give_an_equal_run()
    {
        var first = Walk(7);
        Assert.Equal(first, Walk(7));
        Assert.NotEqual(first.Item1, Walk(8).Item1);
        // The walker rises by one in each frame with the mouse held, so 51 means that the drag of
        // 50 held it for 51 frames.
        Assert.Equal((51f, "i\tsteps\t600\t8206cee9\n.\n"), (first.Item1.Y, first.Item3));
        // Game time follows the frames played, not the machine: ten seconds of play end at
        // 10:00:10.
        Assert.Equal(0, (first.Item2 - new DateTime(2030, 5, 4, 10, 0, 10)).TotalSeconds, .01);
    }

    [Fact]
    public void A_fault_in_what_is_read_ahead_does_not_end_the_game()
    {
        bool isReached = false;
        // The iterator runs only as it is drawn from: the first draw yields 1, the second sets the
        // flag and throws. The test passes only if that exception stays inside Housekeeping.
        Housekeeping.ReadAhead(Broken());
        for (int picture = 0; picture < 5; picture++) // some go to other chores
            Housekeeping.UseSpareTime(TimeSpan.Zero);
        Assert.True(isReached);

        IEnumerable<int> Broken()
        {
            yield return 1;
            isReached = true;
            throw new IOException("The disk is gone.");
        }
    }

    [Fact]
    public void Reports_messages_and_faults_reach_those_they_are_for()
    {
        var reports = new List<string>();
        void OnPause(bool away) => reports.Add(away ? "away" : "back");
        void OnQuit() => reports.Add("quit");
        // Subscribed before the game starts, because the start itself reports the first "back".
        // The events are static and outlive the run, hence the removal in the finally block.
        App.Paused += OnPause;
        App.Quitting += OnQuit;
        try
        {
            Walker walker = null!;
            using var run = App.Headless(() => walker = new Node("phone").Add<Walker>());
            var other = new Thread(() =>
            {
                App.Send("phone", "Tell", "hello");
                App.Send("phone", "Ring", "");
                // No component has such a method; the message must be dropped without a fault.
                App.Send("phone", "Nothing", "");
            });
            other.Start();
            other.Join();
            // The sender has finished, yet nothing has arrived: messages wait for the next step,
            // so components hear them on the game's own thread.
            Assert.Empty(walker.Heard);
            run.Step();
            Assert.Equal(["hello", "ring"], walker.Heard);
            run.Leave();
            run.Return();
            walker.Falls = true;
            // A fault in a component's Frame is not swallowed but comes out of Step, and the run
            // can still be closed afterwards.
            Assert.Contains("fell", Assert.Throws<InvalidOperationException>(() => run.Step()).Message);
            run.Close();
            Assert.Equal(["back", "away", "back", "quit"], reports);
        }
        finally
        {
            App.Paused -= OnPause;
            App.Quitting -= OnQuit;
        }
    }

    [Fact]
    public void Thousands_of_frames_pass_in_a_second()
    {
        using var run = App.Headless(() =>
        {
            for (int i = 0; i < 200; i++)
                new Node().Add<Walker>();
        });
        // One second is played first, so that start-up costs stay out of the measurement. The
        // timed part is 200 walkers times 3000 steps, or 600,000 calls of Frame.
        run.Play(1);
        var watch = Stopwatch.StartNew();
        run.Step(3000);
        Assert.True(watch.Elapsed.TotalSeconds < 1, $"{watch.Elapsed.TotalSeconds} s");
    }

    [Fact]
    public void Who_makes_things_beside_the_game_waits_while_its_pictures_take_long()
    {
        // Pictures of 20 ms count as slow, so the maker, which waits without a limit, must still
        // be held after .3 s.
        Show(20);
        var maker = new Thread(() => RightOfWay.Await(Timeout.InfiniteTimeSpan));
        maker.Start();
        try
        {
            Assert.False(maker.Join(TimeSpan.FromSeconds(.3)));
            Assert.True(RightOfWay.IsAwaited);
            var impatient = new Thread(static () => RightOfWay.Await(TimeSpan.FromSeconds(.1)));
            impatient.Start();
            // A wait with a limit ends by itself, though the pictures are still slow.
            Assert.True(impatient.Join(TimeSpan.FromSeconds(30)));
        }
        finally
        {
            // Quick pictures let the maker go even if an assertion failed; as a foreground thread
            // it would otherwise keep the process alive.
            Show(4);
        }
        Assert.True(maker.Join(TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void A_game_does_not_wait_for_another_busy_one()
    {
        using var isOtherBusy = new ManualResetEventSlim();
        using var isOver = new ManualResetEventSlim();
        var other = new Thread(() =>
        {
            // Takes the right on this thread and keeps it until isOver is set, as a second busy
            // game would.
            RightOfWay.TryTake(TimeSpan.Zero);
            isOtherBusy.Set();
            isOver.Wait();
        });
        other.Start();
        isOtherBusy.Wait();
        var game = new Thread(() =>
        {
            Show(20);
            Show(4);
        });
        game.Start();
        // The limit turns a deadlock into a failed assertion. isOver must be set before the joins,
        // or the other thread would never end.
        bool hasGoneOn = game.Join(TimeSpan.FromSeconds(10));
        isOver.Set();
        other.Join();
        game.Join();
        Assert.True(hasGoneOn);
    }

    static void Show(double milliseconds)
    {
        // Repeats one duration sixty times, so that earlier pictures no longer sway the judgement.
        for (int i = 0; i < 60; i++)
            RightOfWay.Learn(TimeSpan.FromMilliseconds(milliseconds));
    }

    [Theory]
    [InlineData("", "--size 540x1170 --seconds 2.5 --picture a.png --first-picture")]
    [InlineData("--size banana: write", "--size banana")]
    [InlineData("--data needs a value", "--data --seconds 3")]
    [InlineData("--debgu says nothing here", "--seconds 3 --debgu")]
    [InlineData("--help says nothing here. There are --data", "--help")]
    public void Mistyped_arguments_are_told(string told, string arguments)
    {
        // An empty told stands for arguments that must be accepted. The check below then proves
        // nothing, since any text starts with an empty one.
        Assert.Equal(told == "", RunOptions.TryRead(arguments.Split(' '), out _, out string wrong));
        Assert.StartsWith(told, wrong);
    }

    [Theory]
    [InlineData(1920, 1440, 1, 1)]
    [InlineData(1920, 1080, 1, .76f)]
    [InlineData(540, 1170, 1, .675f)] // slimmer than the window's shape
    [InlineData(3840, 2160, 2, 1.52f)]
    [InlineData(0, 0, 1, 1)] // unknown
    public void A_new_window_fits_its_screen(int screenWidth, int screenHeight, float fineness, float scale)
    {
        var screen = new Vector2(screenWidth, screenHeight) * (.9f / Window.MostOfScreen); // on macOS a larger one, for the Dock
        // The scale is what fits into nine tenths of the screen, but no more than the fineness.
        // For 1920x1080 the height decides: 1080 * .9 / 1280 = .76. For 540x1170 the width does:
        // 540 * .9 / 720 = .675. At 1920x1440 the height would allow 1.01, which is cut to 1.
        Assert.Equal(scale, Window.ScaleFor(screen, new(720, 1280), fineness), .01f);
    }

    [Theory]
    [InlineData(1920, 1080, 1)]
    [InlineData(1920, 1080, 1.5f)]
    [InlineData(1920, 1080, 2)]
    [InlineData(1366, 768, 1)]
    [InlineData(1366, 768, 1.25f)]
    [InlineData(1280, 720, 1)]
    public void No_taskbar_covers_a_new_window(int screenWidth, int screenHeight, float fineness)
    {
        const float Taskbar = 48;
        if (OperatingSystem.IsMacOS())
            return;
        float height = 1280 * Window.ScaleFor(new(screenWidth, screenHeight), new(720, 1280), fineness);
        // Half of the height left over is the strip below a centred window. It must hold the
        // taskbar without wasting space: at 1080 and fineness 2, between 96 and 162 pixels.
        Assert.InRange((screenHeight - height) / 2, Taskbar * fineness, screenHeight * .15f);
    }

    [Theory]
    [InlineData("de_DE.UTF-8", SystemLanguage.German, 15)]
    [InlineData("zh_TW", SystemLanguage.ChineseTraditional, 41)]
    [InlineData("zh-Hans-CN", SystemLanguage.ChineseSimplified, 40)]
    [InlineData("pt-BR", SystemLanguage.Portuguese, 28)]
    [InlineData("C.UTF-8", SystemLanguage.English, 10)]
    [InlineData("xx", SystemLanguage.Unknown, 42)]
    [InlineData("zh_CN:zh_TW:en", SystemLanguage.ChineseSimplified, 40)]
    [InlineData("gsw:de:en", SystemLanguage.German, 15)]
    public void System_languages_have_fixed_numbers(string name, SystemLanguage language, int number) =>
        Assert.Equal((language, number), (Languages.Of(name), (int)language));

    [Theory]
    [InlineData("en", "")]
    [InlineData("de_DE.UTF-8", "LANG=de_DE.UTF-8")]
    [InlineData("fr_FR", "LC_ALL=fr_FR LC_MESSAGES=de_DE LANG=en_GB")]
    [InlineData("de_DE", "LC_ALL= LC_MESSAGES=de_DE LANG=en_GB")]
    [InlineData("gsw:de", "LC_ALL=en_GB LANGUAGE=gsw:de")]
    [InlineData("C", "LC_ALL=C LANG=de_DE LANGUAGE=de")]
    [InlineData("de", "LANG=C.UTF-8 LANGUAGE=de")]
    public void Linux_tells_its_language_in_several_variables(string names, string variables)
    {
        // A variable with nothing after the equals sign becomes an empty text, which must count as
        // unset: LC_ALL= gives way to LC_MESSAGES. LANGUAGE goes before the others, except where
        // the locale is plain C.
        var values = variables.Split(' ').Select(one => one.Split('=')).ToDictionary(one => one[0], one => one[^1]);
        Assert.Equal(names, Languages.NamesOfEnvironment(values.GetValueOrDefault));
    }

    [Fact]
    public void MacOS_tells_its_languages_in_a_list() =>
        Assert.Equal(
            "gsw-CH:de:zh-Hant-TW",
            Languages.NamesInList("(\n    \"gsw-CH\",\n    de,\n    \"zh-Hant-TW\"\n)")
        );

    [Theory]
    [InlineData("https://example.org/a?b=c d", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("-a Calculator", false)]
    public void Only_web_addresses_are_opened(string address, bool good)
    {
        using var run = App.Headless(() => { });
        Assert.Equal(good, Device.OpenAddress(address));
        // The headless run notes opened addresses, so a refused one must leave no entry as well as
        // return false.
        Assert.Equal(good ? 1 : 0, run.Opened.Count);
    }
}
