using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Plays one run through <see cref="Controls"/>, from the menu back to the menu. It is a component, so that it plays
/// alike with a window and without one.
/// </summary>
public sealed class ScriptedPlayer : Component
{
    const int FramesBetweenTaps = 30;
    const string Name = "Kiln";

    /// <summary>Buttons that leave a window. It tries them last.</summary>
    static readonly string[] waysOut = ["Close", "Shadow", "Back", "Cancel", "Refuse"];

    static readonly string[] wayHome = ["Button_Pause", "Button_Home", "Button_Sure"];

    readonly HashSet<ButtonCtrl> tried = [];
    Random whim = null!;
    int frames;
    bool startAsked;

    public Pilot Pilot { get; } = new();
    public int Seed { get; set; } = 1;

    /// <summary>Fills the hero's health up before a blow can kill it.</summary>
    public bool Safe { get; set; }

    /// <summary>It leaves the run by the pause window, as soon as it can.</summary>
    public bool GivesUp { get; set; }

    /// <summary>How often it is rescued in the same way without being safe.</summary>
    public int Revives { get; set; }

    /// <summary>Starts the run from the menu, in place of the start button.</summary>
    public Action? Start { get; set; }

    /// <summary>Picks among the buttons in reach. Where it answers none, the player decides itself.</summary>
    public Func<List<ButtonCtrl>, ButtonCtrl?>? Choose { get; set; }

    /// <summary>The hero of the run; none before it has begun.</summary>
    public EntityHero? Hero { get; private set; }
    public bool IsBackInMenu { get; private set; }

    // How the run stands, or stood at its end.
    public bool Won { get; private set; }
    public int Room { get; private set; }
    public int Level { get; private set; }
    public int Hits { get; private set; }
    public int Rescues { get; private set; }
    public float Seconds { get; private set; }

    static bool IsInMenu => WindowUI.IsWindowOpened(WindowID.WindowID_Main);
    static bool IsInRun => WindowUI.IsWindowOpened(WindowID.WindowID_Battle);

    protected override void FirstFrame() => whim = new Random(Seed);

    protected override void Frame()
    {
        frames++;
        if (IsInRun)
            PlayRun();
        else if (Hero != null)
            IsBackInMenu = IsInMenu && !WindowUI.IsWindowOpened(WindowID.WindowID_BattleLoad);
        else if (frames % FramesBetweenTaps == 0 && IsInMenu)
            LeaveMenu();
    }

    void LeaveMenu()
    {
        if (World.GetAll<TextField>().Find(field => field.Focused) is { Text: "" })
            Controls.Type(Name);
        else if (Finger.Find("Button_Start") is not { } start)
            TapAny(Finger.Reachable(), leaving: true);
        else if (Start == null)
            Finger.Tap(start);
        else if (!startAsked)
        {
            startAsked = true;
            Start();
        }
    }

    void PlayRun()
    {
        if (GameLogic.Self is { } hero && hero != Hero)
            Follow(hero);
        if (Hero == null)
            return;
        TakeNotes();
        bool windowWaits = GameLogic.IsPauseHeld || WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);
        if (windowWaits || !Hero.Exists() || Hero.GetIsDead())
            Pilot.LetGo();
        else
            Fight();
        if (GivesUp && frames % FramesBetweenTaps == 0 && wayHome.Any(name => Finger.Tap(Finger.Find(name))))
            return;
        if (!WindowUI.IsOtherWindowOpened())
            tried.Clear();
        else if (frames % FramesBetweenTaps == 0)
            AnswerWindow();
    }

    void Fight()
    {
        if (frames % Pilot.FramesBetweenGlances == 0)
            Pilot.Steer(Hero!);
        if (frames % FramesBetweenTaps == 0)
            Powers.Use(Hero!);
    }

    void Follow(EntityHero hero)
    {
        Hero = hero;
        hero.OnChangeHPAction += (_, _, _, change) => Hits += change < 0 ? 1 : 0;
        hero.OnWillDead += () =>
        {
            if (!Safe && Rescues >= Revives)
                return;
            hero.m_EntityData.CurrentHP = hero.m_EntityData.MaxHP;
            Rescues++;
        };
    }

    void TakeNotes()
    {
        Seconds += Clock.Delta;
        Room = GameLogic.Room?.GetCurrentRoomID() ?? Room;
        Level = Hero!.m_EntityData.GetLevel();
        if (WindowUI.IsWindowOpened(WindowID.WindowID_GameOver))
            Won = GameLogic.BattleData.Win;
    }

    /// <summary>It takes what is offered, but neither revives nor multiplies its gold, so that runs can be compared.</summary>
    void AnswerWindow()
    {
        var hud = WindowUI.PanelOf(WindowID.WindowID_Battle)?.GetAllBelow<ButtonCtrl>() ?? [];
        var buttons = Finger.Reachable().FindAll(button => !hud.Contains(button) && !IsOnCurrencyBar(button));
        if (Finger.Tap(Choose?.Invoke(buttons)) || buttons.Count == 0 && Powers.TakeLesson())
            return;
        bool declines =
            WindowUI.IsWindowOpened(WindowID.WindowID_BattleReborn)
            || WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);
        TapAny(declines ? buttons.FindAll(IsWayOut) : buttons, leaving: false);
    }

    /// <summary>Every button gets one try; when all have had theirs, it begins again.</summary>
    void TapAny(List<ButtonCtrl> buttons, bool leaving)
    {
        if (buttons.TrueForAll(tried.Contains))
            tried.ExceptWith(buttons);
        var fresh = buttons.FindAll(button => !tried.Contains(button));
        var favoured = fresh.FindAll(button => IsWayOut(button) == leaving);
        var choices = favoured.Count > 0 ? favoured : fresh;
        if (choices.Count == 0)
            return;
        var chosen = choices[whim.Next(choices.Count)];
        if (Finger.Tap(chosen))
            tried.Add(chosen);
    }

    static bool IsWayOut(ButtonCtrl button) => Array.Exists(waysOut, button.Node.Name.Contains);

    static bool IsOnCurrencyBar(ButtonCtrl button) => button.Node.GetAbove<CurrencyUICtrl>() != null;
}
