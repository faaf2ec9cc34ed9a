namespace Kilnheart;

// The pools of effects. They are made when first asked for, and end with the run.
public static partial class GameLogic
{
    static EffectManager? effects;
    static MapEffectManager? mapEffects;
    static FlashCrowd flashes = new();

    public static EffectManager Effects => effects ??= new();

    /// <summary>Effects that go back by themselves when the hero leaves the room.</summary>
    public static MapEffectManager MapEffects => mapEffects ??= new();

    // Tools work without a scene, and so without pools.
    static bool HasPools => Hold.Exists();

    public static Node? HoldGet(string key) => Hold?.Pool.Get(key);

    public static void HoldCache(Node obj) => Hold?.Pool.Cache(obj);

    /// <summary>None where the path has no template, or where enough flashes of its kind play.</summary>
    public static Node? EffectGet(string path) => HasPools && flashes.TryStart(path) ? Effects.Get(path) : null;

    public static Node? MapEffectGet(string path) => HasPools && flashes.TryStart(path) ? MapEffects.Get(path) : null;

    /// <summary>Returns an effect to the pool that it came from, unless it is gone.</summary>
    public static void EffectCache(Node? obj)
    {
        if (!obj.Exists())
            return;
        if (!HasPools)
            obj.Destroy();
        else if (MapEffects.Owns(obj))
            MapEffects.Cache(obj);
        else
            Effects.Cache(obj);
    }

    /// <summary>Returns an effect that somebody has held, and forgets it.</summary>
    public static void EffectCache(ref Node? held)
    {
        EffectCache(held);
        held = null;
    }

    public static void ReleaseEffects()
    {
        effects?.Release();
        mapEffects?.Release();
        effects = null;
        mapEffects = null;
        flashes = new();
    }

    /// <summary>Shows the effect of an Fx_fx row at a place in the room.</summary>
    public static Node? PlayEffect(int fxId, Vector3 position)
    {
        if (LocalModelManager.Instance.Fx_fx.GetBeanById(fxId) is { } row)
            return PlayEffect(row.Path, position);
        Log.Once($"There is no effect {fxId}.");
        return null;
    }

    /// <summary>Plays an effect of the room at a place.</summary>
    public static Node? PlayEffect(string path, Vector3 position)
    {
        var effect = MapEffectGet(path);
        effect?.Position = position;
        return effect;
    }

    public static Node? PlayEffect(string path, Node parent)
    {
        var effect = EffectGet(path);
        if (effect != null)
            GameTools.SetParentNormal(effect, parent);
        return effect;
    }
}
