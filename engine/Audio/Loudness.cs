namespace Engine.Audio;

/// <summary>
/// How loud a recording is to the ear, in decibels below the loudest possible: the broadcasters' measure (K weighting).
/// </summary>
public static class Loudness
{
    /// <summary>Of a short effect: its loudest fifth of a second.</summary>
    public static float OfEffect(ReadOnlySpan<float> samples)
    {
        var power = Power(samples, 1);
        int window = Sound.Rate / 5;
        double sum = 0;
        double most = 0;
        for (int i = 0; i < power.Length; i++)
        {
            sum += power[i];
            if (i >= window)
                sum -= power[i - window];
            most = Math.Max(most, sum);
        }
        return Decibels(most / window);
    }

    /// <summary>Of a whole piece of music, quiet passages left out as the standard says.</summary>
    public static float OfMusic(ReadOnlySpan<float> samples, int channels)
    {
        var power = Power(samples, channels);
        int window = Sound.Rate * 2 / 5;
        int step = Sound.Rate / 10;
        var blocks = new List<double>();
        for (int start = 0; start + window <= power.Length; start += step)
        {
            double sum = 0;
            for (int i = 0; i < window; i++)
                sum += power[start + i];
            blocks.Add(sum / window);
        }
        blocks.RemoveAll(block => Decibels(block) < -70);
        if (blocks.Count == 0)
            return -100;
        double gate = blocks.Average() / 10;
        return Decibels(blocks.Where(block => block > gate).Average());
    }

    static float Decibels(double power) => power < 1e-10 ? -100 : (float)(10 * Math.Log10(power) - .691);

    // The channels' weighted power, sample by sample.
    static float[] Power(ReadOnlySpan<float> samples, int channels)
    {
        var power = new float[samples.Length / channels];
        for (int channel = 0; channel < channels; channel++)
        {
            var head = Head();
            var bass = Bass();
            for (int i = 0; i < power.Length; i++)
            {
                double sample = bass.Run(head.Run(samples[i * channels + channel]));
                power[i] += (float)(sample * sample);
            }
        }
        return power;
    }

    // The head lifts the highs by 4 dB, and ears hear little bass.
    static Biquad Head()
    {
        double k = Math.Tan(Math.PI * 1681.974450955533 / Sound.Rate);
        double q = .7071752369554196;
        double vh = Math.Pow(10, 3.999843853973347 / 20);
        double vb = Math.Pow(vh, .4996667741545416);
        double a0 = 1 + k / q + k * k;
        return new(
            (vh + vb * k / q + k * k) / a0,
            2 * (k * k - vh) / a0,
            (vh - vb * k / q + k * k) / a0,
            2 * (k * k - 1) / a0,
            (1 - k / q + k * k) / a0
        );
    }

    static Biquad Bass()
    {
        double k = Math.Tan(Math.PI * 38.13547087602444 / Sound.Rate);
        double q = .5003270373238773;
        double a0 = 1 + k / q + k * k;
        return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double x1;
        double x2;
        double y1;
        double y2;

        public double Run(double x)
        {
            double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            return y;
        }
    }
}
