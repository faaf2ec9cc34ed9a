namespace Kilnheart;

/// <summary>The hub of a run: its state, its pools, its random numbers, and the design size of the screen.</summary>
public static partial class GameLogic
{
    public const int DesignWidth = 720,
        DesignHeight = 1280;

    static HoldManager? hold;
    static ReleaseManager? release;

    static GameLogic() =>
        Game.Resetting += static () =>
        {
            InGame = false;
            Paused = false;
            BattleModuleData.RemoveStageLocal();
        };

    /// <summary>A switch of the game's own; what the player calls a pause is a time scale of 0.</summary>
    public static bool Paused { get; private set; }

    public static void SetPaused(bool value) => Paused = value;

    public static bool InGame { get; private set; }

    public static void SetInGame(bool value)
    {
        InGame = value;
        if (GameNode.m_Camera is { } camera)
            camera.Active = value;
    }

    public static int Width { get; set; } = DesignWidth;
    public static int Height { get; set; } = DesignHeight;
    public static float WidthScale => Width / (float)DesignWidth;
    public static float HeightScale => Height / (float)DesignHeight;

    /// <summary>For what has to shrink with the width on slim screens.</summary>
    public static float WidthScaleAll => WidthScale < HeightScale ? WidthScale / HeightScale : 1;

    /// <summary>The upper end is left out.</summary>
    public static int Random(int min, int max) => Chance.Whole(min, max);

    public static float Random(float min, float max) => Chance.Number(min, max);

    /// <summary>So many different numbers, in the order in which they were drawn; fewer where there are no more.</summary>
    public static int[] RandomIntArray(int count, int min, int max)
    {
        var left = Enumerable.Range(min, Math.Max(0, max - min)).ToList();
        var drawn = new int[Math.Clamp(count, 0, left.Count)];
        for (int i = 0; i < drawn.Length; i++)
        {
            int at = Random(0, left.Count);
            drawn[i] = left[at];
            left.RemoveAt(at);
        }
        return drawn;
    }

    /// <summary>The service hub of the scene; none where the scene has none.</summary>
    public static HoldManager? Hold
    {
        get
        {
            if (!hold.Exists())
                hold = World.Get<HoldManager>(true);
            return hold;
        }
    }

    public static void SetHold(HoldManager hub) => hold = hub;

    /// <summary>The owner of the run; none while there is no run.</summary>
    public static ReleaseManager? Release
    {
        get
        {
            if (!release.Exists())
                release = World.Get<ReleaseManager>(true);
            return release;
        }
    }
    public static EntityHero? Self => Release?.Self;

    /// <summary>What the player's hero, equipment and all else add up to, reckoned anew each time.</summary>
    public static SelfAttributeData SelfAttributeShow
    {
        get
        {
            var all = new SelfAttributeData();
            all.InitUI(LocalSave.Instance.CurRole);
            return all;
        }
    }

    public static Node? HoldGet(string key) => Hold?.Pool.Get(key);

    public static void HoldCache(Node obj) => Hold?.Pool.Cache(obj);

    public static Node? EffectGet(string path) => Release?.Effect.Get(path);

    public static Node? MapEffectGet(string path) => Release?.MapEffect.Get(path);

    /// <summary>Back to the pool that it came from; without a run there is none.</summary>
    public static void EffectCache(Node obj)
    {
        if (Release is not { } run)
            obj.Destroy();
        else if (run.MapEffect.Owns(obj))
            run.MapEffect.Cache(obj);
        else
            run.Effect.Cache(obj);
    }

    public static Node? BulletGet(int id) => Release?.Bullet.Get(id);

    public static void BulletCache(Node obj) => Release?.Bullet.Cache(obj);

    public static Node? PlayerBulletGet(int id) => Release?.PlayerBullet.Get(id);

    public static void PlayerBulletCache(Node obj) => Release?.PlayerBullet.Cache(obj);
}
