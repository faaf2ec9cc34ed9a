using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// Marks components that answer to the pointer. An event goes to the nearest node, from the touched graphic up, that has
/// a switched-on component for that very kind of event.
public interface IPointerListener;
public interface IPointerEnter : IPointerListener { void PointerEnter(PointerEvent e); }
public interface IPointerExit : IPointerListener { void PointerExit(PointerEvent e); }
public interface IPointerDown : IPointerListener { void PointerDown(PointerEvent e); }
/// Goes to the node that had the press, wherever the pointer is now.
public interface IPointerUp : IPointerListener { void PointerUp(PointerEvent e); }
/// Pressed and released on the same node, and never dragged between.
public interface IPointerClick : IPointerListener { void PointerClick(PointerEvent e); }
/// At the press already, to the one that would get a drag: a running list stops there.
public interface IBeforeDrag : IPointerListener { void BeforeDrag(PointerEvent e); }
public interface IBeginDrag : IPointerListener { void BeginDrag(PointerEvent e); }
/// Once a frame while the pointer moves.
public interface IDrag : IPointerListener { void Drag(PointerEvent e); }
public interface IEndDrag : IPointerListener { void EndDrag(PointerEvent e); }
public interface IWheel : IPointerListener { void Wheel(PointerEvent e); }
/// Beside IDrag: drags begin with the first movement, whatever the threshold.
public interface IDragsAtOnce;

/// One pointer as the components see it. It is the same object from press to release: do not keep it.
public sealed class PointerEvent
{
    /// 0 is the mouse.
    public int Id { get; init; }
    /// In layout units.
    public Vector2 Position { get; internal set; }
    /// The way moved in this step.
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    public float Wheel { get; internal set; }
    public bool IsDown { get; internal set; }
    /// The press became a drag: its release is no click.
    public bool IsDrag { get; internal set; }
    /// What lies under the pointer, on top of all.
    public Node? Over { get; internal set; }
    /// What was under it at the press.
    public Node? Pressed { get; internal set; }
    /// Who gets the drag.
    public Node? Dragged { get; internal set; }

    internal Node? Entered, DownOn;

    /// Gives the running drag to another: it gets its begin now, and all that follows. The one before gets its end.
    public void HandDragTo(Node other)
    {
        if (other == Dragged) return;
        var before = Dragged;
        Dragged = other;
        if (!IsDrag) return;
        Pointers.Send<IEndDrag>(before, this, static (to, e) => to.EndDrag(e));
        Pointers.Send<IBeginDrag>(other, this, static (to, e) => to.BeginDrag(e));
    }
}
