using Engine.Animation;

namespace Engine.Steps;

/// <summary>
/// How a value gets from its start to its end: a share of the time becomes a share of the way. Any curve will do too.
/// </summary>
public readonly struct Ease
{
    readonly Func<float, float>? way;

    Ease(Func<float, float> way) => this.way = way;

    /// <summary>The default one, quick at first and soft at the end, is Out.</summary>
    public float At(float share) => (way ?? out2)(share);

    static readonly Func<float, float> out2 = static t => t * (2 - t);
    const float Beyond = 1.70158f; // overshoots by a tenth

    public static readonly Ease Linear = new(static t => t);
    public static readonly Ease In = new(static t => t * t);
    public static readonly Ease Out = new(out2);
    public static readonly Ease InOut = new(static t => t < .5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t));
    public static readonly Ease QuintIn = new(static t => t * t * t * t * t);
    public static readonly Ease QuintOut = new(static t =>
    {
        t = 1 - t;
        return 1 - t * t * t * t * t;
    });
    public static readonly Ease SineIn = new(static t => 1 - MathF.Cos(t * MathF.PI / 2));
    public static readonly Ease SineOut = new(static t => MathF.Sin(t * MathF.PI / 2));
    public static readonly Ease SineInOut = new(static t => (1 - MathF.Cos(t * MathF.PI)) / 2);
    public static readonly Ease BackIn = new(static t => t * t * ((Beyond + 1) * t - Beyond));
    public static readonly Ease BackOut = new(static t =>
    {
        t -= 1;
        return 1 + t * t * ((Beyond + 1) * t + Beyond);
    });

    // Springs past the end a few times before it rests.
    public static readonly Ease Elastic = new(static t =>
        t <= 0 ? 0
        : t >= 1 ? 1
        : 1 + MathF.Pow(2, -9 * t) * MathF.Sin((t - .075f) * MathF.PI * 2 / .3f)
    );

    // Drops, and hops up a few times.
    public static readonly Ease Bounce = new(Drop);

    // Stays, then is there.
    public static readonly Ease Hold = new(static t => t < 1 ? 0 : 1);

    // Clay: lingers in the old pose, snaps over, settles.
    public static readonly Ease Snap = new(static t =>
    {
        t = Math.Clamp((t - .18f) / .5f, 0, 1);
        return t * t * (3 - 2 * t);
    });

    public static implicit operator Ease(Curve curve) => new(curve.At);

    public static implicit operator Ease(Func<float, float> way) => new(way);

    /// <summary>By its name in authored files, in any case.</summary>
    public static bool TryParse(string name, out Ease ease)
    {
        Ease? found = name.ToLowerInvariant() switch
        {
            "linear" => Linear,
            "in" => In,
            "out" => Out,
            "inout" => InOut,
            "quintin" => QuintIn,
            "quintout" => QuintOut,
            "sinein" => SineIn,
            "sineout" => SineOut,
            "sineinout" => SineInOut,
            "backin" => BackIn,
            "backout" => BackOut,
            "elastic" => Elastic,
            "bounce" => Bounce,
            "hold" => Hold,
            "snap" => Snap,
            _ => (Ease?)null,
        };
        ease = found ?? default;
        return found != null;
    }

    static float Drop(float t)
    {
        const float n = 7.5625f;
        const float d = 2.75f;
        if (t < 1 / d)
            return n * t * t;
        if (t < 2 / d)
            return n * (t -= 1.5f / d) * t + .75f;
        if (t < 2.5f / d)
            return n * (t -= 2.25f / d) * t + .9375f;
        return n * (t -= 2.625f / d) * t + .984375f;
    }
}
