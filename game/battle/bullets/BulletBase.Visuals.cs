using Engine.Assets;
using Engine.Drawing;

namespace Kilnheart;

// What is seen and heard of a bullet: model, trails, marks, effects and the knock-away.
public partial class BulletBase
{
    const float EnlargedWithin = 5;
    const float LargestEnlargement = .5f;
    const float PiercingTrailFactor = 2;
    const float KnockAwaySpeed = 6;
    const float KnockAwayFadePerSecond = 4;
    const float KnockAwayShrinkPerSecond = .6f;
    const float KnockAwayLastOpacity = .4f;

    /// <summary>How far a stuck bullet's middle stays outside the middle of the body.</summary>
    const float StuckOutLength = .55f;

    /// <summary>Shows on the ground where the bullet will land or strike.</summary>
    public AreaMark? mark;

    protected Node? mBulletModel;

    /// <summary>The part of the model that spins.</summary>
    protected Node? childMesh;

    Stamp? stamp;
    Trail? trail;
    float trailSeconds;
    bool trailShown;
    Node? elementTrail;
    Node? elementHead;
    string? createEffectPath;
    bool bShowBullet = true;
    float bulletscale;
    Node? stuckIn;
    Vector3? knockAwayDirection;

    /// <summary>Whether the trail is drawn longer while the bullet pierces.</summary>
    protected virtual bool HasPiercingTrail => false;

    public void BulletModelShow(bool show) => mBulletModel?.Active = show;

    protected void SetOpacity(float opacity) => stamp?.Colour = Colour.White.WithAlpha(opacity);

    void ResetVisuals()
    {
        if (mBulletModel == null && m_Data.ModelID != "")
            CreateModel();
        BulletModelShow(true);
        childMesh?.LocalRotation = Quaternion.Identity;
        SetOpacity(1);
        mark?.Hide();
        SetVisible(true);
        bulletscale = 1;
        stuckIn = null;
        knockAwayDirection = null;
    }

    void CreateModel()
    {
        string name = ModelName();
        string path = "Game/BulletModels/" + name;
        if (!ResourceManager.TryLoad(path, out Template? template))
        {
            SdkManager.Bugly_Report(
                "BulletBase_Model",
                $"Init_Model BulletID:{BulletID} path:{path} model:{name} is not found!!!"
            );
            template = ResourceManager.Load<Template>("Game/BulletModels/Empty");
        }
        mBulletModel = template!.Make(Node);
        mBulletModel.Name = name;
        mBulletModel.LocalScale = new(m_Data.ModelScale);
        childMesh = mBulletModel.Find("child");
        // From high above a shadow falls far beside the mark, and would mislead.
        mBulletModel.Get<SmallShadow>()?.On = Ballistic != BallisticType.Fall;
        stamp = mBulletModel.GetBelow<Stamp>();
        trail = mBulletModel.Find("trail")?.Get<Trail>();
        if (trail == null)
            return;
        trailSeconds = trail.Seconds;
        trail.StartWidth *= m_Data.ModelScale;
        trail.EndWidth *= m_Data.ModelScale;
        trail.On = false;
    }

    /// <summary>The model's own name. Thrown weapons are modelled by their numbers.</summary>
    string ModelName() =>
        int.TryParse(m_Data.ModelID, out int weapon)
            ? ArabicTwins.WeaponOf(weapon, LocalSave.Instance.CurRole).ToString()
            : m_Data.ModelID;

    /// <summary>In the challenge that hides monsters, their bullets are seen only near the hero.</summary>
    void UpdateHidden()
    {
        var battle = GameLogic.BattleData;
        if (battle.Challenge_MonsterHide() && GameLogic.Self is { } hero && m_Entity != hero)
            SetVisible(Ballistics.GroundDistance(Node.Position, hero.position) <= battle.Challenge_MonsterHideRange());
    }

    void SetVisible(bool visible)
    {
        if (visible == bShowBullet)
            return;
        bShowBullet = visible;
        Node.SetLayerOfAll(visible ? LayerManager.Bullet : LayerManager.Hide);
    }

    /// <summary>With the skill for it, a bullet is larger and hits harder close to its start. So is what it touches.</summary>
    void UpdateScale()
    {
        bool enlarged = bulletscale > 1 || CurrentDistance < EnlargedWithin;
        if (!enlarged || !m_Entity.Exists() || !m_Entity.m_EntityData.GetBulletScale())
            return;
        bulletscale = 1 + LargestEnlargement * MathQel.Clamp01(1 - CurrentDistance / EnlargedWithin);
        Node.LocalScale = new(bulletscale);
    }

    void UpdateSpin()
    {
        if (!bMoveEnable)
            return;
        if (m_Data.RotateSpeed > 0)
            childMesh?.Turn(new(0, m_Data.RotateSpeed * FramesPassed, 0));
        else if (m_Data.LookCamera != 0)
            childMesh?.Rotation = Quaternion.Identity;
    }

    /// <summary>share: how much of the time until the landing has passed.</summary>
    protected void ShowLandingMark(Vector3 point, float share) => mark?.Show(point, share);

    /// <summary>The element's look takes the place of the plain trail.</summary>
    protected void TrailShow(bool show)
    {
        if (show == trailShown)
            return;
        trailShown = show;
        var shot = mBulletTransmit;
        bool plain = shot.trailType == EElementType.eNone && shot.headType == EElementType.eNone;
        if (trail != null)
        {
            trail.On = show && plain;
            trail.Seconds = trailSeconds * (HasPiercingTrail && shot.GetThroughEnemy() ? PiercingTrailFactor : 1);
        }
        GameLogic.EffectCache(ref elementTrail);
        GameLogic.EffectCache(ref elementHead);
        if (show && shot.trailType != EElementType.eNone)
            elementTrail = Attach(ElementLooks.TrailPath(shot.trailType), ElementTrailScale());
        if (show && shot.headType != EElementType.eNone)
            elementHead = Attach(ElementLooks.HeadPath(shot.headType), Vector3.One);
    }

    /// <summary>Broad weapons leave a broad, short trail.</summary>
    Vector3 ElementTrailScale()
    {
        const int BladeType = 104;
        const int KnifeType = 103;
        int? type = BulletID switch
        {
            8001 => BladeType,
            8002 => KnifeType,
            _ => LocalModelManager.Instance.Equip_equip.GetBeanById(BulletID)?.Type,
        };
        return type switch
        {
            BladeType => new(2, 1, .4f),
            KnifeType => new(1.5f, 1, .4f),
            _ => Vector3.One,
        };
    }

    Node? Attach(string path, Vector3 scale)
    {
        var effect = GameLogic.EffectGet(path);
        effect?.Nest(Node);
        effect?.LocalScale = scale;
        return effect;
    }

    /// <summary>With the skill for it, a line joins this bullet to the one that its shooter fired before.</summary>
    public void SetLastBullet(BulletBase? last)
    {
        if (last.Exists() && last != this && last.bInit && m_Entity.Exists() && m_Entity.m_EntityData.GetBulletLine())
            GameLogic.EffectGet("Effect/Attributes/BulletLine")?.Get<BulletLineCtrl>()!.Init(this, last);
    }

    void PlayCreateEffects()
    {
        if (Pool?.IsFirstOfVolley(this) == false)
            return;
        if (m_Data.CreateSoundID != 0)
            GameLogic.Sound?.PlayBulletCreate(m_Data.CreateSoundID, Node.Position);
        if (m_Data.CreatePath == "")
            return;
        createEffectPath ??= "Game/BulletCreate/BulletCreate_" + m_Data.CreatePath;
        PlaceEffect(createEffectPath, Node.Position, Node.Rotation);
    }

    protected void PlayEndEffects()
    {
        if (m_Data.DeadSoundID != 0)
            GameLogic.Sound?.PlayBulletDead(m_Data.DeadSoundID, Node.Position);
        PlayEndEffect();
    }

    void PlayEndEffect()
    {
        if (m_Data.DeadEffectID != 0)
            PlayEffect(m_Data.DeadEffectID, Node.Position, Node.Rotation);
    }

    protected void PlayHitWallSound()
    {
        if (m_Data.HitWallSoundID != 0)
            GameLogic.Sound?.PlayBulletHitWall(m_Data.HitWallSoundID, Node.Position);
    }

    void PlayElementHit()
    {
        PlayElementHit(mBulletTransmit.headType);
        PlayElementHit(mBulletTransmit.trailType);
    }

    void PlayElementHit(EElementType element)
    {
        string? path = element switch
        {
            EElementType.eNone => null,
            EElementType.eFire => "Effect/hit/fire",
            EElementType.eIce => "Effect/hit/ice",
            EElementType.ePoison => "Effect/hit/poison",
            _ => "Effect/hit/thunder",
        };
        if (path != null)
            PlaceEffect(path, Node.Position, Quaternion.Identity);
    }

    /// <summary>Plays the effect of an Fx_fx row, which has to end by itself. The room's own pool is too small for a volley.</summary>
    public static Node? PlayEffect(int fxId, Vector3 position, Quaternion rotation)
    {
        if (LocalModelManager.Instance.Fx_fx.GetBeanById(fxId) is not { } row)
        {
            SdkManager.Bugly_Report("BulletBase", $"PlayEffect[{fxId}] is null.");
            return null;
        }
        return Place(GameLogic.EffectGet(row.Path), position, rotation);
    }

    protected void PlayEffect(int fxId) => PlayEffect(fxId, Node.Position, Quaternion.Identity);

    static void PlaceEffect(string path, Vector3 position, Quaternion rotation) =>
        Place(GameLogic.EffectGet(path), position, rotation);

    static Node? Place(Node? effect, Vector3 position, Quaternion rotation)
    {
        if (effect == null)
            return null;
        effect.Position = position;
        effect.Rotation = rotation;
        effect.LocalScale = Vector3.One;
        return effect;
    }

    /// <summary>Knocks the bullet back the way it came, where it fades out harmlessly.</summary>
    public void Catapult()
    {
        DeInitDelay(Never);
        knockAwayDirection = Utils.GetDirection(bulletAngle + GameLogic.Random(120f, 240f));
    }

    /// <summary>Between the end of the flight and the return to the pool.</summary>
    void UpdateRemains()
    {
        bool hostIsGone = stuckIn != null && !(stuckIn.Exists() && stuckIn.ActiveInTree);
        OnLinger(Age - endAge);
        if (HasReached(returnAge) || hostIsGone)
            Cache();
        else if (stuckIn != null)
            Node.Position = stuckIn.Position - moveDirection * StuckOutLength;
        else if (knockAwayDirection is { } direction)
            UpdateKnockAway(direction, Age - endAge);
    }

    void UpdateKnockAway(Vector3 direction, float seconds)
    {
        float opacity = 1 - KnockAwayFadePerSecond * seconds;
        Node.Position += direction * (KnockAwaySpeed * Updater.delta);
        Node.LocalScale = new(1 - KnockAwayShrinkPerSecond * seconds);
        SetOpacity(opacity);
        if (opacity < KnockAwayLastOpacity)
            Cache();
    }
}
