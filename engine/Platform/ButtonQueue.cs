using System.Collections.Concurrent;
using System.Numerics;

namespace Engine.Platform;

/// <summary>
/// Every press and release of the mouse, in order. The window library only keeps how the buttons stand, so a click
/// within one slow picture would be lost, and so would many taps on a touchpad. Where nobody listens to the system
/// itself, it is not <see cref="Listening"/>, and the buttons are polled.
/// </summary>
static class ButtonQueue
{
    /// <summary>At: pixels of the window, y down.</summary>
    public readonly record struct Change(PointerButton Button, bool Down, Vector2 At);

    static readonly ConcurrentQueue<Change> changes = new();

    public static bool Listening { get; private set; }

    /// <summary>Wheel notches come through the queue too.</summary>
    public static bool HasWheel { get; private set; }

    public static void Start()
    {
        HasWheel = XButtons.Listen();
        Listening = HasWheel || WindowsButtons.Listen();
    }

    public static void Add(Change change) => changes.Enqueue(change);

    /// <summary>Whether a click waits to be taken.</summary>
    public static bool HasClick => changes.Any(change => change is { Button: PointerButton.Left, Down: true });

    public static bool Next(out Change change) => changes.TryDequeue(out change);
}

/// <summary>As X numbers them. A notch of the wheel is a press.</summary>
enum PointerButton
{
    Left = 1,
    WheelUp = 4,
    WheelDown = 5,
}
