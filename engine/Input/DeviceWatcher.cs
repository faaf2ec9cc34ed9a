/*
 * Compares the window's devices with the state kept from the last look and tells Controls the
 * differences. Buttons come from ButtonQueue while it listens, otherwise from polling; both ways
 * keep the same pressed flag. Keys are told from the queue when already over, otherwise by
 * comparing with held, and typed text comes last.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Platform;

namespace Engine.Input;

/// <summary>
/// Turns what the window's devices show into input events for Controls. Once after each look at the devices.
/// </summary>
static class DeviceWatcher
{
    static readonly int[] keys = [.. Enum.GetValues<Keys>().Select(key => (int)key)];
    /// <summary>
    /// Indexed by key number, so each value of Keys must lie from 0 to 511.
    /// </summary>
    static readonly bool[] held = new bool[512];
    static Vector2 pointer;
    /// <summary>
    /// What Controls was last told; isDown is what the device last showed while the queue listened.
    /// </summary>
    static bool pressed;
    static bool isDown;

    public static void Look()
    {
        if (!Window.Open)
            return;
        if (ButtonQueue.Listening)
        {
            // The queue goes first: a release waiting in it clears pressed, so the next step does
            // not send a second one.
            TakeQueuedButtons();
            ReleaseAbandonedButton();
        }
        var at = ToLayout(Devices.Pointer);
        if (at != pointer)
            Controls.Move(pointer = at);
        if (!ButtonQueue.Listening)
            PollButton(at);
        // Wheel turns that the queue delivers were already sent above and would count twice here.
        if (!ButtonQueue.HasWheel && Devices.Wheel != default)
            Controls.Turn(Devices.Wheel);

        while (Devices.NextKey(out int key))
            if (key is > 0 and < 512 && !held[key] && !Devices.KeyDown(key))
            {
                Controls.PressKey((Keys)key);
                Controls.ReleaseKey((Keys)key);
            } // over before we looked
        // held still shows the last look here, so a queued key that is still down gets its one
        // press from this loop.
        foreach (int key in keys)
        {
            bool down = Devices.KeyDown(key);
            if (down && !held[key])
                Controls.PressKey((Keys)key);
            else if (!down && held[key])
                Controls.ReleaseKey((Keys)key);
            else if (down && Devices.KeyRepeats(key))
                Controls.Repeat(key);
            held[key] = down;
        }
        while (Devices.NextText(out var sign))
            Controls.Type(sign);
    }

    static Vector2 ToLayout(Vector2 pixel) => Window.ToPicture(pixel) * Picture.Layout;

    static void TakeQueuedButtons()
    {
        while (ButtonQueue.Next(out var change))
        {
            // Moves to where the change happened, so that a press lands there even if the pointer
            // has gone on since.
            Controls.Move(pointer = ToLayout(change.At));
            switch (change)
            {
                case { Button: PointerButton.Left, Down: true }:
                    Controls.Press(pointer);
                    pressed = true;
                    break;
                case { Button: PointerButton.Left }:
                    Controls.Release();
                    pressed = false;
                    break;
                case { Button: PointerButton.WheelUp, Down: true }:
                    Controls.Turn(new(0, 1));
                    break;
                case { Button: PointerButton.WheelDown, Down: true }:
                    Controls.Turn(new(0, -1));
                    break;
            }
        }
    }

    // A window that is minimised or left while the button is down never hears of the release. The window library then
    // takes the button as released.
    static void ReleaseAbandonedButton()
    {
        bool wasDown = isDown;
        isDown = Devices.ButtonDown(0);
        // Only a step from down to up counts. A queued press that the device does not show yet is
        // left alone.
        if (!pressed || !wasDown || isDown)
            return;
        Controls.Release();
        pressed = false;
    }

    static void PollButton(Vector2 at)
    {
        bool now = Devices.ButtonDown(0);
        if (now && !pressed)
            Controls.Press(at);
        if (!now && pressed)
            Controls.Release();
        pressed = now;
    }
}
