using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>Finds what is touched, and tells it.</summary>
public static class Pointers
{
    /// <summary>Pixels that a hand moves in a click without meaning to.</summary>
    const float PressSlack = 6;

    static readonly List<PointerEvent> known = [];
    static readonly DisplayList shown = new();

    /// <summary>
    /// How far a pressed pointer may stray before it drags, in pixels. The greatest whole number forbids drags,
    /// but for those that begin at once.
    /// </summary>
    public static int DragThreshold = 10;

    /// <summary>Window pixels on a layout unit.</summary>
    static float PixelsPerUnit => Window.Frame.Width / Canvas.Width;

    internal static void Dispatch()
    {
        TouchHistory.Record();
        for (int i = 0; i < Controls.Touches.Count; i++)
        {
            var touch = Controls.Touches[i];
            float wheel = i == 0 ? Controls.Wheel.Y : 0;
            if (!touch.Held && !touch.Up && touch.Moved == default && wheel == 0)
                continue;
            Take(touch.Id, touch.At, touch.Down, touch.Up, wheel);
            if (touch.Up && touch.Id != 0)
                Hover(Of(touch.Id), null); // a lifted finger is nowhere
        }
        TextField.Listen();
    }

    /// <summary>One frame of one pointer.</summary>
    internal static void Take(int id, Vector2 at, bool down, bool up, float wheel)
    {
        var e = Of(id);
        e.Delta = at - e.Position;
        e.Position = at;
        e.Wheel = wheel;
        shown.Look();
        // What was pressed may shrink away from under a pointer that hasn't moved: the press stays on it.
        bool staysOnPress =
            e.IsDown && !down && !e.IsDrag && IsNearPress(e) && e.Pressed is { ActiveInTree: true, Doomed: false };
        Hover(e, staysOnPress ? e.Pressed : shown.TopMost(at));
        if (down)
            Press(e);
        if (e.IsDown && e.Delta != default && !down)
            Move(e);
        if (up && e.IsDown)
            Release(e);
        if (wheel != 0)
            Climb<IWheel>(e.Over, e, static (to, e) => to.Wheel(e));
    }

    static bool IsNearPress(PointerEvent e) =>
        Vector2.Distance(e.Position, e.PressPosition) * PixelsPerUnit < PressSlack;

    static PointerEvent Of(int id)
    {
        foreach (var one in known)
            if (one.Id == id)
                return one;
        known.Add(new() { Id = id });
        return known[^1];
    }

    static void Hover(PointerEvent e, Node? over)
    {
        e.Over = over;
        var entered = Listener<IPointerEnter>(over) ?? Listener<IPointerExit>(over);
        if (entered == e.Entered)
            return;
        var left = e.Entered;
        e.Entered = entered;
        Send<IPointerExit>(left, e, static (to, e) => to.PointerExit(e));
        Send<IPointerEnter>(entered, e, static (to, e) => to.PointerEnter(e));
    }

    static void Press(PointerEvent e)
    {
        if (e.IsDown)
            Release(e); // its end was lost
        e.IsDown = true;
        e.IsDrag = false;
        e.PressPosition = e.Position;
        e.Delta = default;
        e.Pressed = e.Over;
        e.Dragged = Listener<IDrag>(e.Over);
        Send<IBeforeDrag>(e.Dragged, e, static (to, e) => to.BeforeDrag(e));
        e.DownOn = Listener<IPointerDown>(e.Over);
        PressSeries.Add(e.DownOn, e.Over, e.Position);
        Send<IPointerDown>(e.DownOn, e, static (to, e) => to.PointerDown(e));
    }

    static void Move(PointerEvent e)
    {
        if (!e.Dragged.Exists())
            return;
        bool atOnce = e.Dragged.Get<IDragsAtOnce>() != null;
        if (!e.IsDrag)
        {
            if (!atOnce && Vector2.Distance(e.Position, e.PressPosition) * PixelsPerUnit < DragThreshold)
                return;
            e.IsDrag = true;
            Send<IBeginDrag>(e.Dragged, e, static (to, e) => to.BeginDrag(e));
        }
        if (!atOnce)
            PressSeries.Drag(e.PressPosition, e.Position);
        Send<IDrag>(e.Dragged, e, static (to, e) => to.Drag(e));
    }

    static void Release(PointerEvent e)
    {
        e.IsDown = false;
        Send<IPointerUp>(e.DownOn, e, static (to, e) => to.PointerUp(e));
        var clicked = Listener<IPointerClick>(e.Over);
        if (!e.IsDrag && clicked != null && clicked == Listener<IPointerClick>(e.Pressed))
            Send<IPointerClick>(clicked, e, static (to, e) => to.PointerClick(e));
        if (e.IsDrag)
            Send<IEndDrag>(e.Dragged, e, static (to, e) => to.EndDrag(e));
        e.IsDrag = false;
        e.Pressed = e.Dragged = e.DownOn = null;
    }

    // ---- by code

    /// <summary>
    /// Works a node as if it had been touched: enter, down, up, click and exit, whatever lies above it.
    /// </summary>
    public static void Click(Node node)
    {
        var at = node.Position;
        var e = new PointerEvent
        {
            Id = -1,
            Position = new(at.X, at.Y),
            PressPosition = new(at.X, at.Y),
            Over = node,
            Pressed = node,
            IsDown = true,
        };
        Climb<IPointerEnter>(node, e, static (to, e) => to.PointerEnter(e));
        Climb<IPointerDown>(node, e, static (to, e) => to.PointerDown(e));
        e.IsDown = false;
        Climb<IPointerUp>(node, e, static (to, e) => to.PointerUp(e));
        Climb<IPointerClick>(node, e, static (to, e) => to.PointerClick(e));
        Climb<IPointerExit>(node, e, static (to, e) => to.PointerExit(e));
    }

    /// <summary>Calls all switched-on components of this kind on one node. One that throws stops no other.</summary>
    public static void Send<T>(Node? node, PointerEvent e, Action<T, PointerEvent> call)
        where T : class, IPointerListener
    {
        if (!node.Exists())
            return;
        for (int i = 0; i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            if (component is not T listener || !component.Running)
                continue;
            try
            {
                call(listener, e);
            }
            catch (Exception fault)
            {
                Log.Fault(fault, component);
            }
        }
    }

    /// <summary>The same for the nearest node, from this one up, that listens.</summary>
    public static void Climb<T>(Node? node, PointerEvent e, Action<T, PointerEvent> call)
        where T : class, IPointerListener => Send(Listener<T>(node), e, call);

    internal static Node? Listener<T>(Node? node)
        where T : class, IPointerListener
    {
        for (; node.Exists(); node = node.Parent)
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is T && node.Components[i].Running)
                return node;
        return null;
    }

    // ---- what lies where

    /// <summary>The top-most node that takes touches at this point, in layout units.</summary>
    public static Node? At(Vector2 point)
    {
        shown.Look();
        return shown.TopMost(point);
    }

    /// <summary>Whether a touch on this spot reaches the listener now.</summary>
    public static bool Reaches(Node listener, TouchedSpot spot) =>
        spot.Node.Exists() && Listener<IPointerDown>(At(spot.Position)) == listener;

    /// <summary>
    /// Whether it would have reached it for the last third of a second too, where the listener stands now. It may sway a
    /// little, or have come from anywhere on the screen.
    /// </summary>
    public static bool HasStood(Node listener, TouchedSpot spot, bool mayMove = false) =>
        TouchHistory.HasStood(listener, spot, mayMove);

    internal static void Clear()
    {
        known.Clear();
        TouchHistory.Clear();
        PressSeries.Clear();
    }
}
