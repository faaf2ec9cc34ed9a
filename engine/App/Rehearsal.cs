using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;

namespace Engine.App;

/// <summary>What a game without a window finds around it. Equal conditions and equal input give an equal run.</summary>
public sealed record Conditions
{
    public int Seed { get; init; } = 1;
    public DateTimeOffset Date { get; init; } = new(2030, 5, 4, 10, 0, 0, TimeSpan.Zero);
    public int Width { get; init; } = 720;
    public int Height { get; init; } = 1280;
    public SystemLanguage Language { get; init; } = SystemLanguage.English;
    public bool Online { get; init; } = true;

    /// <summary>For how many seconds the game has been open.</summary>
    public double Uptime { get; init; }

    /// <summary>None: an empty folder that goes with the run.</summary>
    public string? Data { get; init; }

    /// <summary>Faults and error lines end the test, unless it wants to see what happens after them.</summary>
    public bool Forgiving { get; init; }
}

/// <summary>A game without a window, in the hands of a test. Input comes through Controls.</summary>
public sealed class Rehearsal : IDisposable
{
    readonly Conditions conditions;
    readonly string? ownFolder;
    readonly List<string> faults = [];
    readonly List<string> expected = [];
    readonly Action putBack;

    /// <summary>
    /// Raised when a game without a window ends, and before one begins, since tests and tools use the game's classes without a
    /// game too: the game forgets all that it keeps outside of nodes.
    /// </summary>
    public static event Action? Forgetting;

    internal Rehearsal(Action start, Conditions conditions)
    {
        this.conditions = conditions;
        var (layout, folder, calendar, stopwatch) = (Picture.Layout, DataFolder.Home, Clock.Calendar, Clock.Stopwatch);
        int worldWidth = Picture.WorldWidth;
        var device = Device.Pretended;
        putBack = () =>
        {
            (Picture.Layout, DataFolder.Home, Clock.Calendar, Clock.Stopwatch) = (layout, folder, calendar, stopwatch);
            Picture.WorldWidth = worldWidth;
            DataFolder.Refuses = null;
            Device.Pretended = device;
        };
        App.Prepare(DataFolder.GameName);
        Forget();
        Clock.Reset(conditions.Uptime);
        Log.Reset();
        Chance.Seed = conditions.Seed;
        Clock.Calendar = () => conditions.Date.AddSeconds(Clock.UnscaledTime - conditions.Uptime);
        Clock.Stopwatch = () => Clock.UnscaledTime;
        Picture.Layout = new(720, MathF.Round(720f * conditions.Height / conditions.Width));
        DataFolder.Home = conditions.Data ?? (ownFolder = Directory.CreateTempSubdirectory("game").FullName);
        Device.Pretended = conditions;
        Log.Written += Listen;
        try
        {
            start();
            App.Report(false);
            Judge();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Addresses that the game wanted to open.</summary>
    public IReadOnlyList<Uri> Opened => Device.Opened;

    /// <summary>Error lines that contain this text no longer fail the game. Every other one does.</summary>
    public void ExpectError(string text)
    {
        lock (faults)
            expected.Add(text);
    }

    public void Step(int frames = 1)
    {
        for (; frames > 0 && !App.Ending; frames--)
        {
            Loop.Step();
            Judge();
        }
    }

    /// <summary>One frame of any length.</summary>
    public void StepBy(float seconds)
    {
        Loop.Step(seconds);
        Judge();
    }

    /// <summary>Game frames for so many seconds of the player's time.</summary>
    public void Play(float seconds) => Step((int)MathF.Round(seconds * 60));

    /// <summary>Steps until this is true; false if it never was within so many seconds.</summary>
    public bool PlayUntil(Func<bool> reached, float seconds = 60)
    {
        for (int left = (int)(seconds * 60); left > 0 && !App.Ending; left--)
        {
            if (reached())
                return true;
            Step();
        }
        return reached();
    }

    /// <summary>As when the window is minimised, and back.</summary>
    public void Leave()
    {
        App.Report(true);
        Judge();
    }

    public void Return()
    {
        App.Report(false);
        Judge();
    }

    /// <summary>As when the window is closed.</summary>
    public void Close()
    {
        App.End();
        Judge();
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Forget();
        putBack();
        if (ownFolder != null)
            Directory.Delete(ownFolder, true);
    }

    static void Forget()
    {
        Forgetting?.Invoke();
        World.Clear();
        MainThread.Clear();
        Pointers.Clear();
        Controls.Reset();
        Clock.Reset();
        ParticleCloud.Reseed();
    }

    void Listen(string text, string stack, LogKind kind)
    {
        lock (faults)
            if (kind is LogKind.Fault or LogKind.Error && !expected.Exists(text.Contains))
                faults.Add($"{text}\n{stack}");
    }

    void Judge()
    {
        if (conditions.Forgiving)
            return;
        lock (faults)
        {
            if (faults.Count == 0)
                return;
            var all = string.Join("\n\n", faults);
            faults.Clear();
            throw new InvalidOperationException($"In frame {Clock.Frame}: {all}");
        }
    }
}
