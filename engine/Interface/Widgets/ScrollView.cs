using System.Numerics;
using Engine.Objects;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>What a scroll view does at the end of its content: nothing, spring back, or stop dead.</summary>
public enum Ends
{
    Free,
    Elastic,
    Clamped,
}

/// <summary>
/// Moves its content under the pointer. It goes on by itself on unscaled time, so that lists work while the game is
/// paused. Derived classes may override any step.
/// </summary>
public class ScrollView : Component, IBeforeDrag, IBeginDrag, IDrag, IEndDrag, IPointerClick, IWheel
{
    const float LeastSpeed = 5;
    const float SpringTime = .08f;
    const float Give = .55f;

    Vector2 grabbedAt;
    Vector2 contentAt;
    Vector2 before;
    Vector2 reported = new(float.NaN);
    Node? viewport;

    /// <summary>What is moved. Its size decides how far.</summary>
    [Stored]
    public Node? Content { get; set; }

    /// <summary>The window onto the content; the own node if none is set.</summary>
    [Stored]
    public Node? Viewport
    {
        get => viewport.Exists() ? viewport : Node;
        set => viewport = value;
    }

    [Stored]
    public bool Across { get; set; }

    [Stored]
    public bool Upright { get; set; } = true;

    [Stored]
    public Ends Ends { get; set; } = Ends.Elastic;

    [Stored]
    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that is left after a second without a touch.</summary>
    [Stored]
    public float Slowing { get; set; } = .135f;

    [Stored]
    public float WheelStep { get; set; } = 80;

    /// <summary>Units in a second.</summary>
    public Vector2 Speed { get; set; }
    public bool Dragging { get; private set; }

    /// <summary>In the very frame of a change, also when code moved the content: the new Position.</summary>
    public event Action<Vector2>? Moved;
    public Action? Clicked;

    /// <summary>
    /// 0 to 1 on each axis: 0 shows the left and lower end of the content, 1 the right and upper end.
    /// </summary>
    public Vector2 Position
    {
        get
        {
            if (!Content.Exists())
                return default;
            var (view, content) = Boxes();
            return new(
                Share(view.Low.X - content.Low.X, content.High.X - content.Low.X - view.High.X + view.Low.X),
                Share(view.Low.Y - content.Low.Y, content.High.Y - content.Low.Y - view.High.Y + view.Low.Y)
            );
            // Content that fits in is at its end as soon as it stands a little off.
            static float Share(float way, float room) =>
                room > .01f ? way / room
                : way > .01f ? 1
                : 0;
        }
        set
        {
            if (!Content.Exists())
                return;
            var (view, content) = Boxes();
            var hidden = content.High - content.Low - (view.High - view.Low);
            var shift = view.Low - content.Low - value * hidden;
            Place += new Vector2(hidden.X > 0 ? shift.X : 0, hidden.Y > 0 ? shift.Y : 0);
        }
    }

    /// <summary>Where the content hangs.</summary>
    protected Vector2 Place
    {
        get => Content!.Rect!.Place;
        set
        {
            if (Content!.Rect!.Place != value)
                Content.Rect.Place = value;
        }
    }

    protected internal override void Created()
    {
        Node.MakeRect();
        Content?.MakeRect();
    }

    protected internal override void Enabled()
    {
        Layouts.Scrolls.Add(this);
        if (Content.Exists())
            before = Content.MakeRect().Place;
    }

    protected internal override void Disabled()
    {
        Layouts.Scrolls.Remove(this);
        Dragging = false;
        Speed = default;
    }

    // ---- touches

    public virtual void BeforeDrag(PointerEvent e) => Speed = default;

    public virtual void BeginDrag(PointerEvent e)
    {
        if (!Content.Exists())
            return;
        Dragging = true;
        grabbedAt = InView(e.PressPosition); // a quick flick loses none of its way
        contentAt = Place;
    }

    public virtual void Drag(PointerEvent e)
    {
        if (!Dragging || !Content.Exists())
            return;
        var way = InView(e.Position) - grabbedAt;
        Place = contentAt + new Vector2(Across ? way.X : 0, Upright ? way.Y : 0);
        var over = Overshoot();
        if (Ends == Ends.Clamped)
            Place += over;
        else if (Ends == Ends.Elastic)
        {
            var room = Viewport!.Rect!.Size;
            Place += new Vector2(over.X - Stretch(over.X, room.X), over.Y - Stretch(over.Y, room.Y));
        }
    }

    public virtual void EndDrag(PointerEvent e) => LetGo();

    /// <summary>The content follows the pointer no further.</summary>
    protected void LetGo() => Dragging = false;

    public virtual void PointerClick(PointerEvent e) => Clicked?.Invoke();

    public virtual void Wheel(PointerEvent e)
    {
        if (!Content.Exists())
            return;
        Speed = default;
        Place += Upright ? new Vector2(0, -e.Wheel * WheelStep) : new(e.Wheel * WheelStep, 0);
        if (Ends != Ends.Free)
            Place += Overshoot();
    }

    Vector2 InView(Vector2 point)
    {
        var position = Viewport!.ToLocalPoint(new(point, 0));
        return new(position.X, position.Y);
    }

    // The further it is pulled over its end, the less it follows; never by more than the view's size.
    static float Stretch(float over, float room) =>
        room <= 0 ? 0 : MathF.Sign(over) * room * (1 - 1 / (MathF.Abs(over) * Give / room + 1));

    // ---- each frame

    /// <summary>Its content would be pulled back now, as nobody holds it.</summary>
    internal bool IsTooFar => !Dragging && Ends != Ends.Free && Content.Exists() && Overshoot() != default;

    internal void RunStep()
    {
        if (!Content.Exists())
            return;
        if (Clock.UnscaledDelta > 0)
            Glide(Clock.UnscaledDelta);
        before = Place;
        var now = Position;
        if (now == reported)
            return;
        bool first = float.IsNaN(reported.X);
        reported = now;
        if (first)
            return;
        try
        {
            Moved?.Invoke(now);
        }
        catch (Exception fault)
        {
            Log.Fault(fault, this);
        }
    }

    /// <summary>Inertia and springing back.</summary>
    protected virtual void Glide(float delta)
    {
        if (Dragging)
        {
            if (Inertia)
                Speed = Vector2.Lerp(Speed, (Place - before) / delta, MathF.Min(1, delta * 12));
            return;
        }
        var over = Ends == Ends.Free ? default : Overshoot();
        if (over == default && Speed == default)
            return;
        Vector2 place = Place;
        Vector2 speed = Speed;
        (place.X, speed.X) = Glide(place.X, speed.X, over.X, delta);
        (place.Y, speed.Y) = Glide(place.Y, speed.Y, over.Y, delta);
        Place = place;
        Speed = speed;
        if (Ends == Ends.Clamped)
            Place += Overshoot();
    }

    (float Place, float Speed) Glide(float place, float speed, float over, float delta)
    {
        if (over != 0 && Ends == Ends.Elastic)
        {
            // A spring that never swings past its rest, solved exactly for the step.
            float pull = 1 / SpringTime;
            float off = -over;
            float fall = MathF.Exp(-pull * delta);
            float drive = (speed + pull * off) * delta;
            float next = (off + drive) * fall;
            speed = (speed - pull * drive) * fall;
            return MathF.Abs(next) < .1f && MathF.Abs(speed) < LeastSpeed
                ? (place + over, 0)
                : (place + next - off, speed);
        }
        speed = Inertia ? speed * MathF.Pow(Slowing, delta) : 0;
        if (MathF.Abs(speed) < LeastSpeed)
            speed = 0;
        return (place + speed * delta, speed);
    }

    // ---- measures

    /// <summary>How far the content has to move to fill the view again: 0 on an axis where it does.</summary>
    protected Vector2 Overshoot()
    {
        var (view, content) = Boxes();
        return new(
            Across ? Back(view.Low.X, view.High.X, content.Low.X, content.High.X, false) : 0,
            Upright ? Back(view.Low.Y, view.High.Y, content.Low.Y, content.High.Y, true) : 0
        );

        // Content that is smaller than the view keeps to the left, or to the top.
        static float Back(float low, float high, float from, float to, bool fromTop)
        {
            if (to - from <= high - low)
                return fromTop ? Settled(high - to) : Settled(low - from);
            return from > low ? Settled(low - from)
                : to < high ? Settled(high - to)
                : 0;
        }
        static float Settled(float way) => MathF.Abs(way) < .01f ? 0 : way;
    }

    ((Vector2 Low, Vector2 High) View, (Vector2 Low, Vector2 High) Content) Boxes()
    {
        var view = Viewport!.MakeRect();
        return ((view.Low, view.High), Content!.MakeRect().BoundsIn(Viewport!));
    }
}
