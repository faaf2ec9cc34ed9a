/*
 * Builds the tweens that move, resize, scale, turn, shake and fade a node. Its methods choose a
 * getter, a setter, an end value and a mix function and hand them to one of the two Of helpers,
 * which pack them into a TweenedValue inside a new Tween. The getters and setters are static
 * lambdas that receive their object as an argument, so they capture nothing. FadeTo first has to
 * look for a member to write, and falls back to a plain wait.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Steps;

/// <summary>
/// Ways to set a node in motion. Each starts from how things are when it begins, and ends with its node.
/// </summary>
public static class NodeTweens
{
    /// <summary>In the world.</summary>
    public static Tween MoveTo(this Node node, Vector3 place, float seconds) =>
        Of(node, static n => n.Position, static (n, v) => n.Position = v, place, seconds, Vector3.Lerp);

    /// <summary>Within its parent; whole: only at whole units.</summary>
    public static Tween MoveInsideTo(this Node node, Vector3 place, float seconds, bool whole = false) =>
        Of(
            node,
            static n => n.LocalPosition,
            static (n, v) => n.LocalPosition = v,
            place,
            seconds,
            whole ? Mix.Rounded : Vector3.Lerp
        );

    // The rectangle of an interface node, counted from its anchors.
    public static Tween PlaceTo(this Node node, Vector2 place, float seconds, bool whole = false) =>
        Of(
            node,
            static n => n.MakeRect().Place,
            static (n, v) => n.MakeRect().Place = v,
            place,
            seconds,
            whole ? Mix.Rounded : Vector2.Lerp
        );

    /// <summary>
    /// Y is read afresh at each write, so a PlaceYTo can run on the same node at the same time.
    /// </summary>
    public static Tween PlaceXTo(this Node node, float x, float seconds, bool whole = false) =>
        Of(
            node,
            static n => n.MakeRect().Place.X,
            static (n, v) => n.MakeRect().Place = new(v, n.MakeRect().Place.Y),
            x,
            seconds,
            whole ? Mix.Rounded : Mix.Number
        );

    public static Tween PlaceYTo(this Node node, float y, float seconds, bool whole = false) =>
        Of(
            node,
            static n => n.MakeRect().Place.Y,
            static (n, v) => n.MakeRect().Place = new(n.MakeRect().Place.X, v),
            y,
            seconds,
            whole ? Mix.Rounded : Mix.Number
        );

    public static Tween ResizeTo(this Node node, Vector2 size, float seconds) =>
        Of(node, static n => n.MakeRect().Size, static (n, v) => n.MakeRect().Size = v, size, seconds, Vector2.Lerp);

    /// <summary>
    /// An uneven scale ends up even: 2 leads to (2, 2, 2).
    /// </summary>
    public static Tween ScaleTo(this Node node, float scale, float seconds) =>
        node.ScaleTo(new Vector3(scale), seconds);

    /// <summary>
    /// The end is a LocalScale, not a factor: a node at 2 that is sent to 1.5 shrinks.
    /// </summary>
    public static Tween ScaleTo(this Node node, Vector3 scale, float seconds) =>
        Of(node, static n => n.LocalScale, static (n, v) => n.LocalScale = v, scale, seconds, Vector3.Lerp);

    /// <summary>Any number of turns: 720 is two.</summary>
    public static Tween TurnBy(this Node node, Vector3 degrees, float seconds) =>
        Of(
            node,
            static n => n.LocalAngles,
            static (n, v) => n.LocalAngles = v,
            degrees,
            seconds,
            Vector3.Lerp,
            Vector3.Add
        );

    /// <summary>
    /// Swings about the line of sight (z) and comes to rest as it was. Always the same swings: no chance of the game's
    /// is used up.
    /// </summary>
    public static Tween Shake(this Node node, float degrees, float seconds)
    {
        // Half waves: the sine is back at zero after each tenth of the way, and the side changes
        // there.
        const int Swings = 10;
        // Stands in for the mix function. It leaves end unused, so the caller passes default.
        Vector3 Swing(Vector3 rest, Vector3 end, float way)
        {
            // An ease such as BackOut goes past 1, where fade would turn negative and the swings
            // would grow again.
            if (way >= 1)
                return rest;
            float fade = 1 - way;
            // Stays between .5 and 1. With 10 degrees, the first peak at way .05 is about 10 * .95
            // * .98 = 9.3.
            float uneven = .75f + .25f * MathF.Sin(way * 23);
            return rest + new Vector3(0, 0, degrees * fade * uneven * MathF.Sin(way * Swings * MathF.PI));
        }
        return Of(node, static n => n.LocalAngles, static (n, v) => n.LocalAngles = v, default, seconds, Swing);
    }

    /// <summary>What the node draws: its Opacity, such as a group's, or else the one of its Colour.</summary>
    public static Tween FadeTo(this Node node, float opacity, float seconds)
    {
        if (Member.On(node, "Opacity") is { } whole)
            return Of(
                node,
                whole,
                static o => o.Member.Get(o.Owner).X,
                static (o, v) => o.Member.Set(o.Owner, new(v)),
                opacity,
                seconds,
                Mix.Number
            );
        // Only W changes; the rest of the colour is read again at each write, so other changes to
        // it survive.
        if (Member.On(node, "Colour") is { } drawn)
            return Of(
                node,
                drawn,
                static o => o.Member.Get(o.Owner).W,
                static (o, v) => o.Member.Set(o.Owner, o.Member.Get(o.Owner) with { W = v }),
                opacity,
                seconds,
                Mix.Number
            );
        return Nothing(node, "fade", seconds);
    }

    /// <summary>
    /// Waits just as long as the fade would have, so that whatever follows the tween keeps its
    /// timing. The message comes once for each path.
    /// </summary>
    static Tween Nothing(Node node, string what, float seconds)
    {
        Log.Once($"\"{node.Path}\" draws nothing that could {what}.");
        return Tweens.Wait(seconds).For(node);
    }

    /// <summary>
    /// The node is passed twice, as the target and as the object that get and set work on. With
    /// add, end is an amount, as in TurnBy.
    /// </summary>
    static Tween Of<T>(
        Node node,
        Func<Node, T> get,
        Action<Node, T> set,
        T end,
        float seconds,
        Func<T, T, float, T> mix,
        Func<T, T, T>? add = null
    )
        where T : struct => new(new TweenedValue<Node, T>(node, node, get, set, end, mix, add), seconds);

    /// <summary>
    /// For values that don't sit on the node itself, such as a found member; the node remains the
    /// target.
    /// </summary>
    static Tween Of<TOn, T>(
        Node node,
        TOn on,
        Func<TOn, T> get,
        Action<TOn, T> set,
        T end,
        float seconds,
        Func<T, T, float, T> mix
    )
        where T : struct => new(new TweenedValue<TOn, T>(node, on, get, set, end, mix), seconds);
}
