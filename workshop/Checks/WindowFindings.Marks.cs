using System.Numerics;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Workshop;

// The frames around what is chosen: they may not run through a text. Those that a tap may bring count as if they were there.
public static partial class WindowFindings
{
    /// <summary>Layout units from one point at which is looked to the next.</summary>
    const float LookingStep = 2;

    /// <summary>What a frame may hide of a text, as a share of the square around a letter.</summary>
    const float MostHidden = .05f;

    /// <summary>The frames as painted, with a pixel for each layout unit.</summary>
    static readonly Dictionary<string, (string Path, byte[] Pixels, int Width, int Height)> frames = [];

    static IEnumerable<string> CoveredByMarks(Node window)
    {
        var drawn = window.GetAllBelow<Graphic>(inactiveToo: true);
        foreach (var (index, mark) in drawn.Index())
            if (mark is Image frame && IsMark(frame))
                foreach (var label in drawn.Take(index).OfType<Label>())
                    if (label is { Running: true, Text: not "" } && IsSeen(label.Node) && Hides(frame, label))
                        yield return $"{frame.Node.Path} covers {Name(label)}";
    }

    static bool IsMark(Image image)
    {
        if (image.Sprite?.Path.EndsWith("/chosen", StringComparison.OrdinalIgnoreCase) != true)
            return false;
        var cell = image.Node.Parent!;
        bool travels = image.Rect.Width < cell.MakeRect().Width / 2; // until it is seen it stands anywhere
        return image.Running || cell.ActiveInTree && !travels;
    }

    static bool Hides(Image frame, Label label)
    {
        var rect = frame.Rect;
        var letters = LettersOf(label);
        if (
            !letters.Overlaps(BoxOf(frame.Node, rect.Low, rect.High))
            || label.Node.GetAbove<Canvas>() != frame.Node.GetAbove<Canvas>()
            || label.Node.GetAbove<Mask>() != frame.Node.GetAbove<Mask>()
        )
            return false;
        int hidden = 0;
        for (float y = letters.Low.Y; y < letters.High.Y; y += LookingStep)
        for (float x = letters.Low.X; x < letters.High.X; x += LookingStep)
            if (IsOpaque(frame, frame.Node.ToLocalPoint(new(x, y, 0)).AsVector2() - rect.Low))
                hidden++;
        float letter = label.Laid.LetterSize * label.Node.WorldScale.Y;
        return hidden * LookingStep * LookingStep > MostHidden * letter * letter;
    }

    static bool IsOpaque(Image frame, Vector2 place)
    {
        var sprite = frame.Sprite!;
        var room = frame.Rect.Size;
        if (place.X < 0 || place.Y < 0 || place.X >= room.X || place.Y >= room.Y)
            return false;
        if (!frames.TryGetValue(sprite.Path, out var painted))
            frames[sprite.Path] = painted = Kit.Paint([sprite.Path], 1).Single();
        int x = Unstretched(place.X, room.X, sprite.Size.X, sprite.Border.X, sprite.Border.Z);
        int y = Unstretched(room.Y - place.Y, room.Y, sprite.Size.Y, sprite.Border.W, sprite.Border.Y);
        return painted.Pixels[(y * painted.Width + x) * 4 + 3] > byte.MaxValue / 2;
    }

    /// <summary>Which pixel of a picture is seen there: the borders at its ends keep their width.</summary>
    static int Unstretched(float place, float room, float size, float first, float last) =>
        (int)(
            place < first ? place
            : place >= room - last ? size - (room - place)
            : first
        );
}
