using System.Numerics;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>
/// What the mouse and the keyboard are doing, as of the last Window.Poll. Raw: see Controls for what the game reads.
/// </summary>
public static class Devices
{
    static readonly Queue<int> pressed = new();
    static readonly Queue<string> typed = new();

    /// <summary>Pixels of the window, y down.</summary>
    public static Vector2 Pointer { get; private set; }
    public static Vector2 Wheel { get; private set; }

    /// <summary>0 left, 1 right, 2 middle.</summary>
    public static bool ButtonDown(int button) => Window.Open && Raylib.IsMouseButtonDown((MouseButton)button);

    /// <summary>Keys bear the numbers of the Key list.</summary>
    public static bool KeyDown(int key) => Window.Open && Raylib.IsKeyDown((KeyboardKey)key);

    /// <summary>
    /// Each key press in order, also one that was over before anybody looked, and the repeats of a held one are left
    /// out.
    /// </summary>
    public static bool NextKey(out int key) => pressed.TryDequeue(out key);

    /// <summary>What was typed, sign by sign, as the system's input method composed it.</summary>
    public static bool NextText(out string sign) => typed.TryDequeue(out sign!);

    /// <summary>A held key sends again, as the system is set: for text fields.</summary>
    public static bool KeyRepeats(int key) => Window.Open && Raylib.IsKeyPressedRepeat((KeyboardKey)key);

    internal static void Take()
    {
        Pointer = Raylib.GetMousePosition() * Fineness();
        Wheel = Raylib.GetMouseWheelMoveV();
        pressed.Clear();
        typed.Clear();
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            pressed.Enqueue(key);
        for (int sign = Raylib.GetCharPressed(); sign != 0; sign = Raylib.GetCharPressed())
            typed.Enqueue(char.ConvertFromUtf32(sign));
    }

    // Where one unit of the system is several pixels, the pointer comes in units and the picture in pixels.
    static Vector2 Fineness() =>
        new(
            Window.Width / (float)Math.Max(1, Raylib.GetScreenWidth()),
            Window.Height / (float)Math.Max(1, Raylib.GetScreenHeight())
        );
}
