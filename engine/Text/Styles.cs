using Engine.Assets;
using Engine.Drawing;
using Engine.Steps;

namespace Engine.Text;

/// <summary>
/// The named styles of content/styles.txt. A style may start from another one: style price from=number size=30
/// </summary>
static class Styles
{
    static Dictionary<string, TextStyle>? styles;

    internal static TextStyle Get(string name)
    {
        styles ??= Read(Entry.Read(Path.Combine(Content.Folder, "styles.txt")));
        if (styles.TryGetValue(name, out var style))
            return style;
        Log.Once($"There is no text style \"{name}\". content/styles.txt has: {string.Join(", ", styles.Keys)}.");
        return styles["body"];
    }

    internal static Dictionary<string, TextStyle> Read(List<Entry> entries)
    {
        var all = new Dictionary<string, TextStyle>();
        foreach (var e in entries)
        {
            if (e.Name != "style" || e.Words.Count < 2)
                throw e.Wrong("Each line is a style: style name font=text size=24 ...");
            var basis = new TextStyle("text", 24, Colour.White);
            if (e.Text("from") is { } other && !all.TryGetValue(other, out basis))
                throw e.Wrong($"There is no style \"{other}\" above this one.");
            if (!all.TryAdd(e.Words[1], Read(e, basis)))
                throw e.Wrong($"There are two styles \"{e.Words[1]}\".");
            e.Finish(2);
        }
        if (!all.ContainsKey("body"))
            throw new Flaw("styles.txt", 1, "The style \"body\" is missing; it stands in for any other.");
        return all;
    }

    static TextStyle Read(Entry e, TextStyle basis) =>
        basis with
        {
            Font = e.Text("font", basis.Font),
            Size = e.Number("size", basis.Size),
            Bold = e.Flag("bold", basis.Bold),
            Colour = e.Colour("colour", basis.Colour),
            Foot =
                e.Text("foot") == "none" ? null
                : e.Has("foot") ? e.Colour("foot")
                : basis.Foot,
            Outline = e.Colour("outline", basis.Outline),
            OutlineWidth = e.Number("width", basis.OutlineWidth),
            Shadow = e.Colour("shadow", basis.Shadow),
            ShadowOffset = e.Pair("offset", basis.ShadowOffset),
            Alignment = e.Choice("align", basis.Alignment),
            LineSpacing = e.Number("spacing", basis.LineSpacing),
            Wrap = e.Flag("wrap", basis.Wrap),
            SmallestSize = e.Number("smallest", basis.SmallestSize),
        };
}
