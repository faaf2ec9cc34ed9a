using System.Numerics;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>Where touches would have gone in the last third of a second: what the player has had time to see.</summary>
static class TouchHistory
{
    const int FramesToSee = 20;
    const int FramesBetweenLooks = 4;

    /// <summary>Units by which a thing may move meanwhile and still stands: it bobs, pulses or gives way to a press.</summary>
    public const float Sway = 32;

    /// <summary>Units by which a page that slides moves meanwhile. A window that pops up grows by less.</summary>
    const float Slide = 144;

    static readonly DisplayList[] looks =
    [
        .. Enumerable.Range(0, FramesToSee / FramesBetweenLooks + 1).Select(_ => new DisplayList()),
    ];
    static int next;

    /// <summary>Call it in every frame, before touches change anything: the last picture is still what is on the screen.</summary>
    public static void Record()
    {
        if (Clock.Frame % FramesBetweenLooks != 0)
            return;
        looks[next].Look();
        next = (next + 1) % looks.Length;
    }

    /// <summary>Whether touches on this spot have reached the listener all the time, and it has stood still.</summary>
    /// <param name="mayMove">It counts wherever it was meanwhile.</param>
    public static bool HasStood(Node listener, TouchedSpot spot, bool mayMove) =>
        Array.TrueForAll(
            looks,
            look =>
                look.PlaceOf(spot) is var then
                && (mayMove || Vector2.Distance(then, spot.Position) <= Sway)
                && Pointers.Listener<IPointerDown>(look.TopMost(then)) == listener
        );

    /// <summary>Whether it is sliding, as a page does that comes.</summary>
    public static bool Slides(TouchedSpot spot) => Array.Exists(looks, look => look.WayOf(spot) > Slide);

    public static void Clear()
    {
        foreach (var look in looks)
            look.Pieces.Clear();
        next = 0;
    }
}
