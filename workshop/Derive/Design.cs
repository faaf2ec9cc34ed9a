using System.Globalization;
using Engine.Assets;

namespace Workshop.Derive;

/// <summary>What the game promises: the curves and chapters of content/design/curves.txt.</summary>
public sealed class Design
{
    public sealed record Chapter(
        int Number,
        string Place,
        int Rooms,
        int[] Bosses,
        int[] Lords,
        int[] Events,
        int Crowd,
        int[] Waves,
        double Danger,
        double Tough,
        double Ramp,
        double Finds,
        int GoalHits,
        int GoalMinutes
    )
    {
        public int Ordinary => Rooms - Bosses.Length - Events.Length;

        /// <summary>How far into the chapter a room lies: 0 to 1.</summary>
        public double Progress(int room) => (room - 1.0) / (Rooms - 1);
    }

    /// <summary>What only simulations ask for.</summary>
    static readonly string[] simulated = ["promise", "model"];

    static readonly Dictionary<string, List<Entry>> files = [];
    readonly Dictionary<string, double[]> curves = [];
    readonly Dictionary<string, Entry> settings = [];
    public List<Chapter> Chapters { get; } = [];

    public static string Folder => Path.Combine(Content.Folder, "design");

    public Design()
    {
        foreach (var entry in Read("curves.txt"))
        {
            if (entry.Name == "curve")
                curves[entry.Words[1]] = [.. Enumerable.Range(2, entry.Words.Count - 2).Select(i => Word(entry, i))];
            else if (entry.Name == "chapter")
                Chapters.Add(ReadChapter(entry));
            else
                settings[entry.Name] = entry;
        }
    }

    /// <summary>The entries of a file. Whoever asks gets the same ones, so that Finish knows all questions.</summary>
    public static List<Entry> Read(string file)
    {
        var path = Path.Combine(Folder, file);
        if (!files.TryGetValue(path, out var entries))
            files.Add(path, entries = Entry.Read(path));
        return entries;
    }

    /// <summary>The first entry that begins with these words.</summary>
    public static Entry One(string file, params string[] words) =>
        Read(file).Find(entry => entry.Words.Take(words.Length).SequenceEqual(words))
        ?? throw new Flaw(Path.Combine(Folder, file), 1, $"The line \"{string.Join(' ', words)} ...\" is missing.");

    /// <summary>Before everything is derived: the files are read anew.</summary>
    public static void Begin() => files.Clear();

    /// <summary>After everything was derived: a key that nobody has asked for is mistyped, or of no use.</summary>
    public static void Finish()
    {
        foreach (var entry in files.Values.SelectMany(entries => entries))
            if (!simulated.Contains(entry.Name))
                entry.Finish(plainWords: entry.Words.Count);
    }

    /// <summary>A number that stands without a key; the entry's name is word 0.</summary>
    public static double Word(Entry entry, int word) => Parse(entry, entry.Words.ElementAtOrDefault(word));

    /// <summary>More exact than the entry's own Number, which would round prices otherwise.</summary>
    public static double Number(Entry entry, string key) => Parse(entry, entry.Needed(key));

    static double Parse(Entry entry, string? text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
            ? number
            : throw entry.Wrong($"\"{text}\" is no number.");

    /// <summary>The curve at a chapter's door; 1.5 lies halfway through the first chapter.</summary>
    public double At(string curve, double chapter)
    {
        var values = curves[curve];
        int door = Math.Clamp((int)chapter, 1, values.Length - 1);
        return values[door - 1] * Math.Pow(values[door] / values[door - 1], chapter - door);
    }

    /// <summary>Where on the curves a room lies: between its chapter's door and the next one.</summary>
    public double Place(Chapter chapter, int room) => chapter.Number + Math.Pow(chapter.Progress(room), chapter.Ramp);

    /// <summary>How many times as much as at the very first door.</summary>
    public double Growth(string curve, double chapter) => At(curve, chapter) / At(curve, 1);

    public double Setting(string name, string key) => Number(settings[name], key);

    public float[] List(string name, string key) => settings[name].Numbers(key);

    static Chapter ReadChapter(Entry e)
    {
        if (Whole(e, "goal") is not [var goalHits, var goalMinutes])
            throw e.Wrong("\"chapter\" needs hits and minutes behind goal=, such as goal=8,20.");
        return new(
            e.WholeWord(1),
            e.Needed("place"),
            e.Whole("rooms"),
            Whole(e, "boss"),
            Whole(e, "lords"),
            Whole(e, "event"),
            e.Whole("crowd"),
            Whole(e, "waves"),
            e.Number("danger", 1),
            e.Number("tough", 1),
            e.Number("ramp", 1),
            e.Number("finds", 4),
            goalHits,
            goalMinutes
        );
    }

    public static int[] Whole(Entry e, string key) =>
        e.Text(key) is null or "" ? [] : [.. e.Numbers(key).Select(n => (int)n)];
}
