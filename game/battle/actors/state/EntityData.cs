/*
 * Holds one actor's attributes, stacked skill effects, elements and stun, and answers questions
 * about them. Init has to run first, because it sets the entity and the attributes that much of
 * the rest reads; InitAfter then hooks up the shield. Some changes are only stored until someone
 * asks, such as those to bullets, while flying and stun are passed on to the entity at once.
 * Elements go through CountElement, which also works out the look of the arrows again. The limits
 * on trap hits and hit sounds share Gate, each with a time of its own.
 */
namespace Kilnheart;

/// <summary>
/// The combat state of one actor. Its counters are requests: each skill that wants a thing adds one and takes it back,
/// and the thing holds while the count is above 0.
/// </summary>
public sealed partial class EntityData
{
    const float TrapHitSeconds = .5f;
    const float HitSoundSeconds = .2f;

    /// <summary>
    /// Indexed by the element's number, so eFootban is the highest that fits. A larger one passed
    /// to AddElement or IsDebuff throws.
    /// </summary>
    readonly int[] mBuffAttrList = new int[(int)EElementType.eFootban + 1];
    readonly WeightRandom<DeadCallData> mCallWeight = new();
    EntityBase m_Entity = null!;
    int mFlyStoneCount;
    int mFlyWaterCount;
    int mBulletLine;
    int mBulletScaleCount;
    int mOnlyDemonCount;
    int mFrontShieldCount;
    int mLight45;
    int MissHP_Count;
    int mBulletSpeedHittedCount;
    /// <summary>
    /// Starts at 1 because Modify_BulletSpeedHitted adds changes to it, and GetBulletSpeedRatio
    /// multiplies by the sum.
    /// </summary>
    float mBulletSpeedHitted = 1;
    float mBulletSpeedHittedTime;
    float mBulletSpeed1Ratio = 1;
    float mBulletSpeed1Range;
    double mTrapHitTime;
    double hittedSoundTime;
    /// <summary>
    /// Negative infinity puts the last stun endlessly far back, so that no delay can hold up the
    /// first one.
    /// </summary>
    double mDizzyTime = double.NegativeInfinity;

    /// <summary>It is the hero's, and its state is written down. While a run is resumed, it is only being rebuilt.</summary>
    bool RecordsRun => m_Entity.IsSelf && !LocalSave.Instance.BattleIn_In;

    public int CharID { get; private set; }
    public EntityAttributeBase attribute { get; private set; } = null!;

    /// <summary>Energy for the treasures' skills.</summary>
    public long CurrentMp { get; set; }
    public long MaxMp => attribute.MaxMp.Value;
    public int InvincibleCount { get; private set; }
    public int DizzyCount { get; private set; }

    /// <summary>Seconds after a hit in which no other one lands.</summary>
    public float HittedInterval { get; set; }

    /// <summary>Factor on the speed of its bullets.</summary>
    public float BulletSpeed { get; private set; } = 1;
    public int HitCreate2 { get; private set; }
    public float HitCreate2Percent { get; private set; }
    public int BulletThroughCount { get; private set; }
    public int ThroughEnemy { get; private set; }

    /// <summary>The share of its damage that a bullet keeps after piercing an enemy.</summary>
    public float ThroughRatio { get; private set; } = 1;
    public int BulletSputter { get; private set; }
    public int TurnTableCount { get; private set; }
    public bool SlienceAttack { get; set; }
    public BulletBase? mLastBullet { get; set; }
    public EElementType ArrowTrailType { get; private set; }
    public EElementType ArrowHeadType { get; private set; }

    public void Init(EntityBase entity, int CharID)
    {
        this.CharID = CharID;
        m_Entity = entity;
        // Reads m_Entity and CharID, so both are set above; the health below is in turn read from
        // the attributes it creates.
        InitAttribute();
        MaxHP = attribute.HPValue.Value;
        CurrentHP = MaxHP;
        MaxLevel = GameLogic.BattleData.GetMode() == GameMode.eMatchDefenceTime ? MatchMaxLevel : UsualMaxLevel;
        entity.OnCrit += OnCritEvent;
        entity.OnMonsterDeadAction += OnMonsterDead;
        entity.OnMoveEvent += OnMoveEvent;
        OnMoveEvent(false);
    }

    public void InitAfter()
    {
        attribute.Shield_ValueAction += UpdateShieldValueChange;
        ResetShieldHitValue();
    }

    public void DeInit()
    {
        m_Entity.OnCrit -= OnCritEvent;
        EndRebornSlowMotion();
    }

    /// <summary>
    /// Each true needs exactly one false later. Two true and one false leave 1, still invincible; a
    /// false too many leaves -1, and the next true would only bring it back to 0.
    /// </summary>
    public void Modify_Invincible(bool value) => InvincibleCount += value ? 1 : -1;

    public bool GetInvincible() => InvincibleCount > 0;

    public void Modify_HitCreate2(int count, float percent)
    {
        HitCreate2 += count;
        HitCreate2Percent = percent;
    }

    /// <summary>
    /// The new sum decides, not this one change: after +1, +1 and -1 the entity is still told true,
    /// and only the last -1 tells it false.
    /// </summary>
    public void Modify_FlyStone(int count) => m_Entity.SetFlyStone((mFlyStoneCount += count) > 0);

    public void Modify_FlyWater(int count) => m_Entity.SetFlyWater((mFlyWaterCount += count) > 0);

    public bool IsFlyStone() => mFlyStoneCount > 0;

    public bool IsFlyWater() => mFlyWaterCount > 0;

    public void Modify_BulletThroughCount(int count) => BulletThroughCount += count;

    /// <summary>The first request sets the ratio, and later ones leave it: meant so.</summary>
    public void Modify_ThroughEnemy(int count, float ratio)
    {
        // Added before the tests, so that 1 means the first request has come and 0 that the last
        // has gone. With +1 at .7 and +1 at .5 the ratio stays .7, and two calls with -1 bring it
        // back to 1.
        ThroughEnemy += count;
        if (count > 0 && ThroughEnemy == 1)
            ThroughRatio = ratio;
        else if (count < 0 && ThroughEnemy == 0)
            ThroughRatio = 1;
    }

    public void Modify_BulletLineCount(int count) => mBulletLine += count;

    public bool GetBulletLine() => mBulletLine > 0;

    public void Modify_ButtetSputter(int count) => BulletSputter += count;

    public void Modify_BulletScale(int count) => mBulletScaleCount += count;

    public bool GetBulletScale() => mBulletScaleCount > 0;

    public void Modify_OnlyDemon(int count) => mOnlyDemonCount += count;

    public bool GetOnlyDemon() => mOnlyDemonCount > 0;

    public void Modify_FrontShield(int count) => mFrontShieldCount += count;

    public bool GetFrontShield() => mFrontShieldCount > 0;

    public void Modify_Light45(int count) => mLight45 += count;

    public bool GetLight45() => mLight45 > 0;

    public void Modify_TurnTableCount(int value) => TurnTableCount += value;

    public void Modify_HittedInterval(float value) => HittedInterval += value;

    public void Modify_MissHP(bool value)
    {
        MissHP_Count += value ? 1 : -1;
        m_Entity.ShowHP(!value);
    }

    public bool GetMissHP() => MissHP_Count > 0;

    /// <summary>
    /// All three are sums, so an effect is taken back by passing the same numbers negated. The
    /// ratio is a change, not a factor: two calls with -.3 and 1 second give a factor of .4 for 2
    /// seconds.
    /// </summary>
    public void Modify_BulletSpeedHitted(int value, float ratio, float time)
    {
        mBulletSpeedHittedCount += value;
        mBulletSpeedHitted += ratio;
        mBulletSpeedHittedTime += time;
    }

    /// <summary>
    /// Unlike the sums above, this replaces what was set before. A range of 0 turns the effect off.
    /// </summary>
    public void Modify_BulletSpeedRatio(float value, float range)
    {
        mBulletSpeed1Ratio = value;
        mBulletSpeed1Range = range;
    }

    /// <summary>How this actor's skills slow a bullet: while it is near, and for a while after a hit.</summary>
    public float GetBulletSpeedRatio(BulletBase bullet)
    {
        // The two effects multiply: .5 for being near and .7 after a hit make .35. With neither at
        // work the bullet keeps its speed.
        float factor = 1;
        if (mBulletSpeed1Range > 0 && Vector3.Distance(bullet.Node.Position, m_Entity.position) < mBulletSpeed1Range)
            factor *= mBulletSpeed1Ratio;
        if (mBulletSpeedHittedCount > 0 && Clock.Since(m_Entity.HittedLastTime) < mBulletSpeedHittedTime)
            factor *= mBulletSpeedHitted;
        return factor;
    }

    public void AddElement(EElementType type) => CountElement(type, 1);

    public void RemoveElement(EElementType type)
    {
        CountElement(type, -1);
        if (type == EElementType.eSilence)
            SlienceAttack = false;
    }

    /// <summary>Its shots lose the look of silence too, however many strikes have silenced it.</summary>
    public void EndSilence()
    {
        if (!SlienceAttack)
            return;
        Debugger.Log("OutSlience");
        SlienceAttack = false;
        // Each pass takes one strike off the count, so the loop ends at 0, and the last pass also
        // frees the arrow head from silence.
        while (IsDebuff(EElementType.eSilence))
            RemoveElement(EElementType.eSilence);
    }

    public bool IsDebuff(EElementType type) => mBuffAttrList[(int)type] > 0;

    /// <summary>How many elements are at work on it.</summary>
    public int GetElementCount() => mBuffAttrList.Count(static count => count > 0);

    /// <summary>Something that may happen at each kill; its weight is its chance in percent.</summary>
    public void AddDeadCall(DeadCallData data) => mCallWeight.Add(data, data.weight);

    /// <summary>True at most every half second.</summary>
    public bool GetCanTrapHit() => Gate(ref mTrapHitTime, TrapHitSeconds);

    /// <summary>True at most five times a second.</summary>
    public bool GetPlayHittedSound() => Gate(ref hittedSoundTime, HitSoundSeconds);

    /// <summary>True once the last stun lies far enough back.</summary>
    public bool GetCanDizzy()
    {
        // Asking has an effect: a yes starts the delay again, so ask only when a stun is about to
        // follow. A no leaves the time alone. With a delay of 2, a yes at 10 refuses 11 and allows
        // 13, counted from 10.
        if (!Clock.HasPassed(attribute.Monster_DizzyDelay.Value, mDizzyTime, Updater.AliveTime))
            return false;
        mDizzyTime = Updater.AliveTime;
        return true;
    }

    public bool IsDizzy() => DizzyCount > 0;

    public void UpdateDizzy(int count)
    {
        bool wasDizzy = IsDizzy();
        DizzyCount += count;
        // Only a step across 0 matters. A second stun, from 1 to 2, neither restarts the clip nor
        // calls the listeners again.
        if (IsDizzy() == wasDizzy)
            return;
        if (wasDizzy)
            m_Entity.mAniCtrlBase?.DizzyEnd();
        else
            m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Dizzy);
        // The state has certainly flipped by here, so the opposite of the old one is the new one.
        m_Entity.OnDizzy?.Invoke(!wasDizzy);
    }

    /// <summary>
    /// The time is passed by reference, so each caller keeps its own. A refused call does not move
    /// it, and so asking every frame cannot put off the next yes. An interval of exactly the given
    /// seconds is still refused.
    /// </summary>
    static bool Gate(ref double lastTime, float seconds)
    {
        if (Clock.Since(lastTime) <= seconds)
            return false;
        lastTime = Updater.AliveTime;
        return true;
    }

    void InitAttribute()
    {
        // The hero starts from blank attributes that are filled from SelfAttribute below; others
        // get theirs by CharID.
        attribute = m_Entity.IsSelf ? new EntityAttributeBase() : new EntityAttributeBase(CharID);
        if (m_Entity.IsSelf)
        {
            GameLogic.SelfAttribute.attribute.AttributeTo(attribute);
            GameLogic.SelfAttribute.Attribute2LevelUp(this);
            attribute.Reborn_Refresh_Count(LocalSave.Instance.BattleIn_GetRebornSkill());
        }
        // Hooked up last, so that filling in the hero's values above does not set off OnHPUpdate.
        attribute.OnHPUpdate = OnHPUpdate;
    }

    void CountElement(EElementType type, int change)
    {
        // Change the counts only here: the arrow looks are stored, not worked out when read, and
        // would otherwise go stale.
        mBuffAttrList[(int)type] += change;
        ArrowTrailType = GetTrailType();
        ArrowHeadType = GetHeadType();
    }

    /// <summary>
    /// Poison wins over ice when both are at work.
    /// </summary>
    EElementType GetTrailType() =>
        IsDebuff(EElementType.ePoison) ? EElementType.ePoison
        : IsDebuff(EElementType.eIce) ? EElementType.eIce
        : EElementType.eNone;

    EElementType GetHeadType()
    {
        // Has to come before the list, which would stop at eThunder and never show the pair.
        if (IsDebuff(EElementType.eThunder) && IsDebuff(EElementType.eFire))
            return EElementType.eThunderFire;
        // The order is the priority: with silence and fire both at work, the head shows silence.
        foreach (
            var type in (ReadOnlySpan<EElementType>)
                [
                    EElementType.eThunder,
                    EElementType.eSilence,
                    EElementType.eChaos,
                    EElementType.eFootban,
                    EElementType.eFire,
                ]
        )
            if (IsDebuff(type))
                return type;
        return EElementType.eNone;
    }

    void OnMonsterDead(EntityBase dead)
    {
        // One roll decides whether anything happens, then the weights decide what, so a kill sets
        // off one call at most. Weights 10 and 20 pass the roll at 30 percent and then share it 1
        // to 2, which gives each its own 10 and 20 percent. The test for 0 keeps GetRandom from
        // drawing when nothing has been added.
        if (mCallWeight.GetAllWeight() > 0 && GameLogic.Roll(mCallWeight.GetAllWeight() / 100f))
            mCallWeight.GetRandom().OnDead(dead);
    }
}
