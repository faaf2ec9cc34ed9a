using System.Numerics;
using System.Text;
using Engine.Platform;

namespace Engine.Input;

/// <summary>
/// What the player does, as the game reads it. It stands still within a frame; whatever happens belongs to exactly one
/// frame, the first after it, however many frames or pictures run. Comes from the devices of the window, or from calls
/// such as Press.
/// </summary>
public static class Controls
{
    enum Kind
    {
        Move,
        Press,
        Release,
        KeyDown,
        KeyAgain,
        KeyUp,
        Text,
        Wheel,
        NextFrame,
    }

    readonly record struct InputEvent(Kind Kind, int Id = 0, Vector2 At = default, string Text = "");

    static readonly Queue<InputEvent> coming = new();
    static readonly List<Touch> touches = [new()];
    static readonly HashSet<int> held = [];
    static readonly HashSet<int> down = [];
    static readonly HashSet<int> again = [];
    static readonly HashSet<int> up = [];
    static readonly StringBuilder typed = new();

    /// <summary>The mouse first, always; fingers while they touch, and in the frame of their release.</summary>
    public static IReadOnlyList<Touch> Touches => touches;
    public static Touch Mouse => touches[0];

    public static Touch? Find(int id)
    {
        foreach (var touch in touches)
            if (touch.Id == id)
                return touch;
        return null;
    }

    /// <summary>Steps of the wheel in this frame, up and right positive.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>What was typed in this frame, as the system's input method composed it.</summary>
    public static string Typed { get; private set; } = "";

    public static bool Down(Keys key) => down.Contains((int)key);

    public static bool Held(Keys key) => held.Contains((int)key);

    public static bool Up(Keys key) => up.Contains((int)key);

    /// <summary>Went down, or sends again because it is being held: for text fields and lists.</summary>
    public static bool Strikes(Keys key) => again.Contains((int)key) || Down(key);

    /// <summary>The key with this letter on it, wherever it lies: for shortcuts.</summary>
    public static bool Down(char letter) => down.Any(key => IsLabelled(key, letter));

    public static bool Strikes(char letter) => again.Any(key => IsLabelled(key, letter)) || Down(letter);

    static bool IsLabelled(int key, char letter)
    {
        string name = $"{(char)key}";
        return (KeyLabels.Of(name) ?? name) == $"{letter}";
    }

    // ---- by code, as if touched; also from tests

    public static void Press(Vector2 at, int id = 0) => coming.Enqueue(new(Kind.Press, id, at));

    public static void Move(Vector2 at, int id = 0) => coming.Enqueue(new(Kind.Move, id, at));

    public static void Release(int id = 0) => coming.Enqueue(new(Kind.Release, id, new(float.NaN)));

    /// <summary>What is asked for after this happens a frame later.</summary>
    public static void Wait(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            coming.Enqueue(new(Kind.NextFrame));
    }

    /// <summary>Pressed in one frame, released in the next.</summary>
    public static void Tap(Vector2 at, int id = 0)
    {
        Press(at, id);
        Wait();
        Release(id);
    }

    /// <summary>From one point to another, one step a frame, then released.</summary>
    public static void Drag(Vector2 from, Vector2 to, int frames = 10, int id = 0)
    {
        Press(from, id);
        for (int i = 1; i <= frames; i++)
        {
            Wait();
            Move(Vector2.Lerp(from, to, i / (float)frames), id);
        }
        Wait();
        Release(id);
    }

    public static void PressKey(Keys key) => coming.Enqueue(new(Kind.KeyDown, (int)key));

    public static void ReleaseKey(Keys key) => coming.Enqueue(new(Kind.KeyUp, (int)key));

    public static void TapKey(Keys key)
    {
        PressKey(key);
        Wait();
        ReleaseKey(key);
    }

    public static void Type(string text) => coming.Enqueue(new(Kind.Text, Text: text));

    public static void Turn(Vector2 wheel) => coming.Enqueue(new(Kind.Wheel, At: wheel));

    internal static void Repeat(int key) => coming.Enqueue(new(Kind.KeyAgain, key));

    /// <summary>Forgets everything, as if nobody had touched anything yet.</summary>
    public static void Reset()
    {
        coming.Clear();
        held.Clear();
        touches.Clear();
        touches.Add(new());
        Calm();
    }

    internal static void Take()
    {
        Calm();
        while (coming.TryPeek(out var next) && !TooSoon(next))
        {
            coming.Dequeue();
            if (next.Kind == Kind.NextFrame)
                break;
            Apply(next);
        }
        if (typed.Length > 0)
            Typed = typed.ToString();
    }

    static void Calm()
    {
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            var touch = touches[i];
            if (i > 0 && !touch.Held)
                touches.RemoveAt(i);
            touch.Down = touch.Up = false;
            touch.Moved = default;
        }
        down.Clear();
        again.Clear();
        up.Clear();
        typed.Clear();
        Wheel = default;
        Typed = "";
    }

    // A second press or release of the same thing waits for a frame of its own. So does a move away from either: a slow
    // picture would take a click to where the mouse has gone since.
    static bool TooSoon(in InputEvent inputEvent) =>
        inputEvent.Kind switch
        {
            Kind.Move => Find(inputEvent.Id) is { } touch && (touch.Down || touch.Up) && touch.At != inputEvent.At,
            Kind.Press => Find(inputEvent.Id) is { Down: true } or { Up: true },
            Kind.Release => Find(inputEvent.Id) is { Up: true },
            Kind.KeyDown => down.Contains(inputEvent.Id) || up.Contains(inputEvent.Id),
            Kind.KeyUp => up.Contains(inputEvent.Id),
            _ => false,
        };

    static void Apply(in InputEvent inputEvent)
    {
        switch (inputEvent.Kind)
        {
            case Kind.Move:
                if (Find(inputEvent.Id) is { } moved)
                    Bring(moved, inputEvent.At);
                break;
            case Kind.Press:
                var touch = Find(inputEvent.Id);
                if (touch == null)
                    touches.Add(touch = new() { Id = inputEvent.Id, At = inputEvent.At });
                Bring(touch, inputEvent.At);
                if (touch.Held)
                    break;
                touch.Down = touch.Held = true;
                break;
            case Kind.Release:
                if (Find(inputEvent.Id) is not { Held: true } released)
                    break;
                if (!float.IsNaN(inputEvent.At.X))
                    Bring(released, inputEvent.At);
                released.Held = false;
                released.Up = true;
                break;
            case Kind.KeyDown:
                if (held.Add(inputEvent.Id))
                    down.Add(inputEvent.Id);
                break;
            case Kind.KeyAgain:
                again.Add(inputEvent.Id);
                break;
            case Kind.KeyUp:
                if (held.Remove(inputEvent.Id))
                    up.Add(inputEvent.Id);
                break;
            case Kind.Text:
                typed.Append(inputEvent.Text);
                break;
            case Kind.Wheel:
                Wheel += inputEvent.At;
                break;
        }
    }

    static void Bring(Touch touch, Vector2 to)
    {
        touch.Moved += to - touch.At;
        touch.At = to;
    }
}
