using Engine.Animation;
using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// Anything that is fired and hits: a projectile, a thrown bomb, a beam, burning ground. Its Weapon_weapon row says how
/// it looks and flies. Objects are pooled: Init readies one for a flight, Cache returns it.
/// </summary>
public partial class BulletBase : PauseObject
{
    const float DefaultAimDistance = 5;
    const float ShortestAimDistance = .01f;
    const float RoomReach = 30;
    const float LandingHitSeconds = .1f;
    const float LandingRadius = .4f;
    const float HitWindowSeconds = .03f;
    const float Never = float.PositiveInfinity;

    /// <summary>An arc of exactly this height is a mere drop: it ends after a tenth of its way.</summary>
    protected const float DropArcHeight = .1f;
    const float DropArcShare = .1f;

    /// <summary>Called once, when this flight's bullet goes back to its pool.</summary>
    public Action? OnBulletCache;

    protected bool bFlyRotate = true;
    protected float bulletAngle;
    protected Vector3 moveDirection;
    protected Vector3 StartPosition;
    protected float StartPositionY;
    protected float PosFromStart2Target;
    protected float Parabola_MaxHeight = 2;
    protected float mSpeedRatio;

    /// <summary>The age at which the bullet ends by itself.</summary>
    protected float lifeLimit;

    readonly BulletTransmit ownTransmit = new();
    EntityAttributeBase? rowAttributes;
    Curve? heightCurve;
    Node? carrier;
    Vector3 carrierPosition;
    float hitWindowOpens;
    float landingEnds;
    float endAge;
    float returnAge;

    public int BulletID { get; private set; }
    public Weapon_weapon m_Data { get; private set; } = null!;
    public BulletTransmit mBulletTransmit { get; private set; } = null!;

    /// <summary>The shooter; none for bullets that belong to nobody. He may be gone before the bullet is.</summary>
    public EntityBase? m_Entity { get; private set; }

    /// <summary>The shooter's team at the shot; 0 hits everybody.</summary>
    public int Team { get; private set; }
    public EntityBase? Target { get; private set; }

    /// <summary>The point that it was aimed at: for an arc, a free cell near the target.</summary>
    public Vector3 TargetPosition { get; private set; }

    /// <summary>Set up and not yet back in its pool.</summary>
    public bool bInit { get; private set; }

    /// <summary>Its flight is over; it may still be seen for the row's DeadDelay.</summary>
    public bool Ended { get; private set; }
    public bool bMoveEnable { get; set; }
    public float Speed { get; set; }
    public float Distance { get; set; }
    public float CurrentDistance { get; set; }

    /// <summary>Seconds of game time since Init.</summary>
    public float Age { get; private set; }

    /// <summary>Counts the flights of this object, to tell one from the next.</summary>
    public int FlightNumber { get; private set; }
    public float Angle => bulletAngle;
    public Vector3 Velocity => bMoveEnable && !IsWaiting ? moveDirection * Speed * mSpeedRatio : default;
    public float FrameDistance => Speed * mSpeedRatio * Updater.delta;
    public BallisticType Ballistic => (BallisticType)m_Data.Ballistic;

    internal BulletManager? Pool { get; set; }
    internal int PoolId { get; set; }

    /// <summary>Its place among the bullets that its pool has handed out; -1 while it is idle.</summary>
    internal int PoolIndex { get; set; } = -1;

    /// <summary>True: it hits only where it lands.</summary>
    protected virtual bool bFlyCantHit => false;

    /// <summary>True: the depth of its direction is stretched like the room's cells.</summary>
    protected virtual bool bZScale => false;

    /// <summary>While true the bullet neither moves nor hits.</summary>
    protected virtual bool IsWaiting => false;

    /// <summary>The share of a frame at normal speed that this one lasts: turns per frame follow slow motion by it.</summary>
    protected static float FramesPassed => Updater.delta / Clock.FrameLength;

    protected Vector3 Leftward => new(-moveDirection.Z, 0, moveDirection.X);

    /// <summary>Whether the object is still out on the flight that had this FlightNumber.</summary>
    public bool IsInFlight(int flight) => !Gone && bInit && FlightNumber == flight;

    public bool GetInit() => bInit;

    public EntityBase? GetEntity() => m_Entity;

    public float[] GetBuffArgs() => OnGetBuffArg();

    public virtual bool GetLight45() => false;

    protected virtual void AwakeInit() { }

    protected virtual void OnInit() { }

    protected virtual void OnSetBulletAttribute() { }

    protected virtual void OnSetArgs(ReadOnlySpan<float> args) { }

    /// <summary>Each frame while IsWaiting, in place of the flight.</summary>
    protected virtual void OnWait() { }

    /// <summary>Each frame after the flight step, also when the bullet no longer moves.</summary>
    protected virtual void OnFrame() { }

    /// <summary>Each frame between the end of the flight and the return to the pool.</summary>
    protected virtual void OnLinger(float seconds) { }

    protected virtual void OnOverDistance() { }

    /// <summary>The bullet has reached an actor, or without one its end.</summary>
    protected virtual void OnHitHero(EntityBase? entity) { }

    protected virtual void OnDeInit() { }

    protected virtual float[] OnGetBuffArg() => [];

    protected sealed override void Created()
    {
        colliders = [.. Node.Components.OfType<Collider>()];
        boxList = [.. colliders.OfType<BoxCollider>()];
        AwakeInit();
    }

    /// <summary>Starts a flight from where the node stands, along its heading.</summary>
    public void Init(EntityBase? entity, int bulletId)
    {
        BulletID = bulletId;
        if (LocalModelManager.Instance.Weapon_weapon.GetBeanById(bulletId) is not { } row)
        {
            Log.Error(
                $"b data null{bulletId}: {(entity.Exists() ? entity : "nobody")} fired a {GetType().Name} whose id has no row in Weapon_weapon. Correct the id where it is fired, or add the row."
            );
            Cache();
            return;
        }
        m_Data = row;
        m_Entity = entity;
        Team = entity.Exists() ? GameLogic.GetTeam(entity) : 0;
        ownTransmit.Capture(null, row, clear: true);
        mBulletTransmit = ownTransmit;
        ResetFlight();
        ResetHits();
        ResetVisuals();
        BoxEnable(!bFlyCantHit);
        PlayCreateEffects();
        OnInit();
    }

    void ResetFlight()
    {
        bInit = true;
        Ended = false;
        bMoveEnable = true;
        FlightNumber++;
        Target = null;
        Age = 0;
        CurrentDistance = 0;
        mSpeedRatio = 1;
        hitWindowOpens = landingEnds = returnAge = Never;
        lifeLimit = m_Data.bCache && m_Data.AliveTime > 0 ? m_Data.AliveTime / 1000f : Never;
        Speed = m_Data.Speed * (m_Entity.Exists() ? m_Entity.m_EntityData.BulletSpeed : 1);
        Distance = m_Data.Distance;
        PosFromStart2Target = DefaultAimDistance;
        if (Speed > 0 && Ballistic is BallisticType.Straight or BallisticType.Ray)
            Node.Position = Node.Position.AtFlightHeight();
        KeepBeforeWall();
        carrier = null;
        StartPosition = Node.Position.AtHeight(0);
        StartPositionY = Node.Position.Y;
        heightCurve ??= Ballistic switch
        {
            BallisticType.Arc => Ballistics.Curve(Ballistics.ArcCurveId),
            BallisticType.Fall => Ballistics.Curve(Ballistics.FallCurveId),
            _ => null,
        };
        Head(Node.Angles.Y);
    }

    /// <summary>A shooter beside the room's wall may reach into it. What starts beside him starts on his side of it.</summary>
    void KeepBeforeWall()
    {
        const float LongestReach = 3;
        const float Gap = .05f;
        if (!m_Entity.Exists())
            return;
        var from = m_Entity.position.AtHeight(BulletRedLineCtrl.RayHeight);
        var reach = (Node.Position - from).AtHeight(0);
        float distance = reach.Length();
        bool startsBeside = distance is > 0 and < LongestReach;
        if (startsBeside && Space.Ray(from, reach, distance, 1 << LayerManager.MapOutWall, out var wall))
            Node.Position -= reach * (1 - MathF.Max(0, wall.Distance - Gap) / distance);
    }

    /// <summary>Attaches a fresh snapshot of the shooter without allocating one.</summary>
    public void TakeSnapshot(bool clear)
    {
        ownTransmit.Capture(m_Entity, m_Data, clear);
        SetBulletAttribute(ownTransmit);
    }

    public void SetBulletAttribute(BulletTransmit transmit)
    {
        mBulletTransmit = transmit;
        if (m_Data.Attributes.Length > 0)
            transmit.AddFlightAttributes(rowAttributes ??= ReadRowAttributes());
        TrailShow(true);
        UpdateBulletAttribute();
        OnSetBulletAttribute();
    }

    EntityAttributeBase ReadRowAttributes()
    {
        var set = new EntityAttributeBase();
        foreach (string text in m_Data.Attributes)
            set.Excute(text);
        return set;
    }

    public void SetArgs(params ReadOnlySpan<float> args) => OnSetArgs(args);

    /// <summary>An arc comes down on a free cell within size cells of the target.</summary>
    public virtual void SetTarget(EntityBase? entity, int size = 1)
    {
        if (!entity.Exists())
            return;
        Target = entity;
        bool comesDown = Ballistic is BallisticType.Arc or BallisticType.Fall;
        TargetPosition = comesDown ? FreeSpotNear(entity.position, size) : entity.position;
        if (comesDown)
            SetPosFromTarget(Vector3.Distance(StartPosition, TargetPosition));
    }

    static Vector3 FreeSpotNear(Vector3 position, int size)
    {
        var map = GameLogic.Map;
        var cells = map.GetRoundEmpty(position, size);
        return cells.Count == 0 ? position : map.GetWorldPosition(cells[GameLogic.Random(0, cells.Count)]);
    }

    /// <summary>Sets how far from its start an arc comes down: in front of the room's wall at the latest.</summary>
    public void SetPosFromTarget(float distance)
    {
        float room = DistanceToWall(passesStones: true) - LandingRadius;
        PosFromStart2Target = MathF.Max(MathF.Min(distance, room), ShortestAimDistance);
    }

    /// <summary>The colliders are off until then, and on for one short moment.</summary>
    public void SetBoxEnableOnce(float seconds)
    {
        BoxEnable(false);
        hitWindowOpens = Age + seconds;
    }

    /// <summary>From now on it is moved along with a node, besides its own flight, and it ends when that node is gone.</summary>
    public void RideOn(Node node)
    {
        carrier = node;
        carrierPosition = node.Position;
    }

    void FollowCarrier(Node node)
    {
        if (!node.Exists() || !node.ActiveInTree)
        {
            Cache();
            return;
        }
        Node.Position += (node.Position - carrierPosition).AtHeight(0);
        carrierPosition = node.Position;
    }

    protected bool HasReached(float age) => Clock.HasPassed(age, 0, Age);

    protected sealed override void UpdateProcess()
    {
        if (bInit && carrier != null)
            FollowCarrier(carrier);
        if (!bInit)
            return;
        Age += Updater.delta;
        if (Ended)
            UpdateRemains();
        else if (IsWaiting)
            OnWait();
        else
            UpdateFlight();
    }

    void UpdateFlight()
    {
        int flight = FlightNumber;
        UpdateHidden();
        UpdateSpeedRatio();
        UpdateScale();
        UpdateHitWindow();
        TriggerTest();
        if (IsOver(flight))
            return;
        UpdateSpin();
        OnFrame();
        if (IsOver(flight))
            return;
        if (HasReached(landingEnds))
            HitHero(null);
        else if (HasReached(lifeLimit) || HasLeftRoom())
            overDistance();
    }

    /// <summary>A bullet that ends may be fired again within the same call, by whatever its end sets off.</summary>
    bool IsOver(int flight) => Ended || flight != FlightNumber;

    bool HasLeftRoom()
    {
        var position = Node.Position;
        bool outside = MathF.Abs(position.X) > RoomReach || MathF.Abs(position.Z) > RoomReach;
        return outside && GameLogic.Release.Game.RoomState == RoomState.Runing;
    }

    void UpdateSpeedRatio()
    {
        if (GameLogic.Self is { } hero && hero.Exists() && Team != GameLogic.GetTeam(hero))
            mSpeedRatio = hero.m_EntityData.GetBulletSpeedRatio(this);
    }

    void UpdateHitWindow()
    {
        if (!HasReached(hitWindowOpens))
            return;
        bool over = bBoxEnable && HasReached(hitWindowOpens + HitWindowSeconds);
        BoxEnable(!over);
        if (over)
            hitWindowOpens = Never;
    }

    /// <summary>The flight step. The base moves by the row's ballistic type.</summary>
    protected virtual void OnUpdate() => FlyBallistic();

    protected void FlyBallistic()
    {
        if (Ballistic is BallisticType.Straight or BallisticType.Ray)
        {
            OnMove(FrameDistance);
            EndAtRange();
            return;
        }
        OnMove(FrameDistance);
        float share = CurrentDistance / PosFromStart2Target;
        Node.Position = Node.Position.AtHeight(HeightAt(share));
        ShowLandingMark(Node.Position + moveDirection * (PosFromStart2Target - CurrentDistance), share);
        if (share < (Parabola_MaxHeight == DropArcHeight ? DropArcShare : 1))
            return;
        CurrentDistance = PosFromStart2Target;
        if (Ballistic == BallisticType.Arc)
            ParabolaOver();
        else
            overDistance();
    }

    float HeightAt(float share) =>
        Ballistic == BallisticType.Fall
            ? heightCurve!.At(share) * StartPositionY
            : heightCurve!.AtWithStart(share, StartPositionY / MathF.Max(Parabola_MaxHeight, 2)) * Parabola_MaxHeight;

    public void OnMove(float distance)
    {
        Node.Position += moveDirection * distance;
        CurrentDistance += distance;
    }

    /// <summary>The flight direction with its depth stretched like the room's cells, so that rings look round.</summary>
    protected Vector3 StretchedDirection => moveDirection with { Z = moveDirection.Z * Utils.DepthStretch };

    protected void FlyStretched(float distance)
    {
        Node.Position += StretchedDirection * distance;
        CurrentDistance += distance;
        EndAtRange();
    }

    protected void EndAtRange()
    {
        // Bullets that stand still have no range.
        if (Speed > 0 && CurrentDistance >= Distance)
            overDistance();
    }

    /// <summary>Sets the flight's heading in degrees.</summary>
    public void Head(float angle)
    {
        bulletAngle = angle;
        UpdateMoveDirection();
    }

    public void UpdateMoveDirection()
    {
        moveDirection = GetMoveDirection(bulletAngle);
        if (bFlyRotate)
            Node.Rotation = Ballistics.Yaw(bZScale ? Utils.getAngle(moveDirection) : bulletAngle);
    }

    public Vector3 GetMoveDirection(float angle) =>
        Utils.GetDirection(angle) * new Vector3(1, 1, bZScale ? Utils.DepthStretch : 1);

    protected float HeadingTo(Vector3 point) => Utils.getAngle(point - Node.Position);

    /// <summary>Turns toward a point by so many degrees at most, and answers the degrees turned.</summary>
    protected float SteerToward(Vector3 point, float maxDegrees)
    {
        float before = bulletAngle;
        Head(MathQel.MoveTowardsAngle(before, HeadingTo(point), maxDegrees));
        return Ballistics.AngleBetween(before, bulletAngle);
    }

    /// <summary>Fires a further bullet of the same shooter; none while he is silenced.</summary>
    protected BulletBase? Spawn(int bulletId, Vector3 position, float heading) =>
        GameLogic.Release.Bullet.CreateBullet(m_Entity, bulletId, position, heading);

    protected void SpawnRing(int bulletId, int count, Vector3 position, float firstHeading)
    {
        for (int i = 0; i < count; i++)
            Spawn(bulletId, position, firstHeading + 360f / count * i);
    }

    protected virtual void ParabolaOver()
    {
        if (!bFlyCantHit)
        {
            overDistance();
            return;
        }
        PlayEndEffects();
        Halt();
        BulletModelShow(false);
        BoxEnable(true);
        landingEnds = Age + LandingHitSeconds;
    }

    public void BulletDestroy() => overDistance();

    /// <summary>Ends the flight with its sound and effect.</summary>
    protected virtual void overDistance()
    {
        if (Ended)
            return;
        PlayEndEffects();
        OnOverDistance();
        HitHero(null);
    }

    /// <summary>The bullet has reached an actor, or without one its end.</summary>
    public void HitHero(EntityBase? entity)
    {
        OnHitHero(entity);
        if (entity != null && m_Data.bThroughEntity)
            return;
        if (entity.Exists() && m_Data.DeadNode != 0)
            stuckIn = entity.GetKetNode(m_Data.DeadNode);
        DeInitDelay(m_Data.DeadDelay);
    }

    /// <summary>Ends the flight; the bullet stays to be seen for so many milliseconds.</summary>
    public void DeInitDelay(float milliseconds)
    {
        if (Ended)
            return;
        Ended = true;
        Halt();
        BoxEnable(false);
        endAge = Age;
        returnAge = Age + milliseconds / 1000;
        if (milliseconds <= 0)
            Cache();
    }

    /// <summary>Stops the movement, and with it the trail and the landing mark.</summary>
    protected void Halt()
    {
        bMoveEnable = false;
        TrailShow(false);
        mark?.Hide();
    }

    public void DeInit() => Cache();

    public void BulletCache() => Cache();

    public void CacheLater() => Cache();

    /// <summary>Back to the pool at once, without sound or effect.</summary>
    public void Cache()
    {
        if (Gone)
            return;
        if (bInit)
        {
            bInit = false;
            Ended = true;
            Halt();
            BoxEnable(false);
            OnDeInit();
            var returned = OnBulletCache;
            OnBulletCache = null;
            returned?.Invoke();
        }
        Pool?.TakeBack(this);
    }

    protected override void Destroyed() => Pool?.Forget(this);
}
