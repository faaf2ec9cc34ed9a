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
            text.EnumerateRunes()
                .Where(rune => !Rune.IsControl(rune) && !chain.For(rune.Value).Has(rune.Value))
                .Distinct()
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

    internal static bool Has(string name) => (families ??= Read()).ContainsKey(name);

    /// <summary>Reads the families anew, and throws a Flaw where one is wrong.</summary>
    public static void Check() => Read();

    static Dictionary<string, Family> Read()
    {
        var folder = Path.Combine(Content.Folder, "fonts");
        var read = new Dictionary<string, Family>();
        foreach (var entry in Entry.Read(Path.Combine(folder, "fonts.txt")))
        {
            if (entry.Name != "family")
                throw entry.Wrong("Each family begins with a line such as: family text ascent=.93 line=1.2");
            if (!read.TryAdd(entry.Words[1], new(folder, entry)))
                throw entry.Wrong($"There are two families \"{entry.Words[1]}\".");
        }
        return read;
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
    readonly Dictionary<string, Chain> chains = [];
    readonly Dictionary<string, Chain> boldChains = [];

    /// <summary>From the upper edge of a line to its baseline, and the whole line, in shares of the size.</summary>
    internal readonly float Ascent;
    internal readonly float Line;

    internal Family(string folder, Entry entry)
    {
        this.folder = folder;
        Ascent = entry.Number("ascent", .95f);
        Line = entry.Number("line", 1.2f);
        foreach (var other in entry.Children)
        {
            string file = other.Words.ElementAtOrDefault(1) ?? throw other.Wrong("Name a font file: face File.ttf");
            float fat = other.Number("fat");
            choices.Add(
                new(
                    file,
                    other.Text("bold", file),
                    other.Number("size", 1),
                    other.Number("narrow", 1),
                    other.Number("rise"),
                    fat,
                    other.Number("boldfat", fat),
                    other.Text("for", "")
                )
            );
            if (!File.Exists(Path.Combine(folder, file)) || !File.Exists(Path.Combine(folder, choices[^1].BoldFile)))
                throw other.Wrong("This font file is missing.");
            other.Finish(2);
        }
        entry.Finish(2);
    }

    /// <summary>
    /// The row of faces for texts of a language: its own face goes before others that have the same signs.
    /// </summary>
    internal Chain For(string language, bool bold) =>
        (bold ? boldChains : chains).TryGetValue(language, out var chain) ? chain : Link(language, bold);

    Chain Link(string language, bool bold)
    {
        // A stable order.
        var shared = choices.Where(choice => choice.For != "").OrderByDescending(choice => choice.For == language);
        return (bold ? boldChains : chains)[language] = new([
            .. choices.Where(choice => choice.For == "").Concat(shared).Select(choice => Open(choice, bold)),
        ]);
    }

    Face Open(Choice choice, bool bold)
    {
        if (faces.TryGetValue((choice, bold), out var face))
            return face;
        return faces[(choice, bold)] = new(
            Path.Combine(folder, bold ? choice.BoldFile : choice.File),
            choice.Size,
            choice.Narrow,
            choice.Rise,
            bold ? choice.BoldFat : choice.Fat
        );
    }
}

sealed class Chain(Face[] faces)
{
    readonly Dictionary<int, Face> known = [];

    internal Face First => faces[0];

    /// <summary>The first face that has the sign; if none has, the first of all, which draws a box.</summary>
    internal Face For(int sign) => known.TryGetValue(sign, out var face) ? face : known[sign] = Find(sign);

    Face Find(int sign) => Array.Find(faces, face => face.Has(sign)) ?? First;
}
