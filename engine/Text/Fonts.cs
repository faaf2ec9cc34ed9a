using System.Text;
using Engine.Assets;
using Engine.Steps;

namespace Engine.Text;

/// <summary>
/// The font families of content/fonts/fonts.txt. Each is a row of faces: a sign comes from the first face that has it.
/// </summary>
public static class Fonts
{
    static Dictionary<string, Family>? families;
    static string language = "";

    /// <summary>
    /// The language of the texts, such as "ja" or "zh-Hant": it settles how signs look that several scripts share,
    /// and that lines run from the right in Arabic even when they begin with a foreign word.
    /// </summary>
    public static string Language
    {
        get => language;
        set
        {
            if (language != value)
            {
                language = value;
                Version++;
            }
        }
    }

    /// <summary>The signs of a text that no font of the family has: they would show as boxes.</summary>
    public static string Missing(string text, string font = "text")
    {
        var chain = Get(font).For(Language, false);
        return string.Concat(
            text.EnumerateRunes().Where(r => !Rune.IsControl(r) && !chain.For(r.Value).Has(r.Value)).Distinct()
        );
    }

    /// <summary>Grows whenever texts must be laid out anew.</summary>
    internal static int Version { get; private set; }

    internal static Family Get(string name)
    {
        families ??= Read();
        if (families.TryGetValue(name, out var family))
            return family;
        Log.Once($"There is no font \"{name}\". content/fonts/fonts.txt has: {string.Join(", ", families.Keys)}.");
        return families["text"];
    }

    static Dictionary<string, Family> Read()
    {
        var folder = Path.Combine(Content.Folder, "fonts");
        return Entry.Read(Path.Combine(folder, "fonts.txt")).ToDictionary(e => e.Words[1], e => new Family(folder, e));
    }
}

/// <summary>Faces that look alike, one beside the other.</summary>
sealed class Family
{
    readonly record struct Choice(
        string File,
        string BoldFile,
        float Size,
        float Narrow,
        float Rise,
        float Fat,
        float BoldFat,
        string For
    );

    readonly string folder;
    readonly List<Choice> choices = [];
    readonly Dictionary<(Choice, bool), Face> faces = [];
    readonly Dictionary<string, Chain> chains = [],
        boldChains = [];

    /// <summary>From the upper edge of a line to its baseline, and the whole line, in shares of the size.</summary>
    internal readonly float Ascent,
        Line;

    internal Family(string folder, Entry e)
    {
        this.folder = folder;
        Ascent = e.Number("ascent", .95f);
        Line = e.Number("line", 1.2f);
        foreach (var f in e.Children)
        {
            string file = f.Words.ElementAtOrDefault(1) ?? throw f.Wrong("Name a font file: face File.ttf");
            float fat = f.Number("fat");
            choices.Add(
                new(
                    file,
                    f.Text("bold", file),
                    f.Number("size", 1),
                    f.Number("narrow", 1),
                    f.Number("rise"),
                    fat,
                    f.Number("boldfat", fat),
                    f.Text("for", "")
                )
            );
            if (!File.Exists(Path.Combine(folder, file)) || !File.Exists(Path.Combine(folder, choices[^1].BoldFile)))
                throw f.Wrong("This font file is missing.");
            f.Finish(2);
        }
        e.Finish(2);
    }

    /// <summary>
    /// The row of faces for texts of a language: its own face goes before others that have the same signs.
    /// </summary>
    internal Chain For(string language, bool bold) =>
        (bold ? boldChains : chains).TryGetValue(language, out var chain) ? chain : Link(language, bold);

    Chain Link(string language, bool bold)
    {
        var shared = choices.Where(c => c.For != "").OrderByDescending(c => c.For == language); // a stable order
        return (bold ? boldChains : chains)[language] = new([
            .. choices.Where(c => c.For == "").Concat(shared).Select(c => Open(c, bold)),
        ]);
    }

    Face Open(Choice c, bool bold)
    {
        if (faces.TryGetValue((c, bold), out var face))
            return face;
        return faces[(c, bold)] = new(
            Path.Combine(folder, bold ? c.BoldFile : c.File),
            c.Size,
            c.Narrow,
            c.Rise,
            bold ? c.BoldFat : c.Fat
        );
    }
}

sealed class Chain(Face[] faces)
{
    readonly Dictionary<int, Face> known = [];

    internal Face First => faces[0];

    /// <summary>The first face that has the sign; if none has, the first of all, which draws a box.</summary>
    internal Face For(int sign) => known.TryGetValue(sign, out var face) ? face : known[sign] = Find(sign);

    Face Find(int sign) => Array.Find(faces, f => f.Has(sign)) ?? First;
}
