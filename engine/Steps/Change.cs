namespace Engine.Steps;

/// One value on its way from where it is to where it shall be.
abstract class Change(object? target)
{
    public object? Target => target;
    public Ease Ease;
    public bool Begun { get; private set; }
    /// Its target was told to stop moving, while the sequence around it goes on.
    public bool Dropped;

    /// A share of the time, 0 to 1.
    public void Show(float share, bool backward)
    {
        if (!Begun) { Begun = true; Begin(); }
        Set(Ease.At(backward ? 1 - share : share));
    }

    protected abstract void Begin();
    protected abstract void Set(float way);
}

interface IFrom<T> { void From(T start); }

/// mix: the value at a share of the way; add: given for changes by an amount instead of to an end.
sealed class Change<TOn, T>(object? target, TOn on, Func<TOn, T> get, Action<TOn, T> set, T end, Func<T, T, float, T> mix, Func<T, T, T>? add = null)
    : Change(target), IFrom<T> where T : struct
{
    T start;
    bool given;

    public void From(T value) { start = value; given = true; }

    protected override void Begin()
    {
        if (!given) start = get(on);
        if (add != null) end = add(start, end);
    }
    protected override void Set(float way) => set(on, mix(start, end, way));
}
