namespace Kilnheart;

/// <summary>
/// Turns joystick samples into an actor's velocity, and moves it once a physics step. The hero's samples come from the
/// joystick's events, those of all others from their behaviour through the AIMove methods.
/// </summary>
public class MoveControl
{
    protected EntityBase m_Entity = null!;

    /// <summary>The last sample, after rooting and confusion have changed it.</summary>
    protected JoyData m_JoyData;

    /// <summary>The stick is held. It stays set while an attack interrupts the move, so that the move can resume.</summary>
    protected bool bTouchMove;
    bool bMoveing;
    bool bRegister;

    /// <summary>The velocity in world units a second.</summary>
    public Vector3 MoveDirection { get; protected set; }

    /// <summary>Whether the actor gets anywhere, and what is in its way.</summary>
    public ObstacleSensor Obstacles { get; private set; } = null!;

    public void Init(EntityBase entity)
    {
        m_Entity = entity;
        Obstacles = new(entity);
        entity.m_EntityData.attribute.OnMoveSpeedUpdate += OnMoveSpeedUpdate;
        OnInit();
    }

    public void Start() => RegisterJoyEvent();

    public void DeInit() => RemoveJoyEvent();

    public void RegisterJoyEvent()
    {
        if (bRegister || m_Entity.Type != EntityType.Hero)
            return;
        bRegister = true;
        ScrollCircle.On_JoyTouchStart += OnMoveStart;
        ScrollCircle.On_JoyTouching += OnMoving;
        ScrollCircle.On_JoyTouchEnd += OnMoveEnd;
    }

    public void RemoveJoyEvent()
    {
        if (!bRegister)
            return;
        bRegister = false;
        ScrollCircle.On_JoyTouchStart -= OnMoveStart;
        ScrollCircle.On_JoyTouching -= OnMoving;
        ScrollCircle.On_JoyTouchEnd -= OnMoveEnd;
    }

    public bool GetMoving() => bMoveing;

    public void AIMoveStart(JoyData data)
    {
        if (!bMoveing)
            OnMoveStart(data);
    }

    public void AIMoving(JoyData data)
    {
        if (bMoveing)
            OnMoving(data);
    }

    public void AIMoveEnd(JoyData data)
    {
        if (bMoveing)
            OnMoveEnd(data);
    }

    public void OnMoveStart(JoyData data)
    {
        if (Accepts(data))
            MoveStart(data.action);
    }

    public void OnMoving(JoyData data)
    {
        if (!Accepts(data))
            return;
        if (!bMoveing && !IsAttacking)
            MoveStart(data.action);
        if (IsAttacking)
            MoveEnd();
        if (bMoveing)
            Moving(data);
    }

    /// <summary>Ends the move, whoever steers it. An actor that has never moved hears nothing.</summary>
    public void OnMoveEnd()
    {
        if (bTouchMove || m_JoyData.name == JoyData.MoveJoy)
            OnMoveEnd(JoyData.Move);
    }

    public void OnMoveEnd(JoyData data)
    {
        if (!Accepts(data))
            return;
        bTouchMove = false;
        m_Entity.OnMoveEvent?.Invoke(false);
        MoveEnd();
        if (m_Entity.IsSelf)
            GameLogic.Sound?.StopWalk();
        m_Entity.m_AniCtrl.SetTouchMoveJoy(false);
        MoveDirection = Vector3.Zero;
        MoveEndVirtual();
    }

    public void MoveStart(string action)
    {
        bMoveing = true;
        bTouchMove = true;
        Obstacles.Reset();
        m_Entity.OnMoveEvent?.Invoke(true);
        m_Entity.m_AniCtrl.SendEvent(action);
        if (m_Entity.IsSelf)
        {
            GameLogic.Release.Game.SetRunning();
            GameLogic.Sound?.PlayWalk();
        }
        m_Entity.m_AniCtrl.SetTouchMoveJoy(true);
        MoveStartVirtual();
    }

    /// <summary>Stops the actor, although the stick may still be held.</summary>
    public void MoveEnd()
    {
        if (!bMoveing)
            return;
        bMoveing = false;
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle);
        m_Entity.m_AttackCtrl?.MoveEndCallBack();
        MoveDirection = Vector3.Zero;
    }

    /// <summary>Interrupts or resumes a move while the stick is held.</summary>
    public void SetMoving(bool moving)
    {
        if (!bTouchMove || moving == bMoveing)
            return;
        if (moving)
            MoveStart(AnimationCtrlBase.Run);
        else
            MoveEnd();
    }

    public void SetMovingInternal(bool value) => bMoveing = value;

    public void ResetRigidBody() => MoveDirection = Vector3.Zero;

    /// <summary>One physics step. A knock-back replaces the velocity while it lasts.</summary>
    public virtual void UpdateProgress()
    {
        if (!m_Entity.IsAlive())
            return;
        if (m_Entity.State == EntityState.Hitted)
            MoveDirection = m_Entity.GetHittedDirection() * m_Entity.HittedV;
        var step = MoveDirection * Updater.delta;
        Obstacles.Watch(m_Entity.State == EntityState.Normal ? step : Vector3.Zero);
        if (step != Vector3.Zero)
            m_Entity.SelfMoveBy(step);
    }

    protected virtual void OnInit() { }

    protected virtual void MoveStartVirtual() { }

    protected virtual void MovingVirtual(JoyData data) { }

    protected virtual void MoveEndVirtual() { }

    /// <summary>The hero runs where the stick points. All others walk where they face, and so they curve.</summary>
    protected virtual void OnMoveSpeedUpdate()
    {
        if (!bTouchMove || !bMoveing || m_Entity.State != EntityState.Normal)
            return;
        var way = m_JoyData.MoveDirection;
        bool followsFacing = !m_Entity.IsSelf && m_JoyData._moveDirection == Vector3.Zero;
        if (followsFacing && m_Entity.m_AttackCtrl is { } attack)
            way = Utils.GetDirection(attack.GetCurrentAngle()) * way.Length();
        MoveDirection = way * m_Entity.m_EntityData.GetSpeed();
    }

    bool IsAttacking => m_Entity.m_AttackCtrl?.GetAttacking() == true;

    bool Accepts(in JoyData data) => data.name == JoyData.MoveJoy && !m_Entity.GetIsDead();

    void Moving(JoyData data)
    {
        m_JoyData = data;
        if (m_Entity.m_EntityData.IsDebuff(EElementType.eFootban))
            m_JoyData.Zero();
        else if (m_Entity.m_EntityData.IsDebuff(EElementType.eChaos))
            m_JoyData.Revert();
        m_Entity.m_AttackCtrl?.RotateHero(m_JoyData.angle);
        OnMoveSpeedUpdate();
        MovingVirtual(m_JoyData);
    }
}
