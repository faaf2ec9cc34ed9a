using Engine.App;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>The whole game without a window, standing in its menu, and a finger that taps only what can be reached.</summary>
public abstract class MenuPlayer : IDisposable
{
    const float SecondsToSee = .5f;
    const int FramesOfADoubleClick = 8;

    readonly string folder = Directory.CreateTempSubdirectory("menu").FullName;
    protected DateTimeOffset date = new(2030, 1, 30, 10, 0, 0, TimeSpan.Zero);

    protected bool isOnline = true;

    protected Rehearsal game = null!;
    ChangedRows? changedRows;

    protected static LocalSave Save => LocalSave.Instance;

    public void Dispose()
    {
        End();
        changedRows?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Until the test ends, rows of the shared tables have figures of its own: those of the game are balanced anew now and then.
    /// </summary>
    protected void ChangeRows(Action<LocalModelManager> change)
    {
        changedRows ??= new();
        change(LocalModelManager.Instance);
    }

    /// <summary>The same, with the cells written out.</summary>
    protected void ChangeRows(string table, string cells) => ChangeRows(_ => ChangedRows.Change(table, cells));

    protected static bool IsOpen(WindowID window) => WindowUI.IsWindowOpened(window);

    protected static IEnumerable<string> Tips() =>
        World
            .GetAll<TipsUICtrl>()
            .Where(static tip => tip.Running)
            .SelectMany(static tip => tip.Node.GetAllBelow<Label>())
            .Select(static label => label.Text);

    protected static T Shown<T>()
        where T : Component => World.GetAll<T>().First(static one => one.Running);

    /// <summary>Starts the game, or ends it and starts it again, and waits for the menu.</summary>
    /// <param name="prepare">Changes the save before the menu opens.</param>
    /// <param name="tamper">Gets the player's folder while no game runs.</param>
    protected void Start(Action? prepare = null, Action<string>? tamper = null)
    {
        End();
        tamper?.Invoke(folder);
        game = App.Headless(
            Game.MakeScene,
            new()
            {
                Data = folder,
                Date = date,
                Online = isOnline,
            }
        );
        if (tamper != null)
            game.ExpectError(nameof(FileUtils));
        game.Step(2);
        prepare?.Invoke();
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Main)));
        game.Play(1.5f);
        // It greets a player who has been away for an hour. A new chapter is announced over it.
        if (IsOpen(WindowID.WindowID_AdHarvest) && !IsOpen(WindowID.WindowID_UnlockStage))
            Tap("Button_Close");
    }

    /// <summary>Until the game ends, nothing is offered for a video, and so nothing for free that also has a price.</summary>
    protected static void OfferNoVideos() => ServerDataControl.instance.openAD = 0;

    /// <summary>A player with a name, and nothing else.</summary>
    protected void StartNamed(Action? prepare = null) =>
        Start(() =>
        {
            Save.SetUserName("Clayton");
            prepare?.Invoke();
        });

    /// <summary>Only the calendar moves, as when a laptop sleeps. A flight also changes the time zone.</summary>
    protected void PassTime(TimeSpan time, int flightHours = 0)
    {
        var calendar = Clock.Calendar;
        Clock.Calendar = () => Moved(calendar());
        date = Moved(date);
        game.Step(2);

        DateTimeOffset Moved(DateTimeOffset from) =>
            (from + time).ToOffset(from.Offset + TimeSpan.FromHours(flightHours));
    }

    protected void Tap(string name) => Tap(Finger.Find(name), name);

    protected static ButtonCtrl TabOf(MainPage page) => Shown<MainDownCtrl>()[page].Button;

    protected void Tap(ButtonCtrl? button, string name = "The button")
    {
        Assert.True(
            game.PlayUntil(() => Finger.Tap(button), SecondsToSee),
            $"{name} can't be reached, but: {string.Join(", ", Finger.Reachable().Select(one => one.Node.Name))}"
        );
        game.Play(.6f);
    }

    protected void DoubleTap(string name) => DoubleTap(Finger.Find(name));

    /// <summary>Two taps on one spot. The second falls on whatever is there by then.</summary>
    protected void DoubleTap(ButtonCtrl? button)
    {
        Assert.NotNull(button);
        var spot = Finger.SpotOf(button)!.Value;
        Assert.True(game.PlayUntil(() => Finger.Tap(button), SecondsToSee));
        Controls.Wait(FramesOfADoubleClick);
        Controls.Tap(spot);
        game.Play(.6f);
    }

    protected void CloseRewards()
    {
        Assert.True(IsOpen(WindowID.WindowID_RewardSimple));
        Tap("Button_Close");
        Assert.False(IsOpen(WindowID.WindowID_RewardSimple));
    }

    protected void Open(WindowID window)
    {
        WindowUI.ShowWindow(window);
        game.Play(.6f);
    }

    void End()
    {
        if (game == null)
            return;
        game.Close();
        WindowUI.DeInit();
        game.Dispose();
        game = null!;
    }
}
