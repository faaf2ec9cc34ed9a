using System.Numerics;

namespace Engine.Steps;

/// <summary>One value on its way from where it is to where it shall be.</summary>
abstract class TweenedValue(object? target)
{
    public object? Target => target;
    public Ease Ease;
    public bool Begun { get; private set; }

    /// <summary>
    /// Its target was told to stop moving, or could not be moved, while the sequence around it goes on.
    /// </summary>
    public bool Dropped;

    /// <summary>Called after each of its steps.</summary>
    public Action? Moved;

    /// <summary>A share of the time, 0 to 1.</summary>
    public void Show(float share, bool backward)
    {
        try
        {
            if (!Begun)
            {
                Begun = true;
                Begin();
            }
            Set(Ease.At(backward ? 1 - share : share));
        }
        catch (Exception e)
        {
            Dropped = true;
            Log.Fault(e, Target ?? "a tween");
        }
    }

    /// <summary>Takes the value's own kind, or one number for all its parts.</summary>
    public abstract void From(object start);
    protected abstract void Begin();
    protected abstract void Set(float way);
}

/// <summary>mix: the value at a share of the way; add: given for changes by an amount instead of to an end.</summary>
sealed class TweenedValue<TOn, T>(
    object? target,
    TOn on,
    Func<TOn, T> get,
    Action<TOn, T> set,
    T end,
    Func<T, T, float, T> mix,
    Func<T, T, T>? add = null
) : TweenedValue(target)
    where T : struct
{
    T start;
    bool given;

    public override void From(object value)
    {
        start = value switch
        {
            T same => same,
            int or float when typeof(T) == typeof(float) => (T)(object)Convert.ToSingle(value),
            int or float when typeof(T) == typeof(Vector3) => (T)(object)new Vector3(Convert.ToSingle(value)),
            _ => throw new ArgumentException($"A {typeof(T).Name} can't start from {value}."),
        };
        given = true;
        set(on, start);
    }

    protected override void Begin()
    {
        if (!given)
            start = get(on);
        if (add != null)
            end = add(start, end);
    }

    protected override void Set(float way) => set(on, mix(start, end, way));
}
