using Engine.Assets;
using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// The component of every actor in a battle. Its creator makes the actor's template, places it and calls
/// <see cref="Init"/>; its life ends in <see cref="DeadCallBack"/> or <see cref="DeInit"/>. Actors are never reused.
/// </summary>
public abstract partial class EntityBase : Component
{
    const string WarriorModel = "1002_01";
    const string ArabicWarriorModel = "1012_01";

    /// <summary>The share of the death clip after which the body goes up in a puff.</summary>
    const float CorpseShare = .8f;

    public int ClassID;
    public string HPSliderName = "HPSlider";

    /// <summary>Summoned by another actor.</summary>
    public bool bCall;

    /// <summary>A piece of an actor that has split.</summary>
    public bool bDivide;

    protected readonly ActionBasic mAction = new();

    EntityType m_Type;
    Vector3 _position;
    bool showchallenge = true;
    bool meshEnded;
    Tween? mDeadSeq;

    public Character_Char m_Data { get; private set; } = null!;
    public EntityData m_EntityData { get; } = new();
    public AnimatorBase m_AniCtrl { get; } = new();
    public AnimationCtrlBase mAniCtrlBase { get; set; } = null!;
    public MoveControl m_MoveCtrl { get; protected set; } = null!;
    public AttackControl m_AttackCtrl { get; protected set; } = null!;
    public BodyMask m_Body { get; private set; } = null!;
    public HitEdit? m_HitEdit { get; private set; }
    public HpSlider? m_HPSlider { get; private set; }

    /// <summary>None once it has died for good.</summary>
    public BuffCtrl? Buffs { get; private set; }

    /// <summary>The model. It turns, while the actor's own node never does. None after the tear-down.</summary>
    public Node? Child { get; private set; }

    /// <summary>The actor's own clock in seconds. It stands while the actor is stunned.</summary>
    public double AliveTime { get; private set; }
    public EntityState State { get; protected set; }

    /// <summary>It has died or was removed; its body may still be seen.</summary>
    public bool LogicEnded { get; private set; }
    public bool IsElite { get; private set; }
    public bool IsSelf => this == GameLogic.Self;
    public string _name => Node.Name;
    public PhysicalBody? rigid => field ??= Get<PhysicalBody>();

    /// <summary>Where it stands; once it is gone, where it stood last.</summary>
    public Vector3 position => Gone ? _position : Node.Position;

    /// <summary>Where its health bar floats, and numbers start.</summary>
    public Vector3 BarPosition => Child == null ? position : m_Body.HPMask.Position;

    /// <summary>Where the model faces.</summary>
    public Vector3 eulerAngles { get; private set; }

    public EntityType Type
    {
        get
        {
            if (m_Type == EntityType.Invalid)
                SdkManager.Bugly_Report("EntityBase", "EntityType Invalid " + Node.Name);
            return m_Type;
        }
    }

    public static string GetBodyString(string value) => "Game/Models/" + value;

    /// <summary>Whether there are actors of this id. One that nobody has described is reported once.</summary>
    public static bool IsKnown(int id)
    {
        bool known = LocalModelManager.Instance.Character_Char.GetBeanById(id) != null;
        if (!known)
            Log.Once($"Character_Char has no row {id}.");
        return known;
    }

    public void Init(int id)
    {
        ClassID = id;
        m_Data =
            LocalModelManager.Instance.Character_Char.GetBeanById(id)
            ?? throw new ArgumentException($"Character_Char has no row {id}.", nameof(id));
        if (m_Data.Speed == 0)
            rigid?.Frozen = true;
        if (m_Type == EntityType.Invalid)
            m_Type = (EntityType)m_Data.TypeID;
        UpdateName();
        OnInitBefore();
        m_HitEdit = Get<HitEdit>();
        if (m_HitEdit == null)
            SdkManager.Bugly_Report("EntityBase", Node.Name + " dont have HitEdit!!!");
        mHitCtrl.Init(this);
        Buffs = new BuffCtrl(this);
        mAction.Init();
        InitCharacter();
        CreateModel();
        OnInit();
        OnInitAfter();
        MissBossHP();
        InitWeaponProptyBuff();
    }

    public void SetElite(bool value) => IsElite = value;

    public void SetEulerAngles(Vector3 angles) => eulerAngles = angles;

    public void SetPosition(Vector3 pos)
    {
        if (!Gone)
            Node.Position = pos;
    }

    /// <summary>A boss's pieces count as bosses too, but are not whole.</summary>
    public bool IsWholeBoss => Type == EntityType.Boss && !bDivide && !bCall;

    public void SetEntityType(EntityType type)
    {
        m_Type = type;
        UpdateName();
    }

    /// <summary>Whoever is placed in a boss room counts as a boss, unless it was summoned.</summary>
    public void SetRoomType(RoomType type)
    {
        if (type == RoomType.eBoss && !bCall)
            SetEntityType(EntityType.Boss);
    }

    /// <summary>The pieces of an actor that splits in a boss room count as bosses.</summary>
    public void SetEntityDivide(RoomType type)
    {
        if (type == RoomType.eBoss)
            SetEntityType(EntityType.Boss);
    }

    public void UpdateName()
    {
        if (m_Data != null)
            Node.Name = $"Entity_{m_Type}_{m_Data.CharID}";
    }

    /// <summary>A hero on the idle page, which shows no health bar.</summary>
    public bool IsHangUpModel() => HangUpManager.Instance.isHangUpModel && Heroes.Has(ClassID);

    public bool GetIsDead() => m_EntityData.CurrentHP <= 0;

    /// <summary>What it adds to the boss bar.</summary>
    public virtual long GetBossHP() => throw new InvalidOperationException($"Entity {ClassID} not achieve [GetBossHP]");

    public void DeadBefore() => OnDeadBefore();

    /// <summary>Ends its logic at once, and takes the body away when it has fallen.</summary>
    public virtual void DeadCallBack()
    {
        if (LogicEnded)
            return;
        m_AniCtrl.SendEvent(AnimationCtrlBase.Dead);
        GameLogic.Room?.MonsterDead(this);
        DeInitLogic();
        m_AniCtrl.DeadDown();
        float corpseSeconds = CorpseShare * m_AniCtrl.GetAnimationTime(AnimationCtrlBase.Dead);
        mDeadSeq = Tweens.Sequence(this).Wait(corpseSeconds).Call(() => DeInitMesh(showeffect: true));
    }

    /// <summary>Removes the actor without a death.</summary>
    public void DeInit()
    {
        DeInitLogic();
        DeInitMesh(showeffect: false);
        OnDeInit();
    }

    /// <summary>Takes the actor out of play and leaves its model standing. Only the first call counts.</summary>
    public void DeInitLogic()
    {
        if (LogicEnded || Child == null)
            return;
        LogicEnded = true;
        Event_DeInit?.Invoke();
        GameLogic.Entities.RemoveLogic(this);
        m_AttackCtrl?.DeInit();
        m_MoveCtrl?.DeInit();
        mAction.DeInit();
        m_Body.DeInit();
        ReleaseHPSlider();
        UninstallWeapon();
        m_EntityData.DeInit();
        m_MoveCtrl?.ResetRigidBody();
        StopRings();
        SetCollider(false);
        RemoveColliders();
        RemoveBuffs();
        UnInstallAllSkills();
        RemoveDivideUpdate();
        OnDeInitLogic();
    }

    /// <summary>Gives back what hangs on the model, and destroys the actor's node with it.</summary>
    public void DeInitMesh(bool showeffect)
    {
        if (meshEnded)
            return;
        meshEnded = true;
        m_AniCtrl.DeInit();
        mDeadSeq?.Kill();
        if (Child.Exists())
        {
            if (showeffect)
                PlayDeathPuff();
            m_Body.CacheEffect();
        }
        Child = null;
        Node.Destroy();
    }

    /// <summary>Stops its movement, at its death.</summary>
    public virtual void RemoveMove() { }

    /// <summary>What it drops when it dies.</summary>
    public virtual List<BattleDropData> OnGetGoodList() => [];

    /// <summary>Before any of its parts exists.</summary>
    protected virtual void OnInitBefore() { }

    protected virtual void InitCharacter() => m_EntityData.Init(this, ClassID);

    protected virtual void OnCreateModel() { }

    /// <summary>The model exists: the place to make the controls.</summary>
    protected virtual void OnInit() { }

    /// <summary>The last step of the set-up.</summary>
    protected virtual void StartInit() { }

    protected virtual void OnDeInit() { }

    protected virtual void OnDeInitLogic() { }

    protected virtual void OnDeadBefore()
    {
        RemoveBuffs();
        RemoveMove();
    }

    protected virtual void UpdateProcess(float delta)
    {
        if (!m_EntityData.IsDizzy())
            AliveTime += delta;
        if (GameLogic.BattleData.Challenge_MonsterHide() && GameLogic.Self is { } hero && hero != this)
            ShowChallengeEntity(
                Vector3.Distance(position, hero.position) <= GameLogic.BattleData.Challenge_MonsterHideRange()
            );
    }

    protected virtual void UpdateFixed() { }

    protected virtual void TriggerEnterExtra(Collider other) { }

    protected virtual void TriggerExitExtra(Collider other) { }

    protected virtual void CollisionEnterExtra(in Contact contact) { }

    protected virtual void CollisionExitExtra(Collider other) { }

    /// <summary>Makes both controls, and binds them to this actor.</summary>
    protected void InitControls(MoveControl move, AttackControl attack)
    {
        m_MoveCtrl = move;
        m_AttackCtrl = attack;
        move.Init(this);
        attack.Init(this);
    }

    protected void ReleaseHPSlider()
    {
        // The bar goes back to a pool, and may soon be another actor's.
        if (m_HPSlider.Exists())
            m_HPSlider.DeInit();
        m_HPSlider = null;
    }

    protected sealed override void Frame()
    {
        if (IsUpdated)
            Buffs?.OnUpdate();
        if (IsUpdated)
            UpdateProcess(Clock.Delta);
    }

    protected sealed override void PhysicsStep()
    {
        if (IsUpdated)
            UpdateFixed();
    }

    protected sealed override void TriggerEntered(Collider other) => TriggerEnterExtra(other);

    protected sealed override void TriggerLeft(Collider other) => TriggerExitExtra(other);

    protected sealed override void Collided(in Contact contact) => CollisionEnterExtra(contact);

    protected sealed override void CollisionEnded(Collider other) => CollisionExitExtra(other);

    protected sealed override void Destroyed() => _position = Node.Position;

    bool IsUpdated => Child != null && !LogicEnded && !GameLogic.Paused && Clock.Scale > 0;

    void RemoveBuffs()
    {
        var buffs = Buffs;
        Buffs = null;
        buffs?.OnRemove();
    }

    void CreateModel()
    {
        string path = GetBodyString(ModelName());
        Child =
            Template.Make(path, Node)
            ?? throw new InvalidOperationException($"Actor {ClassID} has no body \"{path}\".");
        Child.Name = path;
        m_Body = Child.Get<BodyMask>()!;
        m_Body.SetEntity(this);
        mHitCtrl.FitTo(m_Body.Radius, m_Body.RadiusOfKind);
        if (!IsHangUpModel())
            CreateHP();
        m_AniCtrl.Init(this);
        OnCreateModel();
    }

    void CreateHP() => m_HPSlider = GameLogic.EffectGet("Game/UI/" + HPSliderName)?.Get<HpSlider>();

    string ModelName()
    {
        int costume = IsSelf ? LocalSave.Instance.Equip_GetCloth() : 0;
        if (costume > 0 && Resources.Has(typeof(Engine.Clay.Model), "creatures/" + costume))
            return costume.ToString();
        return m_Data.ModelID == WarriorModel && ArabicTwins.AreShown ? ArabicWarriorModel : m_Data.ModelID;
    }

    void OnInitAfter()
    {
        m_MoveCtrl?.Start();
        m_AttackCtrl?.Start();
        m_HitEdit?.Init(this);
        m_HPSlider?.Init(this);
        ApplyHPShown();
        AddInitSkills();
        AliveTime = Updater.AliveTime;
        InitBossHP();
        m_EntityData.InitAfter();
        StartInit();
    }

    void InitBossHP()
    {
        if (IsWholeBoss)
            GameLogic.BattleData.AddBossMaxHP(GetBossHP());
    }

    /// <summary>A boss that never splits has the bar at the top of the screen, and needs none of its own.</summary>
    void MissBossHP()
    {
        if (Type == EntityType.Boss && m_Data.Divide == 0 && DivideID == "" && !bDivide)
            ShowHP(false);
    }
}
