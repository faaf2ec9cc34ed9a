using System.Globalization;
using System.Numerics;
using Engine.Interface;
using Engine.Objects;

namespace Engine.Assets;

/// <summary>Where an interface node lies in its parent, written in words: at=top size=fill-40x80 place=0,-20.</summary>
sealed class RectPlacement
{
    public static readonly string[] Keys = ["at", "size", "margin", "pivot", "anchor", "place"];
    static readonly string[] places =
    [
        "middle",
        "left",
        "right",
        "top",
        "bottom",
        "topleft",
        "topright",
        "bottomleft",
        "bottomright",
        "fill",
    ];

    readonly Dictionary<string, string> said;
    readonly Entry entry;
    readonly Vector2 low;
    readonly Vector2 high;
    readonly Vector2 pivot;
    readonly Vector2 extra;
    readonly Vector2 place;
    readonly bool natural;

    /// <summary>What stands in the entry goes before what was said earlier.</summary>
    public RectPlacement(Entry line, RectPlacement? before)
    {
        entry = line;
        said = before == null ? [] : new(before.said);
        if (line.Text("at") == "fill")
            said.Remove("size");
        foreach (var key in Keys)
            if (line.Text(key) is { } text)
                said[key] = text;

        bool sized = said.TryGetValue("size", out var size);
        var at = said.GetValueOrDefault("at", sized ? "middle" : "fill").ToLowerInvariant();
        if (!places.Contains(at))
            throw line.Wrong($"at={at}: write one of {string.Join(", ", places)}.");
        var side = SideOf(at);
        natural = !sized && at != "fill";
        var axes = (size ?? (natural ? "100" : "fill")).Split('x');
        if (axes.Length > 2)
            throw line.Wrong($"size={size}: write width x height, such as 300x80 or fillx80.");
        var (shareX, extraX) = Axis(axes[0]);
        var (shareY, extraY) = Axis(axes[^1]);
        var share = new Vector2(shareX, shareY);
        low = side * (Vector2.One - share);
        extra = new(extraX, extraY);
        high = low + share;
        if (Numbers("anchor", 4) is [var left, var bottom, var right, var top])
        {
            low = new(left, bottom);
            high = new(right, top);
            if (!sized)
            {
                extra = default;
                natural = false;
            }
        }
        pivot = Numbers("pivot", 2) is [var px, var py] ? new(px, py) : side;
        place = Numbers("place", 2, 3) is [var x, var y, ..] ? new(x, y) : default;

        var (leftBottom, rightTop) = Margins();
        // What fills an axis is made smaller; what has a size of its own stays as it is.
        var spans = new Vector2(high.X > low.X ? 1 : 0, high.Y > low.Y ? 1 : 0);
        extra -= (leftBottom + rightTop) * spans;
        place += (leftBottom * (Vector2.One - pivot) - rightTop * pivot) * spans;
    }

    /// <summary>In shares of the parent, from its lower left corner.</summary>
    static Vector2 SideOf(string at) =>
        new(
            at.EndsWith("left") ? 0
                : at.EndsWith("right") ? 1
                : .5f,
            at.StartsWith("bottom") ? 0
                : at.StartsWith("top") ? 1
                : .5f
        );

    /// <summary>One number for all sides, two for left and right and for bottom and top, or one for each side.</summary>
    (Vector2 LeftBottom, Vector2 RightTop) Margins() =>
        Numbers("margin", 1, 2, 4) switch
        {
            [var all] => (new(all), new(all)),
            [var across, var upright] => (new(across, upright), new(across, upright)),
            [var left, var bottom, var right, var top] => (new(left, bottom), new(right, top)),
            _ => default,
        };

    // A number, "fill", a share such as 50%, or one of these with something added: fill-40.
    (float Share, float Extra) Axis(string text)
    {
        text = text.Replace("fill", "100%");
        int percent = text.IndexOf('%');
        float share = 0;
        float extra = 0;
        var rest = text.AsSpan(percent + 1);
        bool good = percent < 0 || float.TryParse(text.AsSpan(0, percent), CultureInfo.InvariantCulture, out share);
        if (rest.Length > 0 || percent < 0)
            good &= float.TryParse(rest, CultureInfo.InvariantCulture, out extra);
        return good
            ? (share / 100, extra)
            : throw entry.Wrong($"size={said["size"]}: a side is a number, fill, fill-40 or 50%.");
    }

    float[] Numbers(string key, params ReadOnlySpan<int> counts)
    {
        if (!said.TryGetValue(key, out var text))
            return [];
        var parts = text.Split(',');
        var numbers = new float[parts.Length];
        bool good = counts.Contains(parts.Length);
        for (int i = 0; i < parts.Length; i++)
            good &= float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]);
        return good
            ? numbers
            : throw entry.Wrong(
                $"{key}={text}: write {string.Join(" or ", counts.ToArray())} numbers with commas between them."
            );
    }

    public void Apply(Rect rect)
    {
        rect.AnchorMin = low;
        rect.AnchorMax = high;
        rect.Pivot = pivot;
        rect.Extra = extra;
        rect.Place = place;
    }

    /// <summary>
    /// Once the components have their values: the size of what is shown, where none was named. The height may follow
    /// from the width.
    /// </summary>
    public void Fit(Node node)
    {
        if (!natural || node.Get<ISized>() is not { } shown)
            return;
        if (shown.Sizes(true).Preferred is > 0 and var width)
            node.Rect!.Width = width;
        if (shown.Sizes(false).Preferred is > 0 and var height)
            node.Rect!.Height = height;
    }
}
