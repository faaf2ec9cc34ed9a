namespace Engine.Audio;

/// <summary>
/// The short echo of a small wooden room: four delays that feed each other and lose their highs on the way.
/// </summary>
static class SynthRoom
{
    static readonly int[] delays = [557, 743, 919, 1187];

    /// <summary>share: how much of it is heard. seconds: until it has died away.</summary>
    public static void Add(float[] samples, float share, float seconds)
    {
        var lines = Array.ConvertAll(delays, d => new float[d]);
        var dull = new float[4];
        var keep = Array.ConvertAll(delays, d => MathF.Pow(.001f, d / (seconds * Sound.Rate)));
        for (int i = 0; i < samples.Length; i++)
        {
            float a = lines[0][i % delays[0]];
            float b = lines[1][i % delays[1]];
            float c = lines[2][i % delays[2]];
            float d = lines[3][i % delays[3]];
            float half = (a + b + c + d) / 2;
            float input = samples[i];
            Feed(0, half - a);
            Feed(1, half - b);
            Feed(2, half - c);
            Feed(3, half - d);
            samples[i] = input + share * (a - b + c - d);

            void Feed(int line, float back)
            {
                dull[line] += .45f * (back * keep[line] - dull[line]);
                lines[line][i % delays[line]] = input * .5f + dull[line];
            }
        }
    }
}
