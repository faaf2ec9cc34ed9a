using Kilnheart;
using TableTool;
using Workshop.Derive;
using Workshop.Simulate;

namespace Tests;

/// <summary>The promises of content/design.md that a change of rows or rules could break unnoticed.</summary>
public sealed class BalanceTests
{
    [Fact]
    public void Each_chapter_falls_near_its_promised_day_and_nobody_gathers_scrolls()
    {
        const int TwoMonths = 60;
        var design = new Design();
        using var career = new Career(design, seed: 1);
        while (!career.IsOver && career.Day <= TwoMonths)
            career.SimulateRun();

        Assert.True(career.IsOver, $"Only {career.Victories.Count} chapters were won.");
        foreach (var (victory, promised) in career.Victories.Zip(design.List("promise", "won")))
            Assert.InRange(victory.Day, promised * .7 - 1, promised * 1.3 + 1);
        Assert.Empty(LocalSave.Instance.GetProps(EquipType.eMaterial, haveWear: true));
    }

    [Fact]
    public void A_clumsy_first_run_ends_early_although_it_revives()
    {
        using var career = new Career(new Design(), seed: 3);
        var run = career.PlayRun();
        Assert.False(run.IsStuck);
        Assert.Equal(1 + GameConfig.GetRebornCount(), run.Falls);
        Assert.InRange(run.Rooms[^1].Number, 8, 30); // 10 to 20 as a rule; any change of the game deals this run anew
    }
}
