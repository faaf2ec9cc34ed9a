/*
 * Drives the game without a window in a chain of sittings until enough frames are played. Play
 * sets the length of each sitting, and Sit starts the game, plays it, ends it by closing or
 * killing, and picks the date of the next start. PlayUntil steps frame by frame; once a second it
 * also asks the watchdog, counts, and now and then springs a surprise. Faults come from the log,
 * the window events and these checks, and meet in Report, which keeps one of each kind. The frame
 * count, the date and the player's folder outlive a sitting, so the next start goes on with the
 * same save unless a new player is due. Dispose must follow, since the static events hold on to
 * this object.
 */
using Engine.App;
using Engine.Input;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Workshop.Soaking;

/// <summary>
/// Plays the whole game for hours without a window, as badly behaved as a player and his device can be, and collects what
/// goes wrong. The same seed gives the same hours.
/// </summary>
public sealed class Soak : IDisposable
{
    const int FramesPerSecond = 60;
    const int FramesPerMinute = 60 * FramesPerSecond;
    const int SecondsBetweenSurprises = 30;
    const int SittingsOfAPlayer = 8;
    const int ShortSittingsOfAPlayer = 30;
    const int StackLines = 12;
    public const double UsualMinutes = 5;

    /// <summary>
    /// Must be as long as runners, because Welcome's argument is picked from either list with the
    /// length of this one.
    /// </summary>
    static readonly SamplePlayer[] players = [SamplePlayer.New, SamplePlayer.Mid, SamplePlayer.New, SamplePlayer.Rich];

    /// <summary>Those who play runs only: a newcomer's lessons would keep him in the menu.</summary>
    static readonly SamplePlayer[] runners = [SamplePlayer.Mid, SamplePlayer.Rich, SamplePlayer.Mid, SamplePlayer.New];

    static readonly (int Width, int Height)[] screens = [(720, 1280), (540, 1170)];

    /// <summary>
    /// Shared by the monkey, the interruptions and each sitting, so one more draw anywhere shifts
    /// all that follows for the same seed.
    /// </summary>
    readonly Random chance;
    readonly Monkey monkey;
    readonly Interruptions interruptions;
    readonly string root = Directory.CreateTempSubdirectory("soak").FullName;
    readonly Census census = new();
    readonly RunBooks books = new();
    /// <summary>
    /// Fault texts without their digits. It is not emptied between sittings, so a kind of fault is
    /// told once in the whole soak.
    /// </summary>
    readonly HashSet<string> known = [];
    Rehearsal game = null!;
    DateTimeOffset date = new(2030, 5, 4, 10, 0, 0, TimeSpan.Zero);
    /// <summary>
    /// Frames of all sittings together. It decides when Play is done and is the clock for the
    /// figures, so it must grow even when a sitting fails.
    /// </summary>
    long frames;
    long nextSampleFrame;
    int starts;
    int playerCount;
    bool isPlayerDue = true;

    public Soak(int seed)
    {
        chance = new Random(seed);
        monkey = new Monkey(chance, Trail);
        interruptions = new Interruptions(chance);
        // Shifts which player comes first: seed 7 makes the first player number 8, and 8 % 4 = 0
        // picks the first of the list.
        playerCount = seed;
        Log.Notes = false;
        Log.Written += Hear;
        WindowUI.OnInGameWindowOpen += SeeWindow;
        WindowUI.OnInGameWindowClose += SeeWindowClose;
    }

    public Trail Trail { get; } = new();
    public MemoryChart Memory { get; } = new();

    /// <summary>Every kind of fault once, with what led to it.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The usual length of a sitting. Some are over within seconds, some last many times as long.</summary>
    public double SittingMinutes { get; init; } = UsualMinutes;

    /// <summary>One player in one sitting and one language, so that whatever piles up shows.</summary>
    public bool IsSteady { get; init; }

    /// <summary>A player who hardly looks at the menu, and whose program ends every few moments.</summary>
    public bool IsInRuns
    {
        get;
        // Runs after the constructor, so interruptions is there already. Setting false leaves
        // their usual pace alone.
        init
        {
            const int Often = 6;
            field = value;
            if (value)
                interruptions.HappeningsBetween = Often;
        }
    }

    /// <summary>Gets faults and figures as they come.</summary>
    public Action<string>? Tell { get; init; }

    /// <summary>Called after every second of play.</summary>
    public Action? EverySecond { get; init; }

    public int Taps => monkey.Taps;

    public string Summary =>
        $"{census}\n{interruptions}\n{Played} played, {starts} starts, {monkey.Taps} taps on {monkey.ButtonsTried} buttons, {Faults.Count} faults, {books.Restarts} restarts of runs";

    /// <summary>
    /// Time inside the game, in whole seconds, not time on the wall.
    /// </summary>
    string Played => TimeSpan.FromSeconds(frames / FramesPerSecond).ToString();
    string Folder => Path.Combine(root, $"player{playerCount}");

    public void Play(double hours)
    {
        long end = frames + (long)(hours * 60 * FramesPerMinute);
        while (frames < end)
        {
            // The square of an exponential draw has a mean of 2, so halving it keeps
            // SittingMinutes as the average while the lengths spread widely. With 5 minutes, a
            // draw of .5 gives 5 * .48 / 2 = 1.2 minutes and a draw of .99 gives about 53. Taking
            // the draw from 1 keeps the logarithm away from zero.
            double minutes = SittingMinutes * Math.Pow(-Math.Log(1 - chance.NextDouble()), 2) / 2;
            // The extra frame puts the end past the present frame even when the drawn length
            // rounds down to nothing. A steady player gets all the time left, and starts again
            // only if his sitting ends early.
            Sit(IsSteady ? end : Math.Min(end, frames + 1 + (long)(minutes * FramesPerMinute)));
        }
        if (Memory.Trouble() is { } trouble)
            Report(trouble, "");
    }

    public void Dispose()
    {
        WindowUI.OnInGameWindowOpen -= SeeWindow;
        WindowUI.OnInGameWindowClose -= SeeWindowClose;
        Log.Written -= Hear;
        Log.Notes = true;
        Directory.Delete(root, recursive: true);
    }

    /// <summary>
    /// One start of the game up to its end. Whatever is thrown while playing or ending is logged,
    /// and the soak goes on with the next sitting.
    /// </summary>
    void Sit(long endFrame)
    {
        Start();
        try
        {
            PlayUntil(endFrame);
            End();
        }
        catch (Exception e)
        {
            Log.Fault(e, "the soak");
            // A game that throws before its first frame is counted would otherwise leave frames
            // unchanged, and Play would never finish.
            frames += FramesPerMinute;
        }
        finally
        {
            // Read from the calendar of the running game, which MoveDate may have replaced, and so
            // before the game is disposed of.
            date = Clock.Calendar() + AnyAbsence();
            game.Dispose();
        }
        // One sitting in 8 is a player's last, or one in 30 when he plays runs only. Until then
        // the folder stays the same and his save is loaded again.
        isPlayerDue = !IsSteady && chance.Next(IsInRuns ? ShortSittingsOfAPlayer : SittingsOfAPlayer) == 0;
    }

    void Start()
    {
        // Comes before the conditions are built, because Folder is made from playerCount. The flag
        // stays set until Sit draws it anew, so Welcome below sees the same answer.
        if (isPlayerDue)
        {
            playerCount++;
            books.Forget();
        }
        var (width, height) = screens[chance.Next(screens.Length)];
        var conditions = new Conditions
        {
            Seed = chance.Next(),
            Data = Folder,
            Date = date,
            Width = width,
            Height = height,
            Online = IsSteady || chance.Next(12) > 0,
            Forgiving = true,
        };
        starts++;
        Trail.Add($"start on {date:u}{(conditions.Online ? "" : ", offline")}");
        game = App.Headless(Game.MakeScene, conditions);
        game.Step();
        if (isPlayerDue)
            Welcome((IsInRuns ? runners : players)[playerCount % players.Length]);
    }

    /// <summary>A newcomer is left as the game finds him, with all tutorials before him.</summary>
    void Welcome(SamplePlayer player)
    {
        Trail.Add($"the player is {player.Name}");
        if (player != SamplePlayer.New)
            player.Become(hero: 1001 + chance.Next(4));
        // Writes the save at once, so a kill soon after still leaves this player on the disk.
        LocalSave.Instance.SaveNow();
    }

    /// <summary>
    /// Returns when the time is up, the game or the sitting ends, an interruption ends it, or the
    /// watchdog finds trouble. Sit calls End after each of these.
    /// </summary>
    void PlayUntil(long endFrame)
    {
        var sitting = new Sitting(chance, monkey, Trail, census, IsInRuns);
        var watchdog = new Watchdog();
        interruptions.Forget();
        while (frames < endFrame && !App.Ending && !sitting.IsOver)
        {
            switch (interruptions.Look(Trail))
            {
                case Interruptions.Kind.Minimise:
                    MinimiseAndReturn();
                    break;
                case Interruptions.Kind.DoubleClick:
                    monkey.TapTwiceAnywhere();
                    break;
                // For a steady player no case matches, so the frame is played as usual.
                case Interruptions.Kind.End when !IsSteady:
                    return;
            }
            sitting.Act();
            game.Step();
            LocalSave.Instance.WaitForWriter(); // or the disk's pace would decide what a kill leaves
            if (books.Look() is { } error)
                Report(error, Screen.Description);
            // What follows runs on each 60th frame only. The watchdog relies on that, as it counts
            // its looks as seconds.
            if (++frames % FramesPerSecond != 0)
                continue;
            // Trouble ends the sitting, and the next start brings a fresh watchdog with its counts
            // at zero.
            if (watchdog.Look(sitting.IsHeadingHome, monkey.Taps) is { } trouble)
            {
                Report($"{trouble} ({Screen.Windows})", Screen.Description);
                return;
            }
            census.Look();
            if (chance.Next(SecondsBetweenSurprises) == 0)
                Surprise();
            // Samples are taken on the home screen only, so that they can be compared; one that
            // falls due during a run waits until the player is back.
            if (frames >= nextSampleFrame && Screen.IsHome)
                SampleMemory();
            EverySecond?.Invoke();
        }
    }

    /// <summary>
    /// Two ends in three are kills: the game is then disposed of without Close, and books is told
    /// which it was.
    /// </summary>
    void End()
    {
        bool isKilled = chance.Next(3) > 0;
        Trail.Add(isKilled ? "killed" : "closed");
        books.Restart(isKilled);
        if (!isKilled)
            game.Close();
    }

    /// <summary>
    /// Called about every 30 seconds. The audit of unsaved fields has three of the ten numbers, so
    /// it comes about every 100 seconds. A number whose condition fails does nothing.
    /// </summary>
    void Surprise()
    {
        switch (chance.Next(10))
        {
            case 0 when !IsSteady:
                ChangeLanguage();
                break;
            case 1:
                MoveDate();
                break;
            case 2:
                MinimiseAndReturn();
                break;
            case 3 when !IsSteady:
                monkey.StrikeKey(Keys.Escape);
                break;
            case 6 or 7 or 8:
                foreach (string field in SaveAudit.UnsavedFields())
                    Report($"A change is not saved: {field}", "");
                break;
            case 4 or 5 when Screen.IsInMenu && !Screen.IsCovered:
                GivePocketMoney();
                break;
            case 9:
                DeliverMail();
                break;
        }
    }

    void MinimiseAndReturn()
    {
        Trail.Add("minimised and back");
        game.Leave();
        game.Return();
    }

    void ChangeLanguage()
    {
        string code = LanguageManager.languagedic.Keys.ElementAt(chance.Next(LanguageManager.languagedic.Count));
        Trail.Add($"language {code}");
        GameLogic.Hold.Language.ChangeLanguage(code);
    }

    void MoveDate()
    {
        // Taken from the old calendar before the new one replaces it, so jumps add up. Half a day
        // ahead is common, but it may also lie up to 48 hours back or 90 days ahead.
        var now = Clock.Calendar() + AnyAbsence();
        double since = Clock.UnscaledTime;
        Trail.Add($"the date becomes {now:u}");
        // The date goes on from the jump in unscaled time, so a pause doesn't stop it: set at 100
        // s, it reads now plus 60 s at 160 s.
        Clock.Calendar = () => now.AddSeconds(Clock.UnscaledTime - since);
    }

    /// <summary>Mostly hours, in which the harvest grows ripe; now and then seconds, months, or a clock that was set back.</summary>
    TimeSpan AnyAbsence() =>
        TimeSpan.FromHours(
            chance.NextDouble()
                * chance.Next(20) switch
                {
                    0 => 24 * 90,
                    1 or 2 => -48,
                    3 => .01,
                    < 15 => 30,
                    _ => 1,
                }
        );

    /// <summary>So that a player who has spent all goes on buying, merging and playing.</summary>
    void GivePocketMoney()
    {
        Trail.Add("pocket money");
        var save = LocalSave.Instance;
        save.Modify_Gold(chance.Next(20000), updateui: true);
        save.Modify_Diamond(chance.Next(1000), updateui: true);
        save.Modify_Key(chance.Next(20), over: true);
        // Stays below what GetExpByLevel names for the present level.
        save.Modify_Exp(chance.Next(save.GetExpByLevel(save.GetLevel())), updateui: true);
        var tables = LocalModelManager.Instance;
        // The least of random keys is a random row. Only rows whose Overlying is 0 are drawn.
        int piece = tables.Equip_equip.GetAllBeans().Where(row => row.Overlying == 0).MinBy(_ => chance.Next())!.Id;
        int gem = tables.Gem_gem.GetBeanKeyList().MinBy(_ => chance.Next());
        NetManager.GetItemPacket([new(PropType.eEquip, piece, 4), new(PropType.eGem, gem, 3)], addequipmust: true);
    }

    void DeliverMail()
    {
        const int FewIds = 40; // so that some mails come twice
        Trail.Add("a mail");
        LocalSave.Instance.Mail.GetMailInfo(
            $$"""{"data":[{"id":{{chance.Next(FewIds)}},"title":"Gift","content":"For you","value":"{\"data\":[\"1_1_50\",\"9_13_2\"]}"}]}"""
        );
    }

    void SampleMemory()
    {
        const int MinutesBetweenSamples = 15;
        // Counted from this sample and not from when it was due, so two samples are never closer
        // than 15 minutes.
        nextSampleFrame = frames + MinutesBetweenSamples * FramesPerMinute;
        var sample = Memory.Take();
        Tell?.Invoke(
            $"{Played} heap {sample.HeapMegabytes} MB, process {sample.ProcessMegabytes} MB (peak {MemoryChart.PeakMegabytes} MB), {sample.Nodes} nodes"
        );
    }

    void SeeWindow(WindowID id, List<WindowID> open)
    {
        census.Count(id);
        Trail.Add($"    {id} opens");
        interruptions.Hear($"{id} opens");
        // The list is searched for the window that has just opened; a second entry goes the way of
        // a logged error, with the stack that opened it.
        if (open.Count(one => one == id) > 1)
            Hear($"{id} is open twice", Environment.StackTrace, LogKind.Error);
    }

    void SeeWindowClose(WindowID id, List<WindowID> open) => interruptions.Hear($"{id} closes");

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Note || text.StartsWith("There is no sound device"))
            return;
        // Frames of the logging itself go first, so that the 12 lines kept afterwards show the
        // code that complained.
        var lines = stack
            .Split('\n')
            .Where(line => !line.Contains("System.Environment") && !line.Contains("Steps.Log"));
        Report(text, string.Join('\n', lines.Take(StackLines)));
    }

    void Report(string fault, string details)
    {
        // Looking up, adding and telling happen under one lock, so calls from several threads
        // can't enter a fault twice or mix up the last entry.
        lock (known)
        {
            // "Room 3 fails" and "Room 12 fails" are one kind of fault. Numbers that should tell
            // faults apart have to be written in letters.
            if (!known.Add(string.Concat(fault.Where(letter => !char.IsDigit(letter)))))
                return;
            Faults.Add($"FAULT at {Played}, frame {Clock.Frame}: {fault}\n{details}\n{Trail}\n");
            Tell?.Invoke(Faults[^1]);
        }
    }
}
