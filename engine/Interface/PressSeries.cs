using System.Numerics;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>
/// Quick presses on one spot. An impatient hand clicks on, whatever has appeared beneath it: the presses are meant for what
/// was there at first. A series ends when the hand rests for a third of a second, or moves on.
/// </summary>
public static class PressSeries
{
    /// <summary>From press to press.</summary>
    const int FramesOfRest = 20;

    const int FramesToMeanIt = 60;

    /// <summary>Layout units by which a hand strays from press to press without meaning to.</summary>
    const float Reach = 48;

    static long lastFrame = -FramesOfRest - 1;
    static Vector2 lastPlace;
    static Node? first;
    static Node? last;
    static long lastSince;
    static bool isMixed;

    /// <summary>Whether a hand is clicking on at one place, and has met different things there.</summary>
    public static bool IsMixed => isMixed && Clock.Frame - lastFrame <= FramesOfRest;

    /// <summary>Whether a press here and now would go on with a series that has met anything but this listener.</summary>
    public static bool IsStray(Node listener, Vector2 place) => GoesOn(place) && (isMixed || first != listener);

    /// <summary>Whether the last series began on this listener.</summary>
    public static bool BeganOn(Node listener) => first == listener;

    /// <summary>
    /// Whether a press here and now is left over from a series that was meant for something else. Who goes on for a second means
    /// the listener, unless a press can do harm: there, ask whether it <see cref="IsStray"/>.
    /// </summary>
    public static bool IsLeftOver(Node listener, Vector2 place) =>
        GoesOn(place)
        && first != null
        && first != listener
        && (last != listener || Clock.Frame - lastSince < FramesToMeanIt);

    /// <summary>Call it once the press has been answered.</summary>
    /// <param name="listener">None where a press meets nothing.</param>
    internal static void Add(Node? listener, Vector2 place)
    {
        bool goesOn = GoesOn(place);
        isMixed = goesOn && (isMixed || first != listener);
        if (!goesOn)
            first = listener;
        if (!goesOn || last != listener)
            lastSince = Clock.Frame;
        last = listener;
        lastFrame = Clock.Frame;
        lastPlace = place;
    }

    internal static void Clear()
    {
        first = last = null;
        lastFrame = -FramesOfRest - 1;
        lastSince = 0;
        lastPlace = default;
        isMixed = false;
    }

    static bool GoesOn(Vector2 place) =>
        Clock.Frame - lastFrame <= FramesOfRest && Vector2.Distance(place, lastPlace) < Reach;
}
