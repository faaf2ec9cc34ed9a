using Engine.App;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>Opens windows of one place in the running game, notes the longest picture of each, and quits.</summary>
sealed class Visitor : Component
{
    /// <summary>A quick player looks at a new scene so long before the first tap.</summary>
    const float LookSeconds = 1;
    const float OpenSeconds = .8f;
    const float ClosedSeconds = .25f;

    public List<Opening> Openings { get; init; } = [];

    /// <summary>In milliseconds, one for each opening.</summary>
    public List<double> LongestPictures { get; } = [];

    public Opening? Watched { get; private set; }

    protected override void FirstFrame()
    {
        App.PictureShown += TimePicture;
        this.Run(Visit());
    }

    void TimePicture(TimeSpan time)
    {
        if (Watched != null)
            LongestPictures[^1] = Math.Max(LongestPictures[^1], time.TotalMilliseconds);
    }

    IEnumerator<Wait> Visit()
    {
        yield return this.Run(GoTo(Openings[0].Place));
        foreach (var opening in Openings)
        {
            Watched = opening;
            LongestPictures.Add(0);
            opening.Open();
            yield return Wait.Until(static () => !IdleBattle.IsSettingUp);
            yield return Wait.RealSeconds(OpenSeconds);
            Watched = null;
            opening.Close();
            CloseOtherWindows();
            yield return Wait.RealSeconds(ClosedSeconds);
        }
        App.Quit();
    }

    IEnumerator<Wait> GoTo(Opening.Places place)
    {
        yield return Wait.Until(() => IsOpen(WindowID.WindowID_Main) && !IsOpen(WindowID.WindowID_Login));
        CloseOtherWindows();
        yield return Wait.RealSeconds(LookSeconds);
        if (place == Opening.Places.Menu)
            yield break;
        if (place == Opening.Places.IdlePage)
            Opening.TurnTo(MainPage.Idle);
        else
        {
            Finger.Tap(Finger.Find("Button_Start"));
            yield return Wait.Until(() => IsOpen(WindowID.WindowID_Battle) && !IsOpen(WindowID.WindowID_BattleLoad));
        }
        yield return Wait.RealSeconds(LookSeconds);
        CloseOtherWindows();
        yield return Wait.RealSeconds(LookSeconds);
    }

    /// <summary>Those that have opened by themselves, or with the one that was watched.</summary>
    static void CloseOtherWindows()
    {
        var panels = WindowUI.OtherOpenPanels().ToList();
        foreach (var id in WindowExample.All)
            if (id != WindowID.WindowID_HangUp && panels.Contains(WindowUI.PanelOf(id)!))
                WindowUI.CloseWindow(id);
    }

    static bool IsOpen(WindowID id) => WindowUI.IsWindowOpened(id);
}
