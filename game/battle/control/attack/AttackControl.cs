namespace Kilnheart;

/// <summary>Holds where an actor faces and turns it there, and starts its attacks.</summary>
public class AttackControl
{
    /// <summary>The sample with which this actor presses its attack; it holds the last aim.</summary>
    public JoyData m_JoyData = new() { name = JoyData.AttackJoy };

    /// <summary>While set, it alone says whether a turn is complete.</summary>
    public Func<bool>? OnRotateOverEvent;

    /// <summary>The actor that it belongs to, of whatever kind.</summary>
    protected EntityBase m_EntityHero = null!;

    /// <summary>The heading that the actor turns toward.</summary>
    float RotateAngle = 270;

    /// <summary>The heading that it has now.</summary>
    float updateangley;
    bool bRegister;
    AttackCtrl_BombField? mBombField;

    /// <summary>Unit vector of the heading that the actor turns toward.</summary>
    public Vector3 Direction { get; private set; } = -Vector3.UnitZ;
    public bool CanRotate { get; private set; } = true;

    public void Init(EntityBase entity) => m_EntityHero = entity;

    public void Start()
    {
        RegisterJoyEvent();
        if (GameLogic.BattleData.Challenge_BombFieldEnable())
            mBombField = new(m_EntityHero);
        OnStart();
    }

    public void DeInit()
    {
        RemoveJoyEvent();
        mBombField?.DeInit();
        mBombField = null;
        OnDestroys();
    }

    public void RegisterJoyEvent()
    {
        if (bRegister || !m_EntityHero.IsSelf)
            return;
        bRegister = true;
        ScrollCircle.On_JoyTouchStart += OnMoveStart;
        ScrollCircle.On_JoyTouchEnd += OnMoveEnd;
    }

    public void RemoveJoyEvent()
    {
        if (!bRegister)
            return;
        bRegister = false;
        ScrollCircle.On_JoyTouchStart -= OnMoveStart;
        ScrollCircle.On_JoyTouchEnd -= OnMoveEnd;
    }

    /// <summary>Presses the attack: the wind-up begins, and its end fires the weapon.</summary>
    public void OnMoveStart(JoyData data)
    {
        if (data.name != JoyData.AttackJoy)
            return;
        m_EntityHero.m_AniCtrl.SendEvent(AnimationCtrlBase.AttackPrev);
        if (m_EntityHero.m_Weapon is { } weapon)
        {
            weapon.SetTarget(m_EntityHero.m_HatredTarget);
            weapon.AttackJoyTouchDown();
        }
        RotateHero(data.angle);
        m_EntityHero.m_MoveCtrl?.SetMoving(false);
    }

    /// <summary>Releases the attack.</summary>
    public void OnMoveEnd(JoyData data)
    {
        if (data.name == JoyData.AttackJoy)
            m_EntityHero.m_Weapon?.AttackJoyTouchUp();
    }

    public void OnMoveEnd() => OnMoveEnd(m_JoyData);

    public bool GetAttacking()
    {
        if (m_EntityHero.mAniCtrlBase is not { } machine)
            return false;
        return machine.IsCurrentState(AnimationCtrlBase.AttackPrev)
            || machine.IsCurrentState(AnimationCtrlBase.AttackEnd)
            || machine.IsCurrentState(AnimationCtrlBase.Skill) && m_EntityHero.IsSelf;
    }

    public float GetCurrentAngle() => updateangley;

    public float GetHeroRotate() => RotateAngle;

    public void SetCanRotate(bool value) => CanRotate = value;

    /// <summary>Begins to turn toward a heading, at the actor's own rotate speed.</summary>
    public void RotateHero(float angle)
    {
        Direction = Utils.GetDirection(angle);
        RotateAngle = angle % 360;
    }

    public void RotateHero(EntityBase? entity)
    {
        if (entity.Exists() && m_EntityHero.Exists())
            RotateHero(Utils.getAngle(entity.position - m_EntityHero.position));
    }

    /// <summary>Aims at a living target, unless the actor moves.</summary>
    public void RotateUpdate(EntityBase? target)
    {
        if (IsMoving || !target.IsAlive())
            return;
        var way = (target.position - m_EntityHero.position) with { Y = 0 };
        m_JoyData.direction = way == Vector3.Zero ? way : Vector3.Normalize(way);
        m_JoyData.angle = Utils.getAngle(m_JoyData.direction);
        RotateHero(m_JoyData.angle);
    }

    /// <summary>Faces a heading at once.</summary>
    public void SetRotate(float angle)
    {
        Direction = Utils.GetDirection(angle);
        RotateAngle = angle;
        Face(angle);
    }

    /// <summary>Whether the turn is complete. Within one degree it is, and the facing snaps there.</summary>
    public bool RotateOver()
    {
        if (OnRotateOverEvent != null)
            return OnRotateOverEvent();
        if (Math.Abs(updateangley - RotateAngle) >= 1)
            return false;
        Face(Utils.getAngle(Direction));
        return true;
    }

    /// <summary>One frame of turning.</summary>
    public virtual void UpdateProgress()
    {
        if (!CanRotate || !m_EntityHero.IsAlive() || m_EntityHero.m_EntityData.IsDizzy())
            return;
        float degrees = Updater.delta * m_EntityHero.m_EntityData.attribute.RotateSpeed.Value;
        Face(MathQel.MoveTowardsAngle(updateangley, RotateAngle, degrees));
        mBombField?.Update();
    }

    public virtual void MoveEndCallBack() { }

    protected bool IsMoving => m_EntityHero.m_MoveCtrl?.GetMoving() == true;

    protected virtual void OnStart() { }

    protected virtual void OnDestroys() { }

    void Face(float angle)
    {
        updateangley = angle;
        if (m_EntityHero.Child is not { } model)
            return;
        var angles = new Vector3(0, (angle % 360 + 360) % 360, 0);
        m_EntityHero.SetEulerAngles(angles);
        if (model.LocalAngles != angles)
            model.LocalAngles = angles;
    }
}
