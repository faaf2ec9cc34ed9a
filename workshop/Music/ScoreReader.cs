/*
 * Builds a Score from indented text in two passes. Make first walks the children of the top entry
 * and collects players and sections, then plays the sections in the sequence the order line names.
 * Playing a section hands its lines to a LineReader, which is given the shared list of tones to
 * write to, while the bar counter moves on from section to section. The finished Score holds the
 * reader's own lists, so a reader serves for one score.
 */
using Engine.Assets;
using Engine.Audio;

namespace Workshop.Music;

/// <summary>Reads a score from its text. The notation is explained in content/music/README.md.</summary>
public sealed class ScoreReader
{
    readonly Entry top;
    readonly List<Player> players = [];
    readonly Dictionary<string, Section> sections = [];
    readonly List<Tone> tones = [];
    readonly List<int> barsBefore = [];
    readonly Scale scale;
    readonly int beats;
    /// <summary>
    /// Bars played so far, and so the place where the next section begins. After the last section
    /// it is the length of the piece.
    /// </summary>
    int bar;

    /// <summary>
    /// Chords has one array per bar, so its length is the section's length in bars.
    /// </summary>
    sealed record Section(Chord[][] Chords, Scale Scale, List<Entry> Lines);

    public static Score Read(string file) => Parse(File.ReadAllText(file), file);

    public static Score Parse(string text, string file)
    {
        if (Entry.Parse(text, file) is not [{ Name: "score" } top])
            throw new Flaw(file, 1, "Write one line \"score tempo=...\" and all else indented beneath.");
        return new ScoreReader(top).Make(Path.GetFileNameWithoutExtension(file));
    }

    ScoreReader(Entry top)
    {
        this.top = top;
        beats = top.Whole("beats", 4);
        scale = KeyOf(top) ?? throw top.Wrong("The score needs key=...");
    }

    /// <summary>
    /// Null means that no key= was given, and the caller decides: the score itself must have one,
    /// while a section falls back on another. A key that cannot be read is an error in both.
    /// </summary>
    static Scale? KeyOf(Entry e) =>
        e.Text("key") is not { } text
            ? null
            : new(Chord.Parse(text) ?? throw e.Wrong("key= takes a chord's name, such as F or Dm."));

    Score Make(string name)
    {
        // Kept until all children are read, so the order line may stand above the sections it
        // names. Players may likewise come below the sections, as Find looks for them during Play.
        // If there are several order lines, the last one counts.
        Entry? order = null;
        foreach (var entry in top.Children)
            switch (entry.Name)
            {
                case "player":
                    AddPlayer(entry, false);
                    break;
                case "drums":
                    AddPlayer(entry, true);
                    break;
                case "section":
                    AddSection(entry);
                    break;
                case "order":
                    order = entry;
                    break;
                default:
                    throw entry.Wrong($"\"{entry.Name}\" is unknown; write player, drums, section or order.");
            }
        if (order == null)
            throw top.Wrong("The score needs a line \"order\" with the names of its sections.");
        // The first word is "order" itself. A section named twice is played twice: with A of 8
        // bars and B of 4, "order A B A" begins sections at bars 0, 8 and 12 and makes 20 bars.
        foreach (var word in order.Words.Skip(1))
            Play(sections.GetValueOrDefault(word) ?? throw order.Wrong($"There is no section {word}."));
        var score = new Score
        {
            Name = name,
            Tempo = top.Number("tempo", 100),
            BeatsPerBar = beats,
            Bars = bar,
            Swing = top.Number("swing"),
            Loudness = top.Number("loudness", -23),
            Loops = top.Flag("loop", true),
            Players = players,
            Tones = tones,
            Sections = barsBefore,
            SectionNames = [.. order.Words.Skip(1)],
        };
        top.Finish();
        return score;
    }

    void AddPlayer(Entry e, bool drums)
    {
        var name = e.Words.ElementAtOrDefault(1) ?? throw e.Wrong("A name is missing.");
        var sound = e.Text("sound", name);
        // Below 0 stands for an unknown sound and is refused next. A kit therefore has a program
        // of 0 or more as well, and the drums flag alone tells it from an instrument.
        int program = drums ? Instruments.Kits.GetValueOrDefault(sound, -1) : Instruments.Program(sound);
        if (program < 0)
            throw e.Wrong($"There is no {(drums ? "kit" : "instrument")} \"{sound}\".");
        players.Add(
            new(
                name,
                program,
                drums,
                e.Number("volume", 1),
                e.Number("side"),
                e.Number("room", .3f),
                Key(e, "near", 60),
                e.Number("hold", .95f)
            )
        );
        e.Finish(2);
    }

    /// <summary>
    /// Gives the fallback if the key is absent, but throws if its text is no note, so that a slip
    /// in writing is not passed over.
    /// </summary>
    internal static int Key(Entry e, string key, int otherwise) =>
        e.Text(key) is not { } text ? otherwise
        : Notes.TryParse(text, out int k) ? k
        : throw e.Wrong($"{key}={text} is no note; write c4 or f#3.");

    void AddSection(Entry e)
    {
        var name = e.Words.ElementAtOrDefault(1) ?? throw e.Wrong("A section needs a name.");
        // Looks among the sections read so far, so the model must stand above. What this section
        // does not state itself, chords, key and lines, comes from there.
        var like = e.Text("like") is { } other
            ? sections.GetValueOrDefault(other) ?? throw e.Wrong($"There is no section {other} above.")
            : null;
        // Each "|" parts two bars: "F | C7 | Dm G" makes three, the last with two chords. Nothing
        // between two strokes still counts as a bar, with no chords.
        var chords = e.Text("chords") is { } text
            ? text.Split('|').Select(b => Chords(e, b)).ToArray()
            : like?.Chords ?? throw e.Wrong("A section needs chords=\"F | C7 | ...\".");
        var without = e.Text("without", "").Split(',');
        // Drops inherited lines whose name or second word is listed in without=. The names are
        // compared as they stand between the commas, blanks included. The section's own lines are
        // added after the filter, so it can leave out an inherited line and write its own under
        // the same name.
        var lines = (like?.Lines ?? [])
            .Where(l => !without.Contains(l.Name) && !without.Contains(l.Words.ElementAtOrDefault(1)))
            .Concat(e.Children)
            .ToList();
        sections[name] = new(chords, KeyOf(e) ?? like?.Scale ?? scale, lines);
        e.Finish(2);
    }

    static Chord[] Chords(Entry e, string bar) =>
        [
            .. bar.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(c => Chord.Parse(c) ?? throw e.Wrong($"\"{c}\" is no chord.")),
        ];

    /// <summary>
    /// If two players share a name, the first one is found.
    /// </summary>
    Player Find(Entry line, string name) =>
        players.Find(p => p.Name == name)
        ?? throw line.Wrong($"Nobody plays \"{name}\"; add a line \"player {name}\".");

    /// <summary>
    /// Runs once for each name in the order line, so wrong bars or unknown players in a section
    /// that is never played go unnoticed.
    /// </summary>
    void Play(Section section)
    {
        barsBefore.Add(bar);
        foreach (var line in section.Lines)
        {
            int first = 1;
            int last = section.Chords.Length;
            // Without exactly two numbers the line covers the whole section. Both are counted from
            // 1 and include the last bar: 3 and 4 are handed on as 2 and 4.
            if (line.Numbers("bars") is [var a, var b])
            {
                first = (int)a;
                last = (int)b;
            }
            // An inherited line can fail here too, if the new section has fewer bars than its
            // model.
            if (first < 1 || last > section.Chords.Length || first > last)
                throw line.Wrong($"bars= must lie within 1 and {section.Chords.Length}.");
            // Others may play along: "with" at the same height, "above" an octave higher.
            (string? Name, int Octave)[] all = [(line.Name, 0), (line.Text("with"), 0), (line.Text("above"), 1)];
            foreach (var (name, octave) in all)
                if (name != null)
                    new LineReader(line, Find(line, name), section.Scale, beats, octave).Write(
                        section.Chords,
                        first - 1,
                        last,
                        bar,
                        tones
                    );
        }
        // Moves on after all lines are written, since they start together at the same bar.
        bar += section.Chords.Length;
    }
}
