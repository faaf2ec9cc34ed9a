namespace Kilnheart;

// The normal volley, shaped by the owner's attributes, and the ways to fire that patterns are made of.
public partial class WeaponBase
{
    const float RowSpacing = .7f;
    const float ContinueSeconds = .1f;
    const int HomingPairAttackDivisor = 3;

    Action<int>? continueVolley;

    protected float Facing => m_Entity.eulerAngles.Y;

    protected bool CanFire => !m_Entity.m_EntityData.SlienceAttack && m_Entity is not EntityHero { CloseAttack: true };

    protected void TurnToTarget()
    {
        if (m_Entity.IsAlive() && m_Entity.m_HatredTarget is { } target)
            m_Entity.m_AttackCtrl.RotateHero(target);
    }

    float DrawSpread() => m_Data.RandomAngle == 0 ? 0 : GameLogic.Random(-m_Data.RandomAngle, m_Data.RandomAngle);

    protected virtual void OnAttack()
    {
        if (!CanFire)
            return;
        bool isHero = m_Entity.Type == EntityType.Hero;
        if (isHero && CountSpecialAttack())
            FireSpecialVolley();
        else
            CreateBullets(BulletID);
        for (long i = 1; i < m_Entity.m_EntityData.attribute.Bullet_Continue.Value; i++)
        {
            QueueWait(ContinueSeconds);
            QueueShot(continueVolley ??= CreateBullets, BulletID);
        }
        if (isHero && GameLogic.canZhuiZong)
            FireHomingPair();
    }

    /// <summary>True when this attack is the special one.</summary>
    static bool CountSpecialAttack()
    {
        if (!GameLogic.RoleCanSpecial || ++GameLogic.AttackNum < GameLogic.AttackAmountNum)
            return false;
        GameLogic.RoleCanCreatSpecial = true;
        return true;
    }

    /// <summary>
    /// One row, whatever the normal volley looks like. Its first bullet alone takes the hero's bonus, meant so.
    /// </summary>
    void FireSpecialVolley()
    {
        int count = GameLogic.SpecialBulletNum;
        if (count <= 0)
            CreateBullets(GameLogic.SpecialBulletId);
        for (int i = 0; i < count; i++)
            Fire(GameLogic.SpecialBulletId, Vector3.UnitX * PlaceInRow(i, count), DrawSpread(), ParabolaSize);
    }

    void FireHomingPair()
    {
        long attack = m_Entity.m_EntityData.GetAttack(0) / HomingPairAttackDivisor;
        for (int i = 0; i < 2; i++)
            Fire(GameLogic.zhuiZongBulletId, Vector3.UnitX * PlaceInRow(i, 2), 0, ParabolaSize)
                ?.mBulletTransmit.SetAttack(attack);
    }

    static float PlaceInRow(int index, long count) => RowSpacing * (index - (count - 1) / 2f);

    void CreateBullets(int bulletId)
    {
        var attribute = m_Entity.m_EntityData.attribute;
        FireRow(bulletId, attribute.Bullet_Forward.Value, Vector3.UnitX, DrawSpread());
        FireRow(bulletId, attribute.Bullet_Backward.Value, Vector3.UnitX, DrawSpread() + 180);
        CreateBullets_Side(bulletId, attribute.Bullet_ForSide.Value);
        CreateBullets_LeftRight(bulletId, attribute.Bullet_Side.Value);
    }

    void CreateBullets_LeftRight(int bulletId, long count)
    {
        float spread = DrawSpread();
        FireRow(bulletId, count, Vector3.UnitZ, spread + 90);
        FireRow(bulletId, count, Vector3.UnitZ, spread - 90);
    }

    /// <summary>Parallel bullets, lined up along one of the owner's axes.</summary>
    void FireRow(int bulletId, long count, Vector3 axis, float angle)
    {
        for (int i = 0; i < count; i++)
            Fire(bulletId, axis * PlaceInRow(i, count), angle, ParabolaSize);
    }

    /// <summary>Two mirrored fans between straight ahead and square to the side.</summary>
    void CreateBullets_Side(int bulletId, long count)
    {
        float step = 90f / (count + 1);
        float spread = DrawSpread();
        for (int i = 1; i <= count; i++)
            Fire(bulletId, default, spread - step * i, ParabolaSize);
        for (int i = 1; i <= count; i++)
            Fire(bulletId, default, step * i - spread, ParabolaSize);
    }

    /// <summary>
    /// One bullet with the row's spread; none while the owner is silenced. Offset and angle count from the muzzle and
    /// the owner's facing.
    /// </summary>
    public BulletBase? CreateBulletOverride(Vector3 offsetpos, float rota = 0) =>
        CanFire ? Fire(BulletID, offsetpos, rota + DrawSpread(), 1) : null;

    public BulletBase? CreateBulletOverride(float rota = 0) => CreateBulletOverride(default, rota);

    protected void FireFan(params ReadOnlySpan<float> angles)
    {
        foreach (float angle in angles)
            CreateBulletOverride(angle);
    }

    protected void FireRing(int count, float firstAngle = 0)
    {
        for (int i = 0; i < count; i++)
            CreateBulletOverride(firstAngle + 360f / count * i);
    }

    /// <summary>One bullet that starts so far out along its own direction.</summary>
    protected BulletBase? FireOutward(float angle, float radius) =>
        CreateBulletOverride(Utils.GetDirection(angle) * radius, angle);

    /// <summary>One bullet on a spot of the room, also while the owner is silenced.</summary>
    protected BulletBase? FireAt(Vector3 position) => Launch(BulletID, position, Facing, ParabolaSize);

    /// <summary>One bullet that carries only the owner's attack, from a spot and along a heading of the world.</summary>
    protected BulletBase? FireDirect(int bulletId, Vector3 position, float heading) =>
        GameLogic.Release.Bullet.CreateBullet(m_Entity, bulletId, position, heading);

    protected void PlayVolleySound(int soundId) => GameLogic.Sound?.PlayBulletCreate(soundId, m_Entity.position);

    BulletBase? Fire(int bulletId, Vector3 offset, float angle, int landingCells) =>
        Launch(bulletId, Muzzle + Vector3.Transform(offset, Ballistics.Yaw(Facing)), Facing + angle, landingCells);

    Vector3 Muzzle => m_Entity.GetBulletCreateNode(m_Data.CreateNode).Position;

    BulletBase? Launch(int bulletId, Vector3 position, float heading, int landingCells)
    {
        var run = GameLogic.Release;
        if ((m_Entity.IsSelf ? run.PlayerBullet : run.Bullet).Get(bulletId, position, heading) is not { } bullet)
            return null;
        OnBulletCreate(bullet);
        bullet.Init(m_Entity, bulletId);
        bullet.SetLastBullet(m_Entity.m_EntityData.mLastBullet);
        m_Entity.m_EntityData.mLastBullet = bullet;
        bullet.TakeSnapshot(clear: false);
        bullet.SetTarget(Target, landingCells);
        return bullet;
    }
}
