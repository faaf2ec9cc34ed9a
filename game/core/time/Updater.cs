using Kilnheart;

namespace Qel.Util;

/// <summary>
/// The one per-frame dispatcher. Pausing the game silences every list but those that ignore the time scale.
/// </summary>
public sealed class Updater : Component
{
    readonly CallbackList<Action<float>> onUpdate = new(),
        onUpdateIgnoreTime = new(),
        onUpdateUI = new(),
        onUpdateUIIgnoreTime = new();
    readonly CallbackList<Action> onLateUpdate = new(),
        onFixedUpdate = new();

    static Updater? updater;

    /// <summary>Game time in seconds: the clock that all play reads. It stands while the time scale is 0.</summary>
    public static double AliveTime => Clock.Time;
    public static float delta => Clock.Delta;
    public static float deltaIgnoreTime => Clock.UnscaledDelta;
    public static double unscaleAliveTime => Clock.UnscaledTime;

    /// <summary>name: for the reader only.</summary>
    public static void AddUpdate(string name, Action<float> func, bool IgnoreTimeScale = false)
    {
        var u = GetUpdater();
        (IgnoreTimeScale ? u.onUpdateIgnoreTime : u.onUpdate).Add(func);
    }

    public static void RemoveUpdate(string name, Action<float> func)
    {
        if (!updater.Exists())
            return;
        updater.onUpdate.Remove(func);
        updater.onUpdateIgnoreTime.Remove(func);
    }

    public static void AddUpdateUI(Action<float> func, bool IgnoreTimeScale = false)
    {
        var u = GetUpdater();
        (IgnoreTimeScale ? u.onUpdateUIIgnoreTime : u.onUpdateUI).Add(func);
    }

    public static void RemoveUpdateUI(Action<float> func)
    {
        if (!updater.Exists())
            return;
        updater.onUpdateUI.Remove(func);
        updater.onUpdateUIIgnoreTime.Remove(func);
    }

    public static void AddLateUpdate(Action func) => GetUpdater().onLateUpdate.Add(func);

    public static void RemoveLateUpdate(Action func)
    {
        if (updater.Exists())
            updater.onLateUpdate.Remove(func);
    }

    public static void AddFixedUpdate(Action func) => GetUpdater().onFixedUpdate.Add(func);

    public static void RemoveFixedUpdate(Action func)
    {
        if (updater.Exists())
            updater.onFixedUpdate.Remove(func);
    }

    /// <summary>The dispatcher, made anew when it is missing.</summary>
    public static Updater GetUpdater() => updater.Exists() ? updater : updater = Get(new Node("updater"));

    public static Updater Get(Node go) => go.Get<Updater>() ?? go.Add<Updater>();

    /// <summary>Ends the dispatcher with every registration of every list.</summary>
    public static void UpdaterDeinit()
    {
        if (updater.Exists())
        {
            updater.Clear();
            updater.Node.Destroy();
        }
        updater = null;
    }

    /// <summary>For the start and the end of a run, which the dispatcher takes as they come.</summary>
    public void Init() { }

    public void OnRelease() { }

    void Clear()
    {
        onUpdate.Clear();
        onUpdateIgnoreTime.Clear();
        onUpdateUI.Clear();
        onUpdateUIIgnoreTime.Clear();
        onLateUpdate.Clear();
        onFixedUpdate.Clear();
    }

    // The pause is read anew before each list: a callback that pauses the game silences the lists after its own.
    protected override void Frame()
    {
        onUpdateIgnoreTime.Run(timed, Clock.UnscaledDelta);
        if (!GameLogic.Paused)
            onUpdate.Run(timed, Clock.Delta);
        if (!GameLogic.Paused)
            onUpdateUI.Run(timed, Clock.Delta);
        onUpdateUIIgnoreTime.Run(timed, Clock.UnscaledDelta);
    }

    protected override void LateFrame()
    {
        if (!GameLogic.Paused)
            onLateUpdate.Run(plain, 0);
    }

    protected override void PhysicsStep()
    {
        if (!GameLogic.Paused)
            onFixedUpdate.Run(plain, 0);
    }

    static readonly Action<Action<float>, float> timed = static (call, delta) => call(delta);
    static readonly Action<Action, float> plain = static (call, _) => call();
}
