/*
 * Checks how FrameBudget shares out the time of a picture. The helper Picture begins one with some
 * milliseconds already used, asks Grants for each piece of work in turn and ends it, giving a
 * letter per answer. Learn tells the budget how long a picture took. All of this is static and
 * carries over from picture to picture, so Forget clears it before and after each test.
 */
using Engine.Drawing;

namespace Tests;

public sealed class FrameBudgetTests : IDisposable
{
    public FrameBudgetTests() => Forget();

    public void Dispose() => Forget();

    /// <summary>Nothing is owed after quick pictures, and slow ones no longer count.</summary>
    static void Forget()
    {
        Picture(usedMilliseconds: 0);
        FrameBudget.Learn(TimeSpan.Zero);
        FrameBudget.Learn(TimeSpan.Zero);
    }

    /// <summary>A letter for each piece of work: y if it may be done in this picture.</summary>
    static string Picture(double usedMilliseconds, params double[] work)
    {
        FrameBudget.Begin(TimeSpan.FromMilliseconds(usedMilliseconds));
        string answers = string.Concat(work.Select(milliseconds => FrameBudget.Grants(milliseconds) ? 'y' : 'n'));
        FrameBudget.End();
        return answers;
    }

    /// <summary>
    /// The last piece costs 2 like the first, but is refused because the 50 before it was: after
    /// one refusal nothing later in that picture goes ahead.
    /// </summary>
    [Fact]
    public void What_lies_in_front_waits_for_what_lies_behind() => Assert.Equal("ynn", Picture(1, 2, 50, 2));

    [Theory]
    [InlineData(8, "y")]
    [InlineData(20, "n")]
    public void Costly_pixels_leave_less_time(double lastPictureMilliseconds, string answer)
    {
        // Both cases use 1 and ask for 5, so the length of the last picture alone decides.
        FrameBudget.Learn(TimeSpan.FromMilliseconds(lastPictureMilliseconds));
        Assert.Equal(answer, Picture(1, 5));
    }

    [Fact]
    public void Even_a_slow_machine_gets_on_with_the_largest_work()
    {
        // With 40 already used nothing fits. Waiting work is then let through one piece per
        // picture, so two pieces are done after three pictures.
        Assert.Equal("nn", Picture(40, 50, 50));
        Assert.Equal("yn", Picture(40, 50, 50));
        Assert.Equal("y", Picture(40, 50));
    }

    [Fact]
    public void A_new_scene_and_a_picture_outside_the_running_game_are_whole()
    {
        // A start as late as 1000 is not held against the work, unlike 40.
        Assert.Equal("yy", Picture(1000, 50, 50));
        Picture(40, 50);
        // Picture has called End, so this question falls outside any picture and is granted,
        // though the same 50 was refused just before.
        Assert.True(FrameBudget.Grants(50));
    }

    [Fact]
    public void A_machine_that_is_always_slow_gets_whole_pictures_until_it_recovers()
    {
        for (int picture = 0; picture < 3; picture++)
            FrameBudget.Learn(TimeSpan.FromMilliseconds(200));
        Assert.Equal("yy", Picture(40, 50, 50));
        // A single quick picture is enough to bring the limits back.
        FrameBudget.Learn(TimeSpan.FromMilliseconds(20));
        Assert.Equal("nn", Picture(40, 50, 50));
    }

    [Fact]
    public void What_had_to_wait_fades_in()
    {
        // A default value is fully visible, so what never had to wait does not fade.
        DelayedFadeIn arrival = default;
        Assert.Equal(1, arrival.Opacity);
        FrameBudget.Begin(TimeSpan.Zero);
        Assert.False(arrival.MayPrepare(50));

        List<float> seen = [];
        for (int picture = 0; picture < 4; picture++)
        {
            // Each End counts as a picture and adds a third to the opacity, which then stays at 1.
            FrameBudget.End();
            seen.Add(MathF.Round(arrival.Opacity, 2));
        }
        Assert.Equal([.33f, .67f, 1, 1], seen);
    }
}
