using System.Numerics;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Workshop;

/// <summary>Taps buttons as a person would: on the screen, and only those that nothing covers.</summary>
public static class Finger
{
    /// <summary>Where it tries a button, as shares of its size: the middle, and for a backdrop its upper and lower end.</summary>
    static readonly Vector2[] spots = [new(.5f, .5f), new(.5f, .05f), new(.5f, .95f)];

    /// <summary>The buttons that a tap can reach now, and that do something.</summary>
    public static List<ButtonCtrl> Reachable() => World.GetAll<ButtonCtrl>().FindAll(CanTap);

    public static ButtonCtrl? Find(string name) => Find(button => button.Node.Name == name);

    /// <summary>Much quicker than to look through all that are <see cref="Reachable"/>.</summary>
    public static ButtonCtrl? Find(Func<ButtonCtrl, bool> isWanted) =>
        World.GetAll<ButtonCtrl>().Find(button => isWanted(button) && CanTap(button));

    /// <summary>
    /// False if the button can't be reached, or has come so lately that nobody could have seen it. The click arrives a few
    /// frames later.
    /// </summary>
    public static bool Tap(ButtonCtrl? button)
    {
        if (button == null || SpotOf(button) is not { } spot || !button.CanPress(new(Pointers.At(spot)!, spot)))
            return false;
        Controls.Tap(spot);
        return true;
    }

    static bool CanTap(ButtonCtrl button) => button.Running && button.HasAction && SpotOf(button) != null;

    /// <summary>A button that is switched off leaves the touch to the one around it.</summary>
    static ButtonCtrl? ButtonAbove(Node? node) =>
        node?.GetAbove<ButtonCtrl>() is { } button ? (button.On ? button : ButtonAbove(button.Node.Parent)) : null;

    /// <summary>Where a tap reaches the button; none if it is covered or off the screen.</summary>
    public static Vector2? SpotOf(ButtonCtrl button)
    {
        var rect = button.Node.MakeRect();
        foreach (var share in spots)
        {
            var spot = button.Node.ToWorldPoint(new Vector3(rect.Low + share * rect.Size, 0)).AsVector2();
            bool onScreen = spot == Vector2.Clamp(spot, Vector2.Zero, Canvas.Screen);
            if (onScreen && ButtonAbove(Pointers.At(spot)) == button)
                return spot;
        }
        return null;
    }
}
