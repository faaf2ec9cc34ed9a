namespace Workshop.Music;

/// <summary>
/// Looks for what an ear would stumble over: tones a semitone apart that stand together without the chord asking for
/// it.
/// </summary>
public static class Harmony
{
    // In beats. Passing tones may rub, less so where the two lie right beside each other.
    const double ShortEnough = .3;
    const double ShortEnoughFarApart = .55;

    public static List<string> Clashes(Score score)
    {
        var found = new List<string>();
        var tones = score.Tones.Where(t => !t.Player.Drums).OrderBy(t => t.Beat).ToList();
        for (int i = 0; i < tones.Count; i++)
        for (int j = i + 1; j < tones.Count && tones[j].Beat < tones[i].Beat + tones[i].Length; j++)
        {
            var (a, b) = (tones[i], tones[j]);
            double together = Math.Min(a.Beat + a.Length, b.Beat + b.Length) - b.Beat;
            int apart = Math.Abs(a.Key - b.Key) % 12;
            if (apart is not (1 or 11) || together <= (apart == 1 ? ShortEnough : ShortEnoughFarApart) || Meant(a, b))
                continue;
            found.Add($"bar {b.Bar} ({b.Chord!.Name}): {Name(a)} against {Name(b)} for {together:0.0} beats");
        }
        foreach (var t in tones)
            if (!t.Chord!.Has(t.Key) && !t.Scale.Has(t.Key) && t.Length > ShortEnough)
                found.Add($"bar {t.Bar} ({t.Chord.Name}): {Name(t)} belongs to neither chord nor key");
        return [.. found.Distinct()];
    }

    static bool Meant(Tone a, Tone b) => b.Chord!.Has(a.Key) && b.Chord.Has(b.Key);

    static string Name(Tone t) =>
        $"{t.Player.Name} {"c c# d eb e f f# g ab a bb b".Split(' ')[t.Key % 12]}{t.Key / 12 - 1}";
}
