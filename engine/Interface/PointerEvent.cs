using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Marks components that answer to the pointer. An event goes to the nearest node, from the touched graphic up, that
/// has a switched-on component for that very kind of event.
/// </summary>
public interface IPointerListener;

public interface IPointerEnter : IPointerListener
{
    void PointerEnter(PointerEvent e);
}

public interface IPointerExit : IPointerListener
{
    void PointerExit(PointerEvent e);
}

public interface IPointerDown : IPointerListener
{
    void PointerDown(PointerEvent e);
}

/// <summary>Goes to the node that had the press, wherever the pointer is now.</summary>
public interface IPointerUp : IPointerListener
{
    void PointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same node, and never dragged between.</summary>
public interface IPointerClick : IPointerListener
{
    void PointerClick(PointerEvent e);
}

/// <summary>At the press already, to the one that would get a drag: a running list stops there.</summary>
public interface IBeforeDrag : IPointerListener
{
    void BeforeDrag(PointerEvent e);
}

public interface IBeginDrag : IPointerListener
{
    void BeginDrag(PointerEvent e);
}

/// <summary>Once a frame while the pointer moves.</summary>
public interface IDrag : IPointerListener
{
    void Drag(PointerEvent e);
}

public interface IEndDrag : IPointerListener
{
    void EndDrag(PointerEvent e);
}

public interface IWheel : IPointerListener
{
    void Wheel(PointerEvent e);
}

/// <summary>Beside IDrag: drags begin with the first movement, whatever the threshold.</summary>
public interface IDragsAtOnce;

/// <summary>
/// One pointer as the components see it. It is the same object from press to release: do not keep it.
/// </summary>
public sealed class PointerEvent
{
    /// <summary>0 is the mouse.</summary>
    public int Id { get; init; }

    /// <summary>No pointer, but <see cref="Pointers.Click"/>.</summary>
    public bool IsByCode => Id < 0;

    /// <summary>In layout units.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The way moved in this step.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    public float Wheel { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>The press became a drag: its release is no click.</summary>
    public bool IsDrag { get; internal set; }

    /// <summary>What lies under the pointer, on top of all.</summary>
    public Node? Over { get; internal set; }

    /// <summary>What was under it at the press.</summary>
    public Node? Pressed { get; internal set; }

    /// <summary>Who gets the drag.</summary>
    public Node? Dragged { get; internal set; }

    internal Node? Entered;
    internal Node? DownOn;
}
