namespace Kilnheart;

/// <summary>Owns everything that was made for one run, and ends it with the run.</summary>
public sealed partial class ReleaseManager : Component
{
    EffectManager? effect;
    MapEffectManager? mapEffect;
    BulletManager? bullet,
        playerBullet;

    public EffectManager Effect => effect ??= new();
    public MapEffectManager MapEffect => mapEffect ??= new();
    public BulletManager Bullet => bullet ??= new();
    public BulletManager PlayerBullet => playerBullet ??= new();
    public GameManager Game { get; } = new();
    public ReleaseModeManager? Mode { get; set; }
    public EntityHero? Self { get; set; }

    public void Release()
    {
        effect?.Release();
        mapEffect?.Release();
        effect = null;
        mapEffect = null;
        bullet = null;
        playerBullet = null;
        Mode = null;
        Self = null;
        Updater.GetUpdater().OnRelease();
        Updater.UpdaterDeinit();
        Timer.Unregister();
        TimeClock.Clear();
        LocalModelManager.Instance.Drop_Drop.ClearGoldDrop();
    }
}

public sealed partial class ReleaseModeManager
{
    public RoomGenerateBase? RoomGenerate { get; set; }
}
