using Engine.Assets;
using Engine.Audio;

namespace Workshop.Sounds;

/// <summary>
/// Measures all effects and all music: length, loudness, highest sample, and where the middle of the spectrum lies.
/// </summary>
public static class SoundTable
{
    /// <summary>kiln sounds [part of a path] [folder for WAV files]</summary>
    public static int Run(string[] args)
    {
        string part = args.ElementAtOrDefault(0) ?? "";
        string folder = args.ElementAtOrDefault(1) ?? "";
        Console.WriteLine($"{"", -40} {"takes", 5} {"seconds", 7} {"loud dB", 7} {"peak", 5} {"middle Hz", 9}");
        foreach (var path in Resources.Paths<Sound>().Where(p => p.Contains(part, StringComparison.OrdinalIgnoreCase)))
        {
            var sound = (Sound)Resources.Need(typeof(Sound), path);
            var (samples, channels) = sound.Recording();
            var floats = Array.ConvertAll(samples, s => s / 32768f);
            float loudness = channels == 1 ? Loudness.OfEffect(floats) : Loudness.OfMusic(floats, channels);
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{path, -40} {sound.Takes, 5} {sound.Seconds, 7:0.00} {loudness, 7:0.0} {floats.Max(Math.Abs), 5:0.00} {Middle(floats, channels), 9:0}"
                )
            );
            if (folder == "")
                continue;
            Directory.CreateDirectory(folder);
            WaveFile.Write(Path.Combine(folder, path.Replace('/', '_') + ".wav"), samples, channels);
        }
        return 0;
    }

    // How quickly a recording changes against how far it swings gives the middle of its spectrum without a transform.
    static double Middle(float[] samples, int channels)
    {
        double change = 0;
        double swing = 1e-12;
        for (int i = channels; i < samples.Length; i++)
        {
            double step = samples[i] - samples[i - channels];
            change += step * step;
            swing += samples[i] * samples[i];
        }
        return Math.Sqrt(change / swing) * Sound.Rate / Math.Tau;
    }
}
