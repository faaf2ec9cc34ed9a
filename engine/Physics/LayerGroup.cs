using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine.Physics;

/// <summary>The upright box around a form, with a rim in which solid contacts last on.</summary>
readonly struct Bounds
{
    readonly Vector128<float> low;
    readonly Vector128<float> high;

    public Bounds(in Form form, float rim = Space.LastingGap / 2)
        : this(form.Centre, form.Reach + new Vector3(rim)) { }

    public Bounds(Vector3 centre, Vector3 reach)
        : this((centre - reach).AsVector128(), (centre + reach).AsVector128()) { }

    Bounds(Vector128<float> low, Vector128<float> high)
    {
        this.low = low;
        this.high = high;
    }

    public bool Meets(in Bounds other) =>
        Vector128.LessThanOrEqualAll(low, other.high) && Vector128.LessThanOrEqualAll(other.low, high);

    public Bounds Swept(Vector3 way) =>
        new(Vector128.Min(low, low + way.AsVector128()), Vector128.Max(high, high + way.AsVector128()));

    public Bounds Wider(float by) => new(low - Vector128.Create(by), high + Vector128.Create(by));
}

/// <summary>
/// The colliders of one layer. A room has some hundreds of them, and comparing their bounds one by one is faster than
/// keeping a tree of things that all move in every frame.
/// </summary>
sealed class LayerGroup
{
    public Collider[] Items = new Collider[16];
    public Bounds[] Bounds = new Bounds[16];
    public int Count;

    /// <summary>Of all colliders that have ever been here.</summary>
    public float WidestMargin;

    public void Add(Collider collider)
    {
        if (Count == Items.Length)
        {
            Array.Resize(ref Items, Count * 2);
            Array.Resize(ref Bounds, Count * 2);
        }
        collider.Place = Count;
        Items[Count++] = collider;
    }

    public void Remove(Collider collider)
    {
        int place = collider.Place;
        int last = --Count;
        Items[place] = Items[last];
        Items[place].Place = place;
        Bounds[place] = Bounds[last];
        Items[last] = null!;
    }
}
