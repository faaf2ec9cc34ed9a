/*
 * Turns the lines of styles.txt into text styles kept by name. Get reads the file on first use and
 * answers from that dictionary afterwards; Check reads and tests the file again without touching
 * what Get holds. Both go through Read, which builds the styles in file order, so that one can
 * start from another above it, and which insists on the style body that Get falls back on.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Steps;

namespace Engine.Text;

/// <summary>
/// The named styles of content/styles.txt. A style may start from another one: style price from=number size=30
/// </summary>
public static class Styles
{
    static Dictionary<string, TextStyle>? styles;
    static string File => Path.Combine(Content.Folder, "styles.txt");

    internal static TextStyle Get(string name)
    {
        styles ??= Read(Entry.Read(File));
        if (styles.TryGetValue(name, out var style))
            return style;
        Log.Once($"There is no text style \"{name}\". content/styles.txt has: {string.Join(", ", styles.Keys)}.");
        return styles["body"];
    }

    /// <summary>Reads them anew, and throws a Flaw where one is wrong or names a font that isn't there.</summary>
    public static void Check()
    {
        var entries = Entry.Read(File);
        // Called only for what it throws; the result is dropped.
        Read(entries);
        foreach (var entry in entries)
            if (entry.Text("font") is { } font && !Fonts.Has(font))
                throw entry.Wrong($"There is no font \"{font}\" in content/fonts/fonts.txt.");
    }

    internal static Dictionary<string, TextStyle> Read(List<Entry> entries)
    {
        var all = new Dictionary<string, TextStyle>();
        foreach (var entry in entries)
        {
            if (entry.Name != "style" || entry.Words.Count < 2)
                throw entry.Wrong("Each line is a style: style name font=text size=24 ...");
            // The defaults of a line without from. With from, TryGetValue overwrites them with the
            // named style.
            var basis = new TextStyle("text", 24, Colour.White);
            if (entry.Text("from") is { } other && !all.TryGetValue(other, out basis))
                throw entry.Wrong($"There is no style \"{other}\" above this one.");
            // Added only after its basis was looked up, so a style can't start from itself.
            if (!all.TryAdd(entry.Words[1], Read(entry, basis)))
                throw entry.Wrong($"There are two styles \"{entry.Words[1]}\".");
            entry.Finish(2);
        }
        if (!all.ContainsKey("body"))
            throw new Flaw("styles.txt", 1, "The style \"body\" is missing; it stands in for any other.");
        return all;
    }

    /// <summary>
    /// What the line leaves out comes from the basis. An inherited foot colour therefore needs
    /// foot=none to go away, which is tested before the word would be read as a colour.
    /// </summary>
    static TextStyle Read(Entry entry, TextStyle basis) =>
        basis with
        {
            Font = entry.Text("font", basis.Font),
            Size = entry.Number("size", basis.Size),
            Bold = entry.Flag("bold", basis.Bold),
            Colour = entry.Colour("colour", basis.Colour),
            Foot =
                entry.Text("foot") == "none" ? null
                : entry.Has("foot") ? entry.Colour("foot")
                : basis.Foot,
            Outline = entry.Colour("outline", basis.Outline),
            OutlineWidth = entry.Number("width", basis.OutlineWidth),
            Shadow = entry.Colour("shadow", basis.Shadow),
            ShadowOffset = entry.Pair("offset", basis.ShadowOffset),
            Alignment = entry.Choice("align", basis.Alignment),
            LineSpacing = entry.Number("spacing", basis.LineSpacing),
            Wrap = entry.Flag("wrap", basis.Wrap),
            SmallestSize = entry.Number("smallest", basis.SmallestSize),
        };
}
