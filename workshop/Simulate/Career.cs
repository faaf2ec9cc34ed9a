using Kilnheart;
using TableTool;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>
/// Somebody who starts today, comes twice a day, takes all that is free and always plays the newest chapter. It all
/// happens in the save of a real game, so a real run can be played at any point.
/// </summary>
public sealed class Career : IDisposable
{
    const int ClumsyRuns = 2;
    const int HoursBetweenVisits = 12;
    const int MinutesADay = 24 * 60;
    const int MinutesOfARun = 12;

    /// <summary>What the video after a run makes of its gold, on average.</summary>
    static readonly double videoFactor = Enumerable.Range(0, 100).Average(GameOverLevelCtrl.MultipleOf);

    readonly Design design;
    readonly Income income = new();
    readonly ScriptedRun game;
    readonly int seed;
    long goldSpent;
    int runsToday;

    /// <summary>Players take turns with the heroes.</summary>
    public static int HeroOf(int seed) => Heroes.All[seed % Heroes.All.Length];

    public Career(Design design, int seed, int hero = Heroes.Archer)
    {
        this.design = design;
        this.seed = seed;
        RunsADay = (int)design.Setting("promise", "runs");
        game = new ScriptedRun(new() { Seed = seed, Hero = hero });
        Trials = new Trials(design, game);
    }

    /// <summary>Chapters fall on the promised days, whatever the hero's strength. This is how the curves are found.</summary>
    public bool KeepsSchedule { get; init; }
    public int RunsADay { get; init; }

    /// <summary>Real runs that stand in for all others, where there is no time to play them.</summary>
    public IReadOnlyList<Sample> Samples { get; init; } = [];
    public int Day { get; private set; } = 1;
    public int Runs { get; private set; }
    public int HeroRuns { get; private set; }

    /// <summary>One for each chapter that has fallen.</summary>
    public List<Milestone> Victories { get; } = [];
    public List<int> HeroVictoryDays { get; } = [];
    public Trials Trials { get; }
    public Ledger Ledger { get; } = new();
    public bool IsOver => Victories.Count == design.Chapters.Count;
    public Design.Chapter Chapter => design.Chapters[Math.Min(Victories.Count, design.Chapters.Count - 1)];

    /// <summary>With a schedule: whether the next run is the one that wins the chapter.</summary>
    public bool IsVictoryDue => Runs + 1 >= design.List("promise", "won")[Chapter.Number - 1] * RunsADay;

    static LocalSave Save => LocalSave.Instance;
    RunModel Model => field ??= new RunModel(design, Samples);

    /// <summary>One run by the model, and all that follows until the next.</summary>
    public void SimulateRun()
    {
        int reach = Model.Reach(Chapter, Strength.OfPlayer());
        if (KeepsSchedule)
            reach = IsVictoryDue ? Chapter.Rooms + 1 : Math.Min(reach, Chapter.Rooms);
        bool won = reach > Chapter.Rooms;
        int gold = 0;
        Ledger.Book("runs", () => gold = Model.Book(Chapter, reach));
        EndRun(gold, won, SimulateSideFights);
    }

    /// <summary>The same with a real run, by somebody who is clumsy at first.</summary>
    public RunRecord PlayRun()
    {
        RunRecord record = null!;
        var reflexes = Runs < ClumsyRuns ? Reflexes.Clumsy : Reflexes.Practised;
        Ledger.Book("runs", () => record = Play(Chapter, reflexes, safe: false));
        EndRun(record.Gold, record.Won, PlaySideFights);
        return record;
    }

    /// <summary>A real run outside of the day's order. A safe one goes on to the last room, however often the hero falls.</summary>
    public RunRecord Play(Design.Chapter chapter, Reflexes reflexes, bool safe, bool staysHurt = false)
    {
        var setup = new RunSetup
        {
            Seed = seed * 1000 + Runs,
            Reflexes = reflexes,
            Revives = GameConfig.GetRebornCount(),
            Safe = safe,
        };
        return RunRecord.Play(game, setup, chapter.Number, staysHurt);
    }

    public void Dispose() => game.Dispose();

    void EndRun(int gold, bool won, Action fightOnTheSide)
    {
        Runs++;
        runsToday++;
        if (won && !IsOver)
            Victories.Add(Milestone.Now(Day, Runs, goldSpent + Save.GetGold(), Trials.Won));
        SettleRun(gold);
        BattleModuleData.Level_CurrentStage = Chapter.Number;
        if (runsToday == RunsADay / 2)
            fightOnTheSide();
        PassTime();
        Ledger.Book("chests", Spending.OpenChests);
        goldSpent += Spending.SpendAll();
    }

    void SettleRun(int gold)
    {
        Save.Modify_Key(-GameConfig.GetModeLevelKey(), over: true);
        Ledger.Book("runs", () => Save.Modify_Gold((long)(gold * (videoFactor - 1)), updateui: true));
        Ledger.Book("chapters' chests", Income.TakeChapterBoxes);
        Ledger.Book("goals", Income.TakeAchievements);
    }

    void SimulateSideFights()
    {
        Ledger.Book("trials", Trials.Simulate);
        TryHeroDifficulty(chapter =>
        {
            int reach = Model.Reach(chapter, Strength.OfPlayer());
            return (Model.Book(chapter, reach), reach > chapter.Rooms);
        });
    }

    void PlaySideFights()
    {
        Ledger.Book("trials", Trials.Play);
        TryHeroDifficulty(chapter =>
        {
            var record = Play(chapter, Reflexes.Practised, safe: false);
            return (record.Gold, record.Won);
        });
    }

    /// <summary>One more run a day, while a chapter has fallen in the normal difficulty only.</summary>
    void TryHeroDifficulty(Func<Design.Chapter, (int Gold, bool Won)> run)
    {
        if (HeroVictoryDays.Count == Victories.Count)
            return;
        HeroRuns++;
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        (int gold, bool won) = (0, false);
        Ledger.Book("hero difficulty", () => (gold, won) = run(design.Chapters[HeroVictoryDays.Count]));
        if (won)
            HeroVictoryDays.Add(Day);
        SettleRun(gold);
        GameLauncher.Instance.curLevelModel = LevelModel.Normal;
    }

    /// <summary>The first day is one sitting, in which the gifts are found after the second run.</summary>
    void PassTime()
    {
        int minutes = (Day - 1) * MinutesADay + runsToday * MinutesOfARun;
        Ledger.Book("the ladder", () => income.ClimbLadder(minutes));
        if (Runs == 2)
            Ledger.Book("daily gifts", () => Income.TakeDailyGifts(Day));
        if (runsToday == RunsADay / 2)
        {
            Ledger.Book("the camps and fast packs", Income.RunErrands);
            if (Day > 1)
                Ledger.Book("idle hours", static () => Income.ComeBack(HoursBetweenVisits));
        }
        if (runsToday < RunsADay)
            return;
        Day++;
        runsToday = 0;
        Ledger.Book("idle hours", static () => Income.ComeBack(HoursBetweenVisits));
        Ledger.Book("daily gifts", () => Income.TakeDailyGifts(Day));
        goldSpent += Spending.Donate();
    }
}
