using Engine.Physics;

namespace Kilnheart;

// A bullet doesn't wait for physics: each frame it sweeps its own colliders along its way and handles what they meet.
public partial class BulletBase
{
    /// <summary>A slow bullet skips sweeps until it has come about this far.</summary>
    const float SweepSpacing = .1f;

    /// <summary>So far to the side of the last sweep may a level ball be at the next one.</summary>
    const float SidewaysSpacing = .05f;
    const float LongestRayBackReach = .8f;
    const int SplitBulletId = 3001;
    const float SplashRange = 4;
    const float SplashHalfAngle = 90;
    const float SplashDamageShare = .5f;

    /// <summary>The bullet's age when an actor that stays inside it was last touched, and last hit.</summary>
    readonly record struct TriggerData(float TouchAge, float HitAge);

    /// <summary>Called when the bullet touches its own shooter.</summary>
    public Action? OnHitSelf;

    protected readonly List<EntityBase> mHitList = [];
    protected BoxCollider[] boxList = [];

    /// <summary>How far the bullet has jumped ahead of its muzzle. Its first sweep covers that way too.</summary>
    protected float headStart;

    /// <summary>How far a box that slides has come.</summary>
    protected float slidDistance;

    readonly List<Hit> TriggerTest_Hits = [];
    Dictionary<EntityBase, TriggerData>? mTriggerList;
    Collider[] colliders = [];
    int framesUntilSweep;

    /// <summary>The bullet has not come along its present heading, so there is nothing behind it to sweep.</summary>
    bool justTurned;

    /// <summary>Where the last sweep ended, or the bullet has turned since. None before the first sweep.</summary>
    Vector3? sweptTo;
    int mReboundWallCount;
    int mArrowEjectCount;
    float currentHitRatio;
    bool bGetTrackTarget;
    EntityBase? mTrackTarget;

    /// <summary>
    /// Balls that fly level pass all corners that the line of fire passes, since they are slimmer than they look. Bodies make
    /// up for it: for these shots alone they have a margin.
    /// </summary>
    bool IsSlim => Ballistic == BallisticType.Straight && m_Data.Speed > 0 && boxList.Length == 0;

    /// <summary>Its colliders are on: it hurts what it touches.</summary>
    public bool bBoxEnable { get; private set; }

    /// <summary>How often a repeating bullet hits an actor that stays in it.</summary>
    protected virtual float RepeatHitSeconds => 1;

    protected virtual void OnArrowEject(EntityBase next) { }

    /// <summary>The bullet dies on a wall.</summary>
    protected virtual void OnHitWall() { }

    public virtual void BoxEnable(bool enable)
    {
        bBoxEnable = enable;
        sweptTo = null;
        foreach (var collider in colliders)
            collider.On = enable;
    }

    public void SetRadius(float radius)
    {
        foreach (var collider in colliders)
            if (collider is SphereCollider sphere)
                sphere.Radius = radius;
            else if (collider is CapsuleCollider capsule)
                capsule.Radius = radius;
    }

    /// <summary>Makes the first box reach from the bullet so far forward.</summary>
    protected void SetBoxLength(float length)
    {
        var box = boxList[0];
        box.Size = box.Size with { Z = length };
        box.Centre = box.Centre with { Z = length / 2 };
    }

    /// <summary>
    /// Moves the first box and the model so far ahead of the bullet, up to the room's wall at most. The box covers all the
    /// way that it slid.
    /// </summary>
    protected void SlideBox(float distance)
    {
        const float Depth = .6f;
        float from = slidDistance;
        distance = MathQel.Clamp(DistanceToWall(passesStones: true) - Depth / 2, 0, distance);
        slidDistance = distance;
        var box = boxList[0];
        box.Centre = box.Centre with { Z = (from + distance) / 2 };
        box.Size = box.Size with { Z = Depth + distance - from };
        mBulletModel?.LocalPosition = Vector3.UnitZ * distance;
    }

    protected float DistanceToWall(bool passesStones)
    {
        const float Farthest = 100;
        int walls = 1 << LayerManager.MapOutWall | (passesStones ? 0 : 1 << LayerManager.Bullet2Map);
        var from = Node.Position.AtHeight(BulletRedLineCtrl.RayHeight);
        return Space.Ray(from, moveDirection, Farthest, walls, out var wall) ? wall.Distance : Farthest;
    }

    public void AddCantHit(EntityBase entity) => mHitList.Add(entity);

    /// <summary>Takes over the snapshot's rebounds and bounces, after they were changed.</summary>
    public void UpdateBulletAttribute()
    {
        mReboundWallCount = mBulletTransmit.Rebounds;
        mArrowEjectCount = mBulletTransmit.Bounces;
    }

    /// <summary>The bullet rebounds off walls exactly so often, whatever its shooter's attributes say.</summary>
    public void SetRebounds(int count) => mReboundWallCount = mBulletTransmit.Rebounds = count;

    void ResetHits()
    {
        mHitList.Clear();
        mTriggerList?.Clear();
        slidDistance = 0;
        headStart = 0;
        framesUntilSweep = 0;
        justTurned = true;
        currentHitRatio = 1;
        bGetTrackTarget = false;
        mTrackTarget = null;
        OnHitSelf = null;
        UpdateBulletAttribute();
    }

    void TriggerTest()
    {
        int flight = FlightNumber;
        bool turned = false;
        bool isQuick = IsSlim && sweptTo is { } end && Ballistics.GroundDistance(Node.Position, end) > SweepSpacing;
        if ((--framesUntilSweep < 0 || isQuick) && bBoxEnable)
        {
            float step = bMoveEnable ? FrameDistance : 0;
            framesUntilSweep = step > 0 && !m_Data.bMoreHit ? (int)(SweepSpacing / step) : 0;
            turned = Sweep(step);
        }
        if (IsOver(flight) || !bMoveEnable || turned)
            return;
        OnUpdate();
        if (!IsOver(flight))
            OnBulletTrack();
    }

    /// <summary>Handles the contacts in the order of the flight. True if one of them turned the bullet.</summary>
    bool Sweep(float step)
    {
        float back = justTurned ? headStart : step;
        justTurned = false;
        headStart = 0;
        TriggerTest_Hits.Clear();
        int mask = m_Data.GetLayer();
        if (mBulletTransmit.PassesInnerWalls)
            mask &= LayerManager.GetBullet(LayerManager.BulletLayer.eOnlyOut);
        int flight = FlightNumber;
        if (IsSlim && sweptTo is { } end && !ContinuesFrom(end, step))
            SweepGap(end, mask);
        if (justTurned || IsOver(flight))
            return justTurned;
        sweptTo = Node.Position + moveDirection * step;
        if (Ballistic == BallisticType.Ray)
        {
            back = MathF.Min(back, LongestRayBackReach);
            Space.CastAll(
                Form.Point(Node.Position - moveDirection * back),
                moveDirection,
                step + back,
                mask,
                TriggerTest_Hits
            );
        }
        else
            CastColliders(moveDirection * back, moveDirection, step + back, mask);
        for (int i = 0; i < TriggerTest_Hits.Count && !justTurned && !IsOver(flight); i++)
            if (!TriggerTest_Hits[i].Collider.Doomed)
                TriggerEnter1(TriggerTest_Hits[i], moveDirection);
        return justTurned;
    }

    void CastColliders(Vector3 behind, Vector3 way, float length, int mask)
    {
        // A bullet that has grown finds bodies from farther away, and still passes corners.
        float margins = IsSlim ? Node.LocalScale.X : 0;
        foreach (var collider in colliders)
        {
            var form = collider.Shape;
            form.Centre -= behind;
            Space.CastAll(form, way, length, mask, TriggerTest_Hits, margins);
        }
    }

    /// <summary>Whether the bullet has flown straight on from the end of the last sweep, and no farther than a slow one.</summary>
    bool ContinuesFrom(Vector3 end, float step)
    {
        var apart = (end - Node.Position).AtHeight(0);
        float along = Math.Clamp(Vector3.Dot(apart, moveDirection), -SweepSpacing, step);
        return Vector3.Distance(apart, moveDirection * along) < SidewaysSpacing;
    }

    /// <summary>
    /// Sweeps the way from the end of the last sweep to here, for bullets that brake, weave or drift. Each contact finds the
    /// bullet where it touched.
    /// </summary>
    void SweepGap(Vector3 from, int mask)
    {
        var now = Node.Position;
        var way = (now - from).AtHeight(0);
        float length = way.Length();
        CastColliders(way, way, length, mask);
        int flight = FlightNumber;
        for (int i = 0; i < TriggerTest_Hits.Count; i++)
        {
            var contact = TriggerTest_Hits[i];
            if (contact.Collider.Doomed)
                continue;
            Node.Position = now + way * (contact.Distance / length - 1);
            TriggerEnter1(contact, way);
            if (justTurned || IsOver(flight))
                return;
        }
        Node.Position = now;
        TriggerTest_Hits.Clear();
    }

    void TriggerEnter1(in Hit contact, Vector3 way)
    {
        int layer = contact.Node.Layer;
        if (layer == LayerManager.Bullet2Map || layer == LayerManager.MapOutWall)
            MeetWall(contact, way);
        else if (layer == LayerManager.BulletResist)
            MeetShield(contact.Node);
        else if (EntityManager.GetEntityByChild(contact.Node) is { } entity)
            MeetActor(entity);
    }

    void MeetWall(in Hit wall, Vector3 way)
    {
        bool runsIntoIt = bMoveEnable && Speed > 0 && Vector3.Dot(way, wall.Normal) < 0;
        if (!runsIntoIt)
            return;
        if (mReboundWallCount > 0)
            ExcuteReboundWall(wall);
        else
            HitWall();
    }

    void MeetShield(Node shield)
    {
        if (!m_Data.bThroughEntity && shield.Get<EntityParentBase>() is { } part && !part.IsSelf(m_Entity))
            overDistance();
    }

    void MeetActor(EntityBase entity)
    {
        if (entity == m_Entity)
            OnHitSelf?.Invoke();
        else if (GameLogic.GetTeam(entity) != Team && !mHitList.Contains(entity) && IsHitDue(entity))
            TriggerExtra(entity);
    }

    /// <summary>A repeating bullet hits at once, and then again and again for as long as the actor stays in it.</summary>
    bool IsHitDue(EntityBase entity)
    {
        if (!m_Data.bMoreHit)
            return true;
        mTriggerList ??= [];
        float lastFrame = Age - 1.5f * Updater.delta;
        bool stayed = mTriggerList.TryGetValue(entity, out var last) && last.TouchAge > lastFrame;
        bool due = !stayed || Age - last.HitAge > RepeatHitSeconds;
        float hitAge = stayed ? last.HitAge + (due ? RepeatHitSeconds : 0) : Age;
        mTriggerList[entity] = new(Age, hitAge);
        return due;
    }

    /// <summary>What a wall does to a bullet that has no rebound left.</summary>
    protected virtual void HitWall() => DieOnWall();

    protected void DieOnWall()
    {
        if (Ballistic == BallisticType.Arc)
            return;
        if (m_Data.bCache)
        {
            SdkManager.Bugly_Report("BulletBase", $"飞行子弹{BulletID} 使用了 1击中不回收子弹！！！");
            return;
        }
        PlayHitWallSound();
        PlayEndEffect();
        OnHitWall();
        DeInitDelay(m_Data.DeadDelay);
    }

    /// <summary>For blades that a wall doesn't stop: they may hit everybody once more, and with a skill harder.</summary>
    protected void BeginSecondPass()
    {
        const int TurnEffectId = 1008001;
        mHitList.Clear();
        PlayHitWallSound();
        PlayEffect(TurnEffectId);
        if (m_Entity.Exists())
            mBulletTransmit.AddAttackRatio(
                1 + MathF.Max(0, m_Entity.m_EntityData.attribute.WeaponRoundBackAttackPercent.Value)
            );
    }

    /// <summary>Each rebound costs the hero's shot some of its damage, and the first one some of its speed.</summary>
    void ExcuteReboundWall(in Hit wall)
    {
        if (m_Entity.Exists() && m_Entity.IsSelf)
        {
            currentHitRatio *= GameConfig.GetReboundHit();
            if (mReboundWallCount == mBulletTransmit.Rebounds)
                Speed *= GameConfig.GetReboundSpeed();
        }
        mReboundWallCount--;
        mHitList.Clear();
        if (Ballistic == BallisticType.Ray)
            Node.Position = wall.Point;
        Turn(Utils.ExcuteReboundWall(bulletAngle, wall));
    }

    void Turn(float heading)
    {
        Head(heading);
        justTurned = true;
        sweptTo = Node.Position;
    }

    /// <summary>The bullet touches an actor of the other side.</summary>
    protected virtual void TriggerExtra(EntityBase entity)
    {
        var shot = mBulletTransmit;
        if (!m_Data.bMoreHit)
            mHitList.Add(entity);
        if (!entity.GetHittedData(m_Data.bThroughWall, bulletAngle).GetCanHitted())
        {
            if (!m_Data.bThroughEntity && !shot.GetThroughEnemy())
                HitHero(entity);
            return;
        }
        int flight = FlightNumber;
        long damage = Math.Max(1, (long)(shot.Damage * bulletscale * currentHitRatio));
        shot.AddDebuffsToTarget(entity);
        PlayElementHit();
        GameLogic.SendHit_Bullet(entity, m_Entity, -damage, HitType.Normal, this);
        if (IsOver(flight))
            return;
        bool bounced = ExcuteArrowEject(entity);
        OnHitEvent(entity, bulletAngle);
        if (IsOver(flight))
            return;
        if (shot.GetThroughEnemy())
            currentHitRatio *= shot.mThroughRatio; // also after a bounce, meant so: it pays for both
        else if (!bounced)
            HitHero(entity);
    }

    /// <summary>The bullet flies on from the actor that it has hit to the next one, if there is any.</summary>
    bool ExcuteArrowEject(EntityBase hit)
    {
        if (mArrowEjectCount <= 0 || GameLogic.Entities.FindArrowEject(hit) is not { } next)
            return false;
        OnArrowEject(next);
        // It may come back to all others. Without a bounce two that overlap would be struck in every frame.
        mHitList.Clear();
        mHitList.Add(hit);
        float factor = GameConfig.GetArrowEject();
        currentHitRatio *= factor;
        if (mArrowEjectCount == mBulletTransmit.Bounces)
            Speed *= factor;
        mBulletTransmit.ArrowEjectAction(factor);
        mArrowEjectCount--;
        Node.Position = hit.position.AtHeight(Node.Position.Y);
        Turn(HeadingTo(next.position));
        return true;
    }

    /// <summary>What a hit sets off besides its damage: the split and the splash.</summary>
    public void OnHitEvent(EntityBase entity, float angle)
    {
        if (mBulletTransmit.GetHitCreate2())
        {
            FireSplitBullet(entity, angle - 90);
            FireSplitBullet(entity, angle + 90);
        }
        if (mBulletTransmit.GetHitSputter())
            HitSputter(entity, angle);
    }

    void FireSplitBullet(EntityBase hit, float heading)
    {
        var from = hit.position.AtHeight(Ballistics.FlightHeight);
        var bullet = GameLogic.Release.Bullet.CreateBulletInternal(m_Entity, SplitBulletId, from, heading, clear: true);
        bullet?.AddCantHit(hit);
        bullet?.mBulletTransmit.AddAttackRatio(mBulletTransmit.mHitCreate2Percent);
    }

    void HitSputter(EntityBase hit, float angle)
    {
        mBulletTransmit.mHitSputter = 0;
        PlaceEffect("Effect/Attributes/Bullet_Crescent", hit.position, Ballistics.Yaw(angle));
        long damage = (long)(SplashDamageShare * mBulletTransmit.Damage); // as it was fired, meant so
        var victims = GameLogic.Entities.GetSectorEntities(hit, SplashRange, angle, SplashHalfAngle, sameteam: true);
        for (int i = 0; i < victims.Count; i++)
            GameLogic.SendHit_Skill(victims[i], -damage);
    }

    void OnBulletTrack()
    {
        if (!mBulletTransmit.Homing)
            return;
        if (!bGetTrackTarget)
        {
            bGetTrackTarget = true;
            mTrackTarget = GameLogic.Entities.FindTargetExclude(null);
        }
        if (mTrackTarget.IsAlive())
            Head(HeadingTo(mTrackTarget.position));
    }
}
