using Engine.Drawing;
using Engine.Input;
using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// The floating joystick. It turns the pointer and the keys into samples, and raises them as events that the hero's
/// movement listens to. Its positions are layout units from the middle of the screen.
/// </summary>
public sealed class ScrollCircle : Component, IPointerDown, IPointerUp, IDrag, IDragsAtOnce
{
    public delegate void JoyTouchStart(JoyData data);
    public delegate void JoyTouching(JoyData data);
    public delegate void JoyTouchEnd(JoyData data);

    const float AutoPlayLength = 15;

    /// <summary>Layout units. A slow drag may rest after less.</summary>
    const float FlickLength = 20;

    /// <summary>A slow display brings the movements of a quick drag so far apart.</summary>
    const int FlickRestFrames = 6;
    const float RestingScale = .62f;
    const float RestingOpacity = .45f;
    const float HeldOpacity = .8f;
    const float FadePerSecond = 3;
    const float GrowthPerSecond = 5;

    public static event JoyTouchStart? On_JoyTouchStart;
    public static event JoyTouching? On_JoyTouching;
    public static event JoyTouchEnd? On_JoyTouchEnd;

    /// <summary>Runs on a double tap or the space bar. While it is set, a touch only starts once it drags.</summary>
    public static Action? OnDoubleClick;

    static ScrollCircle? shown;

    public JoyNameType JoyType;
    public bool bShowDirection = true;

    /// <summary>Ring, arrow and knob together.</summary>
    public Node child = null!;
    public Node ring = null!;
    public Node touch = null!;
    public Node direction = null!;
    public Group panel = null!;

    /// <summary>One icon for each hero, in the order of their ids.</summary>
    public Node[] obj_Weapons = [];

    JoyData m_Data;
    Vector2 Origin;
    Vector2 StartPos;
    float mRadius;
    float mRadiusSmall;
    float ClickDelayTime;
    double fClickTime = double.NegativeInfinity;
    int mTouchID = -1;
    bool touchdown;
    bool bDrag;
    bool keysHeld;

    /// <summary>The movement that has started the touch. Zero once the drag goes on.</summary>
    Vector2 flick;
    long flickedAt;

    /// <summary>Whoever steers with keys needs no stick, until they touch the screen again.</summary>
    bool steeredByKeys;

    protected override void Created()
    {
        m_Data = JoyType == JoyNameType.MoveJoy ? JoyData.Move : new JoyData { name = JoyData.AttackJoy };
        ClickDelayTime = SettingDebugMediator.DoubleClick;
        StartPos = child.Rect!.Place;
        touch.LocalScale = new Vector3(SettingDebugMediator.JoyScaleTouch / 100f);
        direction.Active = false;
        OnValueChange();
        SettingDebugMediator.OnValueChange = OnValueChange;
        for (int i = 0; i < obj_Weapons.Length; i++)
            obj_Weapons[i].Active = Heroes.IndexOf(LocalSave.Instance.CurRole) == i;
    }

    protected override void Enabled()
    {
        shown = this;
        Node.Parent?.ToFirst();
    }

    protected override void Disabled()
    {
        if (shown == this)
            shown = null;
        touchdown = false;
        keysHeld = false;
        Rest();
    }

    protected override void Destroyed()
    {
        if (SettingDebugMediator.OnValueChange == OnValueChange)
            SettingDebugMediator.OnValueChange = null;
    }

    /// <summary>Takes over the player's tuning of the ring's size.</summary>
    public void OnValueChange()
    {
        float reach = SettingDebugMediator.JoyRadius / 100f;
        float ringScale = SettingDebugMediator.JoyScaleBG / 100f;
        float ringRadius = child.Rect!.Size.X / 2 * reach;
        float knobRadius = touch.Rect!.Size.X / 2 * reach * touch.LocalScale.X;
        mRadius = ringRadius * ringScale;
        mRadiusSmall = (ringRadius - knobRadius) * ringScale;
        ring.LocalScale = new Vector3(ringScale);
    }

    public void PointerDown(PointerEvent e)
    {
        // A second finger may tap, but the stick stays with the one that steers.
        bool isTaken = touchdown && e.Id != mTouchID;
        if (!isTaken)
        {
            mTouchID = e.Id;
            bDrag = false;
        }
        var position = GetPos(e.Position);
        if (OnDoubleClick != null)
            TakeTap(position, isMeant: !PressSeries.IsLeftOver(Node, e.Position));
        else if (!isTaken)
            StartTouch(position);
    }

    public void Drag(PointerEvent e)
    {
        if (e.Id != mTouchID || !Running)
            return;
        var position = GetPos(e.Position);
        flick = touchdown ? default : e.Delta;
        flickedAt = Clock.Frame;
        if (!touchdown)
            StartTouch(position);
        bDrag = true;
        DealDrag(position - Origin);
        On_JoyTouching?.Invoke(m_Data);
    }

    public void PointerUp(PointerEvent e)
    {
        if (e.Id != mTouchID || !Running)
            return;
        touchdown = false;
        if (bDrag)
            fClickTime = double.NegativeInfinity;
        Rest();
        if (!keysHeld)
            On_JoyTouchEnd?.Invoke(m_Data);
    }

    protected override void Frame()
    {
        UpdateLook();
        if (Controls.Down(Keys.Space) && Clock.Scale > 0 && GameLogic.Self.Exists() && !WindowUI.IsSteeringStopped)
            OnDoubleClick?.Invoke();
    }

    /// <summary>
    /// Raises what the keys or a pointer that is held still ask for. The hero calls it right before it moves, so that it
    /// answers a key in the same step.
    /// </summary>
    /// <param name="heroIsSteered">False once something has ended the hero's move: held input then starts it anew.</param>
    public static void RaiseHeldInput(bool heroIsSteered) => shown?.RaiseHeld(heroIsSteered);

    public static void OnAIJoy() => On_JoyTouchStart?.Invoke(JoyData.Move);

    public static void OnAIJoying(bool isRight)
    {
        var data = JoyData.Move;
        data.direction = isRight ? Vector3.UnitX : -Vector3.UnitX;
        data.angle = isRight ? 90 : 270;
        data.length = AutoPlayLength;
        On_JoyTouching?.Invoke(data);
    }

    public static void OnAIJoyEnd() => On_JoyTouchEnd?.Invoke(JoyData.Move);

    static Vector2 GetPos(Vector2 layoutPosition) => layoutPosition - Picture.Layout / 2;

    static float KeyAxis(Keys less, Keys lessArrow, Keys more, Keys moreArrow)
    {
        bool toLess = Controls.Held(less) || Controls.Held(lessArrow);
        bool toMore = Controls.Held(more) || Controls.Held(moreArrow);
        return (toMore ? 1 : 0) - (toLess ? 1 : 0);
    }

    static float Approach(float value, float goal, float perSecond)
    {
        float step = perSecond * Clock.UnscaledDelta;
        return value + Math.Clamp(goal - value, -step, step);
    }

    void UpdateLook()
    {
        steeredByKeys = !touchdown && (steeredByKeys || keysHeld);
        float opacity =
            touchdown ? HeldOpacity
            : steeredByKeys ? 0
            : RestingOpacity;
        panel.Opacity = Approach(panel.Opacity, opacity, FadePerSecond);
        child.LocalScale = new Vector3(Approach(child.LocalScale.X, touchdown ? 1 : RestingScale, GrowthPerSecond));
    }

    void RaiseHeld(bool heroIsSteered)
    {
        var keys = new Vector2(
            KeyAxis(Keys.A, Keys.Left, Keys.D, Keys.Right),
            KeyAxis(Keys.S, Keys.Down, Keys.W, Keys.Up)
        );
        bool keysWereHeld = keysHeld;
        keysHeld = keys != Vector2.Zero && !WindowUI.IsSteeringStopped;
        if (keysHeld)
            DealDrag(Vector2.Normalize(keys) * mRadius);
        else if (touchdown && bDrag)
            TakeFlick();
        if (keysHeld || touchdown && bDrag)
        {
            if (!heroIsSteered)
                On_JoyTouchStart?.Invoke(m_Data);
            On_JoyTouching?.Invoke(m_Data);
        }
        else if (keysWereHeld)
        {
            Rest();
            On_JoyTouchEnd?.Invoke(m_Data);
        }
    }

    /// <summary>
    /// A touch starts where its first movement ends. When that was all, the ring moves back to where the movement began, or a
    /// flick would leave the stick in its centre.
    /// </summary>
    void TakeFlick()
    {
        bool isOver = Clock.Frame - flickedAt >= FlickRestFrames;
        if (!isOver || flick.Length() < FlickLength)
            return;
        PlaceRing(Origin - flick);
        DealDrag(flick);
        flick = default;
    }

    void StartTouch(Vector2 position)
    {
        touchdown = true;
        PlaceRing(position);
        DealDrag(Vector2.Zero);
        On_JoyTouchStart?.Invoke(m_Data);
    }

    void PlaceRing(Vector2 position)
    {
        Origin = position;
        child.Position = new Vector3(position + Picture.Layout / 2, 0);
    }

    void TakeTap(Vector2 position, bool isMeant)
    {
        if (GameLogic.EffectGet("Game/UI/ScreenTouch") is { } ripple)
        {
            ripple.SetParent(GameNode.m_Joy);
            ripple.Position = new Vector3(position + Picture.Layout / 2, 0);
        }
        if (!isMeant)
            return;
        bool isSecondTap = !Clock.HasPassed(ClickDelayTime, fClickTime, Updater.AliveTime);
        fClickTime = isSecondTap ? double.NegativeInfinity : Updater.AliveTime;
        if (isSecondTap && GameLogic.Self.Exists())
            OnDoubleClick?.Invoke();
    }

    /// <summary>Makes the sample for a stick that is pushed this far from its centre, and shows it.</summary>
    void DealDrag(Vector2 push)
    {
        float distance = push.Length();
        var unit = distance > 0 ? push / distance : Vector2.Zero;
        m_Data.length = Math.Min(distance, mRadius);
        m_Data.direction = new Vector3(unit.X, 0, unit.Y * Utils.DepthStretch);
        m_Data.angle = Utils.getAngle(m_Data.direction);
        touch.LocalPosition = new Vector3(unit * Math.Min(distance, mRadiusSmall), 0);
        direction.Active = bShowDirection && distance > 0;
        direction.LocalAngles = new Vector3(0, 0, -m_Data.angle);
    }

    void Rest()
    {
        child.Rect!.Place = StartPos;
        touch.LocalPosition = Vector3.Zero;
        direction.Active = false;
    }
}
