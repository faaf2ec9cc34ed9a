/*
 * Holds the managers of the current run in fields that the properties fill on demand, while the
 * effect pools and the game state come from GameLogic. Release ends the managers that were made,
 * clears what the run left in shared services and the scene, and then empties the fields. The
 * component itself can serve the next run, whose first requests make new managers.
 */
namespace Kilnheart;

/// <summary>Owns the managers of one run. Each is made when first asked for, and all end with the run.</summary>
public sealed class ReleaseManager : Component
{
    EntityManager? entity;
    BulletManager? bullet;
    BulletManager? playerBullet;
    EntityCacheManager? entityCache;
    GameFormManager? form;
    MapCreator? mapCreator;
    FindPath? path;
    GoodsCreateManager? goodsCreate;
    ReleaseModeManager? mode;

    public GameManager Game => GameLogic.State!;
    public EntityManager Entity => entity ??= new Node("EntityManager").Add<EntityManager>();

    /// <summary>The monsters' bullets.</summary>
    public BulletManager Bullet => bullet ??= new(BulletManager.MonsterPool);
    public BulletManager PlayerBullet => playerBullet ??= new(BulletManager.PlayerPool);
    public EffectManager Effect => GameLogic.Effects;
    public MapEffectManager MapEffect => GameLogic.MapEffects;
    public EntityCacheManager EntityCache => entityCache ??= new();
    public GameFormManager Form => form ??= new();
    public MapCreator MapCreatorCtrl => mapCreator ??= new();
    public FindPath Path => path ??= new();
    public GoodsCreateManager GoodsCreate => goodsCreate ??= new();
    public ReleaseModeManager Mode => mode ??= new();

    /// <summary>The hero. Asking for it makes no manager.</summary>
    public EntityHero? Self => entity?.Self;

    /// <summary>Tears the run down.</summary>
    public void Release()
    {
        // Lifts every hold and sets the clock back to normal speed, so that a run left while
        // paused does not leave time standing.
        GameLogic.ClearPause();
        // The teardown reads the fields, not the properties, so a manager that was never asked for
        // is not made just to be ended.
        bullet?.Release();
        playerBullet?.Release();
        entityCache?.Release();
        goodsCreate?.Release();
        path?.DeInit();
        mapCreator?.Deinit();
        entity?.DeInit();
        SkillAloneAttrGoodBase.DeInitData();
        mode?.DeInit();
        GameLogic.EndRun();
        LocalModelManager.Instance.Drop_Drop.ClearGoldDrop();
        TipsManager.Instance.Clear();
        Updater.UpdaterDeinit();
        GameNode.m_Battle.DestroyNow();
        GameTools.DestroyChildren(GameNode.MapCacheNode);
        GameLogic.Sound?.DeInit();
        // Comes after the entity manager's own DeInit, and needs the field that DropManagers
        // empties.
        entity?.Node.DestroyNow();
        Timer.Unregister();
        TimeClock.Clear();
        GameTools.DestroyChildren(GameNode.m_HP);
        DropManagers();
    }

    protected override void Created()
    {
        // From here on GameLogic.Release finds this component without searching the scene.
        GameLogic.SetRelease(this);
        GameLogic.State = new();
    }

    protected override void Destroyed() => GameLogic.State = null;

    /// <summary>
    /// A field left out here would hand the finished run's manager to the next run, since ??= makes
    /// a new one only for null.
    /// </summary>
    void DropManagers()
    {
        entity = null;
        bullet = null;
        playerBullet = null;
        entityCache = null;
        form = null;
        mapCreator = null;
        path = null;
        goodsCreate = null;
        mode = null;
    }
}
