using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// Keeps bullet objects for reuse, a queue for each id, and fires bullets from anywhere in the battle. A run has two:
/// one for the hero's weapon and one for everything else. A bullet returns to the pool that it came from.
/// </summary>
public sealed class BulletManager
{
    public const int MonsterPool = 0;
    public const int PlayerPool = 1;

    const int MostIdle = 99;
    const int MostCachePasses = 5;
    const float TrimSeconds = 3.9f;
    const float IdleSecondsBeforeTrim = 180;
    const float IdleSecondsBeforeDrain = 540;
    const int CarriedBeamBullet = 5092;
    const int CarriedBeamsKept = 20;

    sealed class Stock(Template? template)
    {
        public readonly Template? Template = template;
        public readonly Queue<BulletBase> Idle = [];
        public double LastUseTime;
    }

    readonly Dictionary<int, Stock> stocks = [];
    readonly List<BulletBase> inUse = [];
    readonly int keptWhenIdle;
    readonly Node parent;
    readonly Tween trimTick;
    (long Frame, int BulletId, Vector3 Position) lastShot;

    public BulletManager(int type)
    {
        keptWhenIdle = type == PlayerPool ? 15 : 5;
        parent = new("Pool", type == PlayerPool ? GameNode.m_PlayerBullet : GameNode.m_BulletParent);
        trimTick = Tweens.Sequence().Wait(TrimSeconds).Call(Trim).Repeat();
    }

    /// <summary>The bullets that are handed out, in no order.</summary>
    public IReadOnlyList<BulletBase> InUse => inUse;

    public int IdleCount(int bulletId) => stocks.TryGetValue(bulletId, out var stock) ? stock.Idle.Count : 0;

    /// <summary>A bullet object that is yet to be placed and set up; none where the id has no template.</summary>
    public Node? Get(int bulletId) => Take(bulletId)?.Node;

    /// <summary>A bullet at its place and heading, yet to be set up.</summary>
    public BulletBase? Get(int bulletId, Vector3 position, float heading)
    {
        if (Take(bulletId) is not { } bullet)
            return null;
        bullet.Node.Position = position;
        bullet.Node.Rotation = Ballistics.Yaw(heading);
        return bullet;
    }

    BulletBase? Take(int bulletId)
    {
        var stock = StockOf(bulletId);
        BulletBase? bullet = null;
        while (!bullet.Exists() && stock.Idle.Count > 0)
            bullet = stock.Idle.Dequeue();
        if (!bullet.Exists())
            bullet = GetClone(bulletId)?.Make(parent).Get<BulletBase>();
        if (bullet == null)
            return null;
        SetLastUseTime(bulletId);
        bullet.Pool = this;
        bullet.PoolId = bulletId;
        bullet.PoolIndex = inUse.Count;
        inUse.Add(bullet);
        bullet.Node.LocalScale = Vector3.One;
        bullet.Node.Active = true;
        return bullet;
    }

    /// <summary>The template of an id. It is asked for once in a run, also where there is none.</summary>
    public Template? GetClone(int bulletId) => StockOf(bulletId).Template;

    /// <summary>0 for an id that was never handed out.</summary>
    public double GetLastUseTime(int bulletId) => stocks.GetValueOrDefault(bulletId)?.LastUseTime ?? 0;

    public void SetLastUseTime(int bulletId) => StockOf(bulletId).LastUseTime = Updater.AliveTime;

    Stock StockOf(int bulletId)
    {
        if (!stocks.TryGetValue(bulletId, out var stock))
            stocks.Add(bulletId, stock = new(LoadTemplate(bulletId)));
        return stock;
    }

    static Template? LoadTemplate(int bulletId)
    {
        if (LocalModelManager.Instance.Weapon_weapon.GetBeanById(bulletId) != null)
            return ResourceManager.Load<Template>("Game/Bullet/Bullet" + bulletId);
        Log.Error(
            $"b data null{bulletId}: nothing can be fired, since Weapon_weapon has no row with this id. Correct the id where it is fired, or add the row."
        );
        return null;
    }

    /// <summary>One that is idle already stays as it is.</summary>
    public void Cache(Node bullet) => bullet.Get<BulletBase>()?.Cache();

    internal void TakeBack(BulletBase bullet)
    {
        if (!Forget(bullet))
            return;
        bullet.Node.Active = false;
        var idle = stocks[bullet.PoolId].Idle;
        if (idle.Count >= MostIdle || !parent.Exists())
        {
            bullet.Node.Destroy();
            return;
        }
        if (bullet.Node.Parent != parent)
            bullet.Node.SetParent(parent, keepWorld: false);
        idle.Enqueue(bullet);
    }

    /// <summary>Takes a bullet off the list of those in use; false if it was not on it.</summary>
    internal bool Forget(BulletBase bullet)
    {
        if (bullet.PoolIndex < 0)
            return false;
        var last = inUse[^1];
        inUse[bullet.PoolIndex] = last;
        last.PoolIndex = bullet.PoolIndex;
        inUse.RemoveAt(inUse.Count - 1);
        bullet.PoolIndex = -1;
        return true;
    }

    /// <summary>Bullets that leave one spot together share one muzzle flash and one sound.</summary>
    internal bool IsFirstOfVolley(BulletBase bullet)
    {
        var shot = (Clock.Frame, bullet.BulletID, bullet.Node.Position);
        bool first = shot != lastShot;
        lastShot = shot;
        return first;
    }

    /// <summary>Returns every bullet in use, and those that the returning ones leave behind.</summary>
    public void CacheAll()
    {
        for (int pass = 0; pass < MostCachePasses && inUse.Count > 0; pass++)
            foreach (var bullet in inUse.ToArray())
                bullet.Cache();
    }

    public void KillSequence() => trimTick.Kill();

    public void Release()
    {
        KillSequence();
        CacheAll();
        if (parent.Exists())
            parent.Destroy();
    }

    void Trim()
    {
        foreach (var (id, stock) in stocks)
        {
            float idleSeconds = Clock.Since(GetLastUseTime(id));
            if (idleSeconds <= IdleSecondsBeforeTrim)
                continue;
            int keep = id == CarriedBeamBullet ? CarriedBeamsKept : keptWhenIdle;
            if (idleSeconds > IdleSecondsBeforeDrain)
                keep -= (int)((idleSeconds - IdleSecondsBeforeDrain) / IdleSecondsBeforeTrim);
            RemoveMoreBullets(stock.Idle, Math.Max(0, keep));
        }
    }

    static void RemoveMoreBullets(Queue<BulletBase> idle, int keep)
    {
        while (idle.Count > keep)
            if (idle.Dequeue() is { Gone: false } bullet)
                bullet.Node.Destroy();
    }

    /// <summary>Fires a bullet that carries only its shooter's attack; none while he is silenced.</summary>
    public BulletBase? CreateBullet(EntityBase? entity, int bulletId, Vector3 pos, float rota) =>
        entity.Exists() && entity.m_EntityData.SlienceAttack
            ? null
            : CreateBulletInternal(entity, bulletId, pos, rota, clear: true);

    /// <summary>Fires also for a silenced shooter. clear: the bullet carries only his attack.</summary>
    public BulletBase? CreateBulletInternal(EntityBase? entity, int bulletId, Vector3 pos, float rota, bool clear)
    {
        var bullet = Get(bulletId, pos, rota);
        bullet?.Init(entity, bulletId);
        bullet?.TakeSnapshot(clear);
        return bullet;
    }

    /// <summary>A bullet that is set up, but has neither a place nor a snapshot yet.</summary>
    public BulletBase? CreateBullet(EntityBase? entity, int bulletId)
    {
        var bullet = Take(bulletId);
        bullet?.Init(entity, bulletId);
        return bullet;
    }

    /// <summary>Fires a bullet straight at a point in space, such as a meteor from the sky.</summary>
    public BulletSlopeBase? CreateSlopeBullet(EntityBase? entity, int bulletId, Vector3 startpos, Vector3 endpos)
    {
        var bullet = OfClass<BulletSlopeBase>(CreateBullet(entity, bulletId, startpos, 0));
        bullet?.SetEndPos(endpos);
        return bullet;
    }

    /// <summary>Throws a bullet that brings its shooter's summons where it lands.</summary>
    public BulletBase? CreateCallBullet(EntityBase? entity, int bulletId, Vector3 startpos, Vector3 endpos)
    {
        float heading = Utils.getAngle(endpos - startpos);
        var bullet = OfClass<BulletCallBase>(CreateBulletInternal(entity, bulletId, startpos, heading, clear: true));
        bullet?.SetEndPos(endpos);
        return bullet;
    }

    /// <summary>The bullet as the class that its caller needs. One of another class is reported and put away.</summary>
    public static T? OfClass<T>(BulletBase? bullet)
        where T : BulletBase
    {
        if (bullet is null or T)
            return (T?)bullet;
        Log.Error($"Bullet {bullet.BulletID} is a {bullet.GetType().Name}, but was fired as a {typeof(T).Name}.");
        bullet.Cache();
        return null;
    }
}
