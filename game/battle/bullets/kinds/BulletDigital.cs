using Engine.Animation;

namespace Kilnheart;

/// <summary>A bullet that is put together on its template: how it flies, and when it makes effects and further bullets.</summary>
public sealed class BulletDigital : Bullet8001
{
    const float StraightSeconds = .3f;
    const float HangsUntil = 1.3f;

    /// <summary>Above 0: it hits for one moment, after so many seconds.</summary>
    public float f_boxEnableTime;

    /// <summary>It hangs in the air, then homes by f_perangle degrees a frame and f_maxangle in all.</summary>
    public bool b_followTarget;
    public float f_perangle = 2;
    public float f_maxangle = 80;

    /// <summary>Its hit box slides f_centerz forward in f_playtime seconds, and it ends after f_colliderMoveTime.</summary>
    public bool b_ColliderMove;
    public float f_centerz = 8;
    public float f_playtime = .5f;
    public float f_colliderMoveTime = .6f;

    /// <summary>It is a boomerang.</summary>
    public bool b_BackBullet;

    public List<CreateEffectInfo> createEffectInfos = [];

    /// <summary>When it makes further bullets: by time after f_createBulletDely, by distance after f_createBulletDis.</summary>
    public CreateTimeType createBulletType;
    public float f_createBulletDely = 3;
    public float f_createBulletDis = 5;
    public int i_createBulletId;
    public int i_CreateBulletCount;
    public float f_bulletStartAngle;
    public float f_bulletOffsetAngle;
    public float f_attackRatio = 1;

    /// <summary>Shown from the end of its range on, and while it hurts.</summary>
    public Node? hitEffect;
    public Node? boxEffect;

    ClipPlayer? animation;
    float turned;
    bool divided;

    protected override void AwakeInit() => animation = Node.GetBelow<ClipPlayer>();

    protected override void OnInit()
    {
        base.OnInit();
        turned = 0;
        divided = false;
        hitEffect?.Active = false;
        if (f_boxEnableTime > 0)
            SetBoxEnableOnce(f_boxEnableTime);
        if (b_ColliderMove)
            lifeLimit = f_colliderMoveTime;
    }

    public override void BoxEnable(bool enable)
    {
        base.BoxEnable(enable);
        boxEffect?.Active = enable;
    }

    protected override void OnUpdate()
    {
        if (b_followTarget)
            Home();
        else if (b_ColliderMove)
            SlideBox(f_centerz * MathQel.Clamp01(Age / f_playtime));
        else if (b_BackBullet)
            base.OnUpdate();
        else
            FlyBallistic();
    }

    void Home()
    {
        if (Age is >= StraightSeconds and < HangsUntil)
            return;
        if (Age >= HangsUntil && turned < f_maxangle && m_Entity.Exists() && m_Entity.m_HatredTarget is { } quarry)
            turned += SteerToward(quarry.position, f_perangle * FramesPassed);
        FlyStretched(FrameDistance);
    }

    protected override void OnFrame()
    {
        bool due =
            createBulletType == CreateTimeType.距离生成 && CurrentDistance > f_createBulletDis
            || createBulletType == CreateTimeType.时间成成 && HasReached(f_createBulletDely);
        if (!due || divided)
            return;
        divided = true;
        CreateSubBullets();
    }

    protected override void HitWall()
    {
        if (b_BackBullet)
            base.HitWall();
        else
            DieOnWall();
    }

    protected override void OnHitWall()
    {
        PlayEffects(CreateTimeType.撞墙生成);
        if (createBulletType is CreateTimeType.撞墙生成 or CreateTimeType.结束生成)
            CreateSubBullets();
        animation?.Play("Hit_Wall");
    }

    protected override void OnHitHero(EntityBase? entity)
    {
        animation?.Play("Hit_Wall");
        if (entity != null && createBulletType == CreateTimeType.结束生成)
            CreateSubBullets();
    }

    protected override void OnOverDistance()
    {
        hitEffect?.Active = true;
        PlayEffects(CreateTimeType.结束生成);
    }

    void PlayEffects(CreateTimeType moment)
    {
        foreach (var info in createEffectInfos)
            if (info.createEffectTyoe == moment)
                PlayEffect(info.createEffectId);
    }

    void CreateSubBullets()
    {
        float bonus = m_Entity.Exists() ? m_Entity.m_EntityData.attribute.FS_Attack_AddPercent.Value : 0;
        for (int i = 0; i < i_CreateBulletCount; i++)
        {
            float heading = f_bulletStartAngle + i * f_bulletOffsetAngle;
            if (Spawn(i_createBulletId, Node.Position, heading) is { } bullet)
                bullet.mBulletTransmit.AddAttackRatio(f_attackRatio * (1 + bonus));
            else
                Debugger.Log("butr is null ");
        }
    }
}
