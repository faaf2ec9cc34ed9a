namespace Engine.Audio;

/// <summary>
/// A filter that stays stable however fast its frequency moves. One run gives the low, the band and the high part.
/// </summary>
struct SynthFilter
{
    float first;
    float second;
    float g;
    float k;

    public float Low;
    public float Band;
    public float High;

    /// <summary>narrow: 0.7 is neutral; the higher, the more the frequency itself rings.</summary>
    public void Tune(float hertz, float narrow)
    {
        g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Sound.Rate * .45f) / Sound.Rate);
        k = 1 / Math.Max(narrow, .3f);
    }

    public void Run(float input)
    {
        High = (input - (g + k) * first - second) / (1 + g * (g + k));
        Band = g * High + first;
        Low = g * Band + second;
        first = g * High + Band;
        second = g * Band + Low;
    }
}
