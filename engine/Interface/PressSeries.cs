using System.Numerics;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>
/// Quick presses on one spot. An impatient hand clicks on, whatever has appeared beneath it: the presses are meant for what
/// was there before the first of them, even if that one missed it, or for what was on its way. A series ends when the hand rests
/// for a third of a second, or moves on.
/// </summary>
public static class PressSeries
{
    /// <summary>From press to press.</summary>
    const int FramesOfRest = 20;

    const int FramesToMeanIt = 60;

    /// <summary>Layout units by which a hand strays from press to press without meaning to.</summary>
    const float Reach = 48;

    /// <summary>The screen before the first press.</summary>
    static readonly DisplayList before = new();

    static long lastFrame = -FramesOfRest - 1;
    static Vector2 lastPlace;

    /// <summary>The first listener that was met, of those that were there before or on their way.</summary>
    static Node? first;
    static Node? last;
    static long lastSince;
    static bool isMixed;

    /// <summary>Whether a hand is clicking on at one place, and has met anything that wasn't there before.</summary>
    public static bool IsMixed => isMixed && Clock.Frame - lastFrame <= FramesOfRest;

    /// <summary>Whether a press here and now goes on with a series that has met anything that wasn't there before.</summary>
    public static bool IsStray(Node listener, Vector2 place) =>
        GoesOn(place) && (isMixed || !WasThere(listener, place));

    /// <summary>Whether a press here would have met this before the last series as well.</summary>
    /// <param name="listener">None where a press meets nothing.</param>
    public static bool WasThere(Node? listener, Vector2 place)
    {
        if (listener != null && listener == first)
            return true; // it may have moved since
        return ListenerBefore(place) == listener;
    }

    /// <summary>Whether a press here and now goes on with a series that began before the listener was here.</summary>
    public static bool IsEarly(Node listener, Vector2 place) => GoesOn(place) && ListenerBefore(place) != listener;

    /// <summary>What a press here would have met before the last series, even if it has gone since.</summary>
    static Node? ListenerBefore(Vector2 place)
    {
        var node = before.TopMost(place);
        while (node != null && !node.Components.Any(static one => one is IPointerDown && one.On))
            node = node.Parent;
        return node;
    }

    /// <summary>
    /// Whether a press here and now is left over from a series that was meant for something else. Who goes on for a second means
    /// the listener, unless a press can do harm: there, ask whether it <see cref="IsStray"/>.
    /// </summary>
    public static bool IsLeftOver(Node listener, Vector2 place) =>
        GoesOn(place) && first != null && !WasThere(listener, place) && !IsMeantByNow(listener);

    /// <summary>Whether all presses of the last second have met this.</summary>
    public static bool IsMeantByNow(Node listener) => last == listener && Clock.Frame - lastSince >= FramesToMeanIt;

    /// <summary>Call it before the press is answered.</summary>
    /// <param name="listener">None where a press meets nothing.</param>
    /// <param name="touched">The listener, or a node below it.</param>
    internal static void Add(Node? listener, Node? touched, Vector2 place)
    {
        bool goesOn = GoesOn(place);
        if (!goesOn)
        {
            first = null;
            isMixed = false;
            before.Look();
        }
        if (!IsAhead(listener, touched, place))
        {
            if (!goesOn || WasThere(listener, place) || HasSlidIn(touched, place))
                first ??= listener;
            else
                isMixed = true;
        }
        if (!goesOn || last != listener)
            lastSince = Clock.Frame;
        last = listener;
        lastFrame = Clock.Frame;
        lastPlace = place;
    }

    static bool HasMetNothing => first == null && !isMixed;

    /// <summary>Whoever knows the way clicks where a button will be. What slides by meanwhile is not what the hand means.</summary>
    static bool IsAhead(Node? listener, Node? touched, Vector2 place) =>
        HasMetNothing && (listener == null || TouchHistory.Slides(new(touched!, place)));

    /// <summary>Whether it is what a hand that was ahead has waited for. A window that has popped up is not.</summary>
    static bool HasSlidIn(Node? touched, Vector2 place) =>
        HasMetNothing && before.WayOf(new(touched!, place)) > TouchHistory.Sway;

    /// <summary>A hand that drags a list has moved on. One that steers has not: a window may open under its next press.</summary>
    internal static void Drag(Vector2 from, Vector2 to)
    {
        if (from == lastPlace && Vector2.Distance(from, to) >= Reach)
            lastFrame = -FramesOfRest - 1;
    }

    internal static void Clear()
    {
        before.Pieces.Clear();
        first = last = null;
        lastFrame = -FramesOfRest - 1;
        lastSince = 0;
        lastPlace = default;
        isMixed = false;
    }

    static bool GoesOn(Vector2 place) =>
        Clock.Frame - lastFrame <= FramesOfRest && Vector2.Distance(place, lastPlace) < Reach;
}
