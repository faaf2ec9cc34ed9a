/*
 * Lets a component throw in its frame and checks that WindowWatchdog ends the game, keeps the
 * fault and throws it again when asked.
 */
using Engine.App;
using Engine.Objects;
using Workshop;

namespace Tests;

public class WindowWatchdogTests
{
    public class Faulty : Component
    {
        protected internal override void Frame() => throw new InvalidOperationException("fell");
    }

    [Fact]
    public void A_game_that_nobody_would_close_ends_with_its_first_fault()
    {
        using var watchdog = new WindowWatchdog();
        using var game = App.Headless(() => new Node("faulty").Add<Faulty>(), new() { Forgiving = true });
        // Nine frames could bring nine faults, yet only one may be noted.
        game.Step(frames: 9);
        Assert.True(App.Ending);
        Assert.Contains("fell", Assert.Single(watchdog.Troubles));
        Assert.Throws<InvalidOperationException>(watchdog.ThrowAfterFault);
    }
}
