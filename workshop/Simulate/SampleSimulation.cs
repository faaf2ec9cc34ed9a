using Kilnheart;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>A real run through each chapter in both difficulties, on the day on which it should be won.</summary>
public sealed class SampleSimulation : Simulation
{
    public override string Options => "[--seed 1]";

    public override void Run(Arguments arguments)
    {
        int seed = arguments.Whole("seed", 1);
        using var career = new Career(new Design(), seed, Career.HeroOf(seed)) { KeepsSchedule = true };
        List<Sample> samples = [];
        while (!career.IsOver)
        {
            if (career.IsVictoryDue)
                samples.AddRange(Play(career, LevelModel.Normal), Play(career, LevelModel.Hero));
            career.SimulateRun();
        }
        Crew.Report(samples);
    }

    static Sample Play(Career career, LevelModel difficulty)
    {
        int chapter = career.Chapter.Number;
        GameLauncher.Instance.curLevelModel = difficulty;
        if (difficulty == LevelModel.Hero)
            SamplePlayer.OpenChapter(chapter);
        var owned = Find.AllOwned();
        var run = career.Play(career.Chapter, Reflexes.Practised, safe: true, staysHurt: true);
        var sample = Sample.Of(run, chapter, difficulty == LevelModel.Hero, Find.Since(owned));
        GameLauncher.Instance.curLevelModel = LevelModel.Normal;
        Console.WriteLine(
            $"Chapter {chapter}, {difficulty}: {run.Rooms.Sum(room => room.AllHarm):0.0} harm, {run.Rooms.Sum(room => room.Healed):0.0} healed, {run.Minutes:0.0} minutes"
        );
        return sample;
    }
}
