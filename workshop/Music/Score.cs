namespace Workshop.Music;

/// <summary>A tone of the finished piece: when and how long in beats, which key, how strong (1 is normal).</summary>
public readonly record struct Tone(
    double Beat,
    double Length,
    int Key,
    float Strength,
    Player Player,
    Chord? Chord,
    Scale Scale,
    int Bar
);

/// <summary>An instrument of the band, or its drums (program below 0 is a kit).</summary>
public sealed record Player(
    string Name,
    int Program,
    bool Drums,
    float Volume,
    float Side,
    float Room,
    int Near,
    float Hold
);

/// <summary>A piece of music, read and written out tone by tone.</summary>
public sealed class Score
{
    public required string Name { get; init; }
    public required double Tempo { get; init; }
    public required int BeatsPerBar { get; init; }
    public required int Bars { get; init; }
    public required float Swing { get; init; }
    public required float Loudness { get; init; }
    public required bool Loops { get; init; }
    public required List<Player> Players { get; init; }
    public required List<Tone> Tones { get; init; }

    /// <summary>The bars before each section.</summary>
    public required List<int> Sections { get; init; }
    public required List<string> SectionNames { get; init; }

    /// <summary>The last bar of a section, counted from 1.</summary>
    public int EndOf(int section) => section + 1 < Sections.Count ? Sections[section + 1] : Bars;

    public double Seconds => Bars * BeatsPerBar * 60 / Tempo;

    /// <summary>Where the sections begin, in seconds. The game comes back to a piece at one of them.</summary>
    public string SectionStarts =>
        string.Join(
            ' ',
            Sections.Select(bars => FormattableString.Invariant($"{SecondsAt(bars * BeatsPerBar):0.###}"))
        );

    /// <summary>The second half of each beat comes a little late when the piece swings.</summary>
    public double SecondsAt(double beat)
    {
        double whole = Math.Floor(beat + 1e-9);
        double part = Math.Max(0, beat - whole);
        double middle = .5 + Swing / 2;
        part = part < .5 ? part * 2 * middle : middle + (part - .5) * 2 * (1 - middle);
        return (whole + part) * 60 / Tempo;
    }
}
