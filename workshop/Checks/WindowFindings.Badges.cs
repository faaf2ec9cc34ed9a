using System.Numerics;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Workshop;

// Badges hop: what counts is all the room that they take from the ground to the top.
public static partial class WindowFindings
{
    /// <summary>Layout units by which the clip of a badge lifts it.</summary>
    const float Hop = 14;

    static IEnumerable<string> OfBadge(RedNodeOneCtrl badge, List<Label> labels)
    {
        if (badge.ani is not { On: true } || !IsSeen(badge.Node))
            yield break;
        var rect = badge.Node.MakeRect();
        var dot = BoxOf(badge.Node, rect.Low, rect.High);
        var top = new Vector2(0, Hop * badge.Node.WorldScale.Y);
        if (badge.Node.GetAbove<Mask>() is { } mask && CutsTop(mask, dot, dot.High + top))
            yield return $"{badge.Node.Path} is cut off while it hops";
        foreach (var label in labels)
            if (
                label.Node.GetAbove<RedNodeOneCtrl>() == null
                && label.Node.GetAbove<Canvas>() == badge.Node.GetAbove<Canvas>()
                && label.Node.GetAbove<Mask>() == badge.Node.GetAbove<Mask>()
                && HidesLetter(dot, top, label)
            )
                yield return $"{badge.Node.Path} hops over {Name(label)}";
    }

    /// <summary>Rows that are scrolled out of a list are cut off, and so are their badges.</summary>
    static bool CutsTop(Mask mask, Box dot, Vector2 highest)
    {
        var rect = mask.Node.MakeRect();
        var room = BoxOf(mask.Node, rect.Low, rect.High - new Vector2(0, mask.Padding.W));
        bool isScrolled =
            mask.Get<ScrollView>() is { Content: { } content }
            && content.MakeRect().BoundsIn(mask.Node).High.Y > rect.High.Y + Slack;
        return !isScrolled && room.Overlaps(dot) && highest.Y > room.High.Y + Slack;
    }

    static bool HidesLetter(Box dot, Vector2 top, Label label)
    {
        const float SmallLetter = .5f;
        float radius = (dot.High.X - dot.Low.X) / 2 - Slack / 2; // without the air around the dot
        var middle = (dot.Low + dot.High) / 2;
        var height = new Vector2(0, label.Laid.LetterSize * SmallLetter);
        for (int i = 0; i < label.Text.Length; i++)
        {
            var start = label.Laid.CaretAt(i);
            var end = label.Laid.CaretAt(i + 1);
            if (start.Y != end.Y) // the end of a line
                continue;
            var foot = label.Rect.Low + (start + end) / 2;
            if (IsHidden(foot) || IsHidden(foot + height))
                return true;
        }
        return false;

        bool IsHidden(Vector2 place)
        {
            var point = label.Node.ToWorldPoint(new Vector3(place, 0)).AsVector2();
            var nearest = middle with { Y = Math.Clamp(point.Y, middle.Y, middle.Y + top.Y) };
            return Vector2.Distance(point, nearest) < radius;
        }
    }
}
