using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>What time brings while the menu stays open: over a night asleep, a flight, a calendar that is set anew.</summary>
public sealed class ClockTests : MenuPlayer
{
    /// <summary>More than the seconds for which a test's game runs.</summary>
    static readonly TimeSpan Loading = TimeSpan.FromSeconds(20);

    static TimeSpan PerKey => TimeSpan.FromSeconds(GameConfig.GetKeyRecoverTime());

    [Fact]
    public void A_refill_keeps_the_part_of_an_interval_that_has_passed()
    {
        StartNamed(SpendAllEnergy);
        for (int refills = 1; refills < 4; refills++)
        {
            PassTime(1.9 * PerKey);
            PassTime(.1 * PerKey);
            Assert.Equal(2 * refills, Save.GetKey());
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)] // the end of summer time
    [InlineData(-7)]
    [InlineData(9)]
    public void Hours_asleep_count_in_every_time_zone(int flight)
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        IdleIncome.Collect();
        SpendAllEnergy();
        PassTime(3 * PerKey + Loading, flight);
        Assert.Equal(3, Save.GetKey());
        Assert.Equal(3 * PerKey.TotalMinutes, IdleIncome.Minutes);
        PassTime(3 * PerKey + Loading, -flight);
        Start();
        Assert.Equal(6, Save.GetKey());
        Assert.Equal(6 * PerKey.TotalMinutes, IdleIncome.Minutes);
    }

    /// <summary>The map hides the bar that counts energy, and a run starts from it too.</summary>
    [Fact]
    public void Energy_comes_back_on_the_map_of_chapters()
    {
        StartNamed(SpendAllEnergy);
        Open(WindowID.WindowID_SelectChapter);
        PassTime(2 * PerKey);
        Assert.Equal(2, Save.GetKey());
    }

    [Fact]
    public void A_calendar_that_is_set_back_stops_no_refill()
    {
        StartNamed(SpendAllEnergy);
        PassTime(TimeSpan.FromDays(-400));
        PassTime(PerKey);
        Assert.Equal(1, Save.GetKey());
    }

    static void SpendAllEnergy() => Save.Modify_Key(-Save.GetKey(), over: true);
}
