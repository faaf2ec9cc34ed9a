using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>
/// Something visible on a page. Derived classes build their triangles; that happens only after a change.
/// </summary>
public abstract class Graphic : Component
{
    readonly Mesh mesh = new();
    Colour colour = Colour.White;
    Vector2 builtFor;
    bool stale = true;

    /// <summary>Grows with each change of the looks.</summary>
    internal int Version { get; private set; }

    [Stored]
    public virtual Colour Colour
    {
        get => colour;
        set
        {
            if (colour != value)
            {
                colour = value;
                Redraw();
            }
        }
    }

    /// <summary>Whether touches end here and climb from here, instead of reaching what lies beneath.</summary>
    [Stored]
    public virtual bool TakesHits { get; set; } = true;

    public Rect Rect => Node.MakeRect();

    /// <summary>Call after changing anything that the triangles depend on.</summary>
    public virtual void Redraw()
    {
        stale = true;
        Version++;
    }

    protected abstract void Build(Mesh mesh);

    /// <summary>
    /// How far triangles may stand out of the rectangle: beyond it, what has left the screen is not built.
    /// </summary>
    protected internal virtual float Reach => 32;

    protected internal override void Created() => Node.MakeRect();

    protected internal override void Enabled() => Redraw();

    internal virtual bool IsHit(Vector2 local)
    {
        Vector2 low = Rect.Low;
        Vector2 high = Rect.High;
        return local.X >= low.X && local.Y >= low.Y && local.X < high.X && local.Y < high.Y;
    }

    /// <summary>The triangles as they have to be now.</summary>
    internal virtual Mesh Current(Vector2 size)
    {
        if (!stale && size == builtFor)
            return mesh;
        stale = false;
        builtFor = size;
        mesh.Clear();
        try
        {
            Build(mesh);
            Change(mesh);
        }
        catch (Exception e)
        {
            mesh.Clear();
            Log.Fault(e, this);
        } // all others are still seen
        mesh.Measure();
        return mesh;
    }

    /// <summary>Lets the effects beside this graphic do their work.</summary>
    internal void Change(Mesh mesh)
    {
        for (int i = 0; i < Node.Components.Count; i++)
            if (Node.Components[i] is IMeshEffect effect && Node.Components[i].Running)
                effect.Change(mesh);
    }
}

/// <summary>Takes every touch on its rectangle, shows nothing, and lets none climb on.</summary>
public sealed class Blocker : Graphic, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag, IWheel
{
    protected override void Build(Mesh mesh) { }

    public void PointerDown(PointerEvent e) { }

    public void PointerUp(PointerEvent e) { }

    public void PointerClick(PointerEvent e) { }

    public void BeginDrag(PointerEvent e) { }

    public void Drag(PointerEvent e) { }

    public void EndDrag(PointerEvent e) { }

    public void Wheel(PointerEvent e) { }
}
