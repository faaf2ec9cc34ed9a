namespace Kilnheart;

/// <summary>
/// A step that steers its actor for a while, with the samples that a joystick would send. It is built once and run in
/// every pass. A stun ends it; and however it ends, the actor stops and gets back all that the move had changed.
/// </summary>
public abstract partial class AIMoveBase : ActionBasic.ActionUIBase
{
    protected const string Run = AnimationCtrlBase.Run;
    protected const string Skill = AnimationCtrlBase.Skill;
    protected const string SkillEnd = AnimationCtrlBase.SkillEnd;
    protected const string Continuous = AnimationCtrlBase.Continuous;

    const float ClockTolerance = 1e-4f;

    /// <summary>The length of its direction is the factor on the actor's speed.</summary>
    protected JoyData m_MoveData = JoyData.Move;

    readonly Action<bool> onDizzy;
    bool running;
    bool steering;
    float elapsedBefore;
    bool ticked;

    protected AIMoveBase(EntityBase entity)
    {
        base.m_Entity = entity;
        name = GetType().Name;
        onDizzy = OnDizzy;
    }

    /// <summary>A move always has an actor, unlike other steps.</summary>
    protected new EntityBase m_Entity => base.m_Entity!;

    /// <summary>Seconds since the start of this run.</summary>
    protected float Elapsed { get; private set; }

    /// <summary>The run ends by itself after so many seconds. Each run begins without a limit.</summary>
    protected float TimeLimit { get; set; }

    protected static EntityBase? Hero => GameLogic.Self is { Gone: false } hero ? hero : null;
    protected static MapCreator Map => GameLogic.Map;
    protected EntityBase? Target => m_Entity.m_HatredTarget;
    protected Vector3 Position => m_Entity.position;
    protected float Facing => m_Entity.eulerAngles.Y;
    protected bool IsMoving => m_Entity.m_MoveCtrl.GetMoving();

    /// <summary>False at an end that comes from the actor's death or removal.</summary>
    protected bool IsInPlay => !m_Entity.LogicEnded && !m_Entity.GetIsDead();

    /// <summary>Ends so many milliseconds from now.</summary>
    public static ConditionTime GetConditionTime(int time) => new() { time = time / 1000f };

    public static ConditionTime GetConditionRandomTime(int min, int max) => new() { time = RandomSeconds(min, max) };

    /// <summary>The start of a run. It may end the move at once.</summary>
    protected abstract void OnInitBase();

    /// <summary>Each frame of a run, also the first.</summary>
    protected virtual void OnMoveUpdate() { }

    /// <summary>Once at every end of a run, before the actor is put back in order.</summary>
    protected virtual void OnMoveEnd() { }

    protected sealed override void OnInit()
    {
        if (!m_Entity.Exists())
        {
            End();
            return;
        }
        running = true;
        ticked = false;
        givenUp = false;
        Elapsed = 0;
        elapsedBefore = -1;
        TimeLimit = float.PositiveInfinity;
        m_MoveData = JoyData.Move;
        m_Entity.OnDizzy += onDizzy;
        OnInitBase();
    }

    protected sealed override void OnUpdate()
    {
        if (ticked)
        {
            elapsedBefore = Elapsed;
            Elapsed += Updater.delta;
        }
        ticked = true;
        if (HasPassed(TimeLimit))
            End();
        else if (givenUp)
            ShakeHead();
        else
            OnMoveUpdate();
    }

    protected sealed override void OnEnd()
    {
        if (!running)
            return;
        running = false;
        m_Entity.OnDizzy -= onDizzy;
        OnMoveEnd();
        RestoreActor();
        StopMoving();
        // This state has no end of its own.
        if (m_Entity.mAniCtrlBase.IsCurrentState(Continuous))
            m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle, force: true);
    }

    protected bool HasPassed(float seconds) => Elapsed >= seconds - ClockTolerance;

    /// <summary>True in the one frame in which the run gets so old.</summary>
    protected bool Reached(float seconds) => HasPassed(seconds) && elapsedBefore < seconds - ClockTolerance;

    /// <summary>True once in every interval, for the first time one interval after a moment of the run.</summary>
    protected bool Every(float interval, float since = 0)
    {
        int beats = (int)((Elapsed - since + ClockTolerance) / interval);
        return beats > 0 && beats != (int)((elapsedBefore - since + ClockTolerance) / interval);
    }

    /// <summary>Seconds between two bounds in milliseconds.</summary>
    protected static float RandomSeconds(int minMs, int maxMs) => GameLogic.Random(minMs / 1000f, maxMs / 1000f);

    protected static Vector3 RandomHeading() =>
        Unit(new Vector3(GameLogic.Random(-1f, 1f), 0, GameLogic.Random(-1f, 1f)));

    /// <summary>The unit vector on the ground; zero stays zero.</summary>
    protected static Vector3 Unit(Vector3 way) =>
        way.X == 0 && way.Z == 0 ? Vector3.Zero : Vector3.Normalize(way.AtHeight(0));

    protected Vector3 HeadingTo(Vector3 point) => Unit(point - Position);

    /// <summary>Any heading for an actor that stands on the point.</summary>
    protected Vector3 HeadingToOrAny(Vector3 point) =>
        HeadingTo(point) is var heading && heading != Vector3.Zero ? heading : RandomHeading();

    protected float DistanceTo(Vector3 point) => Ballistics.GroundDistance(Position, point);

    protected void TurnTo(Vector3 point) => m_Entity.m_AttackCtrl.RotateHero(Utils.getAngle(point - Position));

    /// <summary>Writes a heading into the sample, and begins to turn there. The actor walks where it faces.</summary>
    protected void UpdateMoveData(Vector3 heading, float speedFactor = 1)
    {
        m_MoveData.direction = heading * speedFactor;
        m_MoveData.angle = Utils.getAngle(heading);
        m_Entity.m_AttackCtrl.RotateHero(m_MoveData.angle);
    }

    /// <summary>Takes hold of the stick. The actor moves from the first <see cref="KeepMoving"/> on.</summary>
    protected void StartMoving(string animation = Run)
    {
        steering = true;
        m_MoveData.action = animation;
        m_Entity.m_MoveCtrl.AIMoveStart(m_MoveData);
    }

    protected void KeepMoving() => m_Entity.m_MoveCtrl.AIMoving(m_MoveData);

    protected void StopMoving()
    {
        // An attack may have interrupted the move, and left the stick held.
        if (steering || IsMoving)
            m_Entity.m_MoveCtrl.OnMoveEnd(m_MoveData);
        steering = false;
    }

    protected void PlaySound(int soundId) => GameLogic.Sound?.PlayMonsterSkill(soundId, Position);

    /// <summary>A free cell within so many cells of an actor.</summary>
    protected static Vector3 SpotNear(EntityBase actor, int cells)
    {
        Map.RandomItem(actor, cells, out float x, out float z);
        return new(x, 0, z);
    }

    /// <summary>A free cell exactly so many cells from an actor; its own place where there is none.</summary>
    protected static Vector3 SpotOnRing(EntityBase actor, int cells)
    {
        Map.RandomItemSide(actor, cells, out float x, out float z);
        return new(x, 0, z);
    }

    void OnDizzy(bool stunned)
    {
        if (stunned)
            End();
    }
}
