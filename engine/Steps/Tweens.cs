using System.Numerics;
using Engine.Drawing;

namespace Engine.Steps;

/// <summary>Where tweens begin that aren't a call on a node (those are in NodeTweens).</summary>
public static class Tweens
{
    /// <summary>Stands in every warning about a tween.</summary>
    public const string WarningTag = "TWEEN";

    internal static readonly List<Tween> Playing = [];

    /// <summary>An empty one, to put steps into.</summary>
    public static Tween Sequence(object? owner = null) => owner == null ? new() : new Tween().For(owner);

    public static Tween Wait(float seconds) => new Tween().Wait(seconds);

    public static Tween Call(Action call) => new Tween().Call(call);

    /// <summary>Any value that can be read and written.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        Of(get, set, end, seconds, Mix.Number);

    public static Tween To(Func<int> get, Action<int> set, int end, float seconds) =>
        Of(get, set, end, seconds, Mix.Whole);

    public static Tween To(Func<long> get, Action<long> set, long end, float seconds) =>
        Of(get, set, end, seconds, Mix.Long);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        Of(get, set, end, seconds, Vector3.Lerp);

    public static Tween To(Func<Colour> get, Action<Colour> set, Colour end, float seconds) =>
        Of(get, set, end, seconds, Colour.Mix);

    /// <summary>
    /// Stops all that moves this node, component or other owner; sequences of others go on without those steps.
    /// </summary>
    public static void Kill(object owner)
    {
        for (int i = 0; i < Playing.Count; i++)
            Playing[i].KillFor(owner);
    }

    /// <summary>Brings all that belongs to this owner to its end at once.</summary>
    public static void Finish(object owner)
    {
        for (int i = 0, end = Playing.Count; i < end; i++)
            Playing[i].FinishFor(owner);
    }

    internal static void Run()
    {
        int end = Playing.Count; // those that begin during this pass wait for the next frame
        for (int i = 0; i < end; i++)
            Playing[i].Tick();
        Playing.RemoveAll(static tween => tween.Unlist());
    }

    internal static void Clear() => Playing.Clear();

    static Tween Of<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix)
        where T : struct =>
        new(
            new TweenedValue<(Func<T> Get, Action<T> Set), T>(
                null,
                (get, set),
                static on => on.Get(),
                static (on, v) => on.Set(v),
                end,
                mix
            ),
            seconds
        );
}

/// <summary>Values between two others. Eases may go beyond both.</summary>
static class Mix
{
    public static float Number(float a, float b, float way) => a + (b - a) * way;

    public static int Whole(int a, int b, float way) => way == 1 ? b : (int)Math.Round(a + ((double)b - a) * way);

    public static long Long(long a, long b, float way) => way == 1 ? b : (long)Math.Round(a + ((double)b - a) * way);

    public static float Rounded(float a, float b, float way) => MathF.Round(Number(a, b, way));

    public static Vector3 Rounded(Vector3 a, Vector3 b, float way) => Vector3.Round(Vector3.Lerp(a, b, way));

    public static Vector2 Rounded(Vector2 a, Vector2 b, float way) => Vector2.Round(Vector2.Lerp(a, b, way));
}
