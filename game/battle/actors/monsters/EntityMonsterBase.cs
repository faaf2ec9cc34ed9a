/*
 * Runs a monster's life cycle, knock-back and touch damage. OnInit loads the row and controls with
 * the collider off; StartInit turns it on, prepares the drops and starts a whole boss's roar;
 * OnDeInitLogic clears timers and contact. Collision callbacks only note triggerentity, and
 * UpdateProcess deals the harm at intervals. SetHitted switches State to Hitted, which UpdateFixed
 * works off step by step until it is Normal again.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>Every monster and boss: it hurts by touch, is knocked back by hits, and pays out when it dies.</summary>
public partial class EntityMonsterBase : EntityCallBase
{
    const float BodyHitSeconds = 1.2f;
    const float SummonedBarDelaySeconds = .3f;
    const int RoarSound = 5100008;

    /// <summary>By then the curtain is open.</summary>
    const float RoarDelaySeconds = .5f;

    /// <summary>The clip rises to its full height when the roar is heard.</summary>
    const float RoarClipDelaySeconds = .1f;
    const float RoarClipSeconds = 1;
    const int KnockBackSteps = 3;
    const float KnockBackSpeed = 30;
    const long WholePercent = 10000;

    /// <summary>Timers that end with its logic.</summary>
    protected readonly SequencePool mSequencePool = new();

    /// <summary>
    /// Speed of the first step of the running knock-back; later steps are fractions of it.
    /// </summary>
    float HittedReal;
    int HittedBackIndex;

    /// <summary>The opponent that it touches.</summary>
    EntityBase? triggerentity;
    /// <summary>
    /// Negative infinity lets the first touch hurt at once, without waiting for an interval.
    /// </summary>
    double triggertime = double.NegativeInfinity;

    public Soldier_soldier? m_SoldierData { get; private set; }

    /// <summary>It was summoned: its bar shows only once it stands.</summary>
    public void StartCall()
    {
        ShowHP(false);
        mSequencePool.Get().Wait(SummonedBarDelaySeconds).Call(() => ShowHP(true));
    }

    /// <summary>Founds a family of pieces.</summary>
    public void InitDivideID() => DivideID = Node.Id.ToString();

    public override long GetBossHP() => m_EntityData.MaxHP;

    public override bool SetHitted(in HittedData data)
    {
        if (!base.SetHitted(data))
            return false;
        // A ratio of 0 leaves State alone, so the monster is hit without being pushed.
        if (data.backtatio > 0)
            StartHittedBack(data.backtatio);
        return true;
    }

    /// <summary>Starts a knock-back, unless one runs.</summary>
    public void StartHittedBack(float backRatio)
    {
        if (State == EntityState.Normal)
        {
            State = EntityState.Hitted;
            HittedBackIndex = KnockBackSteps;
            HittedReal = backRatio * KnockBackSpeed;
        }
        // Called even when a running knock-back was left as it is.
        OnKnockedBack();
    }

    protected override void OnInitBefore() => HPSliderName = IsElite ? "HPSlider_Elite" : "HPSlider_Monster";

    protected override void OnCreateModel()
    {
        base.OnCreateModel();
        foreach (string text in GameLogic.BattleData.mModeData?.GetMonsterTmxAttributes() ?? [])
        {
            var attribute = Goods_goods.GetGoodData(text);
            // An elite has twice the health that the room gives the others.
            if (IsElite && attribute.goodType == "HPMax%")
                attribute.value = attribute.value * 2 + WholePercent;
            m_EntityData.ExcuteAttributes(attribute);
        }
    }

    protected override void OnInit()
    {
        m_SoldierData = LocalModelManager.Instance.Soldier_soldier.GetBeanById(ClassID);
        // A missing row is reported but not fatal: the monster lives on without drops, and its
        // touch uses sound 0.
        if (m_SoldierData == null)
            SdkManager.Bugly_Report("EntityMonsterBase", $"Soldier_soldier dont have {ClassID} monster");
        InitControls(new MoveControl(), new AttackControl());
        GameLogic.Entities.Add(this);
        m_AttackCtrl.SetRotate(180);
        // Stays off until StartInit, and HitEntity deals nothing while it is off.
        SetCollider(false);
    }

    protected override void StartInit()
    {
        SetCollider(true);
        InitDrops();
        if (IsWholeBoss)
        {
            // Two sequences that run side by side: the clip starts at .1 s and the roar follows at
            // .5 s, while the clip still plays.
            mSequencePool.Get().Wait(RoarClipDelaySeconds).Call(RearUp);
            mSequencePool.Get().Wait(RoarDelaySeconds).Call(Roar);
        }
    }

    protected override void OnDeInitLogic()
    {
        mSequencePool.Clear();
        triggerentity = null;
        base.OnDeInitLogic();
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        // The dead neither attack nor hurt by touch, though the base update still runs.
        if (GetIsDead())
            return;
        m_AttackCtrl.UpdateProgress();
        UpdateBodyContact();
    }

    protected override void UpdateFixed()
    {
        // Comes before the move control, so that HittedV is already this tick's when the control
        // runs.
        if (State == EntityState.Hitted)
            UpdateKnockBack();
        m_MoveCtrl.UpdateProgress();
    }

    protected override void CollisionEnterExtra(in Contact contact) => BeginContact(contact.Node);

    protected override void CollisionExitExtra(Collider other) => EndContact(other.Node);

    protected override void TriggerEnterExtra(Collider other)
    {
        if (GetColliderTrigger())
            BeginContact(other.Node);
    }

    /// <summary>
    /// Unlike entering, leaving is not tied to GetColliderTrigger, so a contact is dropped even if
    /// that has changed meanwhile.
    /// </summary>
    protected override void TriggerExitExtra(Collider other) => EndContact(other.Node);

    /// <summary>After each hit of its body.</summary>
    protected virtual void OnHitEntity(EntityBase target) { }

    partial void OnKnockedBack();

    void RearUp() => mAniCtrlBase.PlayOnce("Begin", RoarClipSeconds);

    void Roar()
    {
        GameLogic.PlayEffect("Effect/Boss/Roar", position.AtHeight(0));
        GameLogic.Sound?.PlayMonsterSkill(RoarSound, position);
        GameNode.CameraShake(CameraShakeType.BridgeDown);
    }

    void UpdateKnockBack()
    {
        // With a ratio of 1 the speeds are 30, 20, 10 and 0; the fifth call finds the index at -1,
        // resets the body and frees State for the next knock-back.
        if (HittedBackIndex >= 0)
        {
            HittedV = HittedReal * HittedBackIndex / KnockBackSteps;
            HittedBackIndex--;
            return;
        }
        HittedV = 0;
        m_MoveCtrl.ResetRigidBody();
        State = EntityState.Normal;
    }

    /// <summary>Pets take no harm, and so must not draw its touch away from the hero.</summary>
    void BeginContact(Node other)
    {
        if (other.Get<EntityBase>() is { Type: not EntityType.Baby } actor && !GameLogic.IsSameTeam(this, actor))
            triggerentity = actor;
    }

    void EndContact(Node other)
    {
        // Only the noted opponent's leaving counts; others may come and go.
        if (other == triggerentity?.Node)
            triggerentity = null;
    }

    void UpdateBodyContact()
    {
        if (triggerentity is not { } target)
            return;
        // Forgetting the target means that a new contact must begin before touch can hurt again.
        if (!target.IsAlive() || !GetMeshShow())
            triggerentity = null;
        else if (Clock.Since(triggertime) > BodyHitSeconds)
        {
            // One clock for the whole monster: changing the opponent does not shorten the wait.
            triggertime = Updater.AliveTime;
            HitEntity(target);
        }
    }

    void HitEntity(EntityBase target)
    {
        if (!GetColliderEnable())
            return;
        // Negated because damage travels as a negative number.
        GameLogic.SendHit_Body(target, this, -m_EntityData.GetBodyHit(), m_SoldierData?.BodyHitSoundID ?? 0);
        OnHitEntity(target);
    }
}
