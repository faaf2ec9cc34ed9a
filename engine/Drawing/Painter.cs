using System.Numerics;
using Engine.Objects;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// Base of everything flat that is drawn in the world: pictures, lines, trails, particles, texts.
/// On a page the toolkit draws it, at its place among the other parts.
/// </summary>
public abstract class Painter : Component, ISorted
{
    static readonly List<Painter> all = [];
    static ulong[] keys = new ulong[256];
    static Painter[] sorted = new Painter[256];
    string sortingLayer = "Default";
    int layerNumber = Sorting.Number("Default");
    Material? material;
    bool ownMaterial;

    [Stored]
    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            sortingLayer = value;
            layerNumber = Sorting.Number(value);
        }
    }

    [Stored]
    public int Order { get; set; }

    /// <summary>2000: solid things, 3000 and more: what is mixed over them.</summary>
    [Stored]
    public int Queue { get; set; } = 3000;

    /// <summary>
    /// Colours, numbers and a texture by name. Reading it makes a copy for this one alone; SharedMaterial does not.
    /// </summary>
    public Material Material
    {
        get
        {
            if (!ownMaterial)
            {
                material = material?.Copy() ?? new();
                ownMaterial = true;
            }
            return material!;
        }
        set
        {
            material = value;
            ownMaterial = true;
        }
    }
    public Material? SharedMaterial
    {
        get => material;
        set
        {
            material = value;
            ownMaterial = false;
        }
    }

    /// <summary>Draws itself; the surface takes places in the world.</summary>
    protected internal abstract void Paint(Surface surface, in View view);

    /// <summary>What of it lies on the ground, beneath all bodies, whatever its own layer is.</summary>
    protected internal virtual void PaintGround(Surface surface, in View view) { }

    /// <summary>Whoever overrides these calls them too.</summary>
    protected internal override void Enabled() => all.Add(this);

    protected internal override void Disabled() => all.Remove(this);

    /// <summary>side: -1 what lies on the ground, 0 what stands among the bodies, 1 what is drawn above them.</summary>
    internal static void PaintAll(Surface surface, in View view, int mask, int side)
    {
        int count = 0;
        for (int i = 0; i < all.Count; i++)
        {
            var painter = all[i];
            if (
                (mask >> painter.Node.Layer & 1) == 0
                || painter.Node.OnPage
                || Sorting.Side(painter.layerNumber) != side
            )
                continue;
            if (count == keys.Length)
            {
                Array.Resize(ref keys, count * 2);
                Array.Resize(ref sorted, count * 2);
            }
            keys[count] = Sorting.Key(
                painter.layerNumber,
                painter.Order,
                painter.Queue,
                -Vector3.Dot(painter.Node.Position - view.Centre, view.Eye),
                i
            );
            sorted[count++] = painter;
        }
        Array.Sort(keys, sorted, 0, count);
        for (int i = 0; i < count; i++)
            sorted[i].Paint(surface, view);
        if (side < 0)
            for (int i = 0; i < all.Count; i++)
                if ((mask >> all[i].Node.Layer & 1) != 0 && !all[i].Node.OnPage)
                    all[i].PaintGround(surface, view);
        Array.Clear(sorted, 0, count);
        Gpu.Depth(test: side <= 0, write: false);
        surface.Flush();
    }
}
