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

    /// <summary>Layout units by which a hand strays from press to press without meaning to.</summary>
    const float Reach = 32;

    static long lastFrame = -FramesOfRest - 1;
    static Vector2 lastPlace;
    static Node? first;
    static bool isMixed;

    /// <summary>Whether a press here and now would go on with a series that has met anything but this listener.</summary>
    public static bool IsStray(Node listener, Vector2 place) => GoesOn(place) && (isMixed || first != listener);

    /// <summary>Whether a press here and now would go on with a series that began on something else.</summary>
    public static bool BeganElsewhere(Node listener, Vector2 place) => GoesOn(place) && first != listener;

    /// <summary>Call it once the press has been answered.</summary>
    /// <param name="listener">None where a press meets nothing.</param>
    internal static void Add(Node? listener, Vector2 place)
    {
        bool goesOn = GoesOn(place);
        isMixed = goesOn && (isMixed || first != listener);
        if (!goesOn)
            first = listener;
        lastFrame = Clock.Frame;
        lastPlace = place;
    }

    internal static void Clear()
    {
        first = null;
        lastFrame = -FramesOfRest - 1;
    }

    static bool GoesOn(Vector2 place) =>
        Clock.Frame - lastFrame <= FramesOfRest && Vector2.Distance(place, lastPlace) < Reach;
}
