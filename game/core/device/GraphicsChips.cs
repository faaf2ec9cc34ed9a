/*
 * Turns the name of a graphics chip into a quality level. LevelOf cuts the name into lower-case
 * words, lets the first one choose the maker and hands the others to that maker's method, which
 * looks for a model number. Makers it doesn't know are judged by Machine, from memory, clock speed
 * and processors.
 */
using static Kilnheart.QualityLevel;

namespace Kilnheart;

/// <summary>How much the graphics chips of phones can do, by the numbers in their names.</summary>
static class GraphicsChips
{
    const int androidMemoryLowLimit = 1500;

    /// <summary>memory: in megabytes; speed: in megahertz.</summary>
    public static QualityLevel LevelOf(string name, int memory, int speed, int processors)
    {
        // Too little memory settles it before the name is looked at, however good the chip.
        if (memory < androidMemoryLowLimit)
            return Low;
        Debugger.Log("gpu 型号" + name);
        string[] parts = name.ToLowerInvariant()
            .Split([' ', '\t', '\r', '\n', '+', '-', ':', '\0'], StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length == 0)
            return Low;
        var rest = parts[1..];
        return parts[0] switch
        {
            var maker when maker.Contains("vivante") => Low,
            "adreno" => Adreno(rest),
            "powervr" or "imagination" or "sgx" => PowerVR(rest, parts[0] == "sgx"),
            "arm" or "mali" => Mali(rest),
            _ when rest is ["mali", ..] => Mali(rest),
            "tegra" or "nvidia" => Tegra(rest),
            _ => Machine(memory, speed, processors),
        };
    }

    /// <summary>
    /// Gives 0 for text that is no number, which the callers take as "no model number here" and
    /// skip.
    /// </summary>
    static int Number(string text) => int.TryParse(text, out int n) ? n : 0;

    /// <summary>
    /// The first word with a number decides: "Adreno (TM) 530" skips "(tm)" and is High. The levels
    /// don't simply rise: 330 is High, but 405 is Middle again. Without a number the 0 falls to
    /// Low.
    /// </summary>
    static QualityLevel Adreno(string[] parts) =>
        parts.Select(Number).FirstOrDefault(n => n != 0) switch
        {
            < 320 => Low,
            < 330 => Middle,
            < 400 => High,
            < 420 => Middle,
            _ => High,
        };

    /// <summary>
    /// sgx says whether the series is known already, from the first word of the name; otherwise a
    /// word "sgx" on the way switches it on for the words after it.
    /// </summary>
    static QualityLevel PowerVR(string[] parts, bool sgx)
    {
        for (int i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            if (part == "rogue")
                return High;
            if (part == "sgx")
            {
                sgx = true;
                continue;
            }
            if (sgx)
            {
                // The number may be glued to its core count: "544mp2" gives 544.
                int end = part.IndexOf("mp", StringComparison.Ordinal),
                    n = Number(end > 0 ? part[..end] : part);
                // The core count may also be a later word, as in "544 mp2". Several cores lift a
                // 544 from Low to Middle; above 544 they make no difference.
                bool several = end > 0 || parts.Skip(i + 1).Any(p => p.Contains("mp"));
                if (n >= 1)
                    return n > 544 || n == 544 && several ? Middle : Low;
            }
            else if (
                part.Length >= 5
                && part[0] == 'g'
                && Number(part[(char.IsDigit(part[1]) ? 1 : 2)..]) is >= 1 and var n
            )
                return n < 6100 ? Low
                    : n < 6400 ? Middle
                    : High;
        }
        return Low;
    }

    /// <summary>
    /// The first word with a model number decides. "Mali-T628 MP6" gives series t and 628, so High;
    /// T624 is Middle and T604 Low. A bare 450 has no series letter and is Middle.
    /// </summary>
    static QualityLevel Mali(string[] parts)
    {
        foreach (var part in parts.Where(p => p.Length >= 3))
        {
            char series = part[0] is 't' or 'g' ? part[0] : ' ';
            var digits = series == ' ' ? part : part[1..];
            // Drops a glued "mp", so that "t760mp" still gives 760.
            int n = Number(digits.EndsWith("mp") ? digits[..^2] : digits);
            if (n >= 1)
                return (series, n) switch
                {
                    ('g', < 400) => Middle,
                    (_, 450) => Middle,
                    ('t', >= 620 and < 628) => Middle,
                    ('t', >= 628) => High,
                    _ => Low,
                };
        }
        return Low;
    }

    /// <summary>
    /// "k1" or a number from 3 up decides at once: 3 is Middle, 4 is High.
    /// </summary>
    static QualityLevel Tegra(string[] parts)
    {
        bool old = false;
        foreach (var part in parts)
        {
            if (part == "k1")
                return High;
            if (!int.TryParse(part, out int n))
                continue;
            if (n >= 3)
                return n > 3 ? High : Middle;
            // A smaller number is only remembered, as a later word may still decide; a name
            // without any number ends as Middle.
            old = true;
        }
        return old ? Low : Middle;
    }

    /// <summary>
    /// One poor value is enough to lower the level: 4096 megabytes and 2000 megahertz with 2
    /// processors is Middle, with 4 it is High.
    /// </summary>
    static QualityLevel Machine(int memory, int speed, int processors) =>
        speed <= 1536 || memory <= 1024 ? Low
        : memory < 3072 || speed < 1843 || processors <= 3 ? Middle
        : High;
}
