/*
 * Renders scores to Ogg files and tells which of them are out of date. Run reads a score, prints
 * its clashes, lets the orchestra play it, levels the samples and writes the file with a mark of
 * the score's text inside. IsFresh later looks for that mark, so no dates of files are needed.
 * Troubles makes the same checks without rendering. Samples are interleaved, left and right,
 * wherever they are passed on.
 */
using System.Globalization;
using System.Security.Cryptography;
using Engine.Assets;
using Engine.Audio;

namespace Workshop.Music;

/// <summary>Renders the scores in content/music into the Ogg files beside them, which the game plays.</summary>
public static class MusicMaker
{
    static string Folder => Path.Combine(Content.Folder, "music");

    /// <summary>
    /// Renders what has changed since, or what is named. With the word "parts" it also says how loud each player is.
    /// </summary>
    public static int Run(string[] args)
    {
        // Part of a file name; left empty it matches all scores. "parts" must therefore come after
        // it.
        string part = args.ElementAtOrDefault(0) ?? "";
        int flaws = 0;
        foreach (var file in Scores)
        {
            bool isNamed = Path.GetFileName(file).Contains(part, StringComparison.Ordinal);
            // A named score is rendered even if it is fresh; without a name only the changed ones
            // are.
            if (!isNamed || part == "" && IsFresh(file))
                continue;
            var score = ScoreReader.Read(file);
            foreach (var clash in Harmony.Clashes(score))
            {
                Console.WriteLine($"{score.Name}: {clash}");
                flaws++;
            }
            Make(score, file);
            if (args.Contains("parts"))
                TellParts(score);
        }
        // Clashes don't stop the rendering, they only make the answer 1.
        return flaws == 0 ? 0 : 1;
    }

    public static IEnumerable<string> Troubles()
    {
        foreach (var file in Scores)
        {
            if (!IsFresh(file))
                yield return $"{file}:1: The score has changed since it was rendered. Run ./kiln music and commit the Ogg file.";
            foreach (var clash in Harmony.Clashes(ScoreReader.Read(file)))
                yield return $"{file}: {clash}";
        }
    }

    /// <summary>
    /// Ordinal, so that the order doesn't depend on the machine's language.
    /// </summary>
    public static IEnumerable<string> Scores => Directory.GetFiles(Folder, "*.score").Order(StringComparer.Ordinal);

    /// <summary>Whether the Ogg file was made from the score as it stands.</summary>
    public static bool IsFresh(string score) =>
        File.Exists(Ogg(score)) && File.ReadAllBytes(Ogg(score)).AsSpan().IndexOf(Mark(score)) >= 0;

    static string Ogg(string score) => Path.ChangeExtension(score, ".ogg");

    /// <summary>
    /// The first 16 hex digits of the hash, over text with uniform line ends, so that a checkout
    /// with other line ends stays fresh. Only the score counts: after a change to the rendering
    /// code, name the scores to render them again.
    /// </summary>
    static byte[] Mark(string score) =>
        System.Text.Encoding.ASCII.GetBytes(
            Convert.ToHexStringLower(
                SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(File.ReadAllText(score).ReplaceLineEndings("\n")))
            )[..16]
        );

    /// <summary>As it is heard in the game: left and right samples side by side.</summary>
    public static float[] Render(Score score)
    {
        var samples = Orchestra.Play(score);
        Level(samples, score.Loudness);
        return samples;
    }

    static void Make(Score score, string file)
    {
        var samples = Render(score);
        OggFile.Write(
            Ogg(file),
            samples,
            score.Loops,
            ("SCORE", System.Text.Encoding.ASCII.GetString(Mark(file))),
            (OggInfo.Sections, score.SectionStarts)
        );
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{score.Name}: {score.Bars} bars, {score.Seconds:0.0} s, {score.Tones.Count} tones, {Loudness.OfMusic(samples, 2):0.0} dB, peak {samples.Max(Math.Abs):0.00}, {new FileInfo(Ogg(file)).Length / 1024} KB"
            )
        );
    }

    static void Level(float[] samples, float loudness)
    {
        // Decibels to a factor: 6 dB too loud gives 10^(-6/20), about .5.
        float gain = MathF.Pow(10, (loudness - Loudness.OfMusic(samples, 2)) / 20);
        for (int i = 0; i < samples.Length; i++)
        {
            float s = samples[i] * gain;
            float size = Math.Abs(s);
            // Up to .7 a sample stays as it is; above, it bends smoothly towards .95, which it
            // can't pass. A size of 1 becomes about .91.
            samples[i] = size < .7f ? s : MathF.CopySign(.7f + .25f * MathF.Tanh((size - .7f) / .25f), s);
        }
    }

    // Against the whole section, so that a tune that drowns is seen where it does.
    static void TellParts(Score score)
    {
        // Doubled after the cut to a whole number, so that a section begins on a left sample.
        var starts = score.Sections.Select(bars => (int)(score.SecondsAt(bars * score.BeatsPerBar) * Sound.Rate) * 2);
        int[] bounds = [.. starts, (int)(score.Seconds * Sound.Rate) * 2];
        var all = Levels(Orchestra.Play(score));
        Console.WriteLine($"  {"all", -12}{string.Concat(all.Select(level => Column(level)))}");
        foreach (var player in score.Players)
        {
            // Played without levelling, like the whole above, so the two can be compared: -6 means
            // 6 dB below all players together in that section.
            var alone = Levels(Orchestra.Play(score, player));
            Console.WriteLine(
                $"  {player.Name, -12}{string.Concat(alone.Select((level, i) => Column(level - all[i])))}"
            );
        }

        // Neighbouring bounds make a section, so the end of the score is needed as the last one.
        float[] Levels(float[] samples) =>
            [.. bounds.Zip(bounds.Skip(1), (from, to) => Loudness.OfMusic(samples.AsSpan(from, to - from), 2))];

        static string Column(float decibels) =>
            decibels < -50 ? "     ." : FormattableString.Invariant($"{decibels, 6:0}");
    }
}
